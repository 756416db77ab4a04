#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"

namespace CSVData {
struct MaterialData;
struct TravelerData;
} // namespace CSVData
namespace DataObject {
struct LocalTravelerData;
}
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
    /// Whether the player may see its levels, and give it things.
    bool HasLevels() const;
    int GetExp() const;       ///< within its level
    int GetRemainExp() const; ///< to the next level
    /// Whether the next level can be reached with all that the player has of what it likes.
    bool IsLevelUpPossible() const;

    bool IsGiftable(int materialId, int count) const;
    /// Does nothing unless that is giftable. `giftAction` runs before anything changes.
    void GiftMaterial(int materialId, int count, Callback<void()> giftAction = {},
                      Callback<void(int)> hairballAction = {});

    /// Seconds until it takes the next of those gifts that fill it up; below 0 once it does.
    double RemainCoolTime() const;
    double FillValueRemainCoolTime() const; ///< as a share of the whole wait
    double EffectRemainCoolTime() const;

private:
    const CSVData::TravelerData& _Row() const;
    /// Looked up each time: the same actor may stand for a friend's traveler, and later for the player's.
    Found<DataObject::LocalTravelerData> _Record() const;

    void _AddPoint(int points);
    void LevelUp();
    void _CreateHairBall(int points, const Callback<void(int)>& hairballAction);
    void _AddEventMaterialItem(int points);
    void _PlayReaction(const CSVData::MaterialData& material);

    Ref<Pebblestone::Actor::BaseActor> _baseActor;
    double _giftCooltimeEnd = 0, _giftCooltime = 0, _effectCooltimeEnd = 0;
    int _effectTermValue = 0; ///< points since it last showed its joy
};
