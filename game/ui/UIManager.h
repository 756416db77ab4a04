#pragma once

#include "engine/math/BigInteger.h"
#include "engine/motion/Ease.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "game/framework/Singleton.h"
#include "game/framework/localization/Phrase.h"
#include "game/ui/LobbyView.h"
#include "game/ui/UIBase.h"

#include <deque>
#include <map>

class BlackScreenUI;
class MenuUI;
class PowerUpUI;
class TopUI;
class TutorialUI;

/// Opens every screen by its type, makes it once and keeps it, and decides which of them are seen and in which order.
/// It stands on the canvas of the screens.
class UIManager : public Pebblestone::Singleton<UIManager> {
public:
    FIELDS(UIManager, startBackground, flightLayer, blackScreenUI, powerUpUI)

    Ref<Canvas> uiCanvas;
    Ref<CanvasGroup> canvasGroup;
    Ref<Object> startBackground; ///< behind the screens while there is no world
    Ref<Object> flightLayer;     ///< above the screens, for rewards on their way
    Ref<BlackScreenUI> blackScreenUI;
    Ref<PowerUpUI> powerUpUI;

    // Opening and closing

    ///     Show(E_UIType::CostumeShopPreviewUI, UI::UIParamCostumePreviewData{.costumeId = 7});
    void Show(E_UIType uiType, UI::UIParam param = {});
    /// The screen keeps the new open type.
    void Show(E_UIType uiType, UI::UIOpenType changeOpenType, UI::UIParam param = {});
    ///     Show({.uiType = E_UIType::BannerUI, .callBackCloseEnd = {this, &MenuUI::onBannerClosed}});
    void Show(UI::UIData data, std::optional<UI::UIOpenType> changeOpenType = std::nullopt);
    /// `bNextPopup` brings back the popup that lies below the one that closes.
    void Close(E_UIType uiType, bool bForceHide = false, bool bNextPopup = true);
    // What must be answered is left open by these, and by ChangeNormalMode.
    void CloseAll();
    void CloseAllPopUp();
    /// Gives the back key to the popup on top.
    void ClosePopupQueue();
    void CloseAndHideUIs(const std::vector<E_UIType>& exceptUIs, const std::vector<E_UIType>& hideUIs,
                         bool bPreKeepState, bool forceToHide);
    /// Closes the screen and takes it away: when next opened, it is made anew.
    void CloseDestory(E_UIType uiType);
    void CloseDestory(UIBase& uiBase) { CloseDestory(uiBase.UI_Type()); }
    /// Clears all for a new start: nothing is left of the screens, nor of what hid or covered them.
    void RemoveAll();
    /// Lets a screen count as open no longer. It stays where it is.
    void RemoveOpenCache(E_UIType uiType);
    /// The next one of that type is made from another template than its own.
    void UseTemplate(E_UIType uiType, std::string templateName) { _templates[uiType] = std::move(templateName); }

    // Questions

    bool IsOpen(E_UIType uiType) const;
    bool IsActivated(E_UIType uiType) const; ///< open and not hidden
    bool IsOpenPopup();
    /// Whole, with nothing over it and no lesson under way.
    bool IsLobbyFree();
    /// Whether a popup lies above that screen. Those below it do not count.
    bool IsPopupOver(const UIBase& screen) const;
    /// Whether it was opened at least once on this device.
    static bool WasOpened(E_UIType uiType);
    /// True when none is activated but these and the lobby.
    bool IsExistActivatedUIExceptsParam(const std::vector<E_UIType>& exceptList) const;
    /// None unless the screen has been made and is a T.
    template <class T = UIBase> Ref<T> GetUI(E_UIType uiType) const {
        auto found = _uiCache.find(uiType);
        return found == _uiCache.end() ? nullptr : found->second.template as<T>();
    }
    std::vector<Ref<UIBase>> GetAllUI() const;          ///< all that have been made
    std::vector<Ref<UIBase>> GetAllActivatedUI() const; ///< in the order in which they were opened

    // Screens that stay open come and go. False for one that is not open.

    bool ShowUI(E_UIType uiType);
    bool HideUI(E_UIType uiType, bool bPreKeepState);
    void ShowAllUI(const std::vector<E_UIType>& exceptUIs, bool bPreKeepState = false);
    /// Leaves one screen alone with the world.
    void ChangeAllCloseUI(E_UIType exceptionUIType);
    /// Brings back what that took away, and closes all else.
    void ChangeNormalMode();
    /// All that is on the canvas, for films and photos.
    void VisibleUI(bool visible);

