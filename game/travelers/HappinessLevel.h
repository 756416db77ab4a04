#pragma once

#include "game/Engine.h"

namespace Pebblestone::Actor {
class BaseActor;
}

/// How happy a traveler is, and what makes it happier. Level and points stand in its record; this keeps only the times
/// that it rests, which a restart forgets.
class HappinessLevel {
public:
    void Init(Pebblestone::Actor::BaseActor& actor) { _baseActor = &actor; }

    int GetHappinessLevel() const; ///< 0 for a traveler that the player doesn't have
    bool IsMaxLevel() const;
    int GetRemainExp() const; ///< to the next level
    /// With all that the player has of what it likes.
    bool IsLevelUpPossible() const;

    bool IsGiftable(int materialId, int count) const;
    /// Does nothing unless that is giftable. `giftAction` runs before anything changes.
    void GiftMaterial(int materialId, int count, Callback<void()> giftAction = {},
                      Callback<void(int)> hairballAction = {});

    /// Until it takes the next of those gifts that fill it up; below 0 once it does.
    double RemainCoolTime() const;
    double FillValueRemainCoolTime() const; ///< as a share of the whole wait
    double EffectRemainCoolTime() const;

private:
    Ref<Pebblestone::Actor::BaseActor> _baseActor;
};
