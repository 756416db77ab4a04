/*
 * Fills one recipe card from its table row, and turns ingredients into a craft when the player
 * taps the button. SetData keeps a pointer to the row, and both taps read it, so SetData has to
 * come first. The card changes no counts by itself: ingredients go through Events, the craft is
 * counted by MagicPotRules, and the screen above is then told, which shows the result and updates
 * the event.
 */
#include "game/events/kit/EventCraftSlot.h"

#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/EventMagicPotCraftData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/items/InventoryController.h"
#include "game/items/RecipeElement.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(EventCraftSlot)

DefsValue::EventRewardInfo EventCraftSlot::ResultOf(const CSVData::EventMagicPotCraftData& recipe) {
    // A row whose amount is left at 0 still yields one.
    int id = recipe.result_item_id, amount = std::max(recipe.result_item_amount, 1);
    switch (recipe.craft_type) {
    case CraftType::Type_Traveler:
        // The row names the traveler, while the reward is its ticket, whose item id is in
        // `invite_fee_value`. The row's amount plays no part here: it is one ticket.
        return Events::reward(Event_Reward_Type::TravelerTicket,
                              Events::tables().GetTravelerDataInAll(id)->invite_fee_value, 1);
    case CraftType::Type_Deco:
    case CraftType::Type_DecoSpecial: return Events::reward(Event_Reward_Type::Deco, id, amount);
    default: return Events::reward(Event_Reward_Type::Item, id, amount);
    }
}

// How many crafts are still to do: 5 needed with 3 done gives 2, which is locked. Zero or less
// means the recipe is open.
int EventCraftSlot::_CraftsToUnlock() const {
    return _craftData->unlock_craft_count - MagicPotRules::GetEventCraftCount(_craftData->event_id);
}

void EventCraftSlot::SetData(const CSVData::EventMagicPotCraftData& data) {
    _craftData = &data;
    // Being over outranks being locked, so the two boxes for these states never show together.
    bool isEnded = MagicPotRules::IsOver(data), isLocked = !isEnded && _CraftsToUnlock() > 0;
    auto result = ResultOf(data);
    auto traveler = data.craft_type == CraftType::Type_Traveler
                        ? Events::tables().GetTravelerDataInAll(data.result_item_id)
                        : nullptr;
    // The result of a traveler recipe is a ticket, so the traveler's own picture and name are
    // taken instead.
    itemImg->setSprite(traveler ? traveler->UiIcon()
                                : EventController::GetEventRewardItemIcon(result.rewardType, result.rewardId));
    itemImg->setAlpha(isEnded || isLocked ? 0.6f : 1);
    nameTxt->showPlain("{0}", traveler ? traveler->GetLocalName()
                                       : EventController::GetEventRewardItemName(result.rewardType, result.rewardId));
    // A limit of 0 means there is none to show.
    limitTxt->object().setShown(data.craft_max_count > 0 && !isEnded);
    limitTxt->showPlain("{0}/{1}", MagicPotRules::GetEventCraftCount(data.event_id, data.id), data.craft_max_count);

    auto needs = MagicPotRules::IngredientsOf(data);
    // A recipe that is over gets zero slots, which leaves no ingredients on its card.
    showSlots(*elementBox, isEnded ? 0 : int(needs.size()), [&](Object& box, int index) {
        auto [itemId, amount] = needs[size_t(index)];
        int held = InventoryController::Instance()->GetItemCount(itemId);
        box.find<Image>()->setSprite(EventController::GetEventRewardItemIcon(Event_Reward_Type::Item, itemId));
        // Only a shortage is coloured: holding 2 of 3 shows a red 2 before the plain /3.
        box.find<LocalFont>()->showPlain(held < amount ? "<color=#c9503f>{0}</color>/{1}" : "{0}/{1}", held, amount);
    });
    endCraftBox->setShown(isEnded);
    notOpenBox->setShown(isLocked);
    lockInfoTxt->show("local_event_need_craft_count", _CraftsToUnlock());
    craftBtn->object().setShown(!isEnded && !isLocked);
    craftBtn->setInteractable(MagicPotRules::HasIngredients(data));
}

void EventCraftSlot::_CompleteCraft() {
    auto screen = object().findAbove<EventBaseUI>();
    const auto& recipe = *_craftData;
    // Time and stock may have changed since SetData set the button, so both are checked again
    // before anything is spent.
    if (!screen->_CheckCanButtonAction() || MagicPotRules::IsOver(recipe) || !MagicPotRules::HasIngredients(recipe))
        return;
    for (auto [itemId, amount] : MagicPotRules::IngredientsOf(recipe)) Events::changeItem(itemId, -amount);
    MagicPotRules::DoEventCraft(recipe.event_id, recipe.id);
    // The screen comes last, so that it reads the stock and the craft count as they are after the
    // craft.
    screen->ShowCompleteCraftPop(recipe);
    screen->UpdateEventCraft(recipe.result_item_id);
}

/// Of a recipe, what it makes.
void EventCraftSlot::OnClickPreview() {
    int id = _craftData->result_item_id;
    CraftType type = _craftData->craft_type;
    // Here the result is a recipe item, so the id is swapped for that of the deco it makes, and
    // the type has to change with it.
    if (Events::tables().IsDecoRecipe(id)) {
        id = InventoryController::Instance()->GetRecipeItem(id)->ObjectTableData()->id;
        type = CraftType::Type_Deco;
    }
    object().findAbove<EventBaseUI>()->OnClickPreview(id, type);
}
