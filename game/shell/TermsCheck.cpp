#include "game/shell/TermsCheck.h"

#include "game/platform/AdManager.h"
#include "game/shell/BTSLoadingUI.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(TermsCheck)

Routine TermsCheck::Execute() {
    _loadingUI->UpdateLoading(0.2f);
    if (!LocalUserInfo::Instance()->isTerms()) {
        UIManager::Instance().Show(E_UIType::TermsPopupUI);
        co_await until([] { return !UIManager::Instance().IsOpen(E_UIType::TermsPopupUI); });
    }
    AdManager::Instance().Init();
    Leave(0.3f);
}
