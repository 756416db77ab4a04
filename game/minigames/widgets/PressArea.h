#pragma once

#include "engine/ui/Pointer.h"
#include "game/Engine.h"

/// Answers when the finger comes down, and to each tap of a double one: a game can't wait for a click.
class PressArea : public Component, public PressHandler {
public:
    FIELDS(PressArea, pressed)

    Event<> pressed;         ///< for a template
    Callback<void()> answer; ///< for code

    void onPointerDown(const Pointer&) override {
        pressed();
        answer();
    }
};
