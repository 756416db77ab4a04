/*
 * Keeps the chest in step with the finds that wait. _Watch counts the draws again and again and
 * either hides the chest or shows it through Init, and a tap leads to ShowFinds. The chest and its
 * bubble come and go together.
 */
#include "game/items/OfflineBoxElement.h"

#include "engine/motion/TweenGroup.h"
#include "game/framework/MessageSender.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/items/InventoryController.h"
#include "game/ui/params/WorldIconInfo.h"

COMPONENT(OfflineBoxElement)

using WorldIcon::E_IconType;

void OfflineBoxElement::Init(bool isFull) {
    if (!box->shown()) {
        box->show();
        TweenGroup(*box, "Come").restart();
        MessageSender::Instance().AddWorldIconSlot(E_IconType::OfflineBox, box,
                                                   [](Ref<WorldIconSlot>) { ShowFinds(); });
    }
    // Called at each look of _Watch, so the rattle is touched only when the fullness changes;
    // otherwise it would start over every two seconds.
    if (fullEffect->shown() == isFull) return;
    fullEffect->setShown(isFull);
    TweenGroup rattle(*moveBox, "Full");
    isFull ? rattle.restart() : rattle.reset();
}

/// It is never empty, though a draw may find nothing.
void OfflineBoxElement::ShowFinds() {
    constexpr int enough = 10; // looks
    // Each look rolls anew for the same time away, and the first that finds something opens the
    // window. After ten empty ones the tap does nothing.
    for (int look = 0; look < enough && !InventoryController::Instance()->GetTreasureInOffline();) look++;
}

void OfflineBoxElement::OpenBox() {
    if (!box->shown()) return;
    box->hide();
    MessageSender::Instance().RemoveWorldIconSlot(E_IconType::OfflineBox, box);
}

Routine OfflineBoxElement::_Watch() {
    constexpr int worthALook = 3, full = 12;
    for (;;) {
        co_await gameSeconds(2);
        const bool isHome = GamePlayManager::Instance()->PlayMode() == GamePlayMode::Normal;
        // Away from home the draws count as none, which hides the chest. At home 2 draws hide it,
        // 3 to 11 show it, and 12 make it rattle.
        const int draws = isHome ? TreasureDrops::OfflineDraws() : 0;
        draws < worthALook ? OpenBox() : Init(draws >= full);
    }
}
