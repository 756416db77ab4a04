#include "game/lobby/notices/AlarmNoticeInfo.h"

#include "game/lobby/notices/MenuContentUnlockNotice.h"
#include "game/lobby/notices/MenuPackageNotice.h"

COMPONENT(AlarmNoticeInfo)

void AlarmNoticeInfo::ShowFirstOpenUI() {
    packageNotice->ShowFirstOpenUI();
    contentUnlockNotice->ShowFirstOpenUI({&*packageNotice, &MenuPackageNotice::ShowInfo});
    ShowInfo();
}

void AlarmNoticeInfo::ShowInfo() {
    packageNotice->ShowLimitedPackageOnceAgain();
    contentUnlockNotice->ShowInfo();
}
