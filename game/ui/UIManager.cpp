#include "game/ui/UIManager.h"

#include "engine/device/Input.h"
#include "engine/object/Guard.h"
#include "engine/store/Store.h"
#include "engine/ui/ScreenDrawing.h"
#include "game/camera/TouchManager.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/TopUI.h"
#include "game/net/ServerPopups.h"
#include "game/platform/AdManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/E_MenuComponent.h"
#include "game/ui/ScreenChange.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/popups/BlackScreenUI.h"
#include "game/ui/popups/CommonPopupUI.h"
#include "game/ui/popups/PowerUpUI.h"

#include <algorithm>

COMPONENT(UIManager)

void UIManager::onCreate() {
    uiCanvas = get<Canvas>();
    canvasGroup = get<CanvasGroup>();
}

// Opening

void UIManager::Show(E_UIType uiType, UI::UIParam param) {
    Show({.uiType = uiType, .uiDataParamObject = std::move(param)});
}

void UIManager::Show(E_UIType uiType, UI::UIOpenType changeOpenType, UI::UIParam param) {
    Show({.uiType = uiType, .uiDataParamObject = std::move(param)}, changeOpenType);
}

void UIManager::Show(UI::UIData data, std::optional<UI::UIOpenType> changeOpenType) {
    if (_MustWait(data.uiType, changeOpenType)) return _waiting.push_back({std::move(data), changeOpenType});
    Ref<UIBase> screen = GetUI(data.uiType);
    if (IsOpen(data.uiType) && screen->PutOff(data)) {
        if (screen->IsActivated()) return;
        data = screen->BaseData(); // it comes up again, so that it can be answered
        changeOpenType.reset();
    }
    if (screen)
        screen->InitUI(data);
    else
        screen = _CreateUI(data);
    if (!screen) return;
    if (!contains(_uiOpenCache, screen)) _uiOpenCache.push_back(screen);
    if (!WasOpened(data.uiType)) {
        settings().set(enumName(data.uiType), 1);
        screen->OnFirstOpen();
    }
    screen->uiOpenType = changeOpenType.value_or(screen->uiOpenType);
    bool isStacked = screen->uiOpenType == UI::UIOpenType::Popup && !_isChangeScreen;
    screen->PrevUI = isStacked ? _PushPopup(*screen) : nullptr;
    if (isStacked) ClosePowerUp(); // or it would lie over the popup's words
    screen->OnOpenStart(data.uiDataParamObject);
    if (screen) UpdateUIForce(*screen);
}

Ref<UIBase> UIManager::_CreateUI(const UI::UIData& data) {
    const E_UIType uiType = data.uiType;
    auto found = Asset<Template>::find(_TemplateName(uiType));
    if (!found) throw Error("UI를 로드할 수 없습니다 : " + enumName(uiType));
    if (!found->prototype().get<UIBase>()->IsNeeded()) return nullptr;
    Ref<UIBase> screen = &found->make<UIBase>(&uiCanvas->object());
    _uiCache[uiType] = screen;
    screen->object().setName(enumName(uiType));
    screen->object().add<Canvas>(); // so that no other is painted anew when something moves on this one
    _KeepByName(screen, uiType);
    screen->InitUI(data);
    screen->Init();
    return screen;
}

void UIManager::_KeepByName(Ref<UIBase> screen, E_UIType uiType) {
    if (uiType == E_UIType::MenuUI) menuUI = screen.as<MenuUI>();
    if (uiType == E_UIType::TopUI) topUI = screen.as<TopUI>();
    if (uiType == E_UIType::TutorialUI) tutorialUI = screen.as<TutorialUI>();
    if (screen != menuUI && screen != topUI) return;
    lobby.Reset();
    screenDrawing().keep(screen->object());
}

/// A screen that a banner ad would cover has a second template, called `…_Banner`.
std::string UIManager::_TemplateName(E_UIType uiType) const {
    static const std::map<std::string_view, std::string> otherNames{{"MenuUI", "MenuUI_20"},
                                                                    {"MenuUI_Banner", "MenuUI_20_banner"},
                                                                    {"TopUI_Banner", "TopUI_20_Banner"},
                                                                    {"TokenGuideUI", "GuideTokenPopUpUI"},
                                                                    {"ExplorationGuideUI", "GuideExplorationUpUI"},
                                                                    {"TermsPopupUI", "TermsUI"},
                                                                    {"InductionIDFAPopupUI", "IDFAPopUpUI"}};
    if (_templates.contains(uiType)) return _templates.at(uiType);
    auto templateOf = [&](const std::string& name) { return otherNames.contains(name) ? otherNames.at(name) : name; };
    bool hasBanner = LocalUserInfo::Instance() && AdManager::Instance().isBannerOn;
    const std::string &name = enumName(uiType), below = templateOf(name + "_Banner");
    return hasBanner && Asset<Template>::find(below) ? below : templateOf(name);
}

