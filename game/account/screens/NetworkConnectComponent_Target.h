#pragma once

#include "game/account/screens/NetworkConnectComponent.h"

/// Another element takes its place whenever it is not shown.
class NetworkConnectComponent_Target : public NetworkConnectComponent {
public:
    FIELDS(NetworkConnectComponent_Target, _targetObj)

protected:
    virtual void _SetTargetObject(bool bActive);

private:
    void _ChangeNetworkState() override;

    OptionalRef<Object> _targetObj;
};
