#pragma once

#include "game/framework/MessageListeners.h"

/// A button of the lobby that needs the server, and is gone while there is none. Others add conditions of their own.
class MenuActiveButton : public Component {
public:
    FIELDS(MenuActiveButton)

protected:
    void onStart() override;
    virtual void _ChangeNetworkState();

    MessageListeners _messages;
};
