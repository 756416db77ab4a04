#pragma once

#include "engine/ui/Button.h"
#include "game/ui/params/ShopParams.h"

/// Leads from any screen to the offer of one package or subscription: `package-button` of the kit.
class ConnectPackageButton : public Component {
public:
    FIELDS(ConnectPackageButton, connectButton)

    /// Shows it in a moment.
    void Init(PackageSubscribePathInType pathInType, int itemId);
    void Close();

private:
    void _Appear();
    Routine _OnClick();
    void _OpenOffer();
    void _BuyComplete();

    Ref<Button> connectButton;
    PackageSubscribePathInType _pathInType{};
    int _itemId = 0;
    bool _isClosed = true;
};
