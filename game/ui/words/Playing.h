#pragma once

#include "engine/motion/TweenGroup.h"
#include "engine/object/Hold.h"
#include "game/Engine.h"

class UIBase;

/// Tweens that a routine may wait for. While it does, nothing covers the screen that plays them.
class Playing final : public Wait {
public:
    explicit Playing(TweenGroup tweens, Hold onTop = {})
        : _tweens(std::move(tweens))
        , _onTop(std::move(onTop)) {}
    bool over() override { return !_tweens.playing(); }

private:
    TweenGroup _tweens;
    Hold _onTop;
};

/// Restarts the tweens of that id on the object and below it. Throws when there are none.
Playing play(const Object& object, std::string_view id);
/// The same for what stands elsewhere than on its screen, as in the world that it shows.
Playing play(const Object& object, std::string_view id, UIBase* screen);
