/*
 * Runs the title screen from its opening animation to the start of the game. Opening it also
 * starts a wait that ends in the same call as a click, and a flag lets only the first of the two
 * through. The closing animation has to end before the game starts and the screen closes. Whether
 * an account can be moved is asked at opening and again at each ServerStateChange message.
 */
#include "game/shell/TitleUI.h"

#include "game/data/definitions/LogToken.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/framework/scene/SceneManager.h"
#include "game/framework/sound/SoundManager.h"
#include "game/net/WASServerClient.h"
#include "game/platform/LogManager.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/shell/GameScene.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(TitleUI)

void TitleUI::Init() {
    bool knowsTheStory = LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_INTRO_END_ID);
    for (const Ref<Object>& picture : _bgImgs) picture->setShown(knowsTheStory);
    _openAnim = TweenGroup(object(), "Open");
    _closeAnim = TweenGroup(object(), "Close");
    startTouchPanelBtn->setInteractable(false);
}

void TitleUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _openAnim.restart();
    _CoStartByItself();
    _UpdateMoveCodeBtn();
    Listen(eMESSAGE_CODE::ServerStateChange, &TitleUI::_OnServerStateChange);
    if (auto requests = DailyRequestQuestController::Instance()) requests->LoadDailyRequestServerData();
}

/// Not behind the back of a player who is typing the code of another island.
Routine TitleUI::_CoStartByItself() {
    // The three seconds are not counted anew after the popup: the game starts in the first frame
    // that finds it closed.
    co_await engineSeconds(3);
    while (UIManager::Instance().IsOpen(E_UIType::MoveDataDoPopupUI)) co_await nextFrame();
    OnClickStartGame();
}

void TitleUI::OnClickStartGame() {
    // The exchange tests and sets the flag in one step, so a click and the timer cannot both start
    // the closing.
    if (std::exchange(_bCloseAnim, true)) return;
    // This must come before the routine below, which waits for playing() to turn false and could
    // otherwise go on at once.
    _closeAnim.restart();
    _CoCloseAnimationComplete();
}

Routine TitleUI::_CoCloseAnimationComplete() {
    playSound(endSound);
    co_await until([this] { return !_closeAnim.playing(); });
    Scene::SceneManager::Instance().CurrentContentScene().as<GameScene>()->StartGame();
    LogManager::SimpleEvent(DefsValue::LogToken::TITLE);
    Close();
}

void TitleUI::OnClickDoMove() {
    // Once the closing has begun, the popup would come up over a game that is about to start.
    if (!_bCloseAnim) UIManager::Instance().Show(E_UIType::MoveDataDoPopupUI);
}

void TitleUI::_UpdateMoveCodeBtn() {
    bool canMove = WASServerClient::Instance().IsConnectServerAble();
    movecodeCanBg->setShown(canMove);
    movecodeNotBg->setShown(!canMove);
    moveGoBtn->setInteractable(canMove);
}

/// It is seen once a start, so there is no use in keeping it.
void TitleUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    UIManager::Instance().CloseDestory(E_UIType::TitleUI);
}
