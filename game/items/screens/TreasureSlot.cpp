/*
 * Fills a slot in two steps: ShowItem sets what materials and recipes have in common and hides
 * both extra lines, then the Init for the kind shows the line that applies.
 */
#include "game/items/screens/TreasureSlot.h"

#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/items/MaterialElement.h"
#include "game/items/RecipeElement.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(TreasureSlot)

void TreasureSlot::ShowItem(const ItemElement& item, bool isRecipe) {
    materialImg->setSprite(item.GetIcon());
    materialCountText->showPlain(item.GetCount());
    materialNameText->showPhrase(item.GetName());
    recipeObj->setShown(isRecipe);
    decoGradeUI->object().setShown(isRecipe);
    // Hiding the parents takes away whatever surrounds the texts as well. Each Init has to run
    // after this, or its line would be hidden again.
    materialInfoText->object().parent()->hide();
    recipeGoldText->object().parent()->hide();
}

void TreasureSlot::Init(const MaterialElement& material) {
    ShowItem(material, false);
    materialInfoText->showPlain("{0}", material.GetGainHappyPoint());
    materialInfoText->object().parent()->setShown(material.GetGainHappyPoint() != 0);
}

void TreasureSlot::Init(const RecipeElement& recipe, bool isNew) {
    ShowItem(recipe, true);
    // Replaces the name set by ShowItem with that of the object the recipe makes; without such an
    // object the recipe's own name stays.
    if (auto made = recipe.TableData()->GetDecoObjectData())
        materialNameText->show(made->local_name); // the paper says plan
    decoGradeUI->SetGrade(recipe.TableData()->GetDecoGrade());
    // The gold is for the whole count found, not for one copy.
    recipeGoldText->showPlain("{0}", recipe.DuplicateGold(recipe.Count()));
    recipeGoldText->object().parent()->setShown(!isNew);
}
