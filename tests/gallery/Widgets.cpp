/*
 * Fills a gallery of the game's widgets with fixed prices, rewards, offers and guests, and lets
 * them work on the real controllers. onCreate() prepares the settings and the texts, onStart()
 * starts the game, adds gold and fills what needs filling once. The offers wait until openPage()
 * shows the page with the banners. onFrame() drives the banners and follows changes of the
 * window's size.
 */
#include "tests/gallery/Widgets.h"

#include "engine/device/Window.h"
#include "engine/net/Transfer.h"
#include "engine/store/Store.h"
#include "game/data/CSVDataManager.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/seasons/screens/TokenEventItem_PackageBanner.h"
#include "game/framework/Util.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/rewards/Rewards.h"
#include "game/rewards/screens/PayButton.h"
#include "game/shop/InAppManager.h"
#include "game/shop/screens/ConnectPackageButton.h"
#include "game/ui/ScreenChange.h"
#include "game/ui/UIManager.h"
#include "game/ui/widgets/RewardRow.h"
#include "game/ui/widgets/drag/CommonDragPanel.h"
#include "game/ui/widgets/drag/CommonMovePathPanel.h"
#include "game/ui/widgets/drag/CommonMoveRotatePanel.h"

COMPONENT(Widgets)

using DefsValue::E_MoneyType;
using DefsValue::E_RewardType;
using Pebblestone::Util;

namespace {

constexpr int package = 100, subscription = 22;

/// Keeps a finger on the button beside it, so that a picture can show that.
struct HeldDown : Component {
    FIELDS(HeldDown)
    void onEnable() override { press(); }
    // Waits a frame after being enabled, then plays the finger for the components of its own
    // object. No release or exit follows, so the button stays held. The pointer enters before it
    // presses, as a real one would.
    Routine press() {
        co_await nextFrame();
        for (Component* other : object().components()) {
            if (auto* hovered = dynamic_cast<HoverHandler*>(other)) hovered->onPointerEnter({});
            if (auto* pressed = dynamic_cast<PressHandler*>(other)) pressed->onPointerDown({});
        }
    }
};
COMPONENT(HeldDown)

} // namespace

void Widgets::onCreate() {
    setOnline(false); // else the player would be logged in, and the game start anew
    Localization::Instance().Init();
}

void Widgets::onStart() {
    GamePlayManager::Instance()->StartGame();
    MoneyDataController::Instance()->AddGold(1500, true);
    InAppManager::Instance().InitStore();
    fillPrices();
    fillWheels();
    back->Init({this, [this] { openPage(0); }});
    // Also fills the tags for the first time, as only speak() does that.
    speak(10);
}

/// The game builds its screens anew for another display; these stay.
void Widgets::onFrame() {
    // The banners get their time from here, so they stand still unless this runs.
    banners->Execute(clocks().gameDelta());
    // exchange() stores the present size and returns the one before. After a change from 1080 to
    // 1440 the lines below run once, and the next frame returns here again.
    if (std::exchange(_display, window().size()) == window().size()) return;
    UIManager::Instance().get<ScreenChange>()->Measure();
    safeArea->Init(Util::isNotch, Util::ScreenScale);
}

void Widgets::openPage(int page) {
    // A page number outside the list hides all pages.
    for (size_t i = 0; i < pages.size(); i++) pages[i]->setShown(int(i) == page);
    // Asked after the pages are switched, because it depends on which one is active now. The
    // offers are filled anew each time their page opens.
    if (banners->object().active()) fillOffers();
    line->DoPrintManually();
}

void Widgets::speak(int language) {
    Localization::Instance().ChangeLocalizationLanguage(language);
    // Repeated for each language, so that the tags are built after the change.
    tags->Init({"music", "guestBook", "night"});
}

void Widgets::present() {
    // Removed before the animation starts, so that an earlier showing does not keep it from
    // playing.
    settings().remove("MenuUI_mail");
    newButton->DoOpenAni();
}

