#pragma once

#include "engine/fields/Found.h"
#include "engine/motion/TweenGroup.h"
#include "game/lobby/E_MainMenuType.h"
#include "game/lobby/notices/AlarmNoticeInfo.h"
#include "game/ui/UIBase.h"

class ItemAcquireIconEffectUI;
class LeftSideMenu;
class LocalFont;
class MainMenu;
class MenuAreaOpenCheckButton;
class MenuComponentElement;
class MenuSkillInfoUI;
class QuickMenuUI;
class RightSideMenu;
class SkillStatusUI;
namespace CSVData {
struct EventData;
}
namespace Message {
struct MenuComponenetAlphaUpdate;
struct MenuComponentUpdate;
struct TipTextShow;
} // namespace Message

/// The lobby: what stands around the world while it is played, and leads to every feature.
class MenuUI : public UIBase {
public:
    FIELDS(MenuUI, _mainMenu, _quickMenu, _menuSkillInfo, _leftSideMenu, _rightSideMenu, _itemAcquireIconEffectUI,
           inventoryBtnTr, openBtnTr, shopBtnObjs, bannerBtnObj, alarmNoticeInfo, eventBtnObj, personalEventBtnObj,
           skillStatusUI, tipTextBoxTr, tipText, crossPromotionBtnObj, crossPromotionTipObj, decoQuestBtn,
           hamburgerPopUpObj, buttonGuard, gamesBtn)
    OPERATIONS(MenuUI, OnClickOpenTravel, OnClickOpenMainMenu, OnClickTravelerUI, OnClickTravelerBookUI,
               OnClickOpenQuest, OnClickOpenOption, OnClickOpenMail, OnClickOpenCurrencyShop, OnClickOpenPackageShop,
               OnClickOpenSocialUI, OnClickOpenWardrobeUI, OnClickOpenInventory, OnClickOpenPicture,
               OnClickDailyRequest, OnClickChangeDecoObject, OnClickOpenAttendanceUI, OnClickOpenDreamPicture,
               OnClickOpenBGMPlayer, OnClickBeginnerQuest, OnClickMiniGameManagerUIShow, OnClickCrossPromotionBar,
               OnClickDecoQuest, OnClickBannerShow, OnClickBackKey, OnClickPersonalEventListShow,
               OnClickShowHamburgerPop, OnClickHideHamburgerPop, OnClickFoldGroupBtn)

    Ref<AlarmNoticeInfo> alarmNoticeInfo;
    Ref<SkillStatusUI> skillStatusUI; ///< other modes of play clear it
    // Where rewards fly to
    Ref<Object> inventoryBtnTr, openBtnTr; ///< the bag, and the button behind which that is folded away
    std::vector<Ref<Object>> shopBtnObjs;
    std::vector<Ref<Object>> eventBtnObj; ///< by the `btnIdx` of an event

    void Init() override;
    void Show() override;
    void Execute(float dt) override;
    /// Closes what is open in it; true when there was nothing.
    bool BackKey() override;

    /// Shows the parts of an E_MenuComponent mask and hides the others. They take no touch for a second; the main menu
    /// and screens above the lobby do.
    void ShowMenuComponent(int showMenu);

    // The main menu

    void OnClickOpenTravel() { OnClickOpenMainMenu(int(E_MainMenuType::BaseCamp)); }
    void OnClickOpenMainMenu(int category);
    /// The main menu, if that screen has just opened it.
    void LeadBackTo(E_UIType screen);
    void OnClickCloseMainMenu(bool bKeepState);
    void OpenKeepMenu(); ///< at the page that it was closed with, if that was to be kept
    void SetActiveMainMenuSlide(bool bActive);
    bool IsOpenMainMenu() const;
    bool IsOpenBaseMenu(E_MainMenuType type) const;

    // Buttons that come and go

