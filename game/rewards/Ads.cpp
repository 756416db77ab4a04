#include "game/rewards/Ads.h"

#include "game/platform/AdManager.h"
#include "game/ui/UIManager.h"

Answer<bool> watchAd() {
    Answer<bool> watched;
    AdManager::Instance().ShowRewardedVideoAd([give = watched.giver()](const AdResult& result) {
        if (result.resultType == AdResultType::FAIL_NETWORK) UIManager::Instance().ShowNetworkErrorPop();
        give(result.resultType == AdResultType::SUCCESS_REWARD);
    });
    return watched;
}
