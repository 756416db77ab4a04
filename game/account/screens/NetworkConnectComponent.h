#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// Stands on an element that is shown only while the game is offline, or only while it is online.
class NetworkConnectComponent : public Component {
public:
    FIELDS(NetworkConnectComponent, _isNetworkActiveObjectOff)

protected:
    void onStart() override;
    void onDestroy() override { _messages.StopListening(); }
    /// The connection has changed, or what the player has unlocked.
    virtual void _ChangeNetworkState();
    bool _IsItsTime() const; ///< as far as the connection goes

private:
    bool _isNetworkActiveObjectOff = true; ///< shown while offline
    MessageListeners _messages;
};
