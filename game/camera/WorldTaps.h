#pragma once

#include "game/Engine.h"

struct Tappable;

/// Hands a tap on the world to what is Tappable there. It counts when it ends on what it began on.
class WorldTaps {
public:
    void Press(Vec2 pixel) { _touchedObj = _Find(pixel).object; }
    void Release(Vec2 pixel);
    /// Forgets what was touched: it became a drag, or a zoom.
    void Forget() { _touchedObj = nullptr; }
    Ref<Object> pressed() const { return _touchedObj; }

private:
    struct Below {
        Ref<Object> object;
        const Tappable* kind = nullptr;
    };
    static Below _Find(Vec2 pixel);

    Ref<Object> _touchedObj;
};
