#pragma once

#include "engine/object/Callback.h"
#include "game/framework/Singleton.h"

namespace UI {
struct UIParam;
}

/// Enters and leaves the decoration mode.
class DecoModeController : public Pebblestone::SingletonMB<DecoModeController> {
public:
    FIELDS(DecoModeController)

    void EnterDecoMode(const Callback<void()>&, const std::shared_ptr<UI::UIParam>&) {}
};
