/*
 * Leads from a first question to one of two pages, one ending in the store and the other in a
 * mail, with one page in view at a time.
 */
#include "game/lobby/popups/ReviewPopupUI.h"

#include "engine/device/Device.h"
#include "game/account/Support.h"
#include "game/net/ServerInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"

COMPONENT(ReviewPopupUI)

void ReviewPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    _ShowPage(_objNormal);
}

void ReviewPopupUI::_ShowPage(Ref<Object> page) {
    for (Ref<Object> other : {_objNormal, _objReveiw, _objSuggestion}) other->setShown(other == page);
    play(*page, "Play");
}

void ReviewPopupUI::OnClickRevew() {
    // Saved before the store opens, since the player may not come back. It records the click, not
    // a written review.
    LocalUserInfo::Instance()->User.isReview = true;
    LocalUserInfo::Instance()->SaveLocalUserData();
    device().open(ServerInfo::Instance().GetMarketURL());
    Close();
}

void ReviewPopupUI::OnClickSuggestion() {
    DefsFunc::SendToEmailCS(localText("local_review_suggestion"));
    Close();
}
