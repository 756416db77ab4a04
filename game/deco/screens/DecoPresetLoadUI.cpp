/*
 * Shows the number and name of a preset slot, and applies that preset once the player confirms.
 */
#include "game/deco/screens/DecoPresetLoadUI.h"

#include "game/deco/DecoObjectController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/params/DecoParams.h"

COMPONENT(DecoPresetLoadUI)

void DecoPresetLoadUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _id = param.as<UI::DecoPresetSelectId>()->slotIdx;
    // Slots count from 0 but are shown from 1, so slot 0 reads as 1.
    _presetName->showPlain("{0}. {1}", _id + 1, DecoObjectController::Instance()->PresetName(_id));
}

void DecoPresetLoadUI::OnClickLoad() {
    Close();
    DecoObjectController::Instance()->ApplyDecoPresetData(_id);
}
