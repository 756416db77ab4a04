#include "game/shell/WaitForLoadingAD.h"

#include "game/net/AdManager.h"
#include "game/shell/BTSLoadingUI.h"

COMPONENT(WaitForLoadingAD)

Routine WaitForLoadingAD::Execute() {
    constexpr double longest = 5;
    double start = clocks().real(), waited = 0;
    while (waited < longest && !AdManager::Instance().HasAvaliableAd()) {
        _loadingUI->UpdateLoading(0.95f + 0.01f * float(waited));
        co_await nextFrame();
        waited = clocks().real() - start;
    }
    Leave(1);
}
