/*
 * Moves mini game coins from the inventory into the record's own total, and works out when a dream
 * ends once skills are counted.
 */
#include "game/state/records/PlayRecords.h"

#include "game/data/definitions/ConstantValue.h"
#include "game/economy/SkillController.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/Amount.h"

namespace DataObject {

const std::string& LocalMiniGame::GetTotalPoint() {
    constexpr int coin = DefsValue::ConstantValue::MINIGAME_COIN_ID;
    // An endTime of 0 sets no end, so coins are still moved then.
    const bool isOver = endTime > 0 && GameTimer::Instance().CurrentTime() >= endTime;
    InventoryController& inventory = *InventoryController::Instance();
    if (int found = inventory.GetItemCount(coin); found > 0 && !isOver) {
        currentTotalPoint = (amountOf(currentTotalPoint) + found).toText();
        // Without this the next call would add the same coins again: "120" and 30 found make "150"
        // once.
        inventory.RemoveItem(coin, found);
        LocalUserInfo::Instance()->SaveMiniGameData();
    }
    return currentTotalPoint;
}

double LocalDreamPictureSlotData::GetEndDreamingTime() const {
    using DefsValue::E_SkillEffectType;
    auto skills = SkillController::Instance();
    return endDreamingTime - double(skills->GetSkillEffectValue(E_SkillEffectType::ReduceDreamPictureTime));
}

} // namespace DataObject
