#pragma once

#include "game/Engine.h"

/// What a tap on the world does. It counts when it ends on what it began on.
class WorldTaps {
public:
    void Press(Vec2 pixel) { _touchedObj = _Find(pixel); }
    void Release(Vec2 pixel);
    /// It became a drag, or a zoom.
    void Forget() { _touchedObj = nullptr; }
    Ref<Object> pressed() const { return _touchedObj; }

private:
    static Ref<Object> _Find(Vec2 pixel);
    static void _Act(Object& tapped);

    Ref<Object> _touchedObj;
};
