#include "game/lobby/MenuUI.h"

#include "game/rewards/flights/ItemAcquireIconEffectUI.h"
#include "game/ui/UIManager.h"

COMPONENT(AlarmNoticeInfo)
COMPONENT(MenuUI)

void MenuUI::Init() {
    _itemAcquireIconEffectUI->Init();
    UIManager& screens = UIManager::Instance();
    screens.CheckTutorial();
    if (auto game = GamePlayManager::Instance())
        game->CallAfterDelay(1, {this, [&screens] { screens.ShowFirstOpenUI(); }});
}
