/*
 * Keeps the lobby and the top bar hidden behind its offer, closes when the promotion event calls
 * back, and hands over to Greetings once closed.
 */
#include "game/lobby/banners/CrossPromotionPopupUI.h"

#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/Greetings.h"
#include "game/ui/Words.h"

COMPONENT(CrossPromotionPopupUI)

void CrossPromotionPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
}

void CrossPromotionPopupUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    Greetings::ShowFirstOpenUI();
}

void CrossPromotionPopupUI::OnClickCrossPromotionBar() {
    GamePlayManager::Instance()->DoCrossPromotionEvent({this, &CrossPromotionPopupUI::Close});
}
