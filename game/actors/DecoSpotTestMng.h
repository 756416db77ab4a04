#pragma once

#include "game/actors/ActorTypes.h"

/// Peoples a scene that has no player, to try out its spots.
class DecoSpotTestMng : public Component {
public:
    FIELDS(DecoSpotTestMng, playerID, times, areNewbies)

    std::vector<int> playerID; ///< travelers
    int times = 1;             ///< that each of them is there
    bool areNewbies = false;

protected:
    void onStart() override;
};
