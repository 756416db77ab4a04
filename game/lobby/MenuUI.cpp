/*
 * Runs the lobby screen: it wires up the parts at start, reacts to lobby messages, and shows,
 * hides or marks buttons by the player's progress, the network and the banners. Init has to come
 * first, since it gathers the menu components and tween groups that later calls work on. Execute
 * then refreshes two alarm dots at short intervals and closes the main menu when the world is
 * tapped. Timed effects sit in Motion members, which are killed or checked before a new one
 * starts, so that two never run against each other.
 */
#include "game/lobby/MenuUI.h"

#include "engine/device/Input.h"
#include "engine/motion/Sequence.h"
#include "engine/store/Store.h"
#include "engine/ui/ScreenEvents.h"
#include "game/Version.h"
#include "game/camera/TouchManager.h"
#include "game/deco/screens/MenuDecoQuestButton.h"
#include "game/economy/HappyObjectController.h"
#include "game/economy/screens/SkillStatusUI.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/CrossPromotion.h"
#include "game/lobby/DataPatches.h"
#include "game/lobby/Greetings.h"
#include "game/lobby/banners/BannerManager.h"
#include "game/lobby/hud/MenuAreaOpenCheckButton.h"
#include "game/lobby/hud/MenuComponentElement.h"
#include "game/lobby/hud/MenuSkillInfoUI.h"
#include "game/lobby/hud/RightSideMenu.h"
#include "game/lobby/hud/TopMenuGroup.h"
#include "game/lobby/mainmenu/MainMenu.h"
#include "game/lobby/quickmenu/QuickMenuUI.h"
#include "game/minigames/MiniGameController.h"
#include "game/net/WASServerClient.h"
#include "game/platform/AdManager.h"
#include "game/rewards/flights/ItemAcquireIconEffectUI.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/tutorial/TutorialGate.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/WorldIconInfo.h"
#include "game/ui/popups/BlackScreenUI.h"

COMPONENT(MenuUI)

static bool knowsTheCamp() { return LocalUserInfo::Instance()->KnowsTheCamp(); }

static void setRedDot(E_AlarmType type, bool isOn) {
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(type, isOn, E_AlarmActiveInfo::Red);
}

static void refreshWorld() {
    HappyObjectController::Instance()->InitHappyProductObjects();
    TravelerController::Instance()->UpdateTravelerData();
}

// Its life

void MenuUI::Init() {
    // Gathered once, so a component added later is reached neither by ShowMenuComponent nor by the
    // alpha message.
    _menuComponents = object().findAll<MenuComponentElement>();
    _InitEvent();
    _mainMenu->Init();
    _quickMenu->Init();
    _menuSkillInfo->Init();
    _itemAcquireIconEffectUI->Init();
    SetAllEventBtnActiveFalse();
    SetPersonalEventBtnOpen(false);

    BannerManager::Instance().StartServerCloseCheck();
    // The list comes in later, and BannerManager then calls SetBannerBtnOpen on this lobby.
    BannerManager::Instance().StartGetBannerInfo();
    CheckTutorial();
    UIManager::Instance().blackScreenUI->DoTransparentBlock(1, {this, &MenuUI::_Greet});
    LocalUserInfo::Instance()->UpdateAdPointAlarm();

    _showGroupItems = TweenGroup(object(), "showGroup");
    _hideGroupItems = TweenGroup(object(), "hideGroup");
    // Needs both tween groups from the lines above. As isHideItem starts out false, this first
    // call plays "hideGroup" and sets it to true, so the lobby begins folded.
    OnClickFoldGroupBtn();
    _HardCodingToPatch();
    TouchManager::Instance()->StartInterstitialCo(float(AdManager::Instance().InterstitialOnTime));
}

void MenuUI::_Greet() {
    Greetings::ShowFirstOpenUI();
    TravelerController::Instance()->CheckSpecialTravelers();
}

