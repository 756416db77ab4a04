#pragma once

#include "engine/object/Callback.h"
#include "game/framework/Singleton.h"
#include "game/ui/UIParam.h"

/// Enters and leaves the decoration mode.
class DecoModeController : public Pebblestone::SingletonMB<DecoModeController> {
public:
    FIELDS(DecoModeController)

    void EnterDecoMode(const Callback<void()>&, const UI::UIParam&) {}
};
