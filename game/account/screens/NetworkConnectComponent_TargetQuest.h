#pragma once

#include "game/account/screens/NetworkConnectComponent_Target.h"

/// The other element stays away until the player knows the basics.
class NetworkConnectComponent_TargetQuest : public NetworkConnectComponent_Target {
public:
    FIELDS(NetworkConnectComponent_TargetQuest)

private:
    void _SetTargetObject(bool bActive) override;
};
