/*
 * Joins a recipe with the decoration it makes and keeps its new mark in the store, so another
 * element of the same id reads the same mark.
 */
#include "game/items/RecipeElement.h"

#include "engine/store/Store.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/economy/MoneyDataController.h"

void RecipeElement::Init(int id, int count) {
    ItemElement::Init(id, count);
    _tableData = CSVDataManager::Instance().GetDecoRecipeData(id);
    // Found only when the recipe's own row is, so a check of this one covers both.
    _objectTableData = _tableData ? _tableData->GetDecoObjectData() : nullptr;
    isNewRecipe = store().flag(NewMarkKey());
}

Phrase RecipeElement::GetName() const { return _objectTableData ? _tableData->GetLocalName() : "local_deco_recipe"; }

Asset<Sprite> RecipeElement::GetIcon() const { return _objectTableData ? _tableData->GetIcon() : Asset<Sprite>(); }
DecoObjectType RecipeElement::GetDecoObjectType() const { return _tableData->GetDecoObjectType(); }

BigInteger RecipeElement::DuplicateGold(int count) const {
    // With 50 gold a second, a scale of 60 and 2 copies this is 6000. Needs the recipe's row.
    return MoneyDataController::Instance()->GetGoldPerSecond() * _tableData->duplicate_gold_scale * count;
}

void RecipeElement::SetNewMark(bool isNew) {
    // The store is written only when the mark changes.
    if (isNew != isNewRecipe) store().set(NewMarkKey(), isNew);
    isNewRecipe = isNew;
}
