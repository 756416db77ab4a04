#pragma once

#include "engine/ui/Image.h"
#include "game/tutorial/screens/TutorialBasicText.h"

/// What a traveler says beside the hand, with a face before and after it.
class TutorialTipText : public TutorialBasicText {
public:
    FIELDS(TutorialTipText, backPanPanel, frontIcon, backIcon)

    /// `backColor` lies over all that is behind it.
    void ShowTipText(int narrationId, const Place& place, Color backColor);
    void ShowTipText(const std::string& localKey, Asset<Sprite> frontIconSprite, Vec3 basicPos, Color backColor);

private:
    Ref<Image> backPanPanel, frontIcon, backIcon;
};
