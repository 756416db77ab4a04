#include "game/lobby/notices/AlarmNoticeInfo.h"

#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/notices/MenuContentUnlockNotice.h"
#include "game/lobby/notices/MenuPackageNotice.h"

COMPONENT(AlarmNoticeInfo)

void AlarmNoticeInfo::ShowFirstOpenUI() {
    packageNotice->ShowFirstOpenUI();
    contentUnlockNotice->ShowFirstOpenUI({&*packageNotice, &MenuPackageNotice::ShowInfo});
    ShowInfo();
}

/// Whoever asks for it gives the lobby back in the same frame, at the end of which that is seen.
void AlarmNoticeInfo::ShowInfo() {
    GamePlayManager::Instance()->CallAfterFrame({this, [this] {
                                                     packageNotice->ShowLimitedPackageOnceAgain();
                                                     contentUnlockNotice->ShowInfo();
                                                 }});
}
