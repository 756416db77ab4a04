#pragma once

#include "engine/ui/Pointer.h"
#include "game/account/screens/NetworkConnectComponent.h"

/// Explains itself when it is touched, with something that hides again after a while.
class NetworkConnectComponent_Click : public NetworkConnectComponent, public ClickHandler {
public:
    FIELDS(NetworkConnectComponent_Click, _showObject)

private:
    void onStart() override;
    void onPointerClick(const Pointer&) override { _showObject->show(); }

    Ref<Object> _showObject;
};
