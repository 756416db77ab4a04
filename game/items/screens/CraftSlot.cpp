/*
 * Draws one CraftBench and hands button presses on to it. Refresh reads the state of the bench and
 * decides from it which parts are visible, with helpers for the recipe, the lock, the materials
 * and the time. The click handlers change the bench and mostly draw again at once. onFrame takes
 * care of what changes without a press, such as the countdown and the end of crafting.
 */
#include "game/items/screens/CraftSlot.h"

#include "game/data/definitions/DefsString.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/CraftData.h"
#include "game/data/tables/CraftSlotData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/items/InventoryController.h"
#include "game/items/screens/CraftUI.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Ads.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(CraftSlot)

static const char* iconOfCraft(CraftType type) {
    switch (type) {
    case CraftType::Type_Head_Random: return "lobby/Icn_Head";
    case CraftType::Type_Neck_Random: return "lobby/Icn_neck";
    case CraftType::Type_Eye_Random: return "lobby/Icn_Face";
    case CraftType::Type_Back_Random: return "lobby/Icn_Back";
    // Any type without a case above falls back to the general box icon.
    default: return "lobby/AcceBox";
    }
}

void CraftSlot::SetData(CraftBench bench) {
    _bench = bench;
    Refresh();
}

void CraftSlot::Refresh() {
    using enum CraftSlotState;
    CraftSlotState state = _bench.State();
    // The local state keeps the value read before this call, so the rest of the method still draws
    // Complete.
    if (state == Complete) _bench.Finish();
    lockImg->setShown(state == NotOpen);
    lockInfoTxt->object().hide();
    lockSlotOpenBtn->object().hide();
    craftBtn->object().setShown(state == ReadyCraft);
    craftBtn->setInteractable(_bench.CanStart());
    for (const Ref<Object>& part : {aniBox, craftingBox, finishBox}) part->setShown(state == Crafting);
    for (const Ref<Object>& part : {completeGlow, completeTxt, completeBtn}) part->setShown(state == Complete);

    ShowRecipe(state);
    // Outside ReadyCraft the list is empty, which hides the parent of elementBox as a whole.
    ShowMaterials(state == ReadyCraft ? _bench.Materials() : std::vector<Price>());
    // ShowLock replaces the title and the materials written just above, so it has to run after
    // both.
    if (state == NotOpen) ShowLock();
    if (state == Crafting) ShowTime();
}

Phrase CraftSlot::RecipeName() const {
    auto target = _bench.Target();
    // A recipe may have no target; its type text then gets an empty name.
    return DefsString::GetCraftTypeText(_bench.Recipe().craft_type, target ? target->GetLocalName() : "");
}

void CraftSlot::ShowRecipe(CraftSlotState state) {
    auto target = _bench.Target();
    titleTxt->showPhrase(RecipeName());
    craftTypeImg->setSprite(target ? target->GetIcon() : Asset<Sprite>::find(iconOfCraft(_bench.Recipe().craft_type)));
    craftTypeImg->setAlpha(state == CraftSlotState::NotOpen ? 0.45f : 1);
    // ReadyCraft sets the mark on the accessory and Complete clears it, while NotOpen and Crafting
    // leave it as it is.
    if (target && state != CraftSlotState::NotOpen && state != CraftSlotState::Crafting)
        InventoryController::Instance()
            ->GetAccessoryItem(target->id)
            ->SetNotiMakingNpc(state == CraftSlotState::ReadyCraft);
}

void CraftSlot::ShowLock() {
    CSVDataManager& tables = CSVDataManager::Instance();
    // A slot that can be opened shows its fee in the place of the materials. One that waits for an
    // area names that area instead. If neither holds, just the lock and the recipe remain.
    if (tables.CanOpenCraftSlot(_bench.SlotIdx())) {
        titleTxt->show("local_craft_slot_open", RecipeName());
        ShowMaterials({_bench.UnlockFee()});
        lockSlotOpenBtn->object().show();
        lockSlotOpenBtn->setInteractable(canPay(_bench.UnlockFee()));
    } else if (_bench.Row().unlock_condition == UnlockCondition::Area_Open) {
        lockInfoTxt->object().show();
        const Phrase area = tables.GetTravelAreaData(_bench.Row().condition_value)->GetLocalName();
        lockInfoTxt->showPlain("{0} {1}", area, Phrase("local_open"));
    }
}

