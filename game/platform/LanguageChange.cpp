/*
 * Switches the language: stores the checked choice, restarts the reload, and renews the push
 * subscription with the player's present setting.
 */
#include "engine/store/Store.h"
#include "game/framework/localization/Localization.h"
#include "game/platform/PushNotiManager.h"
#include "game/state/LocalUserInfo.h"

// News come in the language that the player reads.

void Localization::ChangeLocalizationLanguage(int language) {
    currentLanguage = CheckLanguage(language);
    settings().set(SAVE_LOCAL_NAME, currentLanguage);
    // A reload still under way from an earlier change must not run beside the new one.
    _reload.stop();
    _reload = coReload();
    auto push = PushNotiManager::Instance();
    auto user = LocalUserInfo::Instance();
    if (push && user) push->SetPushSubscribe(user->isPushNoti());
}
