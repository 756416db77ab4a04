#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/Engine.h"

/// Tweens that a routine may wait for.
class Playing final : public Wait {
public:
    explicit Playing(TweenGroup tweens)
        : _tweens(std::move(tweens)) {}
    bool over() override { return !_tweens.playing(); }

private:
    TweenGroup _tweens;
};

/// Restarts the tweens of that id on the object and below it. Throws when there are none.
Playing play(const Object& object, std::string_view id);
