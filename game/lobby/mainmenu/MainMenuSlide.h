#pragma once

#include "engine/ui/Pointer.h"
#include "game/Engine.h"

/// Hears the sideways swipes over the main menu. One that begins up or down is none, wherever it turns later.
class MainMenuSlide : public Component, public DragHandler {
public:
    FIELDS(MainMenuSlide)

    /// The value is the share of the screen's width that the finger has come. `onReverseMenuSlide` is for a swipe
    /// whose end was never heard.
    void Init(Callback<void(float)> onChangeValue, Callback<void()> onEndDrag, Callback<void()> onReverseMenuSlide);

    bool takesDrag(const Pointer& pointer) override { return _bActive && pointer.primary; }
    void onBeginDrag(const Pointer& pointer) override;
    void onDrag(const Pointer& pointer) override;
    void onEndDrag(const Pointer& pointer) override;

    bool _bActive = true;

private:
    enum class E_ScrollState { E_None, E_Drag, E_Movable, E_Immovable };

    void onDisable() override { _scrollState = E_ScrollState::E_None; }

    Callback<void(float)> _onChangeValue;
    Callback<void()> _onEndDrag, _onReverseMenuSlide;
    E_ScrollState _scrollState = E_ScrollState::E_None;
};
