// The lobby's ways to the features.
#include "game/lobby/MenuUI.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/deco/DecoModeController.h"
#include "game/lobby/CrossPromotion.h"
#include "game/lobby/TopUI.h"
#include "game/lobby/banners/BannerManager.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/shop/ShopManager.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/words/Server.h"

using namespace DefsValue::TutorialValue;

static bool isTutorialRunning(int page) { return UIManager::Instance().TutorialId() == page; }

// Answers whether the shop really opened, so that callers leave the lobby's menus alone when it
// did not. Offline the shop is not even asked.
static bool openShop(ItemShopTabType tab, ShopCategoryType category) {
    return isOnlineOrTell() && ShopManager::Instance()->OpenShopUI(tab, category, E_UIType::MenuUI);
}

void MenuUI::OnClickTravelerUI() {
    // Outside a tutorial the screen always opens. Within one, the player must know the camp or be
    // on the page about inviting, and the page about levelling up bars the way even to a player
    // who knows the camp.
    bool knowsInviting = LocalUserInfo::Instance()->KnowsTheCamp() || isTutorialRunning(TUTORIAL_INVITE_FIRIEND_ID);
    if (UIManager::Instance().IsTutorialOn && (!knowsInviting || isTutorialRunning(TUTORIAL_HAPPY_LEVEL_UP_ID))) return;
    UIManager::Instance().Show(E_UIType::TravelerUI);
}

void MenuUI::OnClickTravelerBookUI() {
    if (isTutorialRunning(TUTORIAL_HAPPY_LEVEL_UP_ID)) return;
    UIManager::Instance().Show(E_UIType::TravelerBookUI, UI::UIParamTravelerBook{TravelerBookPathInType::Direct});
}

void MenuUI::OnClickOpenQuest() {
    UIManager::Instance().Show(E_UIType::QuestUI);
    // The main menu is closed only if it is open, as the quests can also be reached without it.
    if (IsOpenMainMenu()) OnClickCloseMainMenu(false);
}

void MenuUI::OnClickOpenOption() {
    _FoldMenus();
    UIManager::Instance().Show(E_UIType::OptionUI);
}

void MenuUI::OnClickOpenMail() {
    _FoldMenus();
    UIManager::Instance().Show(E_UIType::MailBoxUI);
}

void MenuUI::OnClickOpenCurrencyShop() {
    // The result decides about the menu: if the shop stays shut, the player is still where the tap
    // was made.
    if (openShop(ItemShopTabType::Ruby, ShopCategoryType::Currency)) OnClickCloseMainMenu(false);
}

void MenuUI::OnClickOpenPackageShop() {
    // Folding waits for the shop to open, unlike in the handlers below that fold first because
    // nothing can stop them any more.
    if (!openShop(ItemShopTabType::Special, ShopCategoryType::SpecialPackage)) return;
    _FoldMenus();
    OnClickCloseMainMenu(false);
}

void MenuUI::OnClickOpenSocialUI() {
    _FoldMenus();
    SocialController::Instance()->OpenSocialContent();
}

void MenuUI::OnClickOpenWardrobeUI() {
    // This tutorial page bars the wardrobe, and the inventory further down too, so a tap cannot
    // lead away from it.
    if (isTutorialRunning(TUTORIAL_EQUIP_ACCESSORY_ID)) return;
    _FoldMenus();
    OnClickCloseMainMenu(false);
    // The param keeps its defaults, so no traveler or costume is picked here and the wardrobe
    // decides what to show.
    UIManager::Instance().Show(E_UIType::WardrobeUI, UI::UIParamWardrobeData{});
}

void MenuUI::OnClickOpenInventory() {
    if (isTutorialRunning(TUTORIAL_EQUIP_ACCESSORY_ID)) return;
    _FoldMenus();
    UIManager::Instance().Show(E_UIType::InventoryUI, UI::UIParamPreMenuType{E_UIType::MenuUI});
}

void MenuUI::OnClickOpenPicture() {
    _FoldMenus();
    UIManager::Instance().Show(E_UIType::PictureUI, UI::UIParamPictureData{PicturePathInType::Direct});
}

void MenuUI::OnClickDailyRequest() {
    _FoldMenus();
    DailyRequestQuestController::Instance()->OpenDailyRequestUI();
}

/// The tutorial gets a frame to hear of the tap first.
void MenuUI::OnClickChangeDecoObject() {
    Callback<void()> enter(this, [] { DecoModeController::Instance()->EnterDecoMode({}, {}); });
    // Outside a tutorial nobody has to hear of the tap first, so the mode is entered at once.
    UIManager::Instance().IsTutorialOn ? GamePlayManager::Instance()->CallAfterFrame(enter) : enter();
}

void MenuUI::OnClickOpenAttendanceUI() {
    // The connection is checked before anything is folded, so an offline tap leaves the menus as
    // they were. The other handlers that need the server keep the same order.
    if (!isOnlineOrTell()) return;
    _FoldMenus();
    AttendanceController::Instance()->OpenAttendanceUI();
}

void MenuUI::OnClickOpenDreamPicture() {
    if (!isOnlineOrTell()) return;
    _FoldMenus();
    UIManager::Instance().Show(E_UIType::DreamPictureUI);
}

void MenuUI::OnClickOpenBGMPlayer() {
    _FoldMenus();
    UIManager::Instance().topUI->ShowBGMPlayer();
}

void MenuUI::OnClickBeginnerQuest() {
    if (isOnlineOrTell()) UIManager::Instance().Show(E_UIType::BeginnerQuestUI);
}

void MenuUI::OnClickMiniGameManagerUIShow() {
    if (!isOnlineOrTell()) return;
    _FoldMenus();
    UIManager::Instance().Show(E_UIType::MiniGameManagerUI);
}

void MenuUI::OnClickCrossPromotionBar() {
    // Asked again at the tap, because the player may have received the reward while the bar was
    // still on screen.
    if (!isCrossPromotionOffered()) return;
    _FoldMenus();
    UIManager::Instance().Show(E_UIType::CrossPromotionPopupUI);
}

void MenuUI::OnClickDecoQuest() {
    if (!isOnlineOrTell()) return;
    _FoldMenus();
    UIManager::Instance().Show(E_UIType::DecoQuestUI);
}

void MenuUI::OnClickBannerShow(bool showOneDayCheck) {
    // The banners can be missing although the button is there. The button's state is then set
    // anew, and isOnlineOrTell is called only for what it tells the player, so its answer is
    // dropped.
    if (!BannerManager::Instance().IsBannerInfoExist()) {
        SetBannerBtnOpen();
        return void(isOnlineOrTell());
    }
    _FoldMenus();
    // The flag is passed on reversed: 0 asks for the one-day check and 1 leaves it out. The
    // greeting at the start passes true and so sends 0.
    UIManager::Instance().Show(E_UIType::BannerUI, UI::UIParamInt{showOneDayCheck ? 0 : 1});
}
