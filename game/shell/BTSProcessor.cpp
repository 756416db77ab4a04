#include "game/shell/BTSProcessor.h"

#include "game/shell/BTSLoadingUI.h"
#include "game/shell/Main.h"
#include "game/ui/UIManager.h"

void BTSProcessor::Enter(Callback<void()> onComplete) {
    _loadingUI = UIManager::Instance().GetUI<BTSLoadingUI>(E_UIType::BTSLoadingUI);
    _onCompleteProcessor = std::move(onComplete);
    Execute();
}

void BTSProcessor::Leave(float percent) {
    _loadingUI->UpdateLoading(percent);
    std::exchange(_onCompleteProcessor, nullptr)();
}

void BTSProcessor::StopWithoutNetwork() const {
    UIManager::Instance().ShowNetworkUnstablePop([] { Main::Instance().RestartGame(false); });
}
