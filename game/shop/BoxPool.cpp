/*
 * Builds the list of what a shop box can give, with a weight for each candidate, and draws from
 * that list. The kind of box decides the source: materials and special boxes are read from the
 * tables, the others from lists of ids saved with the player. The product group then tells common
 * boxes from rare ones. Draw works on the finished candidates alone, so it needs no knowledge of
 * the kind of box.
 */
#include "game/shop/BoxPool.h"

#include "engine/math/Random.h"
#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopSpecialBoxPoolData.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/params/ShopParams.h"

using DefsValue::E_RewardType;

static BoxPool materialPool() {
    // The look is left at its default, which is Material.
    BoxPool pool;
    for (auto* row : CSVDataManager::Instance().GetRandomMaterialList(1))
        pool.candidates.push_back(
            {E_RewardType::Item, row->id, float(row->boxdrop_rate), row->id, row->drop_count_min, row->drop_count_max});
    return pool;
}

static BoxPool specialPool(int boxTypeId) {
    // Both kinds of special box share this one table and differ only in their look. The reward
    // count goes in as fewest and as most, which makes the amount fixed.
    BoxPool pool{boxTypeId};
    for (auto* row : CSVDataManager::Instance().ShopSpecialBoxPoolData())
        pool.candidates.push_back(
            {row->reward_type, row->reward_id, float(row->select_rate), row->id, row->reward_count, row->reward_count});
    return pool;
}

/// An id that has no row any more is left out.
template <class Row, class Weight> static BoxPool savedPool(int boxTypeId, const std::vector<int>& ids,
                                                            E_RewardType type, Found<Row> (CSVDataManager::*find)(int),
                                                            Weight weight) {
    // The weight is a pointer to a column, because the tables don't all use the same name for it.
    // The amounts stay at their default of one.
    BoxPool pool{boxTypeId};
    for (int id : ids)
        if (auto row = (CSVDataManager::Instance().*find)(id))
            pool.candidates.push_back({type, id, float((*row).*weight), row->gacha_order});
    return pool;
}

BoxPool BoxPool::Of(const CSVData::ShopData& box) {
    const auto& saved = LocalUserInfo::Instance()->ShopRandomBox;
    const int group = box.ProductGroupId();
    switch (box.product_item_type) {
    case ShopProductItemType::RandomItemBox: return group == 1 ? materialPool() : specialPool(Special);
    case ShopProductItemType::RandomSpecialItemBox: return specialPool(OwnSpecial);
    case ShopProductItemType::RandomAccBox:
        // The comparison adds 0 or 1 to the look: group 1 gives 2 and the common list, another
        // group gives 3 and the rare list. The list has to be chosen by the same test, or the
        // pictures would not fit the goods.
        return savedPool(Accessory + (group != 1),
                         group == 1 ? saved.currentRandomAccPoolList : saved.currentRandomAccRarePoolList,
                         E_RewardType::Item, &CSVDataManager::GetAccessoryData, &CSVData::AccessoryData::boxdrop_rate);
    case ShopProductItemType::RandomDecoBox:
        // Here group 3 is the common one, with look 4; otherwise it is look 5 and the rare list.
        return savedPool(
            Deco + (group != 3), group == 3 ? saved.currentRandomDecoPoolList : saved.currentRandomDecoRarePoolList,
            E_RewardType::Deco, &CSVDataManager::GetDecoObjectData, &CSVData::DecoObjectData::gacha_pool_rate);
    case ShopProductItemType::RandomRecipeBox:
        // Group 5 is the common one, with look 6; otherwise it is look 7 and the rare list.
        return savedPool(Recipe + (group != 5),
                         group == 5 ? saved.currentRandomRecipePoolList : saved.currentRandomRecipeRarePoolList,
                         E_RewardType::Recipe, &CSVDataManager::GetDecoRecipeData,
                         &CSVData::DecoRecipeData::boxdrop_rate);
    default: return {};
    }
}

std::vector<UI::RandomItemData> BoxPool::Draw(int count) const {
    std::vector<const Candidate*> rows;
    // The pointers lead into candidates, which must not change until the draws are done.
    for (const Candidate& candidate : candidates) rows.push_back(&candidate);
    std::vector<UI::RandomItemData> drawn;
    // Equal results stay separate entries, and a round without a winner adds none, so there may be
    // fewer than count. The amount is asked for with most + 1 so that most itself can come up: 2
    // to 4 becomes range(2, 5).
    for (int i = 0; i < count; i++)
        if (const Candidate* won = drawByShare(rows, &Candidate::weight))
            drawn.push_back({won->id, dice().range(won->fewest, won->most + 1), won->type});
    return drawn;
}