/// Earlier versions noted it for each island.
bool UIManager::WasOpened(E_UIType uiType) {
    const std::string& seen = enumName(uiType);
    return settings().integer(seen) != 0 || store().integer(seen) != 0;
}

// Popups

/// What moves on the popup on top would end half-way when another hides it, and with it all that should follow.
bool UIManager::_MustWait(E_UIType uiType, std::optional<UI::UIOpenType> openType) {
    if (_isChangeScreen || !IsOpenPopup() || !_popupQueue.back()->StaysOnTop()) return false;
    if (_popupQueue.back() == GetUI(uiType)) return false;
    if (!openType) openType = Asset<Template>::find(_TemplateName(uiType))->prototype().get<UIBase>()->uiOpenType;
    return openType == UI::UIOpenType::Popup;
}

void UIManager::_ShowWaiting() {
    for (Waiting& next : std::exchange(_waiting, {})) Show(std::move(next.data), next.openType);
}

/// Hides the one on top, and answers which that was.
Ref<UIBase> UIManager::_PushPopup(UIBase& screen) {
    Ref<UIBase> covered = IsOpenPopup() ? _popupQueue.back() : nullptr;
    if (covered && covered != &screen) covered->Hide(false);
    _popupQueue.push_back(&screen);
    return covered;
}

void UIManager::_ShowNextPopup() {
    while (!_popupQueue.empty() && !contains(_uiOpenCache, _popupQueue.back())) _popupQueue.pop_back();
    if (_popupQueue.empty()) {
        MessageSender::Instance().MenuComponenetAlphaUpdate(E_MenuComponent::TopMenu, 1);
        MessageSender::Instance().MenuComponenetAlphaUpdate(E_MenuComponent::LeftSideMenu, 1);
        return;
    }
    Ref<UIBase> top = _popupQueue.back();
    top->Show();
    top->OnUpdateUI(top->BaseData());
}

bool UIManager::IsOpenPopup() {
    std::erase(_popupQueue, nullptr);
    return !_popupQueue.empty();
}

bool UIManager::IsLobbyFree() {
    return !IsTutorialOn && !IsOpenPopup() && lobby.Wanted().parts == int(E_MenuComponent::AllShow);
}

bool UIManager::IsPopupOver(const UIBase& screen) const {
    const auto& lowestFirst = uiCanvas->object().children();
    auto placeOf = [&](const UIBase& one) { return std::ranges::find(lowestFirst, &one.object()); };
    return IsOpen(E_UIType::LoadingUI) ||
           std::ranges::any_of(_popupQueue, [&](auto& popup) { return popup && placeOf(*popup) > placeOf(screen); });
}

void UIManager::ClosePopupQueue() {
    if (IsOpenPopup() && !_popupQueue.back()->IsBusy()) _popupQueue.back()->BackKey();
}

// Closing

void UIManager::Close(E_UIType uiType, bool bForceHide, bool bNextPopup) {
    if (Ref<UIBase> screen = GetUI(uiType)) {
        bool wasOpen = std::erase(_uiOpenCache, screen) > 0;
        std::erase(_popupQueue, screen);
        if (wasOpen && screen->uiOpenType == UI::UIOpenType::Menu) bNextPopup = false;
        if (wasOpen || screen->object().shown()) screen->OnCloseStart(bForceHide);
    }
    if (bNextPopup) _ShowNextPopup();
}

/// Some take it for the end of what lies open on them, or of nothing while they are busy.
void UIManager::_CloseWholly(UIBase& screen) {
    const E_UIType uiType = screen.UI_Type();
    screen.Close();
    if (IsOpen(uiType)) Close(uiType);
}

/// No popup is uncovered on the way, but for one that stays.
void UIManager::_CloseTogether(const Screens& screens) {
    auto goes = [](const Ref<UIBase>& screen) { return screen && !screen->MustBeAnswered(); };
    Screens staying = std::exchange(_popupQueue, {});
    std::erase_if(staying, goes);
    for (const Ref<UIBase>& screen : screens)
        if (goes(screen)) _CloseWholly(*screen);
    _popupQueue.insert(_popupQueue.begin(), staying.begin(), staying.end());
    if (IsOpenPopup() && !_popupQueue.back()->IsActivated()) _ShowNextPopup();
}

void UIManager::CloseAll() {
    Screens screens = GetAllUI();
    std::erase_if(screens, [&](auto& screen) { return !IsOpen(screen->UI_Type()) && !screen->IsActivated(); });
    _CloseTogether(screens);
    std::erase_if(_uiOpenCache, [](auto& screen) { return !screen || !screen->MustBeAnswered(); });
}

void UIManager::CloseAllPopUp() { _CloseTogether({_popupQueue.rbegin(), _popupQueue.rend()}); }

