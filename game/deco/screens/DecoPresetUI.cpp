/*
 * Fills one slot for each preset, and again whenever the presets change. What a slot offers
 * follows from whether it is open, whether it holds a preset and whether it can be opened now.
 * Saving and applying go through popups that get the slot index, while opening a slot goes
 * straight to the controller.
 */
#include "game/deco/screens/DecoPresetUI.h"

#include "engine/ui/Button.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/DecoPresetData.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/screens/PayButton.h"
#include "game/state/DecoDataInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DecoPresetUI)

void DecoPresetUI::onEnable() {
    _messages.Listen(eMESSAGE_CODE::DecoInfoPresetUpdate, this, &DecoPresetUI::UpdatePresetInfo);
    UpdatePresetInfo();
}

static void fillPresetSlot(Object& slot, int id) {
    const DecoDataInfo& saved = *DecoDataInfo::Instance();
    const DataObject::LocalDecoPresetData& preset = saved.DecoPresetList.slots[size_t(id)];
    const bool isSaved = DecoObjectController::Instance()->IsPresetSaved(id);
    // The table counts from 1 and the saved slots from 0, so slot 2 reads row 3.
    const auto fee = CSVDataManager::Instance().GetDecoPresetData(id + 1);
    slot.find("_tfSlotId")->get<LocalFont>()->showPlain("{0}", id + 1);
    LocalFont& name = *slot.find("_tfPresetName")->get<LocalFont>();
    // A closed slot says either that it can be unlocked or that it is locked; an open one shows
    // its preset's name or that it has none.
    if (!preset.isOpen)
        name.show(saved.IsDecoOpenCheck(id) ? "local_deco_preset_slot_unlock" : "local_deco_preset_slot_lock", id + 1);
    else if (isSaved)
        name.showPhrase(DecoObjectController::Instance()->PresetName(id));
    else
        name.show("local_deco_preset_not_data");

    // Visibility and tap are set on each fill, so a slot follows its current state when the
    // presets change.
    auto offer = [&](const char* button, bool isShown, Callback<void()> tapped) -> Button& {
        Button& found = *slot.find(button)->get<Button>();
        found.object().setShown(isShown);
        found.click.set(std::move(tapped));
        return found;
    };
    auto opens = [id](E_UIType popup) {
        return [=] { UIManager::Instance().Show(popup, UI::DecoPresetSelectId{id}); };
    };
    offer("saveBtn", preset.isOpen, opens(E_UIType::DecoPresetSaveUI));
    // An open slot without a preset still shows this button, but disabled, as there is nothing to
    // apply.
    offer("applyBtn", preset.isOpen, opens(E_UIType::DecoPresetLoadUI)).setInteractable(isSaved);
    // Without a fee row the slot can't be offered, and no price is filled in either.
    Button& buy = offer("openBtn", fee && saved.IsDecoOpenCheck(id),
                        [id] { DecoObjectController::Instance()->OpenDecoPreset(id); });
    if (fee) buy.get<PayButton>()->show({fee->fee_type, fee->fee_amount});
    // The lock is only for slots that are neither open nor ready to be opened.
    slot.find("lock")->setShown(!preset.isOpen && !saved.IsDecoOpenCheck(id));
}

void DecoPresetUI::UpdatePresetInfo() {
    showSlots(*_originSlot, DefsValue::ConstantValue::DECO_PRESET_COUNT, fillPresetSlot);
}
