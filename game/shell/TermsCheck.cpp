#include "game/shell/TermsCheck.h"

#include "game/net/AdManager.h"
#include "game/shell/BTSLoadingUI.h"

COMPONENT(TermsCheck)

Routine TermsCheck::Execute() {
    _loadingUI->UpdateLoading(0.2f);
    co_await nextFrame();
    AdManager::Instance().Init();
    Leave(0.3f);
}
