#pragma once

#include "game/Engine.h"
#include "game/state/records/TravelerRecords.h"

namespace CSVData {
struct TravelerData;
}

/// The travelers that the player has, with what they wear and how happy they are.
class SavedTravelers {
public:
    static constexpr const char* TRAVELER = "Traveler";

    DataObject::LocalTravelerDataList Traveler;

    void SaveTravelerData(bool immediatelySave);
    /// The traveler with that id, who is made when the player does not have it yet.
    DataObject::LocalTravelerData& SaveLocalTravelerData(int id, const CSVData::TravelerData& travelerTableData);
    void SaveLocalTravelerRemove(int id);
    Found<DataObject::LocalTravelerData> GetLocalTravelerData(int id);
    bool IsHaveTraveler(int id) const;
    std::vector<int> GetNormalTravelers() const;
    int GetHideTravelerCount() const;

    bool IsFavoriteTraveler(int travelerId) const;
    bool AddFavoriteTraveler(int travelerId); ///< false when there are too many
    void RemoveFavoriteTraveler(int travelerId);

    void UseSkillTraveler(int id, double lastUseSkillTime);
    void SaveLocalTravelerChangeCostume(int travelerId, int costumeId);

    // How many gifts are given at once: one of four choices
    void SaveMultipleMaterialType(int multipleMaterialType);
    void SaveMultipleMaterialTypeNext();
    int GetMultipleMaterialType() const;

    /// Gives a save without travelers its first one.
    void CheckFirstTraveler();
    /// Gives all travelers the letters, slots and costumes that the tables have for them now.
    void CheckTravelerLocalData();

private:
    static void giveBasicCostume(DataObject::LocalTravelerData& traveler, const CSVData::TravelerData& row);
};
