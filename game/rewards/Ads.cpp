/*
 * Turns the result of a rewarded video into an Answer: SUCCESS_REWARD gives true, every other
 * result false.
 */
#include "game/rewards/Ads.h"

#include "game/data/definitions/ConstantValue.h"
#include "game/items/InventoryController.h"
#include "game/platform/AdManager.h"
#include "game/ui/UIManager.h"

Answer<bool> watchAd() {
    Answer<bool> watched;
    AdManager::Instance().ShowRewardedVideoAd(
        [give = watched.giver(), asker = watched.asker()](const AdResult& result) {
            if (result.resultType == AdResultType::FAIL_NETWORK) UIManager::Instance().ShowNetworkErrorPop();
            bool isWatched = result.resultType == AdResultType::SUCCESS_REWARD;
            // An expired asker can no longer use the answer, so the ticket makes up for it; a
            // living one gets no ticket on top.
            if (auto inventory = InventoryController::Instance(); inventory && isWatched && asker.expired())
                inventory->AddItem(DefsValue::ConstantValue::AD_SKIP_TICKET_ID, 1, false);
            give(isWatched);
        });
    return watched;
}
