/*
 * Fills six saved lists with randomly drawn ids: accessories, decorations and recipes, each with
 * an ordinary and a rare pool. The table of pools ties each number to its list and its draw
 * function, and both resetting and filling go through it. The functions for each kind only supply
 * rows by grade and the best ones, while draw does the choosing for all of them.
 */
#include "game/state/SavedRandomBoxes.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/ShopRandomBoxPoolData.h"
#include "game/framework/Lists.h"
#include "game/framework/Util.h"
#include "game/state/LocalUserInfo.h"

using Box = DataObject::LocalShopRandomBox;

void SavedRandomBoxes::SaveShopRandomBoxData() { LocalUserInfo::Instance()->AddSaveList(SHOP_RANDOM_BOX, false); }

/// As many of each grade as the table says, or all there are; the second pool of each kind has the best ones, too.
template <class OfGrade, class Rows> static std::vector<int> draw(int poolId, OfGrade ofGrade, const Rows& best) {
    std::vector<int> drawn;
    auto pool = CSVDataManager::Instance().GetShopRandomBoxPoolData(poolId);
    // A pool that the table lacks gives an empty list, so FillEmptyRandomBoxes tries it again at
    // its next call.
    if (!pool) return drawn;
    int grade = 0;
    for (int count :
         {pool->grade_1_count, pool->grade_2_count, pool->grade_3_count, pool->grade_4_count, pool->grade_5_count}) {
        // The grade goes up in step with the counts, so grade_1_count belongs to grade 1 and
        // grade_5_count to grade 5.
        Rows rows = ofGrade(++grade);
        Pebblestone::Util::Shuffle(rows);
        // After the shuffle the first rows are a random choice without taking a row twice. A count
        // of 5 with 3 rows takes all 3.
        for (int i = 0; i < std::min(count, int(rows.size())); i++) drawn.push_back(rows[size_t(i)]->id);
    }
    // Pools 2, 4 and 6 are the rare ones. A best row may have been drawn above already, so it is
    // added only once.
    bool isSecond = poolId % 2 == 0;
    for (auto* row : best)
        if (isSecond) addOnce(drawn, row->id);
    return drawn;
}

static std::vector<int> drawAccessories(int poolId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto ofGrade = [&](int grade) { return tables.GetAccessoryRandomBoxDataList(grade); };
    return draw(poolId, ofGrade, tables.GetAccessoryMustGachaOnRandomBoxDataList());
}
static std::vector<int> drawDecorations(int poolId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto ofGrade = [&](int grade) { return tables.GetDecoObjectDatasInGachaByGrade(grade); };
    return draw(poolId, ofGrade, tables.GetMustGachaOnDecoObjectDatas());
}
static std::vector<int> drawRecipes(int poolId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto ofGrade = [&](int grade) { return tables.GetDecoRecipeDataList(grade); };
    return draw(poolId, ofGrade, tables.GetMustGachaOnDecoRecipeDatas());
}

namespace {
struct Pool {
    int id;
    // The list that the pool fills, as a pointer to a member, so that one table can serve any Box.
    std::vector<int> Box::*left;
    std::vector<int> (*draw)(int poolId);
};
} // namespace
// Rare pools need even numbers, because draw goes by that when it adds the best rows.
static const Pool pools[] = {
    {1, &Box::currentRandomAccPoolList, drawAccessories},  {2, &Box::currentRandomAccRarePoolList, drawAccessories},
    {3, &Box::currentRandomDecoPoolList, drawDecorations}, {4, &Box::currentRandomDecoRarePoolList, drawDecorations},
    {5, &Box::currentRandomRecipePoolList, drawRecipes},   {6, &Box::currentRandomRecipeRarePoolList, drawRecipes},
};

/// A pool of another kind stays as it is.
static void refill(int poolId, std::vector<int> (*draw)(int poolId), bool doSave) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Number and function both have to match: 3 with drawAccessories changes no list, since 3
    // belongs to decorations.
    for (const Pool& pool : pools)
        if (pool.id == poolId && pool.draw == draw) player.ShopRandomBox.*pool.left = draw(poolId);
    if (doSave) player.SaveShopRandomBoxData();
}
void SavedRandomBoxes::ResetShopRandomBoxAccPool(int poolId, bool doSave) { refill(poolId, drawAccessories, doSave); }
void SavedRandomBoxes::ResetShopRandomBoxDecoPool(int poolId, bool doSave) { refill(poolId, drawDecorations, doSave); }
void SavedRandomBoxes::ResetShopRandomBoxRecipePool(int poolId, bool doSave) { refill(poolId, drawRecipes, doSave); }

void SavedRandomBoxes::ResetAllRandomBoxData() {
    // Every list is drawn anew, even one that still has entries.
    for (const Pool& pool : pools) ShopRandomBox.*pool.left = pool.draw(pool.id);
    SaveShopRandomBoxData();
}

void SavedRandomBoxes::FillEmptyRandomBoxes() {
    // Only empty lists are drawn, so what a box already offers stays the same.
    for (const Pool& pool : pools)
        if ((ShopRandomBox.*pool.left).empty()) ShopRandomBox.*pool.left = pool.draw(pool.id);
    SaveShopRandomBoxData();
}

bool SavedRandomBoxes::IsRecipeItemInRandomRecipeBox(int recipeid) const {
    // Either recipe pool counts, the ordinary or the rare one.
    return contains(ShopRandomBox.currentRandomRecipePoolList, recipeid) ||
           contains(ShopRandomBox.currentRandomRecipeRarePoolList, recipeid);
}
