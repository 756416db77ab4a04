#pragma once

#include "engine/object/Callback.h"
#include "game/framework/loop/GameController.h"
#include "game/ui/UIParam.h"

/// Enters and leaves the decoration mode.
class DecoModeController : public GameController<DecoModeController> {
public:
    FIELDS(DecoModeController)

    void EnterDecoMode(const Callback<void()>&, const UI::UIParam&); // unbuilt
};
