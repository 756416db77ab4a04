/*
 * Fills the recipe page from the making data and keeps its list, card and popup in step. Opening
 * fixes the order of the rows and collects what is new; after that a tap, a change of materials or
 * a change of the making state only fills the same rows again. A tile takes its look from the
 * state of its recipe, but its selection from the card, so the card has to change before the list
 * is refilled.
 */
#include "game/deco/screens/DecoRecipeUI.h"

#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/deco/DecoMakingDataController.h"
#include "game/deco/DecoObjectController.h"
#include "game/deco/screens/DecoMakingSlot.h"
#include "game/deco/screens/DecoShelves.h"
#include "game/deco/screens/DecoTile.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/LocalFont.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/DecoRecords.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(DecoRecipeUI)

void DecoRecipeUI::Open(int itemId) {
    Close();
    recipes->object().show();
    DecoMakingDataController& anvil = *DecoMakingDataController::Instance();
    _order.clear();
    // Locked recipes go to the end in their own order, the others to the front, which reverses
    // them: A open, B locked, C open gives C, A, B.
    for (DecoMakingHandler& recipe : anvil.Recipes())
        _order.insert(recipe.State() == DecoMakingSlotState::NotOpen ? _order.end() : _order.begin(),
                      &recipe.decoObjectData);

    // What is being made takes precedence over the requested id. An id that isn't a recipe's is
    // looked up as a decoration's, and if nothing is found the card stays closed.
    Found<DecoMakingHandler> chosen = anvil.CurrentMakingHandler();
    if (!chosen)
        chosen = CSVDataManager::Instance().IsDecoRecipe(itemId) ? anvil.GetMakingData(itemId)
                                                                 : anvil.GetMakingDataByObjectId(itemId);
    if (chosen) decoMakingSlot->Open(*chosen);
    // Has to run before the list is filled, since the tiles take their new mark from the set it
    // builds.
    _TakeNewMarks();
    // Also before the fill, which leaves out the new marks of categories still counted as visited.
    recipes->beginAnew();
    SetDecoList();
    for (auto code : {eMESSAGE_CODE::UpdateDecoMakingState, eMESSAGE_CODE::MaterialChange})
        _messages.Listen(code, this, &DecoRecipeUI::SetDecoList);
    _messages.Listen(this, &DecoRecipeUI::_OnGetReward);
}

void DecoRecipeUI::Close() {
    _messages.StopListening();
    recipes->object().hide();
    completePopup->hide();
    decoMakingSlot->Close();
}

/// They are new this once.
void DecoRecipeUI::_TakeNewMarks() {
    _new.clear();
    for (const DecoMakingHandler& recipe : DecoMakingDataController::Instance()->Recipes()) {
        auto known = InventoryController::Instance()->GetRecipeItem(recipe.decoRecipeData.id);
        if (!known || !known->isNewRecipe) continue;
        known->RemoveNewMark();
        // Remembered here because the mark in the inventory is already gone, yet each refill has
        // to show it until the tile is tapped.
        _new.insert(recipe.decoObjectData.id);
        MessageSender::Instance().UpdateDecoRecipeNewMarkCategory(int(known->GetDecoObjectType()));
    }
}

void DecoRecipeUI::UnSelectRecipe() {
    if (!decoMakingSlot->Handler()) return;
    decoMakingSlot->Close();
    SetDecoList();
}

static DecoTile::Look lookOf(const DecoMakingHandler& recipe) {
    switch (recipe.State()) {
    case DecoMakingSlotState::NotOpen: {
        const bool isInShop = LocalUserInfo::Instance()->IsRecipeItemInRandomRecipeBox(recipe.decoRecipeData.id);
        return {.style = "tab", .mark = isInShop ? "lobby/Icn_Shop" : "lobby/lock", .isFaded = true};
    }
    case DecoMakingSlotState::InProduction: return {.style = "field-on", .mark = "lobby/Icn_Make_Ing"};
    case DecoMakingSlotState::Complete: return {.style = "field-on", .mark = "lobby/check"};
    default: return {.style = recipe.IsPossibleMaking() ? "slot-worn" : "slot"};
    }
}

void DecoRecipeUI::SetDecoList() {
    recipes->show(_order, [this](DecoTile& tile, const CSVData::DecoObjectData& row) { _FillSlot(tile, row); });
    // Only after the fill, which hides the work marks.
    if (auto atWork = DecoMakingDataController::Instance()->CurrentMakingHandler())
        recipes->markWork(&atWork->decoObjectData, lookOf(*atWork).mark);
}

void DecoRecipeUI::_FillSlot(DecoTile& tile, const CSVData::DecoObjectData& row) {
    // Relies on the row having a recipe, which holds for the rows in the order because they were
    // collected from the recipes.
    DecoMakingHandler& recipe = *DecoMakingDataController::Instance()->GetMakingDataByObjectId(row.id);
    DecoTile::Look look = lookOf(recipe);
    look.count = std::to_string(DecoObjectController::Instance()->GetDecoObjectCount(row.id)) + " / " +
                 std::to_string(row.stack_limit);
    // Compared by address: the selected tile is the one whose very handler is in the card.
    look.isSelected = decoMakingSlot->Handler().get() == &recipe;
    look.isNew = _new.contains(row.id);
    tile.show(row, look, {this, [this, &recipe, wasSelected = look.isSelected] {
                              _new.erase(recipe.decoObjectData.id);
                              // A lesson that leads here wants it open, also for whoever comes back to it.
                              const bool closes = wasSelected && UIManager::Instance().TutorialId() < 0;
                              closes ? decoMakingSlot->Close() : decoMakingSlot->Open(recipe);
                              SetDecoList();
                          }});
    tile.object().setTag(row.id == 12 ? "Tag_TutorialMakeFirstObj" : "");
}

void DecoRecipeUI::_OnGetReward(const Message::UpdateDecoMakingGetReward& made) {
    // The id is kept for the shortcut, which is tapped later, when this message is over.
    const CSVData::DecoObjectData& row = *CSVDataManager::Instance().GetDecoObjectData(_madeId = made.objectId);
    madeIcon->setSprite(DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Deco, row.id));
    madeNameText->show(row.local_name);
    madeGrade->SetGrade(row.grade);
    completePopup->show();
    play(*completePopup, "CompleteShow");
}

void DecoRecipeUI::OnClickShortcutBuild() {
    MessageSender::Instance().DecoMakingPopOpen(nullptr);
    DecoObjectController::Instance()->TakeUp(_madeId);
}
