#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/Engine.h"

/// A panel within a screen that comes and goes with the tweens called "Show" and "Hide" below it.
class CommonShowHideUI : public Component {
public:
    FIELDS(CommonShowHideUI)

    void Open();
    void Close();

private:
    Routine _CoHide();
    Routine _hideCoroutine;
};
