/*
 * Gives a recipe the name, icon, grade and part type of the decoration it unlocks. The lookup
 * follows linked_making_id to the making row, then that row's result_deco_id to the object.
 * Nothing is cached: each getter repeats the lookup and has its own fallback when either step
 * finds no row.
 */
#include "game/data/tables/DecoRecipeData.h"

#include "game/Engine.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Found<DecoObjectData> DecoRecipeData::GetDecoObjectData() const {
    auto making = CSVDataManager::Instance().GetDecoMakingData(linked_making_id);
    return making ? CSVDataManager::Instance().GetDecoObjectData(making->result_deco_id) : nullptr;
}

Phrase DecoRecipeData::GetLocalName() const {
    auto made = GetDecoObjectData();
    // The object's name is nested as the argument of the design text.
    return made ? Phrase("local_deco_design", Phrase(made->local_name)) : "local_deco_recipe";
}
Asset<Sprite> DecoRecipeData::GetIcon() const {
    return ResourceManager::LoadSpriteFromAtlas(GetIconPath(), GetIconName());
}
std::string DecoRecipeData::GetIconPath() const {
    auto made = GetDecoObjectData();
    return made ? made->icon_path : "";
}
std::string DecoRecipeData::GetIconName() const {
    auto made = GetDecoObjectData();
    return made ? made->icon_name : "";
}
int DecoRecipeData::GetDecoGrade() const {
    auto made = GetDecoObjectData();
    return made ? made->grade : 0;
}
DecoObjectType DecoRecipeData::GetDecoObjectType() const {
    auto made = GetDecoObjectData();
    // Max means that no object was found, so test for it before using the result as a type.
    return made ? made->parts : DecoObjectType::Max;
}

} // namespace CSVData
