/*
 * Plays the effects for things just found. Item calls go through _FlyFind, which pops up one or
 * two icons and, after its delays, has _FlyInto send a picture to the inventory button and make
 * that button pulse. Ad points go straight to _FlyInto with the shop button, and recipes take an
 * icon from a pool of their own.
 */
#include "game/items/screens/TreasureGetUI.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/items/MaterialElement.h"
#include "game/items/RecipeElement.h"
#include "game/items/screens/TreasureRecipeFlyIcon.h"
#include "game/ui/UIManager.h"
#include "game/ui/effects/UIObjectPool.h"

COMPONENT(TreasureGetUI)

/// None unless the player sees it.
static Ref<Object> buttonOf(E_UIType screen, std::string_view name) {
    UIManager& screens = UIManager::Instance();
    return screens.IsActivated(screen) ? screens.GetUI(screen)->object().find(name, Hidden::Skip) : nullptr;
}

static Ref<Object> inventoryButton() {
    // The detail screen is asked first, then the menu. The menu's openBtnTr comes last, as the
    // target when no inventoryBtnTr can be seen.
    if (auto button = buttonOf(E_UIType::TargetViewDetailUI, "inventoryBtnTr")) return button;
    if (auto bag = buttonOf(E_UIType::MenuUI, "inventoryBtnTr")) return bag;
    return buttonOf(E_UIType::MenuUI, "openBtnTr");
}

Ref<TreasureGetUI> TreasureGetUI::Instance() {
    return UIManager::CheckInstance() ? UIManager::Instance().GetUI<TreasureGetUI>(E_UIType::TreasureGetUI) : nullptr;
}

float TreasureGetUI::Beside(Vec3 startPos) {
    const float middle = UIManager::Instance().OriginHalfScreen().x;
    // With the middle at 400, a start at 300 gives 100 and a start at 500 gives -100, both towards
    // the middle. A start exactly at 400 gives -100.
    return (startPos.x < middle ? middle : -middle) / 4;
}

void TreasureGetUI::FlyTreasureItem(const ItemElement& item, Vec3 startPos) {
    // The cast is null for an element that is not a material, which then counts as not doubled.
    auto* material = dynamic_cast<const MaterialElement*>(&item);
    _FlyFind({item.GetIcon()}, item.Count(), material && material->isDoubleItem, startPos);
}

void TreasureGetUI::FlyTreasureItem(const ItemElement& item, int count, Vec3 startPos) {
    _FlyFind({item.GetIcon()}, count, false, startPos);
}

// The icon and name are taken by value, because the routine goes on after its caller has returned.
Routine TreasureGetUI::_FlyFind(DefsFunc::IconAndName found, int count, bool isDouble, Vec3 startPos) {
    // A doubled find of 6 pops up as 3 now and 3 more after delayToDouble.
    DoTreasureFlyIconAni(startPos, found, isDouble ? count / 2 : count);
    co_await gameSeconds(delayToDouble);
    if (isDouble) DoTreasureFlyIconAni(startPos, found, count / 2);
    // delayToInventoryAni counts from the first pop, so the time already waited is taken off: 1.0
    // with a delayToDouble of 0.3 leaves 0.7.
    co_await gameSeconds(delayToInventoryAni - delayToDouble);
    // The button is looked up only now, as the screens may have changed during the waits.
    _FlyInto(inventoryButton(), found.icon);
}

void TreasureGetUI::FlyTreasureRecipeItem(const RecipeElement& recipe, Vec3 startPos, bool isNew) {
    _recipeSlotPool->GetObject<TreasureRecipeFlyIcon>().StartAni(
        startPos, {recipe.GetIcon()}, recipe.TableData()->GetDecoGrade(), recipe.DuplicateGold(1), isNew);
}

void TreasureGetUI::FlyAdPoint() {
    if (UIManager::Instance().IsActivated(E_UIType::EventUI)) return;
    _FlyInto(buttonOf(E_UIType::MenuUI, "shopBtn"), Asset<Sprite>::find("lobby/Icn_AdsCoin"));
}

void TreasureGetUI::DoTreasureFlyIconAni(Vec3 startPos, const DefsFunc::IconAndName& found, int count) {
    _slotPool->GetObject<TreasureFlyIcon>().StartAni(startPos, false, found, count);
}

void TreasureGetUI::_FlyInto(Ref<Object> button, Asset<Sprite> icon) {
    // With no button in sight there is no flight, only the icons that popped up before.
    if (!button) return;
    Object& flight = *aniMaterialImg->object().parent();
    Vec2 middle = button->transform().screenArea().center();
    flight.transform().setPosition({middle.x, middle.y, 0});
    flight.show();
    aniMaterialImg->setSprite(icon);
    TweenGroup(flight, "Fly").restart();

    // An earlier pulse is ended first, so two finds in quick succession do not scale a button at
    // the same time.
    _pulse.finish();
    _pulse =
        sequence().wait(0.3f).append(scale(button, 1.2f, 0.1f)).append(scale(button, 1, 0.25f).ease(Ease::OutBack));
}
