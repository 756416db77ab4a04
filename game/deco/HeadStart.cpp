/*
 * Gives a player a decorated island and some recipes, according to a stage. Recipes come first and
 * for any stage; from Stage::Week on, the island's level is set too, its pieces are filled from
 * the tables below, and spare decorations go into the bag. Nothing happens while no piece of the
 * island is open.
 */
#include "game/framework/developer/HeadStart.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/deco/DecoObjectController.h"
#include "game/items/InventoryController.h"
#include "game/state/DecoDataInfo.h"

#include <span>

namespace {

struct Standing {
    int id;
    float x, z, rotation = 0;
};

/// Piece by piece of the island, around what it opens with.
constexpr Standing yard[]{
    {1, -37.6f, 8.8f, -20}, {44, -30.9f, 11.9f, 15}, {61, -34, 7.6f},     {12, -35.9f, 10.4f, -20}, {59, -34, 11.3f},
    {59, -34, 10.25f, 90},  {13, -32.2f, 9.9f, 10},  {60, -35.6f, 12.2f}, {17, -37, 5.9f, 35},      {21, -38.8f, 10.4f},
    {30, -35, 4.1f, 10},    {34, -39, 7.3f},         {7, -32.6f, 12.9f}};
constexpr Standing garden[]{
    {85, -24.9f, 12.4f, 15}, {83, -27.4f, 8.8f}, {22, -27.8f, 13},   {32, -23.6f, 10.3f, 30}, {31, -24, 7.4f, -30},
    {53, -25.6f, 5.9f, -20}, {62, -30.6f, 8.2f}, {62, -29.4f, 8.2f}, {64, -26.3f, 10.9f},     {74, -31.2f, 5.6f}};
constexpr Standing lookout[]{{81, -31.4f, 1.4f},      {75, -27.6f, 4.2f, 20}, {15, -27.4f, .4f, -15},
                             {45, -35.5f, 1.7f, -20}, {16, -33.6f, -1.6f},    {84, -29.6f, -2.2f},
                             {4, -33.2f, 3.6f},       {25, -25.3f, 2.6f}};
constexpr std::span<const Standing> pieces[]{yard, garden, lookout};

} // namespace

void HeadStart::deco(Stage stage) {
    DecoObjectController& decorations = *DecoObjectController::Instance();
    if (!decorations.IsCustomOpen()) return;
    int recipes = 4 * int(stage);
    // Takes recipes from the front of the table: a stage with the number 2 gives the first 8. A
    // shorter table just gives all it has.
    for (const CSVData::DecoRecipeData* recipe : CSVDataManager::Instance().DecoRecipeData())
        if (recipes-- > 0) InventoryController::Instance()->AddRecipeItem(recipe->id, 1, false, false);
    if (stage < Stage::Week) return;

    const int level = DecoDataInfo::Instance()->DecoObjectInventory.level = int(stage);
    // Takes a copy of decoration 1 only if one is in the bag, since built ones are skipped. The
    // yard then brings its own, already built.
    decorations.RemoveObjectWithId(1, 1);
    // The level is also the number of tables used: 2 fills yard and garden. It must not exceed the
    // three in pieces, because first() requires that many to exist.
    for (auto piece : std::span(pieces).first(size_t(level)))
        for (const Standing& one : piece) decorations.AddDecoObject(one.id, 0, {one.x, 9.68f, one.z}, one.rotation);
    // Up to three of each go into the bag. With false, those that do not fit are not paid for in
    // gold.
    for (int id : {14, 18, 20, 53, 59, 65}) decorations.AddDecoObject(id, 3, false);
}
