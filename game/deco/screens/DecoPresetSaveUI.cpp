/*
 * Lets the player name a preset slot and saves it under that name after the server has answered.
 */
#include "game/deco/screens/DecoPresetSaveUI.h"

#include "engine/ui/TextField.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/state/DecoDataInfo.h"
#include "game/ui/Words.h"
#include "game/ui/params/DecoParams.h"

COMPONENT(DecoPresetSaveUI)

void DecoPresetSaveUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _id = param.as<UI::DecoPresetSelectId>()->slotIdx;
    const bool isTaken = DecoObjectController::Instance()->IsPresetSaved(_id);
    // A taken slot gets the text about replacing. The number shown is one above the slot index.
    _presetId->show(isTaken ? "local_deco_preset_replace_desc" : "local_deco_preset_save_desc", _id + 1);
    _presetName->setText(DecoDataInfo::Instance()->DecoPresetList.slots[size_t(_id)].name);
}

Routine DecoPresetSaveUI::OnClickSave() {
    // Input stays blocked while the answer is awaited. Without one, the popup stays open and
    // nothing is saved.
    Hold busy = blockInput();
    if (!co_await serverAnswers()) co_return;
    DecoObjectController::Instance()->SaveDecoPresetData(_id, _presetName->text());
    Close();
}