    // What is drawn above what

    /// Puts the screens in their order, the given one above its equals.
    void UpdateUIForce(UIBase& screen);

    // Popups and covers that many features need

    /// Of these three one is open at a time; another is dropped with its action.
    void ShowNetworkErrorPop(Callback<void()> confirmAction = {});
    void ShowNetworkUnstablePop(Callback<void()> confirmAction = {});
    void ShowNetworkPingErrorPop(Callback<void()> confirmAction = {});
    /// Whether to end the game; asked anew, it takes the question back. Any other popup waits for its own answer.
    void AskToLeave(UI::UIOpenType openType);
    void ShowBlackScreen(bool isShow, float fadeTime, float keepTime, Ease easeType, Callback<void()> endCallback = {});
    void ShowBlackScreen(bool show, Callback<void()> endCallback, bool isImmediately);
    void ShowLoadingIndicator(bool bShow, UI::UIParam param = {});
    void ShowShopLoadingIndicator(bool bShow, UI::UIParam param = {});
    /// Tells by how much something has improved.
    void OpenPowerUP(const std::string& icon_path, const Phrase& desc, const Phrase& value, bool bForce);
    void ClosePowerUp();
    /// Tells how much more gold comes in. What is added while the banner is seen adds up.
    void AccureIncreaseAreaLevel(const BigInteger& increaseValue);

    // The tutorial

    bool IsDecoTutorialOn() const;
    int TutorialId() const; ///< of the page that runs, or -1

    // What words/Holds.h takes from

    LobbyView lobby;
    Holders backKeyHolders;
    Holders replyHolders;               ///< requests that keep the loading indicator
    Holders blurHolders, shieldHolders; ///< screens that keep the world back
    void SetBlockBackButton(bool bBlock) { _blockBackKey = bBlock ? backKeyHolders.take() : Hold(); }
    /// The world is about to be built anew for another shape of the screen. Until it is, the player can only wait.
    void SetChangeScreen(bool isPending);
    bool isChangeScreen() const { return _isChangeScreen; }

    Vec2 CanvasSize() const { return uiCanvas->transform().size(); } ///< in units
    Vec2 CanvasHalfSize() const { return CanvasSize() * 0.5f; }
    Vec3 OriginHalfScreen() const { return uiCanvas->transform().position(); } ///< the middle of the screen, in pixels

    Ref<MenuUI> menuUI;
    Ref<TopUI> topUI;
    Ref<TutorialUI> tutorialUI;
    bool IsTutorialOn = false; ///< a page of it runs
    size_t greetings = 0;      ///< that the player has had since the game started, or started over
    size_t news = 0;           ///< of those that come once, also when it starts over

private:
    using Screens = std::vector<Ref<UIBase>>;
    struct Waiting {
        UI::UIData data;
        std::optional<UI::UIOpenType> openType;
    };
    void onCreate() override;
    void onFrame() override;

    Ref<UIBase> _CreateUI(const UI::UIData& data);
    std::string _TemplateName(E_UIType uiType) const;
    void _KeepByName(Ref<UIBase> screen, E_UIType uiType); ///< as menuUI, topUI or tutorialUI
    /// Closes the screen on top. Where there is none, it asks whether to leave the game.
    void _PressBackKey();
    bool _MustWait(E_UIType uiType, std::optional<UI::UIOpenType> openType);
    void _ShowWaiting();
    Ref<UIBase> _PushPopup(UIBase& screen);
    void _ShowNextPopup();
    void _CloseWholly(UIBase& screen);
    void _CloseTogether(const Screens& screens);
    void _ShowNetworkPop(const std::string& titleKey, const std::string& descKey, Callback<void()> confirmAction);
    Screens _OpenLastFirst() const;
    void _RaiseOverlays();
    void _ExecuteUIs();

    std::map<E_UIType, Ref<UIBase>> _uiCache;   ///< all that have been made
    Screens _uiOpenCache;                       ///< those that are open, in the order in which they were opened
    Screens _popupQueue;                        ///< open popups, the one on top last
    std::vector<Waiting> _waiting;              ///< popups, until what moves has come to rest
    Screens _closeInNeglectModeUIList;          ///< those that ChangeAllCloseUI has switched off
    std::map<E_UIType, std::string> _templates; ///< in place of those of their own names
    UI::UIParam _errorPop;                      ///< what the last network popup was opened with
    BigInteger _increaseValue;                  ///< on the power-up banner
    Hold _blockBackKey;
    bool _isChangeScreen = false;
};