void UIManager::CloseAndHideUIs(const std::vector<E_UIType>& exceptUIs, const std::vector<E_UIType>& hideUIs,
                                bool bPreKeepState, bool forceToHide) {
    for (const Ref<UIBase>& screen : _OpenLastFirst()) {
        if (!screen || screen->stays || screen->MustBeAnswered() || contains(exceptUIs, screen->UI_Type())) continue;
        if (!contains(hideUIs, screen->UI_Type()))
            _CloseWholly(*screen);
        else if (forceToHide)
            screen->object().hide();
        else
            screen->Hide(bPreKeepState);
    }
}

void UIManager::CloseDestory(E_UIType uiType) {
    if (uiType == E_UIType::TutorialUI) IsTutorialOn = false;
    Ref<UIBase> screen = GetUI(uiType);
    RemoveOpenCache(uiType);
    _uiCache.erase(uiType);
    if (screen) screen->object().destroyNow();
}

void UIManager::RemoveAll() {
    while (!_uiCache.empty()) CloseDestory(_uiCache.begin()->first);
    _popupQueue.clear();
    _waiting.clear();
    _blockBackKey.release();
    VisibleUI(true);
    blackScreenUI->Reset();
    if (_isChangeScreen) get<ScreenChange>()->Finish();
}

void UIManager::SetChangeScreen(bool isPending) {
    _isChangeScreen = isPending;
    if (auto touches = TouchManager::Instance()) touches->setEnabled(!isPending);
}

void UIManager::RemoveOpenCache(E_UIType uiType) { std::erase(_uiOpenCache, GetUI(uiType)); }

// Questions

bool UIManager::IsOpen(E_UIType uiType) const {
    Ref<UIBase> screen = GetUI(uiType);
    return screen && contains(_uiOpenCache, screen);
}

bool UIManager::IsActivated(E_UIType uiType) const { return IsOpen(uiType) && GetUI(uiType)->IsActivated(); }

UIManager::Screens UIManager::_OpenLastFirst() const { return {_uiOpenCache.rbegin(), _uiOpenCache.rend()}; }

UIManager::Screens UIManager::GetAllUI() const {
    Screens all;
    for (auto& [type, screen] : _uiCache)
        if (screen) all.push_back(screen);
    return all;
}

UIManager::Screens UIManager::GetAllActivatedUI() const {
    Screens activated;
    for (const Ref<UIBase>& screen : _uiOpenCache)
        if (screen && screen->IsActivated()) activated.push_back(screen);
    return activated;
}

bool UIManager::IsExistActivatedUIExceptsParam(const std::vector<E_UIType>& exceptList) const {
    Screens activated = GetAllActivatedUI();
    return std::all_of(activated.begin(), activated.end(),
                       [&](auto& screen) { return screen->stays || contains(exceptList, screen->UI_Type()); });
}

// Showing and hiding

bool UIManager::ShowUI(E_UIType uiType) {
    if (!IsOpen(uiType)) return false;
    GetUI(uiType)->Show();
    return true;
}

bool UIManager::HideUI(E_UIType uiType, bool bPreKeepState) {
    if (!IsOpen(uiType)) return false;
    GetUI(uiType)->Hide(bPreKeepState);
    return true;
}

void UIManager::ShowAllUI(const std::vector<E_UIType>& exceptUIs, bool) {
    for (const Ref<UIBase>& screen : Screens(_uiOpenCache))
        if (screen && !contains(exceptUIs, screen->UI_Type())) screen->Show();
}

void UIManager::ChangeAllCloseUI(E_UIType exceptionUIType) {
    _closeInNeglectModeUIList.clear();
    for (const Ref<UIBase>& screen : _OpenLastFirst()) {
        if (!screen || screen->UI_Type() == exceptionUIType) continue;
        if (screen->stays) {
            screen->Hide(false);
        } else if (screen->object().shown()) {
            screen->object().hide();
            _closeInNeglectModeUIList.push_back(screen);
        }
    }
}

void UIManager::ChangeNormalMode() {
    for (const Ref<UIBase>& screen : _OpenLastFirst()) {
        if (!screen) continue;
        if (screen->stays)
            screen->Show();
        else if (contains(_closeInNeglectModeUIList, screen))
            screen->object().show();
        else if (!screen->MustBeAnswered())
            _CloseWholly(*screen);
    }
}

void UIManager::VisibleUI(bool visible) {
    uiCanvas->setEnabled(visible);
    canvasGroup->setTouchable(visible);
}

// Each frame

void UIManager::onFrame() {
    if (input().pressed(Key::Back) && !backKeyHolders.any() && !_isChangeScreen) _PressBackKey();
    _ShowWaiting();
    _ExecuteUIs();
    lobby.Execute();
}

