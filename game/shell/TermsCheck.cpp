/*
 * Shows its progress for one frame and leaves. The ads are started on the way out, with or without
 * an error, before the base class ends the step.
 */
#include "game/shell/TermsCheck.h"

#include "game/platform/AdManager.h"
#include "game/shell/BTSLoadingUI.h"

COMPONENT(TermsCheck)

Routine TermsCheck::Execute() {
    _loadingUI->UpdateLoading(0.2f);
    co_await nextFrame();
    Leave(false);
}

void TermsCheck::Leave(bool isError) {
    AdManager::Instance().Init();
    BTSProcessor::Leave(isError);
}
