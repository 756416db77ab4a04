#pragma once

#include "engine/ui/Pointer.h"
#include "game/ui/widgets/buttons/CustomButtonScale.h"

/// Gives way under the finger, unless the control beside it can't be used.
class UIButtonScale : public CustomButtonScale, public PressHandler {
public:
    FIELDS(UIButtonScale)

    void onPointerDown(const Pointer&) override;
    void onPointerUp(const Pointer&) override { PlayStartTween(); }
};
