#pragma once

#include "engine/ui/Button.h"
#include "game/framework/MessageListeners.h"
#include "game/ui/params/ShopParams.h"

/// Leads from any screen to the offer of one package or subscription: `package-button` of the kit.
class ConnectPackageButton : public Component {
public:
    FIELDS(ConnectPackageButton, connectButton)

    /// Shows it in a moment, and for as long as the player can buy that.
    void Init(PackageSubscribePathInType pathInType, int itemId);
    void Close();

private:
    void onDestroy() override { _messages.StopListening(); }
    void _Refresh();
    void _Appear();
    Routine _OnClick();
    void _OpenOffer();
    void _BuyComplete();

    Ref<Button> connectButton;
    PackageSubscribePathInType _pathInType{};
    int _itemId = 0;
    bool _isClosed = true;
    MessageListeners _messages;
};
