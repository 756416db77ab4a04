/*
 * Opens random boxes: it takes the payment, draws from the row's pool, adds event extras, grants
 * and logs each reward, and then shows the result. One `rewards` list runs through all these
 * steps, so the extras are treated just like drawn things. How payment is made comes from
 * Shop_Item; only the price of a special box and the names in the logs are set here.
 */
#include "game/shop/rows/Shop_Randombox.h"

#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ShopData.h"
#include "game/events/EventController.h"
#include "game/framework/Util.h"
#include "game/items/MaterialElement.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Rewards.h"
#include "game/shop/BoxPool.h"
#include "game/shop/ShopBase.h"
#include "game/shop/rows/Shop_Item.h"
#include "game/state/DecoDataInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"

using DefsValue::E_RewardType;

int Shop_Randombox::FullPriceOf(int count) const {
    // A special box costs the same for one or two, which also makes IsSoldByTheHeap false while
    // the player has no tickets.
    return Shop_Item::FullPriceOf(BoxPool::Of(*shopData).isSpecial() ? 1 : count);
}

std::optional<ShopBase::PriceList> Shop_Randombox::_PayFor(int boxTypeId) {
    using namespace DefsValue::LogToken;
    switch (shopData->product_item_type) {
    case ShopProductItemType::RandomAccBox: return _Pay("RandomeAccBox", SHOP_RANDOMBOX_ACC_RUBY);
    case ShopProductItemType::RandomDecoBox: return _Pay("RandomeDecoBox", SHOP_RANDOMBOX_DECO_RUBY);
    case ShopProductItemType::RandomRecipeBox: return _Pay("RandomeRecipeBox", SHOP_RANDOMBOX_RECIPE_RUBY);
    default:
        return _Pay("RandomeBox", boxTypeId == BoxPool::Material ? SHOP_RANDOMBOX_RUBY : SHOP_RANDOMBOX_RARE_MAT_RUBY);
    }
}

void Shop_Randombox::BuyComplete() {
    const BoxPool pool = BoxPool::Of(*shopData);
    // Checked before payment, so that an empty pool costs nothing.
    if (pool.candidates.empty()) return;
    auto paid = _PayFor(pool.boxTypeId);
    if (!paid) return;

    // A row that gives 3, bought 10 times at once, draws 30.
    std::vector<UI::RandomItemData> rewards = pool.Draw(shopData->product_item_amount * MultiCount);
    const bool isMaterial = pool.boxTypeId == BoxPool::Material;
    if (shopData->product_item_type == ShopProductItemType::RandomItemBox) {
        using enum Event_Play_Reward_Type;
        for (const MaterialElement& extra : EventController::Instance()->GetEventPlayRewardMaterial(
                 isMaterial ? ShopMaterialNormalBox : ShopMaterialRareBox))
            rewards.push_back({extra.Id(), extra.Count(), E_RewardType::Item});
    }
    // The payment has already been taken, so this changes only what is logged: 5 keys go into the
    // log as 1.
    if (!isMaterial && paid->size() == 1 && paid->front().priceType == E_GetItemPrice::Item)
        paid->front().priceCount = 1; // as the server's books count the keys of these
    // One key for the whole purchase, so that its log entries can be matched to each other.
    const std::string seqKey = Pebblestone::Util::GetRandomStringKey(5);
    for (UI::RandomItemData& reward : rewards) {
        if (reward.count == 0) continue;
        const auto drawn = DefsFunc::CreateRewardInfo(reward.rewardType, reward.id, reward.count);
        // The log keeps what was drawn, while the list takes over what GetDrawnReward returns, and
        // that is what the opening screen shows.
        reward = DefsFunc::GetDrawnReward(drawn, [&] { return DefsFunc::GetReward(drawn, true); });
        _Log(drawn, *paid, seqKey);
    }
    if (shopData->product_item_type == ShopProductItemType::RandomDecoBox) DecoDataInfo::Instance()->UpdateDecoInfo();
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::OpenMaterialBox, MultiCount, 0);
    _Completed();
    UIManager::Instance().Show(E_UIType::GachaOpenUI, UI::UIParamGachaOpenData{.rewardItemList = rewards,
                                                                               .shopBoxTypeId = pool.boxTypeId,
                                                                               .shopBase = shared_from_this(),
                                                                               .multiCount = MultiCount});
}
