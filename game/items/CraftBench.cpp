/*
 * Runs a crafting slot from locked to ready, crafting, complete and back to ready. A bench holds
 * just the slot index and looks up record and recipe at each call, so copies of it agree. Start
 * takes the materials, time or Finish completes the craft, and Collect hands out the accessory and
 * frees the bench. Record, Row and Recipe are used unchecked, so the slot needs a record and table
 * rows.
 */
#include "game/items/CraftBench.h"

#include "game/data/tables/ConstantData.h"
#include "game/data/tables/CraftData.h"
#include "game/data/tables/CraftSlotData.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"

#include <cmath>

std::vector<CraftBench> CraftBench::All() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (player.Craft.infoList.empty()) player.SetCraftData();
    std::vector<CraftBench> benches;
    for (const DataObject::LocalCraftInfoItem& slot : player.Craft.infoList)
        if (slot.slotIdx != TUTORIAL && CSVDataManager::Instance().GetCraftSlotData(slot.slotIdx))
            benches.emplace_back(slot.slotIdx);
    std::ranges::sort(benches, {}, &CraftBench::SlotIdx);
    return benches;
}

DataObject::LocalCraftInfoItem& CraftBench::Record() const {
    return *LocalUserInfo::Instance()->Craft.infoList.find(&DataObject::LocalCraftInfoItem::slotIdx, _slotIdx);
}

CraftSlotState CraftBench::State() const {
    CraftSlotState saved = Record().data.currentState;
    // The end by time is only worked out here, not saved; the record still says Crafting.
    return saved == CraftSlotState::Crafting && SecondsLeft() <= 0 ? CraftSlotState::Complete : saved;
}

const CSVData::CraftSlotData& CraftBench::Row() const { return *CSVDataManager::Instance().GetCraftSlotData(_slotIdx); }
const CSVData::CraftData& CraftBench::Recipe() const {
    return *CSVDataManager::Instance().GetCraftDataById(Record().data.id);
}
Found<CSVData::AccessoryData> CraftBench::Target() const {
    return CSVDataManager::Instance().GetAccessoryData(Recipe().accessory_id);
}

Price CraftBench::UnlockFee() const { return Price::ofItem(Row().unlock_fee_value, Row().unlock_fee_amount); }

void CraftBench::Unlock() const {
    if (State() != CraftSlotState::NotOpen || !CSVDataManager::Instance().CanOpenCraftSlot(_slotIdx)) return;
    // pay comes last, so a fee of another type takes nothing and leaves the slot closed.
    if (Row().unlock_fee_type != UnlockConditionFeeType::Item || !pay(UnlockFee())) return;
    Record().isOpen = true;
    LocalUserInfo::Instance()->SetCraftData();
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}

std::vector<Price> CraftBench::Materials() const {
    const CSVData::CraftData& recipe = Recipe();
    std::vector materials{Price::ofItem(recipe.material_id1, recipe.material_amount1),
                          Price::ofItem(recipe.material_id2, recipe.material_amount2),
                          Price::ofItem(recipe.material_id3, recipe.material_amount3)};
    // A place with an amount of 0 asks for nothing: 5, 0 and 2 leave two materials.
    std::erase_if(materials, [](const Price& material) { return material.itemCount < 1; });
    return materials;
}

bool CraftBench::CanStart() const {
    return State() == CraftSlotState::ReadyCraft && std::ranges::all_of(Materials(), canPay);
}

void CraftBench::Start() const {
    if (!CanStart()) return;
    LocalUserInfo::Instance()->UpdateCraftDataInfo(_slotIdx, CraftSlotState::Crafting);
    for (const Price& material : Materials())
        InventoryController::Instance()->RemoveMaterialItem(material.itemId, material.itemCount);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}

double CraftBench::SecondsLeft() const {
    double passed = GameTimer::Instance().CurrentTime() - Record().data.craftStartTime;
    // A craft of 600 seconds gives 0 after 650, and 600 if the clock stands 30 before the start,
    // so the price can't exceed that of the whole craft.
    return std::clamp(Recipe().craft_time - passed, 0., double(Recipe().craft_time));
}

Price CraftBench::FinishPrice() const {
    // A started unit costs a whole ruby: 61 seconds at 60 per ruby make 2.
    double rubies = std::ceil(SecondsLeft() / CSVDataManager::Instance().constantData().craft_exchange_time_by_ruby);
    return {DefsValue::E_MoneyType::Ruby, _slotIdx == TUTORIAL ? 0 : int(rubies)};
}

void CraftBench::FinishWithRubies() const {
    // Taken once, so that what is paid and what is logged agree though the time runs on.
    Price price = FinishPrice();
    if (State() != CraftSlotState::Crafting || !pay(price)) return;
    Finish();
    LogManager::OnAnalyticsLogEvent("Ruby_Use", "Craft", price.amount.toInt());
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::Craft, DefsValue::E_RewardType::None, 0,
                                                    std::string("ForceCompleteCraft"), price.logged(), "0");
}

bool CraftBench::IsAdOffered() const {
    int minutes = CSVDataManager::Instance().constantData().craft_immediate_commit_time_by_ads / 60;
    // Both sides are whole minutes: with a limit of 300 seconds, 299 left are 4 and get the offer,
    // while 300 are 5 and don't.
    return _slotIdx != TUTORIAL && int(SecondsLeft() / 60) < minutes;
}

void CraftBench::Finish() const {
    // The saved state is asked, not State(), so a craft whose time ran out can still be recorded
    // as Complete.
    if (Record().data.currentState == CraftSlotState::Crafting)
        LocalUserInfo::Instance()->UpdateCraftDataInfo(_slotIdx, CraftSlotState::Complete);
}

Found<CSVData::AccessoryData> CraftBench::Collect() const {
    if (State() != CraftSlotState::Complete) return nullptr;
    const CSVData::CraftData& recipe = Recipe();
    // A recipe that names no accessory has one chosen by its type and grade.
    auto made = recipe.accessory_id >= 1
                    ? Target()
                    : CSVDataManager::Instance().GetCraftAccessory(recipe.craft_type, recipe.grade_select_id);
    // The bench is freed before the result is checked, so a recipe that yields nothing doesn't
    // block it.
    LocalUserInfo::Instance()->UpdateCraftDataInfo(_slotIdx, CraftSlotState::ReadyCraft);
    if (!made) return nullptr;
    grant(DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Item, made->id, 1),
          {E_GetItemRoute::Craft, {{.priceType = E_GetItemPrice::Craft, .priceId = _slotIdx}}});
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::CraftSuccess, 0);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    return made;
}