void MenuUI::_InitEvent() {
    _lobbyMessages.Listen(this, &MenuUI::_OnMenuComponentUpdate);
    _lobbyMessages.Listen(this, &MenuUI::_OnMenuComponenetAlphaUpdate);
    _lobbyMessages.Listen(this, &MenuUI::_OnTipTextShow);
    _lobbyMessages.Listen<MenuUI>(eMESSAGE_CODE::MailGetMailList, this, &MenuUI::_UpdateShowHideTween);
    _lobbyMessages.Listen(eMESSAGE_CODE::MenuOpenShowInfo, &*_rightSideMenu, &RightSideMenu::ShowUpdateTopMenu);
    _lobbyMessages.Listen(eMESSAGE_CODE::MenuAlarmNoticeShowInfo, &*alarmNoticeInfo, &AlarmNoticeInfo::ShowInfo);
    // Either message settles the shop and deco quest buttons again. The cross promotion button is
    // not among them and is settled in Show.
    for (eMESSAGE_CODE code : {eMESSAGE_CODE::ServerStateChange, eMESSAGE_CODE::TutorialClear})
        _lobbyMessages.Listen(code, this, &MenuUI::_OnServerStateChange);
}

void MenuUI::onDestroy() {
    if (_mainMenu) _mainMenu->Release();
    _lobbyMessages.StopListening();
}

void MenuUI::Show() {
    UIBase::Show();
    _GuardButtons(1);
    _OnServerStateChange();
    SetCrossPromotionBtnOpen();
    // Put off until the frame is over, so the lobby is shown before the world objects and
    // travelers are refreshed.
    GamePlayManager::Instance()->CallAfterFrame({this, &refreshWorld});
    // A tip from an earlier visit must not linger; the next TipTextShow message brings the box
    // back.
    tipTextBoxTr->hide();
    ForceUpdateQuickMenu();
}

void MenuUI::Execute(float dt) {
    // Comes before the check for an active object, so the skill info goes on while the lobby is
    // hidden, when the alarms and the main menu stand still.
    _menuSkillInfo->Execute(dt);
    if (!object().active()) return;
    _CheckAlarms(dt);
    _mainMenu->Execute(dt);
    if (!_mainMenu->IsOpen() || !_IsWorldTapped()) return;
    _mainMenu->Close(false);
    _rightSideMenu->ShowUpdateTopMenu();
    alarmNoticeInfo->ShowInfo();
}

// True when a touch has just begun and no touch at all, not even an older one still held, lies on
// a screen element. A finger resting on a button while a second one taps the world therefore gives
// false. In a tutorial before the player knows the camp it is false throughout, so a stray tap
// can't close the main menu.
bool MenuUI::_IsWorldTapped() const {
    if (UIManager::Instance().IsTutorialOn && !knowsTheCamp()) return false;
    const std::vector<Touch>& touches = input().touches();
    return std::ranges::any_of(touches, [](const Touch& touch) { return touch.phase == Touch::Phase::Began; }) &&
           std::ranges::none_of(touches, [](const Touch& touch) { return bool(screenEvents().hit(touch.position)); });
}

// One press closes one layer: the main menu first, and only the next press folds the side menu and
// the hamburger sheet, these two together.
bool MenuUI::BackKey() {
    if (_mainMenu->IsOpen()) {
        _mainMenu->Close(false);
        // Read after Close(false), so the way back depends on Close leaving leadsBackTo as it is.
        if (_mainMenu->leadsBackTo) UIManager::Instance().Show(*_mainMenu->leadsBackTo);
        return false;
    }
    // The sheet still counts as shown while its closing motion plays, so a press during that time
    // is used up here and changes nothing.
    if (!_leftSideMenu->IsOpen() && !hamburgerPopUpObj->shown()) return true;
    _FoldMenus();
    return false;
}

// Its parts

void MenuUI::ShowMenuComponent(int showMenu) {
    for (const Ref<MenuComponentElement>& part : _menuComponents) part->IsIn(showMenu) ? part->Show() : part->Hide();
    // Compared with the whole mask, not bit by bit: a mask that shows only some of the parts
    // leaves the banner ad as it was.
    if (showMenu == int(E_MenuComponent::AllHide)) AdManager::Instance().HideBannerAD();
    if (showMenu == int(E_MenuComponent::AllShow)) AdManager::Instance().ShowBannerAD();
    _GuardButtons(1);
}

