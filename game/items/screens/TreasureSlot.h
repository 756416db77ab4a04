/*
 * Declares a slot that shows either a material or a recipe, with one Init for each.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

class DecoGradeUI;
class ItemElement;
class MaterialElement;
class RecipeElement;

/// One kind of thing that was found while the player was away.
class TreasureSlot : public Component {
public:
    FIELDS(TreasureSlot, materialImg, materialCountText, materialNameText, materialInfoText, recipeObj, recipeGoldText,
           decoGradeUI)

    void Init(const MaterialElement& material);
    // A new recipe shows no gold.
    void Init(const RecipeElement& recipe, bool isNew);

private:
    void ShowItem(const ItemElement& item, bool isRecipe);

    Ref<Image> materialImg;
    // materialInfoText and recipeGoldText are shown and hidden through their parent objects, so
    // each needs a parent that holds nothing meant to stay visible.
    Ref<LocalFont> materialCountText, materialNameText, materialInfoText, recipeGoldText;
    Ref<Object> recipeObj;
    Ref<DecoGradeUI> decoGradeUI;
};
