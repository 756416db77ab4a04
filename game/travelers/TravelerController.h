#pragma once

#include "game/framework/loop/GameController.h"

#include <map>

namespace CSVData {
struct TravelerData;
}
namespace Pebblestone::Actor {
class BaseActor;
}

/// The travelers that the player has: who comes, who is here, who leaves.
class TravelerController : public GameController<TravelerController> {
public:
    FIELDS(TravelerController)

    std::map<int, Ref<Pebblestone::Actor::BaseActor>> travelerDic; ///< who is in the world, by id
    int _normalTravelerInviteCount = 0;                            ///< with the one who was there from the start

    int NormalTravelerCount() const { return _normalTravelerInviteCount - 1; }
    bool IsHaveTraveler(int) const { return false; } // unbuilt
    Ref<Pebblestone::Actor::BaseActor> GetActor(int id) const {
        return travelerDic.contains(id) ? travelerDic.at(id) : nullptr;
    }
    Ref<Pebblestone::Actor::BaseActor> GetTraveler(int id) const { return GetActor(id); }
    void InviteVipTravler(const CSVData::TravelerData&, bool, bool) {} // unbuilt
    void InviteNormalTravelerFree(int) {}                              // unbuilt
    void RemoveTraveler(int) {}                                        // unbuilt
    /// Shows above travelers that a letter waits.
    void CheckAllTravelerHappyLevelRewardIcon() {} // unbuilt
};
