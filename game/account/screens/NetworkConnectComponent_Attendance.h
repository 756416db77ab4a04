#pragma once

#include "game/account/screens/NetworkConnectComponent.h"

/// Shown while there is a reward for coming back.
class NetworkConnectComponent_Attendance : public NetworkConnectComponent {
public:
    FIELDS(NetworkConnectComponent_Attendance)

private:
    void _ChangeNetworkState() override;
};
