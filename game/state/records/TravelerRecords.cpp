/*
 * Looks up and changes the places where a traveler wears accessories. Every method starts from
 * GetLocalTravelerAccData and treats a missing place as closed, with accessory 0.
 */
#include "game/state/records/TravelerRecords.h"

#include "game/state/LocalUserInfo.h"

namespace DataObject {

Found<LocalTravelerAccData> LocalTravelerData::GetLocalTravelerAccData(AttachPivotType type) {
    return accParts.find(&LocalTravelerAccData::type, type);
}
void LocalTravelerData::OpenAcc(AttachPivotType type) {
    // Sets the flag without saving, unlike ChangeAccId.
    if (auto part = GetLocalTravelerAccData(type)) part->open = true;
}
bool LocalTravelerData::IsOpenAcc(AttachPivotType type) {
    auto part = GetLocalTravelerAccData(type);
    return part && part->open;
}
int LocalTravelerData::GetAccId(AttachPivotType type) {
    auto part = GetLocalTravelerAccData(type);
    return part ? part->id : 0;
}
void LocalTravelerData::ChangeAccId(AttachPivotType type, int accId) {
    auto part = GetLocalTravelerAccData(type);
    // Nothing has changed here, so the save is skipped as well.
    if (!part) return;
    part->id = accId;
    LocalUserInfo::Instance()->SaveTravelerData(false);
}

} // namespace DataObject
