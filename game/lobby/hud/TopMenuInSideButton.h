#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/Engine.h"

/// A button of a group that folds. It comes and goes with its tweens "OpenGroup" and "CloseGroup".
class TopMenuInSideButton : public Component {
public:
    FIELDS(TopMenuInSideButton)

    virtual void Open();
    /// Answers how many seconds that takes.
    virtual float Close();
};
