#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// Shows a form of the lobby's button once the requests are open: that for online, or that for offline.
class MenuDailyRequestButton : public Component {
public:
    FIELDS(MenuDailyRequestButton, _isNetworkActiveObjectOff, _objTarget)

private:
    void onStart() override;
    void _Refresh();

    bool _isNetworkActiveObjectOff = true; ///< shown while offline
    Ref<Object> _objTarget;
    MessageListeners _messages;
};
