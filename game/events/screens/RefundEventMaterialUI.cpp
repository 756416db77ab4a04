/*
 * Tells the player which event materials are left over and what gold they bring, and makes the
 * exchange when it closes. OnOpenStart lists them and remembers their ids and the sum; Close
 * counts again from the inventory, removes them and grants the gold. Without a parameter the
 * window says that there is nothing, and closing it grants nothing.
 */
#include "game/events/screens/RefundEventMaterialUI.h"

#include "engine/store/Store.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/events/EventWords.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"
#include "game/ui/params/EventParams.h"
#include "game/ui/widgets/RewardRow.h"

COMPONENT(RefundEventMaterialUI)

void RefundEventMaterialUI::OnOpenStart(const UI::UIParam& param) {
    using DefsValue::E_RewardType;
    UIBase::OnOpenStart(param);
    _LetItOpen();
    std::vector<DefsValue::RewardInfo> leftovers;
    _materialIds.clear();
    _refundValue = 0;
    const auto refund = param.as<UI::UIParamRefundMaterial>();
    if (refund)
        for (auto [material, seconds] : refund->refundEventMaterialDic) {
            // Such materials keep their amount as a BigInteger, so it is read through BigCount
            // instead of Count.
            bool isBig = InventoryController::CheckBigIntegerMaterial(material->Id());
            _refundValue += Events::refundOf(*material, seconds);
            _materialIds.push_back(material->Id());
            leftovers.push_back(
                isBig ? DefsFunc::CreateRewardInfo(E_RewardType::Item, material->Id(), material->BigCount())
                      : DefsFunc::CreateRewardInfo(E_RewardType::Item, material->Id(), material->Count()));
        }
    std::ranges::sort(leftovers, {}, &DefsValue::RewardInfo::RewardId);
    noMaterialPanelObj->setShown(leftovers.empty());
    materialPanelObj->setShown(!leftovers.empty());
    materials->show(leftovers);
    refundTxt->showPlain("{0} {1}", Phrase("local_gold"), _refundValue);
}

/// A tap that was meant for what lay there before closes it unread no more than the back key does.
Routine RefundEventMaterialUI::_LetItOpen() {
    Hold busy = blockInput();
    co_await until([this] { return !IsOpening(); });
}

void RefundEventMaterialUI::Close() {
    // A package that was paid for in the last minute may have brought more since the window opened.
    InventoryController& inventory = *InventoryController::Instance();
    BigInteger gold;
    // The ids are taken out of the field, and the sum below likewise, so a second Close finds
    // nothing to pay.
    for (int id : std::exchange(_materialIds, {})) {
        auto held = inventory.GetItem(id);
        // Must come before the removal, which leaves nothing to count.
        if (held) gold += Events::refundOf(*held, Events::tables().GetEventMaterialData(id)->refund_gold_scale);
        inventory.RemoveMaterialItemAll(id);
        LocalUserInfo::Instance()->RemoveInventoryItem(id);
    }
    // Never less than the window promised: with 300 shown, holdings now worth 350 pay 350, and
    // holdings worth 200 still pay 300.
    gold = std::max(gold, std::exchange(_refundValue, 0));
    if (gold > 0) grant(DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Gold, 0, gold), {});
    // Cleared even when there was nothing to refund.
    settings().set("PrevPlayedEvent", "");
    UIBase::Close();
}
