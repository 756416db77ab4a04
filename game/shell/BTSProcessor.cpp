/*
 * Runs one boot step: Enter stores what comes next and starts Execute, and Leave moves the bar and
 * calls it. An error or StopAt calls nothing, so the boot halts there.
 */
#include "game/shell/BTSProcessor.h"

#include "engine/device/Device.h"
#include "game/framework/loop/Main.h"
#include "game/net/ServerPopups.h"
#include "game/shell/BTSLoadingUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

void BTSProcessor::Enter(Callback<void()> onComplete) {
    _loadingUI = UIManager::Instance().GetUI<BTSLoadingUI>(E_UIType::BTSLoadingUI);
    // Stored before Execute starts, because Leave calls it and empties it. So each Enter allows
    // one successful Leave.
    _onCompleteProcessor = std::move(onComplete);
    Execute();
}

Routine BTSProcessor::Execute() {
    co_await nextFrame();
    Leave(false);
}

void BTSProcessor::Leave(bool isError) {
    if (isError) return UIManager::Instance().ShowNetworkUnstablePop([] { Main::Instance().RestartGame(false); });
    _loadingUI->UpdateLoading(_barWhenDone);
    _OnCompleteProcessor();
}

void BTSProcessor::StopAt(const char* titleKey, const Phrase& text, const std::optional<std::string>& address) {
    // Copies its values, as the popup outlives this call. Of titleKey only the pointer is copied,
    // so the text must last as long, as a literal does.
    auto confirmed = [=, this] {
        if (!address->empty()) device().open(*address);
        // Shows the popup anew after each press. An empty address still gives a button, which then
        // opens nothing.
        StopAt(titleKey, text, address);
    };
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = titleKey,
                                                     .descStr = text,
                                                     .buttonType = address ? CommonPopupButtonType::OneButton
                                                                           : CommonPopupButtonType::NoButton,
                                                     .onConfirmAction = {this, confirmed},
                                                     .isOnceOpen = true,
                                                     .titleIconSprite = SignOfTrouble(titleKey)});
}