void Widgets::fillPrices() {
    // Sets up a button and returns its state, for the caller to put a value in. Material 0 means
    // none and also makes the amount 0; material 10013 is asked for 3 times.
    auto price = [this](const char* name, E_MoneyType money, int material = 0) {
        part<BaseUpgradeButton>(name).Init(money, material, material ? 3 : 0, {});
        return part<BaseUpgradeButton>(name).GetButtonState();
    };
    price("cheapBtn", E_MoneyType::Gold)->SetValue(250);
    price("pressedBtn", E_MoneyType::Gold)->SetValue(250);
    price("dearBtn", E_MoneyType::Heart)->SetValue(BigInteger(4200000));
    price("materialBtn", E_MoneyType::Gold, 10013)->SetValue(BigInteger(1200));
    price("lastBtn", E_MoneyType::Ruby)->SetMaxLevel(true);
    levelUpBtn->Init(E_MoneyType::Gold, {this, &Widgets::levelUp});
    // The price of level 1. It must agree with levelUp(), which takes 10 times the level.
    levelUpBtn->GetButtonState()->SetValue(10);

    part<PayButton>("payBtn").show({E_MoneyType::Gold, 250});
    part<PayButton>("shortBtn").show({E_MoneyType::Dia, 1200, 10013, 3});
    part<PayButton>("closedBtn").showClosed(Phrase::plain("MAX"));

    using DefsFunc::CreateRewardInfo;
    part<RewardRow>("rewards").show(
        {CreateRewardInfo(E_RewardType::Gold, 0, BigInteger(1234567)), CreateRewardInfo(E_RewardType::Item, 10001, 25),
         CreateRewardInfo(E_RewardType::Deco, 42, 1), CreateRewardInfo(E_RewardType::RainbowCoin, 0, 3),
         CreateRewardInfo(E_RewardType::EventMaterial, 90231, 1500)});
    int grade = 1;
    // The badges get 1, 2, 3 and so on, in the order in which they are found.
    for (const Ref<DecoGradeUI>& badge : object().find("grades")->findAll<DecoGradeUI>()) badge->SetGrade(grade++);
}

void Widgets::levelUp() {
    // Takes the price that is on the button, and only then raises the level: at level 1 it takes
    // 10 and shows 20.
    MoneyDataController::Instance()->UseGold(10 * _level, true);
    levelUpBtn->GetButtonState()->SetValue(10 * ++_level);
}

void Widgets::fillOffers() {
    Ref<NaviDotSystem> dots = banners->object().find<NaviDotSystem>();
    banners->InitSlot({CSVDataManager::Instance().GetShopData(package), nullptr},
                      *banners->object().find<TokenEventItem_PackageBanner>(), dots);
    dots->InitNaviDat(2);
    part<ConnectPackageButton>("packageBtn").Init(PackageSubscribePathInType::Direct, package);
    part<ConnectPackageButton>("monthBtn").Init(PackageSubscribePathInType::Direct, subscription);
    back->DoShowBackButton();

    AlarmController& alarms = GamePlayManager::Instance()->GameAlarmController();
    alarms.UpdateAlarm(E_AlarmType::Achievement, 3, E_AlarmActiveInfo::Red);
    alarms.UpdateAlarm(E_AlarmType::Inventory, 1, E_AlarmActiveInfo::Blue);
    alarms.UpdateAlarm(E_AlarmType::Mail, 128, E_AlarmActiveInfo::Red);
}

void Widgets::nextGuest() {
    // Handed to the box as a callback, so that the box decides when the guest changes.
    auto change = [this] {
        constexpr const char* animals[] = {"fox", "rabbit", "bear", "otter"};
        // Counts up before it picks, so the first call gives "rabbit" and the fourth "fox". The
        // word serves both as the name of the picture and as the key of the text.
        const char* animal = animals[++_guest % 4];
        guestBox->object().find<Image>()->setSprite(std::string("CharacterIcon/") + animal);
        guestBox->object().find<LocalFont>()->show(animal);
    };
    guestBox->ResetTweenStart({}, {this, change});
}

void Widgets::fillWheels() {
    part<CommonMoveRotatePanel>("wheel").Init();
    auto walk = [this](Vec2 finger) {
        // The finger is turned into the coordinates of the walker's parent, the ones its position
        // is given in. Only x counts: 300 becomes 240, and the height stays 0.
        float x = walker->parent()->transform().toLocal(finger).x;
        walker->transform().setAnchoredPosition({clamp(x, -240.f, 240.f), 0});
    };
    part<CommonDragPanel>("meadow").Init({this, walk}, {this, walk}, {});
}
