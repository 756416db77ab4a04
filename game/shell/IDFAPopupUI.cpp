#include "game/shell/IDFAPopupUI.h"

#include "game/ui/UIManager.h"

COMPONENT(IDFAPopupUI)

/// It is seen once, so there is no use in keeping it.
void IDFAPopupUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    UIManager::Instance().CloseDestory(E_UIType::InductionIDFAPopupUI);
}
