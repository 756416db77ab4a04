/*
 * Gives the records their lookups, rounding and list handling. The accessory methods all go
 * through GetLocalTravelerAccData, which yields null for a place that the traveler lacks, so each
 * tests the result first. Coordinates are rounded as they are set, and a deco preset is spread
 * over parallel lists.
 */
#include "game/economy/SkillController.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/DecoRecords.h"
#include "game/state/records/PlayRecords.h"
#include "game/state/records/TravelerRecords.h"
#include "game/state/records/WorldRecords.h"

#include <cmath>

// What the records know to do by themselves.

namespace DataObject {

int LocalTravelDataList::GetLastOpenedArea() const {
    // With areas 2 and 5 open and 7 closed the result is 5, in whatever order they are listed.
    int last = -1;
    for (const LocalTravelAreaData& area : TravelAreaList)
        if (area.isOpen) last = std::max(last, area.id);
    return last;
}

Found<LocalTravelerAccData> LocalTravelerData::GetLocalTravelerAccData(AttachPivotType type) {
    auto found = std::ranges::find(accParts, type, &LocalTravelerAccData::type);
    // Points at the entry in accParts, not at a copy, so that callers can change the record
    // through it.
    return found == accParts.end() ? nullptr : &*found;
}
void LocalTravelerData::OpenAcc(AttachPivotType type) {
    if (auto part = GetLocalTravelerAccData(type)) part->open = true;
}
bool LocalTravelerData::IsOpenAcc(AttachPivotType type) {
    auto part = GetLocalTravelerAccData(type);
    return part && part->open;
}
int LocalTravelerData::GetAccId(AttachPivotType type) {
    auto part = GetLocalTravelerAccData(type);
    // 0 comes back both for a missing place and for one whose id is still 0.
    return part ? part->id : 0;
}
void LocalTravelerData::ChangeAccId(AttachPivotType type, int accId) {
    auto part = GetLocalTravelerAccData(type);
    if (!part) return;
    part->id = accId;
    LocalUserInfo::Instance()->SaveTravelerData(false);
}

double LocalDreamPictureSlotData::GetEndDreamingTime() const {
    return endDreamingTime - double(SkillController::Instance()->GetSkillEffectValue(
                                 DefsValue::E_SkillEffectType::ReduceDreamPictureTime));
}

// Scales in double, as float has too few digits for it: 1.23456 becomes 1.2346.
static float toFourDecimals(float value) { return float(std::nearbyint(double(value) * 1e4) / 1e4); }

void LocalCoordVector3::SetValue(float newX, float newY, float newZ) {
    x = toFourDecimals(newX), y = toFourDecimals(newY), z = toFourDecimals(newZ);
}
Vec3 LocalCoordVector3::GetPosition() {
    // Rounds the members themselves again, in case they were filled without SetValue; hence this
    // getter is not const.
    SetValue(x, y, z);
    return {x, y, z};
}

void LocalCoordVector3Int::SetValue(float newX, float newY, float newZ) {
    // 1.239 is kept as 124 and read back as 1.24. Coordinates must stay below about 21 million to
    // fit an int.
    auto hundredths = [](float value) { return int(std::nearbyint(value * 100)); };
    x = hundredths(newX), y = hundredths(newY), z = hundredths(newZ);
}
Vec3 LocalCoordVector3Int::GetPosition() const { return Vec3{float(x), float(y), float(z)} * 0.01f; }

void LocalDecoPresetData::Reset() {
    decos.clear();
    areaIds.clear();
    pos.clear();
    rot.clear();
    interac.clear();
}
// One deco has the same index in all five lists, so each call must add to every one of them.
void LocalDecoPresetData::AddInfo(int idx, int areaId, Vec3 position, int rotation, bool isInteractive) {
    decos.push_back(idx);
    areaIds.push_back(areaId);
    pos.emplace_back().SetValue(position.x, position.y, position.z);
    rot.push_back(rotation);
    interac.push_back(isInteractive);
}

} // namespace DataObject