    void ForceUpdateQuickMenu();
    void ForceUpdateTravelerBookMenu();
    void SetShopBtnOpen();
    void SetDecoQuestBtnOpen();
    void SetCrossPromotionBtnOpen();
    void SetBannerBtnOpen();

    void OnClickShowHamburgerPop();
    void OnClickHideHamburgerPop();
    void OnClickFoldGroupBtn();
    void OnClickBackKey() { BackKey(); }

    // The ways to the features

    void OnClickTravelerUI();
    void OnClickTravelerBookUI();
    void OnClickOpenQuest();
    void OnClickOpenOption();
    void OnClickOpenMail();
    void OnClickOpenCurrencyShop();
    void OnClickOpenPackageShop();
    void OnClickOpenSocialUI();
    void OnClickOpenWardrobeUI();
    void OnClickOpenInventory();
    void OnClickOpenPicture();
    void OnClickDailyRequest();
    void OnClickChangeDecoObject();
    void OnClickOpenAttendanceUI();
    void OnClickOpenDreamPicture();
    void OnClickOpenBGMPlayer();
    void OnClickBeginnerQuest();
    void OnClickMiniGameManagerUIShow();
    void OnClickCrossPromotionBar();
    void OnClickDecoQuest();
    /// With `showOneDayCheck` the player may say that this is enough for today.
    void OnClickBannerShow(bool showOneDayCheck);

    // The buttons of events

    static E_AlarmType _GetAlarmType(Event_Game_Type eventGameType);
    void SetAllEventBtnActiveFalse();
    /// Gives the event its button, with a blue dot when it is new, else a red one when something waits. Without a row
    /// all buttons go.
    void SetOpenEventBtn(Found<CSVData::EventData> eventData, bool isNew, bool isAlarm);
    void SetOpenEventBtn(Found<CSVData::EventData> eventData, bool on);
    void SetPersonalEventBtnOpen(bool open);
    void OnClickPersonalEventListShow();

private:
    void onDestroy() override;
    void _InitEvent();
    void _Greet();
    void _OnMenuComponentUpdate(const Message::MenuComponentUpdate& message);
    void _OnMenuComponenetAlphaUpdate(const Message::MenuComponenetAlphaUpdate& message);
    void _OnServerStateChange();
    void _OnTipTextShow(const Message::TipTextShow& message);
    /// Folds both menus before what they lead to opens.
    void _FoldMenus();
    void _GuardButtons(float seconds);
    /// Looks after the dots of what comes back with time alone.
    void _CheckAlarms(float dt);
    void CheckMiniGameAlaram();
    void CheckDreamPictureAlarm();
    bool _IsWorldTapped() const;
    void _MarkStationSign();
    void _OnClickOpenEventUI(Found<CSVData::EventData> eventData);

    Ref<MainMenu> _mainMenu;
    Ref<QuickMenuUI> _quickMenu;
    Ref<MenuSkillInfoUI> _menuSkillInfo;
    Ref<LeftSideMenu> _leftSideMenu;
    Ref<RightSideMenu> _rightSideMenu;
    Ref<ItemAcquireIconEffectUI> _itemAcquireIconEffectUI;
    Ref<Object> bannerBtnObj, personalEventBtnObj, decoQuestBtn, hamburgerPopUpObj;
    Ref<Object> buttonGuard; ///< catches touches while the parts below it come or go
    Ref<Object> crossPromotionBtnObj, crossPromotionTipObj;
    Ref<MenuAreaOpenCheckButton> gamesBtn;
    Ref<Object> tipTextBoxTr;
    Ref<LocalFont> tipText;

    std::vector<Ref<MenuComponentElement>> _menuComponents;
    bool isHideItem = false;
    float _sinceAlarms = 0;
    TweenGroup _showGroupItems, _hideGroupItems;
    Hold _noQuestNotice; ///< behind the sheet that has unfolded
    Motion _crossPromotionSeq, _hamburgerClosing, _guarding;
    MessageListeners _lobbyMessages; ///< also while it is closed
};
