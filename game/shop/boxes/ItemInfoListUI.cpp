/*
 * Fills the inherited list with what the opening parameter names, giving each entry its look and
 * grade before _List lays them out.
 */
#include "game/shop/boxes/ItemInfoListUI.h"

#include "game/data/rules/Icons.h"
#include "game/rewards/Rewards.h"
#include "game/shop/Shop.h"
#include "game/shop/boxes/GachaDropProbabilityUI.h"
#include "game/ui/UIParam.h"
#include "game/ui/params/ShopParams.h"

#include <algorithm>

COMPONENT(ItemInfoListUI)

void ItemInfoListUI::OnOpenStart(const UI::UIParam& param) {
    GachaDropProbabilityUI::OnOpenStart(param);
    const auto& list = *param.as<UI::UIParamItemInfoListData>();
    std::vector<DropRate> things;
    // GradeOf takes a reward type, so the event type is converted for it.
    for (const auto& [id, type] : list.itemList)
        things.push_back(
            {id, DefsFunc::GetEventRewardInfo(type, id, 0), DefsFunc::GradeOf(DefsFunc::ChangeRewardType(type), id)});
    // Stable, so that entries with the same sortId keep their order from itemList.
    std::ranges::stable_sort(things, {}, &DropRate::sortId);
    _List(list.title, "", list.itemIcon, things);
}