void CraftSlot::ShowMaterials(const std::vector<Price>& materials) {
    elementBox->parent()->setShown(!materials.empty());
    showSlots(*elementBox, int(materials.size()), [&](Object& box, int index) {
        const Price& needed = materials[size_t(index)];
        const ItemElement& material = *InventoryController::Instance()->GetItem(needed.itemId);
        box.find<Image>()->setSprite(material.GetIcon());
        box.find<LocalFont>()->showPlain("{0}/{1}", material.Count(), needed.itemCount);
        // Each price is asked for on its own, so one material that is short does not mark the
        // others.
        box.find<Text>()->setStyle(canPay(needed) ? "amount" : "warning");
    });
}

void CraftSlot::ShowTime() {
    // With 125.5 s left of 251, _shownSeconds is 125, the text gets 2 minutes and 5 seconds, and
    // the bar stands at 1 - 0.5 = 0.5.
    _shownSeconds = int(_bench.SecondsLeft());
    remainBar->setValue(1 - float(_bench.SecondsLeft() / _bench.Recipe().craft_time));
    remainTimeTxt->show("local_craft_remaintime_min_sec", _shownSeconds / 60, _shownSeconds % 60);
    rubyCompleteBtn->show(_bench.FinishPrice());
    adCompleteBtn->setShown(_bench.IsAdOffered());
}

void CraftSlot::onFrame() {
    // Refresh shows craftingBox in the Crafting state alone, so slots in other states do no work
    // per frame.
    if (!craftingBox->shown()) return;
    // A changed state needs the full Refresh. Otherwise the time is drawn again only when the
    // whole second differs from the one shown.
    if (_bench.State() != CraftSlotState::Crafting)
        Refresh();
    else if (int(_bench.SecondsLeft()) != _shownSeconds)
        ShowTime();
}

void CraftSlot::ShowNextStep() {
    Refresh();
    // Needs a CraftUI above this slot. The next button may appear where the last one was, hence
    // the short block on input.
    object().findAbove<CraftUI>()->Settle();
}

void CraftSlot::OnClickUnlockSlot() {
    _bench.Unlock();
    ShowNextStep();
}

void CraftSlot::OnClickCraft() {
    _bench.Start();
    ShowNextStep();
}

void CraftSlot::OnClickRubyComplete() {
    // The slot is drawn again even when the rubies were not spent.
    if (canPayOrOffer(_bench.FinishPrice())) _bench.FinishWithRubies();
    ShowNextStep();
}

Routine CraftSlot::OnClickAdComplete() {
    // The time can run out before the tap arrives; then no ad is played and no event is logged.
    if (_bench.State() != CraftSlotState::Crafting) co_return;
    LogManager::SimpleEvent(DefsValue::LogToken::ADS_TRADE_BOOSTING_TRY);
    if (!co_await watchAd()) co_return;
    LogManager::SimpleEvent(DefsValue::LogToken::ADS_TRADE_BOOSTING_SUCCESS);
    // No Refresh is needed here, as onFrame notices that the bench has left Crafting.
    _bench.Finish();
}

void CraftSlot::OnClickComplete() {
    // The result is kept because the bench moves on. If it is empty, the slot is still redrawn but
    // no popup follows.
    auto made = _bench.Collect();
    Refresh();
    // This comes after Refresh and takes the whole tutorial slot away, whatever parts were just
    // shown.
    if (_bench.SlotIdx() == CraftBench::TUTORIAL) object().hide();
    if (made) object().findAbove<CraftUI>()->ShowCompleteCraftPop(*made);
}
