#pragma once

#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"

/// How far the boxes have brought the player towards a piece of his choice: `puzzle-points`.
class PuzzlePoints : public Component {
public:
    FIELDS(PuzzlePoints, openBoxPointTxt, canUseBoxPointTxt, openBoxPointBar)

    void refresh();

private:
    Ref<LocalFont> openBoxPointTxt, canUseBoxPointTxt;
    Ref<Slider> openBoxPointBar;
};
