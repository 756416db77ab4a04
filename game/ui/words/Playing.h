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

/// Game time that stands still while a popup lies over the screen, as finds do after a while away.
class SeenTime final : public Wait {
public:
    SeenTime(Ref<const UIBase> screen, double seconds)
        : _screen(std::move(screen))
        , _left(seconds) {}
    bool over() override;

private:
    Ref<const UIBase> _screen;
    double _left;
};

/// For what the player has to have seen for so long. The object is that screen or stands on it.
SeenTime seenSeconds(const Object& object, double seconds);

/// Restarts the tweens of that id on the object and below it. Throws when there are none.
Playing play(const Object& object, std::string_view id);
/// The same for what stands elsewhere than on its screen, as in the world that it shows.
Playing play(const Object& object, std::string_view id, UIBase* screen);
