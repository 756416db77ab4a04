#include "game/shell/BTSProcessor.h"

#include "game/shell/BTSLoadingUI.h"

void BTSProcessor::Enter(Callback<void()> onComplete) {
    _loadingUI = scenes().findFirst<BTSLoadingUI>();
    _onCompleteProcessor = std::move(onComplete);
    Execute();
}

void BTSProcessor::Leave(float percent) {
    if (_loadingUI) _loadingUI->UpdateLoading(percent);
    std::exchange(_onCompleteProcessor, nullptr)();
}