/// Once one has opened or closed another, the rest wait for the next frame.
void UIManager::_ExecuteUIs() {
    std::erase(_uiOpenCache, nullptr); // somebody may have destroyed one
    Screens screens = _uiOpenCache;
    for (const Ref<UIBase>& screen : screens) {
        guarded(*screen, "Execute", [&] { screen->Execute(clocks().gameDelta()); });
        if (_uiOpenCache != screens) return;
    }
}

// Depth

/// By band, then by priority, then as they stand. Those that are `forceTop` stay as they stand, above all others.
static bool isBelow(const Ref<UIBase>& a, const Ref<UIBase>& b) {
    auto depth = [](UIBase& screen) {
        int place = screen.object().siblingIndex();
        return screen.forceTop ? std::tuple(true, UIDepthType::High, 0.f, place)
                               : std::tuple(false, screen.uIDepthType, screen.priority, place);
    };
    return depth(*a) < depth(*b);
}

/// One that is still going out keeps its place among the open ones.
void UIManager::UpdateUIForce(UIBase& screen) {
    screen.object().moveToFront();
    Screens screens = GetAllUI();
    std::erase_if(screens, [&](auto& other) { return !other->object().shown() && !contains(_uiOpenCache, other); });
    std::sort(screens.begin(), screens.end(), isBelow);
    for (const Ref<UIBase>& next : screens) next->object().moveToFront();
    _RaiseOverlays();
}

void UIManager::_RaiseOverlays() {
    powerUpUI->object().moveToFront();
    flightLayer->moveToFront();
    blackScreenUI->object().moveToFront();
}

// Popups and covers

void UIManager::_ShowNetworkPop(const std::string& titleKey, const std::string& descKey,
                                Callback<void()> confirmAction) {
    if (auto popup = GetUI<CommonPopupUI>(E_UIType::CommonPopUpUI); popup && popup->IsAsking(_errorPop)) return;
    _errorPop = UI::UIParamCommonData{.titleStr = titleKey,
                                      .descStr = descKey,
                                      .buttonType = CommonPopupButtonType::OneButton,
                                      .onConfirmAction = std::move(confirmAction),
                                      .isBlocking = true,
                                      .titleIconSprite = SignOfTrouble(titleKey)};
    Show(E_UIType::CommonPopUpUI, _errorPop);
}

void UIManager::ShowNetworkErrorPop(Callback<void()> confirmAction) {
    _ShowNetworkPop("local_need_network_title", "local_need_network_desc", std::move(confirmAction));
}

void UIManager::ShowNetworkUnstablePop(Callback<void()> confirmAction) {
    _ShowNetworkPop("local_network_unstable_title", "local_network_unstable_desc", std::move(confirmAction));
}

void UIManager::ShowNetworkPingErrorPop(Callback<void()> confirmAction) {
    _ShowNetworkPop("local_network_unstable_title", "local_need_network_desc", std::move(confirmAction));
}

void UIManager::ShowBlackScreen(bool isShow, float fadeTime, float keepTime, Ease easeType,
                                Callback<void()> endCallback) {
    blackScreenUI->DoFade(isShow, fadeTime, keepTime, easeType, std::move(endCallback));
}

void UIManager::ShowBlackScreen(bool show, Callback<void()> endCallback, bool isImmediately) {
    isImmediately ? blackScreenUI->ShowUIImmediately(show, std::move(endCallback))
                  : blackScreenUI->ShowUI(show, std::move(endCallback));
}

void UIManager::ShowLoadingIndicator(bool bShow, UI::UIParam param) {
    bShow ? Show(E_UIType::LoadingUI, std::move(param)) : Close(E_UIType::LoadingUI);
}

void UIManager::ShowShopLoadingIndicator(bool bShow, UI::UIParam param) {
    bShow ? Show(E_UIType::ShopLoadingUI, std::move(param)) : Close(E_UIType::ShopLoadingUI);
}

void UIManager::OpenPowerUP(const std::string& icon_path, const Phrase& desc, const Phrase& value, bool bForce) {
    powerUpUI->UpdatePowerValue(icon_path, desc, value, bForce);
}

void UIManager::ClosePowerUp() { powerUpUI->ClosePowerUp(); }

void UIManager::AccureIncreaseAreaLevel(const BigInteger& increaseValue) {
    _increaseValue = powerUpUI->IsFirstSlotOpen() ? _increaseValue + increaseValue : increaseValue;
    OpenPowerUP("Money_gold", "local_powerup_gold", Phrase::plain("+{0}", _increaseValue), true);
}

// The tutorial

int UIManager::TutorialId() const {
    return IsTutorialOn && tutorialUI ? tutorialUI->tutorialBook->GetTutorialId() : -1;
}

bool UIManager::IsDecoTutorialOn() const { return IsTutorialOn && tutorialUI && tutorialUI->CheckDecoTutorialOn(); }
