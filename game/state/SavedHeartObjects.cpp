/*
 * Keeps the ids of opened heart objects and works out the next id to open from the last entry of
 * that list.
 */
#include "game/state/SavedHeartObjects.h"

#include "game/framework/Lists.h"
#include "game/state/LocalUserInfo.h"

void SavedHeartObjects::SaveHappyProductObject() { LocalUserInfo::Instance()->AddSaveList(HAPPYPRODUCTOBJECT, false); }

bool SavedHeartObjects::IsOpenedHappyProductObject(int openDataId) const {
    return contains(HappyProductObject.OpenedHeartObjectDataIdList, openDataId);
}
void SavedHeartObjects::OpenHappyProductObject(int openDataId) {
    addOnce(HappyProductObject.OpenedHeartObjectDataIdList, openDataId);
    SaveHappyProductObject();
}
int SavedHeartObjects::GetNextOpenHappyProductObjectId() const {
    const auto& opened = HappyProductObject.OpenedHeartObjectDataIdList;
    // The last entry counts, not the greatest: a list ending in 3 gives 4, and an empty one gives
    // 1.
    return opened.empty() ? 1 : opened.back() + 1;
}
