#pragma once

#include "game/framework/MessageListeners.h"

/// A button of the lobby that needs the server, and is gone while there is none. Others add conditions of their own.
class MenuActiveButton : public Component {
public:
    FIELDS(MenuActiveButton, _ableButton, _disableButton, _bubbleDesc)
    OPERATIONS(MenuActiveButton, OnClickOpenBubbleDesc)

    void OnClickOpenBubbleDesc() { _bubbleDesc->show(); }

protected:
    void onStart() override;
    void onDestroy() override { _RemoveEvent(); }

    virtual void _InitEvent();
    virtual void _RemoveEvent() { _messages.StopListening(); }
    virtual void _ChangeNetworkState();

    OptionalRef<Object> _ableButton, _disableButton; ///< its looks, open and locked
    OptionalRef<Object> _bubbleDesc;                 ///< tells what opens it
    MessageListeners _messages;
};
