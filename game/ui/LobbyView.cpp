/*
 * Works out what the lobby shows from the mode of play, the blur and the wishes still held, and
 * tells of the differences. take adds a wish that counts while its hold lasts, Wanted combines
 * them, and Execute compares the result with the last one.
 */
#include "game/ui/LobbyView.h"

#include "game/framework/MessageSender.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/ui/UIManager.h"

Hold LobbyView::take(LobbyWish wish) {
    // Wishes that nobody holds any more are cleared out here; until then Wanted passes over them.
    std::erase_if(_wishes, [](const Held& held) { return !held.holders.any(); });
    return _wishes.emplace_back(Held{wish, {}}).holders.take();
}

/// The other modes have screens of their own.
LobbyWish LobbyView::Wanted() const {
    auto game = GamePlayManager::Instance();
    LobbyWish wanted{.topBar = true};
    if (!game || game->PlayMode() != GamePlayMode::Normal) wanted = {0, false, false, false};
    if (UIManager::Instance().blurHolders.any()) wanted.parts &= ~int(E_MenuComponent::WorldPosition);
    for (const auto& [wish, holders] : _wishes) {
        if (!holders.any()) continue;
        // A part is seen if no wish takes it away: 511 & 7 & 6 leaves 6.
        wanted.parts &= wish.parts;
        wanted.questNotice &= wish.questNotice;
        wanted.bannerAd &= wish.bannerAd;
        // Later wishes stand further back in the list, so the last with a value wins, even over
        // the false of another mode.
        if (wish.topBar) wanted.topBar = wish.topBar;
    }
    return wanted;
}

void LobbyView::Execute() {
    const LobbyWish wanted = Wanted(), before = std::exchange(_seen, wanted);
    // No parts with an ad wanted is sent as a value of its own, so that it can be told from no
    // parts and no ad.
    if (wanted.parts != before.parts || wanted.bannerAd != before.bannerAd)
        MessageSender::Instance().MenuComponentUpdate(wanted.parts == 0 && wanted.bannerAd
                                                          ? E_MenuComponent::AllHide_WithOutBanner
                                                          : E_MenuComponent(wanted.parts));
    if (wanted.questNotice != before.questNotice) MessageSender::Instance().UpdateQuestNoti(wanted.questNotice);
    if (wanted.topBar == before.topBar) return;
    UIManager& screens = UIManager::Instance();
    *wanted.topBar ? screens.ShowUI(E_UIType::TopUI) : screens.HideUI(E_UIType::TopUI, false);
}
