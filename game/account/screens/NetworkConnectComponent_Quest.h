#pragma once

#include "game/account/screens/NetworkConnectComponent.h"

/// Not shown before the main quest is done that unlocks the feature.
class NetworkConnectComponent_Quest : public NetworkConnectComponent {
public:
    FIELDS(NetworkConnectComponent_Quest, _clearQuestId)

private:
    void _ChangeNetworkState() override;

    int _clearQuestId = 0;
};
