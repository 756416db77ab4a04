/*
 * Sends a request for a feature to its screen, or to a toast where UIManager has none, and decides
 * whether the cross promotion is offered.
 */
#include "game/lobby/OpenFeature.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

void tellComingSoon() { toast("local_coming_soon"); } // unbuilt

void openFeature(E_UIType uiType, UI::UIParam param) {
    UIManager& screens = UIManager::Instance();
    // The parameters go to the screen only; the toast drops them.
    screens.HasScreen(uiType) ? screens.Show(uiType, std::move(param)) : tellComingSoon();
}

bool isCrossPromotionOffered() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    return player.IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_EQUIP_ACCESSORY_ID) &&
           !player.User.isEndGetFernhollow2Reward;
}
