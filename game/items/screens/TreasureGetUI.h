#pragma once

#include "engine/math/BigInteger.h"
#include "engine/motion/Motion.h"
#include "engine/ui/Image.h"
#include "game/data/rules/Icons.h"
#include "game/ui/UIBase.h"

class ItemElement;
class RecipeElement;
class UIObjectPool;

/// Lets what was found pop up, and fly to where it is kept. Places are pixels of the screen.
class TreasureGetUI : public UIBase {
public:
    FIELDS(TreasureGetUI, aniMaterialImg, delayToInventoryAni, delayToDouble, _slotPool, _recipeSlotPool)

    /// None before the lobby was shown.
    static Ref<TreasureGetUI> Instance();
    /// How far the next of several finds is moved to pop up beside that one: an icon's width, away from the edge.
    static float Beside(Vec3 startPos);

    /// A loose material or accessory.
    void FlyTreasureItem(const ItemElement& item, Vec3 startPos);
    /// For an element of the inventory, whose own count is all that the player has.
    void FlyTreasureItem(const ItemElement& item, int count, Vec3 startPos);
    void FlyAdPoint();
    // These only pop up.
    void FlyTreasureRecipeItem(const RecipeElement& recipe, Vec3 startPos, bool isNew);
    void DoTreasureFlyIconAni(Vec3 startPos, const DefsFunc::IconAndName& found, int count);

private:
    Routine _FlyFind(DefsFunc::IconAndName found, int count, bool isDouble, Vec3 startPos);
    void _FlyInto(Ref<Object> button, Asset<Sprite> icon);

    Ref<Image> aniMaterialImg;
    float delayToInventoryAni = 0, delayToDouble = 0.3f;
    Ref<UIObjectPool> _slotPool, _recipeSlotPool;
    Motion _pulse;
};
