/*
 * Asks whether to take decorations back, and on a yes passes the same area id to the controller.
 */
#include "game/deco/screens/DecoPresetRecallUI.h"

#include "game/deco/DecoObjectController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/params/ValueParams.h"

COMPONENT(DecoPresetRecallUI)

void DecoPresetRecallUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _areaId = param.as<UI::UIParamInt>()->value;
    // Any negative id picks the text without an area name, since there is no single area to look
    // up.
    if (_areaId < 0)
        descTxt->show("local_deco_recall_desc01");
    else
        descTxt->show("local_deco_recall_desc03", TravelAreaController::GetTravelAreaName(_areaId));
}

void DecoPresetRecallUI::OnClickRecall() {
    Close();
    DecoObjectController::Instance()->UnBuildAllAreaObject(_areaId, false);
}