void MenuUI::_GuardButtons(float seconds) {
    // Without this the earlier wait would lift the new guard too soon. With calls of one second at
    // 0 and 0.6, the guard would go at 1.0 instead of 1.6.
    _guarding.kill();
    buttonGuard->show();
    _guarding = sequence().wait(seconds).call(&*buttonGuard, &Object::hide);
}

void MenuUI::_OnMenuComponentUpdate(const Message::MenuComponentUpdate& message) {
    ShowMenuComponent(int(message.MenuComponentType));
}

void MenuUI::_OnMenuComponenetAlphaUpdate(const Message::MenuComponenetAlphaUpdate& message) {
    for (const Ref<MenuComponentElement>& part : _menuComponents)
        if (part->IsIn(int(message.MenuComponentType))) part->SetAlpha(message.Alpha);
}

void MenuUI::_OnTipTextShow(const Message::TipTextShow& message) {
    tipText->showPhrase(message.tipTextStr);
    Transform& box = tipTextBoxTr->transform();
    // Only the height comes from the message; x stays and z becomes 0. The box is moved before it
    // is shown, so it doesn't jump.
    box.setPosition({box.position().x, message.tipTextObjPosY, 0});
    tipTextBoxTr->show();
}

// The main menu

void MenuUI::OnClickOpenMainMenu(int category) { _mainMenu->Open(category); }
void MenuUI::LeadBackTo(E_UIType screen) {
    // Dropped while the main menu is closed, as there is nothing to come back from. BackKey is
    // what acts on it.
    if (_mainMenu->IsOpen()) _mainMenu->leadsBackTo = screen;
}
void MenuUI::OnClickCloseMainMenu(bool bKeepState) { _mainMenu->Close(bKeepState); }
void MenuUI::OpenKeepMenu() { _mainMenu->OpenKeepMenu(); }
void MenuUI::SetActiveMainMenuSlide(bool bActive) { _mainMenu->SetActiveMainMenuSlide(bActive); }
bool MenuUI::IsOpenMainMenu() const { return _mainMenu->IsOpen(); }
bool MenuUI::IsOpenBaseMenu(E_MainMenuType type) const { return _mainMenu->IsOpenBaseMenu(type); }

// Buttons that come and go

void MenuUI::_OnServerStateChange() {
    SetShopBtnOpen();
    SetDecoQuestBtnOpen();
}

void MenuUI::ForceUpdateQuickMenu() { _quickMenu->UpdateMenu(); }
void MenuUI::ForceUpdateTravelerBookMenu() { _quickMenu->UpdateTravelerBookMenu(); }

void MenuUI::SetShopBtnOpen() {
    for (const Ref<Object>& button : shopBtnObjs) button->setShown(knowsTheCamp());
}

void MenuUI::SetDecoQuestBtnOpen() {
    if (WASServerClient::Instance().IsConnectNetwork() && knowsTheCamp())
        decoQuestBtn->get<MenuDecoQuestButton>()->CheckActiveButton();
    else
        decoQuestBtn->hide();
}

void MenuUI::SetCrossPromotionBtnOpen() {
    bool isOffered = WASServerClient::Instance().IsConnectNetwork() && knowsTheCamp() && isCrossPromotionOffered();
    // The old loop has to end first, or its next round would show the tip beside a button that may
    // be hidden by now.
    _crossPromotionSeq.kill();
    crossPromotionBtnObj->setShown(isOffered);
    crossPromotionTipObj->hide();
    if (!isOffered) return;
    auto showTip = [this] {
        crossPromotionTipObj->show();
        TweenGroup(*crossPromotionTipObj, "Play").restart();
    };
    auto hideTip = [this] { crossPromotionTipObj->hide(); };
    // The tip stays for 12 seconds and is gone for 90, so it comes up at 0, 102, 204 and so on
    // until the sequence is killed.
    _crossPromotionSeq = sequence().call(this, showTip).wait(12).call(this, hideTip).wait(90).loop();
}

