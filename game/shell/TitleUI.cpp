#include "game/shell/TitleUI.h"

#include "game/data/definitions/LogToken.h"
#include "game/framework/MessageManager.h"
#include "game/framework/scene/SceneManager.h"
#include "game/framework/sound/SoundManager.h"
#include "game/net/WASServerClient.h"
#include "game/platform/LogManager.h"
#include "game/quests/DailyRequestQuestController.h"
#include "game/shell/GameScene.h"
#include "game/ui/UIManager.h"

COMPONENT(TitleUI)

void TitleUI::Init() {
    _openAnim = TweenGroup(object(), "Open");
    _closeAnim = TweenGroup(object(), "Close");
}

void TitleUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _openAnim.restart();
    _UpdateMoveCodeBtn();
    MessageManager::Instance().AddMessageEvent(eMESSAGE_CODE::ServerStateChange, this, &TitleUI::_OnServerStateChange);
    if (auto requests = DailyRequestQuestController::Instance()) requests->LoadDailyRequestServerData();
    coStartGame();
}

Routine TitleUI::coStartGame() {
    co_await engineSeconds(3);
    co_await until([] { return !UIManager::Instance().IsOpen(E_UIType::MoveDataDoPopupUI); });
    _closeAnim.restart();
    if (auto sounds = SoundManager::Instance()) sounds->PlayEvent(endSound);
    co_await until([this] { return !_closeAnim.playing(); });
    Scene::SceneManager::Instance().CurrentContentScene().as<GameScene>()->StartGame();
    LogManager::SimpleEvent(DefsValue::LogToken::TITLE);
    Close();
}

void TitleUI::OnClickDoMove() { UIManager::Instance().Show(E_UIType::MoveDataDoPopupUI); }

void TitleUI::_UpdateMoveCodeBtn() { moveGoBtn->object().setShown(WASServerClient::Instance().IsConnectServerAble()); }

void TitleUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    MessageManager::Instance().RemoveMessageEvent(eMESSAGE_CODE::ServerStateChange, this,
                                                  &TitleUI::_OnServerStateChange);
}

/// It is seen once a start, so there is no use in keeping it.
void TitleUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    UIManager::Instance().CloseDestory(E_UIType::TitleUI);
}
