/*
 * Turns popups into answers that a caller can wait for. The variants that take phrases fill in the
 * popup's data and pass it to the one ask() that shows it, where confirm and cancel are tied to a
 * single Answer. Toasts go straight to the UIManager and give nothing back.
 */
#include "game/ui/words/Asking.h"

#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

Answer<bool> ask(UI::UIParamCommonData popup) {
    Answer<bool> confirmed;
    // Both must be set before the popup is moved into Show, and they replace what the caller put
    // there.
    popup.onConfirmAction = confirmed.giver(true);
    popup.onCancelAction = confirmed.giver(false);
    UIManager::Instance().Show(E_UIType::CommonPopUpUI, std::move(popup));
    return confirmed;
}

Answer<bool> ask(const Phrase& title, const Phrase& text, const Phrase& yes) {
    return ask(
        {.titleStr = title, .descStr = text, .buttonType = CommonPopupButtonType::TwoButtonType1, .confirmStr = yes});
}

Answer<bool> askToLose(const Phrase& title, const Phrase& text, const Phrase& yes) {
    return ask({.titleStr = title,
                .descStr = text,
                .buttonType = CommonPopupButtonType::TwoButtonType1,
                .confirmStr = yes,
                .isLoss = true,
                .titleIconSprite = Asset<Sprite>::find("lobby/icn_Wastebasket")});
}

Answer<bool> tell(const Phrase& title, const Phrase& text) {
    return ask({.titleStr = title, .descStr = text, .buttonType = CommonPopupButtonType::OneButton});
}

void toastPhrase(const Phrase& line) {
    UIManager::Instance().Show(E_UIType::SystemMessageUI, UI::SystemMessageUIData{.context = line});
}