void MenuUI::_CheckAlarms(float dt) {
    constexpr float pause = 0.5f;
    // Time adds up over the frames, and what goes beyond the pause is dropped. With frames of 0.2
    // seconds the sum goes 0.2, 0.4, 0.6, so the check runs on every third frame.
    if ((_sinceAlarms += dt) < pause) return;
    _sinceAlarms = 0;
    CheckMiniGameAlaram();
    CheckDreamPictureAlarm();
}

/// Some games open before the button that leads to them: until then nothing waits there.
void MenuUI::CheckMiniGameAlaram() {
    auto games = MiniGameController::Instance();
    // A missing controller clears the dot, just as having no game to play does.
    setRedDot(E_AlarmType::MiniGameCanPlay, gamesBtn->IsOpen() && games && games->IsAnyMiniGameCanPlay());
}

void MenuUI::CheckDreamPictureAlarm() {
    setRedDot(E_AlarmType::DreamPicture, LocalUserInfo::Instance()->IsAnyDreamPictureCanGet());
}

void MenuUI::SetBannerBtnOpen() {
    const BannerManager& banners = BannerManager::Instance();
    bannerBtnObj->setShown(banners.IsBannerInfoExist());
    setRedDot(E_AlarmType::Banner, banners.IsBannerInfoExist() && banners.IsBannerNewMarkOn());
    if (!banners.IsBannerInfoExist() || !knowsTheCamp()) return;
    // After a change of game version the sign is marked even if each banner has been seen, as long
    // as the stored version differs from the running one.
    if (banners.IsBannerNewMarkOn() || settings().text(BannerManager::bannerCheckVersion) != gameVersion)
        _MarkStationSign();
}

void MenuUI::_MarkStationSign() {
    Ref<Object> sign = scenes().findTag("Tag_StationSign");
    // The scene may have no such sign; then the banner button alone leads to the news.
    if (!sign) return;
    MessageSender::Instance().AddWorldIconSlot(WorldIcon::E_IconType::BannerNotice, sign,
                                               {this, [this](Ref<WorldIconSlot>) { OnClickBannerShow(false); }});
}

// What folds away

void MenuUI::OnClickShowHamburgerPop() {
    // Also true while the sheet is still closing, so a tap to open it is ignored until it is
    // hidden.
    if (hamburgerPopUpObj->shown()) return;
    _noQuestNotice = hideQuestNotice();
    hamburgerPopUpObj->show();
    TweenGroup(*hamburgerPopUpObj, "HamburgerShow").restart();
}

void MenuUI::OnClickHideHamburgerPop() {
    // A second call during the closing motion would start that motion over and put off the hiding.
    if (!hamburgerPopUpObj->shown() || _hamburgerClosing.playing()) return;
    // Both groups belong to the same sheet, so the opening one must stop before the closing one
    // starts.
    TweenGroup(*hamburgerPopUpObj, "HamburgerShow").pause();
    TweenGroup closing(*hamburgerPopUpObj, "HamburgerHide");
    closing.restart();
    _hamburgerClosing = sequence().wait(closing.length()).call(this, [this] { hamburgerPopUpObj->hide(); });
    // The quest notice may return as soon as the closing starts, not only when the sheet is gone.
    _noQuestNotice.release();
}

void MenuUI::_FoldMenus() {
    if (_leftSideMenu->IsOpen()) _leftSideMenu->CloseMenuGroup(false);
    OnClickHideHamburgerPop();
}

void MenuUI::OnClickFoldGroupBtn() {
    // Taps during a motion are ignored, which keeps isHideItem in step with what is on the screen.
    if (_showGroupItems.playing() || _hideGroupItems.playing()) return;
    (isHideItem ? _showGroupItems : _hideGroupItems).restart();
    isHideItem = !isHideItem;
}
