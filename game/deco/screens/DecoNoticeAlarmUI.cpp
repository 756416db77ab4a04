/*
 * Fills and shows a banner in one of two ways. Play offers a way to the recipe of a decoration and
 * starts no timer, while PlayText hides the button and starts the routine that closes the banner.
 * The id kept by Play is what the button later sends on as the wanted item.
 */
#include "game/deco/screens/DecoNoticeAlarmUI.h"

#include "engine/ui/Button.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/deco/DecoMakingDataController.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/Words.h"
#include "game/ui/params/DecoParams.h"

COMPONENT(DecoNoticeAlarmUI)

void DecoNoticeAlarmUI::Play(const std::string& localKey, int decoObjectId) {
    Close();
    object().show();
    _decoObjectId = decoObjectId;
    _message->show(localKey);
    DecoMakingDataController& anvil = *DecoMakingDataController::Instance();
    // The button needs both the recipe and a built anvil. If the decoration can't be made just
    // now, it stays visible but can't be pressed.
    _makingButtonObj->object().setShown(
        anvil.IsHaveRecipeByObjectId(decoObjectId) &&
        DecoObjectController::Instance()->CheckDecoObjectBuild(DefsValue::ConstantValue::DECO_OBJECT_MAKE_ANVILL_ID));
    _makingButtonObj->setInteractable(anvil.IsPossibleMakingObject(decoObjectId));
    play(object(), "Open");
}

void DecoNoticeAlarmUI::PlayText(const Phrase& text) {
    Close();
    object().show();
    _message->showPhrase(text);
    _makingButtonObj->object().hide();
    play(object(), "Open");
    _CloseSoon();
}

Routine DecoNoticeAlarmUI::_CloseSoon() {
    co_await engineSeconds(2);
    Close();
}

void DecoNoticeAlarmUI::OnClickBtnNoticeGoMaking() {
    if (!isOnlineOrTell()) return;
    Close();
    MessageSender::Instance().DecoMakingPopOpen(
        std::make_shared<UI::DecoMakingUIData>(UI::DecoMakingUIData{.itemId = _decoObjectId}));
}
