#include "game/items/RecipeElement.h"

#include "engine/store/Store.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/localization/Localization.h"

void RecipeElement::Init(int id, int count) {
    ItemElement::Init(id, count);
    _tableData = CSVDataManager::Instance().GetDecoRecipeData(id);
    _objectTableData = _tableData ? _tableData->GetDecoObjectData() : nullptr;
    isNewRecipe = store().flag(NewMarkKey());
}

std::string RecipeElement::GetName() const {
    Localization& texts = Localization::Instance();
    if (!_objectTableData) return texts.GetLocalText("local_deco_recipe");
    return texts.GetLocalTextFormat("local_deco_design", {texts.GetLocalText(_objectTableData->local_name)});
}

Asset<Sprite> RecipeElement::GetIcon() const { return _objectTableData ? _tableData->GetIcon() : Asset<Sprite>(); }
DecoObjectType RecipeElement::GetDecoObjectType() const { return _tableData->GetDecoObjectType(); }

BigInteger RecipeElement::DuplicateGold(int count) const {
    return MoneyDataController::Instance()->GetGoldPerSecond() * _tableData->duplicate_gold_scale * count;
}

void RecipeElement::SetNewMark(bool isNew) {
    if (isNew != isNewRecipe) store().set(NewMarkKey(), isNew);
    isNewRecipe = isNew;
}
