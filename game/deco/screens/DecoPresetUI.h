#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// The page of the six presets: open, to be bought next, or locked.
class DecoPresetUI : public Component {
public:
    FIELDS(DecoPresetUI, _originSlot)

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void UpdatePresetInfo();

    Ref<Object> _originSlot;
    MessageListeners _messages;
};
