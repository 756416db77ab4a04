/*
 * Reads the server's copies of an island from JSON text and cuts those of other players down to
 * what the tables know. Read gives the record or nothing; Distrust then changes it in place, with
 * one overload of distrust for each kind of list, so that both copies follow the same rules.
 */
#include "game/state/records/CloudRecords.h"

#include "engine/fields/Json.h"
#include "engine/math/Numbers.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"

#include <cmath>

namespace DataObject {

// Text that is no JSON object gives nothing, and so does an object without members; otherwise
// either would pass for an island with default values.
template <class Copy> static std::optional<Copy> read(const std::string& text) {
    Json json = Json::parseOrNone(text);
    if (json.type() != Json::Type::Object || json.size() == 0) return std::nullopt;
    return fromJson<Copy>(json);
}
std::optional<CloudDataHelper> CloudDataHelper::Read(const std::string& text) { return read<CloudDataHelper>(text); }
std::optional<CloudDecoDataHelper> CloudDecoDataHelper::Read(const std::string& text) {
    return read<CloudDecoDataHelper>(text);
}

// Whatever a text says: ids that no table has would lead nowhere, and numbers beyond all limits out of the world.

static CSVDataManager& tables() { return CSVDataManager::Instance(); }

static void distrust(LocalTravelerDataList& list) {
    // Unknown ids have to go first: the loop below uses the table entry of each remaining traveler
    // without asking whether there is one.
    list.Travelers.removeIf([](const LocalTravelerData& traveler) { return !tables().GetTravelerData(traveler.id); });
    for (LocalTravelerData& traveler : list.Travelers)
        traveler.hlv = clamp(traveler.hlv, 0, tables().GetTravelerData(traveler.id)->Happy_Level_Max());
}

/// No honest island comes near so many that a visitor would have to wait for them.
static void distrust(LocalDecoObjectInventory& inventory) {
    constexpr float farthest = 1000;
    constexpr int most = 1000;
    int standing = 0, lying = 0;
    inventory.listObject.removeIf([&](LocalDecoObjectData& object) {
        // A distance of exactly 1000 still passes. A coordinate that is not a number fails the
        // comparison, so only the rotation needs a check of its own.
        bool isInWorld = length(object.pos.GetPosition()) <= farthest && std::isfinite(object.rot);
        // The count comes last, so that objects refused for other reasons use up no room. Standing
        // and lying ones count apart: the 1001st standing one goes, while up to 1000 lying ones
        // may still stay.
        return !isInWorld || !tables().GetDecoObjectData(object.id) || ++(object.isBuild ? standing : lying) > most;
    });
}

static void distrust(LocalDecoInviteTravelerInfoList& list) {
    list.Travelers.removeIf([](auto& invited) { return !tables().GetTravelerData(invited.travelerId); });
}

void CloudDataHelper::Distrust() {
    User.takeAccountOf({});
    User.uuid = User.deviceModel = User.deviceName = "";
    distrust(Traveler);
    Travel.TravelAreaList.removeIf([](auto& area) { return !tables().GetTravelAreaData(area.id); });
    Landmark.LandmarkInventory.removeIf([](auto& landmark) { return !tables().GetLandmarkData(landmark.link); });
    distrust(DecoObjectInventory);
    distrust(DecoInviteTraveler);
}
void CloudDecoDataHelper::Distrust() {
    distrust(DecoObjectInventory);
    distrust(DecoInviteTraveler);
}

} // namespace DataObject
