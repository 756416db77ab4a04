#pragma once

#include "game/ui/motion/UIShowTween.h"

/// Plays the tweens of all that stands below it as one.
class UIShowTweenAll : public UIShowTween {
public:
    FIELDS(UIShowTweenAll)

protected:
    TweenGroup FindTweens(std::string_view id) const override { return {object(), id}; }
};
