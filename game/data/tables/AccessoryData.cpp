/*
 * Resolves an accessory's wearers through the equip table at each call.
 */
#include "game/data/tables/AccessoryData.h"

#include "game/Engine.h"
#include "game/data/CSVDataManager.h"

namespace CSVData {

Found<const std::vector<int>> AccessoryData::equip_target() const {
    return CSVDataManager::Instance().GetAccessoryEquipTarget(equip_target_id);
}
bool AccessoryData::IsAllNormalEquipAble() const {
    auto travelers = equip_target();
    // A missing row counts as not wearable by all.
    return travelers && std::ranges::count(*travelers, -1);
}

} // namespace CSVData
