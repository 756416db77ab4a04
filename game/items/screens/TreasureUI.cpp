/*
 * Lists what was found offline and hands it over while the screen opens. _SetData gathers
 * materials, new recipes and known recipes in that order, fills one slot for each and then clears
 * the inventory's offline finds, so it can show them only once. When the screen has closed,
 * Greetings carries on.
 */
#include "game/items/screens/TreasureUI.h"

#include "game/events/EventController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/items/screens/TreasureSlot.h"
#include "game/lobby/Greetings.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/params/WorldIconInfo.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(TreasureUI)

void TreasureUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _SetData();
    // Stays locked until OnOpenEnd, so this button cannot close the screen while it is still
    // opening.
    closePanelBtn->setInteractable(false);
    bool isSubscribed = LocalUserInfo::Instance()->Shop.isSubscribe;
    subscribeOnObj->setShown(isSubscribed);
    subscribeOffObj->setShown(!isSubscribed);
    MessageSender::Instance().RemoveWorldIconSlot(WorldIcon::E_IconType::OfflineBox, nullptr);
}

void TreasureUI::_SetData() {
    constexpr size_t kindsForExtras = 4;
    InventoryController& inventory = *InventoryController::Instance();
    std::vector<MaterialElement> materials = inventory.OffMaterialElements();
    // Event extras come only with at least four kinds of material: three bring none. Recipes do
    // not count towards it.
    if (materials.size() >= kindsForExtras)
        for (const MaterialElement& extra :
             EventController::Instance()->GetEventPlayRewardMaterial(Event_Play_Reward_Type::OfflineReward)) {
            materials.push_back(extra);
            // The extras were pushed into a local copy of the finds, so each has to be added to
            // the inventory by itself.
            inventory.AddMaterialItem(extra, false);
        }
    std::vector<RecipeElement> recipes = inventory.OffNewRecipeElements();
    // Taken before the known recipes are appended, as it marks where the new ones end.
    size_t newRecipes = recipes.size();
    std::ranges::copy(inventory.OffExistingRecipeElements(), std::back_inserter(recipes));

    showSlots(*basicSlot, int(materials.size() + recipes.size()), [&](Object& slot, int index) {
        if (size_t(index) < materials.size()) return slot.get<TreasureSlot>()->Init(materials[size_t(index)]);
        // With 5 materials and 2 new recipes, index 6 is recipe 1 and new, and index 7 is recipe 2
        // and known.
        size_t recipe = size_t(index) - materials.size();
        slot.get<TreasureSlot>()->Init(recipes[recipe], recipe < newRecipes);
    });
    // Comes after the lists were read and before the reset, which would otherwise clear finds not
    // yet handed over.
    inventory.GetOffElements();
    inventory.ResetOffElements();

    finds->setOffset({});
}

void TreasureUI::OnOpenEnd() {
    UIBase::OnOpenEnd();
    closePanelBtn->setInteractable(true);
}

void TreasureUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    Greetings::ShowFirstOpenUI();
}

void TreasureUI::OnClickBtnSubscribe() {
    Close();
    ShopManager::Instance()->OpenShopUI(ItemShopTabType::Special, ShopCategoryType::Subscribe, E_UIType::MenuUI);
}
