/*
 * Holds the loading bar near its end until an ad is ready, for about five seconds at most, and
 * then leaves this step.
 */
#include "game/shell/WaitForLoadingAD.h"

#include "game/platform/AdManager.h"
#include "game/shell/BTSLoadingUI.h"

COMPONENT(WaitForLoadingAD)

Routine WaitForLoadingAD::Execute() {
    constexpr double longest = 5;
    co_await nextFrame();
    _loadingUI->UpdateLoading(0.95f);
    const AdManager& ads = AdManager::Instance();
    double start = clocks().real(), waited = 0;
    // Ads that have not started by now have had their time.
    while (waited < longest && ads.Initialized() && !ads.HasAvaliableAd()) {
        // The bar creeps on to show life: after 2 seconds it stands at 0.97.
        _loadingUI->UpdateLoading(0.95f + 0.01f * float(waited));
        co_await nextFrame();
        waited = clocks().real() - start;
    }
    Leave(false);
}
