#pragma once

#include "game/framework/MessageListeners.h"

/// Its object, if shown, goes back to how it should be whenever the world is built.
class DynamicInitializer : public Component {
public:
    FIELDS(DynamicInitializer, defaultValue)

    bool defaultValue = false;

protected:
    void onEnable() override { _messages.Listen(eMESSAGE_CODE::InitVisitingInfo, this, &DynamicInitializer::_Restore); }
    void onDisable() override { _messages.StopListening(); }

private:
    void _Restore() { object().setShown(defaultValue); }

    MessageListeners _messages;
};
