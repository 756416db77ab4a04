/*
 * Runs the bar at the top, which holds either the money counters or the music player, and the
 * quest notice below it. _toggle tells which of the two is up, and it changes only in
 * _ApplyToggle, which also hides or frees the lobby and switches touch. The notice follows both
 * messages and the player's setting, and moves by two tween groups, of which one is paused before
 * the other starts.
 */
#include "game/lobby/TopUI.h"

#include "engine/motion/Sequence.h"
#include "engine/store/Store.h"
#include "game/camera/TouchManager.h"
#include "game/data/tables/QuestData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/music/BGMPlayerUI.h"
#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/rewards/flights/MoneyAcquireIconEffectUI.h"
#include "game/tutorial/TutorialGate.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/motion/UIMotion.h"

COMPONENT(TopUI)

void TopUI::Init() {
    moneyAcquireIconEffectUi->Init();
    bgmPlayerUI->Init();
    _barMessages.Listen(this, &TopUI::_OnUpdateQuestNoti);
    _showQuestNotiOpenAnis = TweenGroup(object(), "ShowQuest");
    _hideQuestNotiOpenAnis = TweenGroup(object(), "HideQuest");
    _isQuestNoti = WantsQuestNoti();
    noticeQuestUI->setShown(_isQuestNoti);
}

void TopUI::Show() {
    // Goes back to the counters without the turning motions of _Flip, which would cut off the
    // bar's entrance.
    _ApplyToggle(false);
    UIBase::Show();
}

bool TopUI::BackKey() {
    if (!_toggle) return false;
    HideBGMPlayer();
    return true;
}

// While the music player is up the counters stay hidden whatever is asked; _ShowMoneyBar brings
// them back.
void TopUI::SetOnlyMoneyEffect(bool enable) { moneyUI->setShown(enable && !_toggle); }

// The notice of the quest

bool TopUI::WantsQuestNoti() { return settings().integer(questGuideToggle, 1) != 0; }

void TopUI::_OnUpdateQuestNoti(const Message::UpdateQuestNoti& message) { _UpdateQuestNoti(message.isUpdateQuestNoti); }

void TopUI::_UpdateQuestNoti(bool show) {
    _isQuestNoti = show && WantsQuestNoti();
    // With the setting off the notice goes at once, without a motion. ForceToSetQuestNoti lets it
    // slide out instead.
    WantsQuestNoti() ? _MoveQuestNoti(show) : noticeQuestUI->hide();
}

void TopUI::ForceToSetQuestNoti(bool show) {
    _isQuestNoti = show && WantsQuestNoti();
    _MoveQuestNoti(_isQuestNoti);
}

void TopUI::_MoveQuestNoti(bool show) {
    if (show) {
        // A hiding still under way would otherwise take away the notice that is just being shown.
        _questNotiHiding.kill();
        _hideQuestNotiOpenAnis.pause();
        noticeQuestUI->show();
        _showQuestNotiOpenAnis.restart();
    } else if (noticeQuestUI->shown() && !_questNotiHiding.playing()) {
        _showQuestNotiOpenAnis.pause();
        _hideQuestNotiOpenAnis.restart();
        // The object stays shown until the motion has run its length. Further calls to hide it
        // meanwhile are ignored, so the motion doesn't start over.
        _questNotiHiding =
            sequence().wait(_hideQuestNotiOpenAnis.length()).call(this, [this] { noticeQuestUI->hide(); });
    }
}

void TopUI::OnClickShorcutMenu() { UIManager::Instance().Show(E_UIType::QuestUI); }

void TopUI::OnClickQuestDone() {
    QuestHandler& quests = *QuestController::Instance()->QuestHandler();
    if (Ref<QuestElement> quest = quests.GetQuest(); !quest || !quest->IsRewardWaiting()) return;
    constexpr Vec3 below{0, -140, 0}; // where it rises beside the counters, not over them
    // The reward is read and celebrated before it is claimed, while QuestData still stands for the
    // finished quest.
    ClaimButton::celebrate(quests.QuestData()->Reward(), noticeQuestUI->find("_doneBtn")->transform().toWorld(below));
    quests.GetQuestReward(false);
    CheckTutorial();
}

// The music player

void TopUI::_Flip(bool toggle) {
    if (_toggle == toggle) return; // its motions would end the one with which the bar comes in
    _ApplyToggle(toggle);
    for (const Ref<UIMotion>& motion : object().findAll<UIMotion>()) motion->Flip({});
}

void TopUI::_ApplyToggle(bool toggle) {
    if (_toggle == toggle) return;
    _toggle = toggle;
    toggle ? _ShowMusicPlayer() : _ShowMoneyBar();
}

void TopUI::_ShowMusicPlayer() {
    bgmPlayerUI->OpenBGMPlayer();
    moneyUI->hide();
    // The hold keeps the lobby away until _ShowMoneyBar releases it.
    _lobby = hideLobby();
    GamePlayManager::Instance()->CallAfterFrame({this, [] { TouchManager::Instance()->SetTouchOnOff(false); }});
}

void TopUI::_ShowMoneyBar() {
    bgmPlayerUI->CloseBGMPlayer();
    moneyUI->show();
    _lobby.release();
    // Touch returns only after this frame, so the tap that closes the player isn't taken up by the
    // world in the same frame.
    GamePlayManager::Instance()->CallAfterFrame({this, [] {
                                                     TouchManager::Instance()->SetTouchOnOff(true);
                                                     MessageSender::Instance().MenuAlarmNoticeShowInfo();
                                                 }});
}
