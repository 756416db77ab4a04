#pragma once

#include "game/Engine.h"

/// Brings a part of a screen in and out. The screen plays all that stand in it and waits for the longest.
class UIMotion : public Component {
public:
    FIELDS(UIMotion)
    enum class E_UIMotionType { None, Show, Idle, Hide, Flip };

    /// These answer how many seconds they take, and call back when it is done.
    virtual float Show(Callback<void()> onReturnComplete = {}) = 0;
    virtual float Hide(Callback<void()> onReturnComplete = {}) = 0;
    virtual float Flip(Callback<void()>) { return 0; }
    virtual void Idle() = 0;

    virtual bool IsShowPlaying() const = 0;
    virtual bool IsHidePlaying() const = 0;
    /// A locked one stays still.
    virtual void Lock(bool bLock) = 0;
    /// Forgets what it played last, so that it can be played again.
    virtual void SetNoneState() = 0;
};
