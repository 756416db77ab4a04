/*
 * Plays the game like a person, by touches and the back key, and has witness_ watch what comes of
 * it. play() repeats act() and pause(): pause() waits and renews usable_, the controls within
 * reach, and act() picks a step from them by appeal and boredom. goHome() and followDots() use the
 * same steps to check that the lobby is restored and that dots lead to something. All three call
 * begin() first, as the steps need a filled usable_.
 */
#include "game/desktop/Newcomer.h"

#include "engine/app/Person.h"
#include "engine/audio/Mixer.h"
#include "engine/device/Input.h"
#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "engine/object/Scenes.h"
#include "engine/render/Camera.h"
#include "engine/time/Clocks.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Panel.h"
#include "engine/ui/TextField.h"
#include "game/camera/CameraManager.h"
#include "game/camera/Tappable.h"
#include "game/camera/TouchManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/screens/DecoTile.h"
#include "game/desktop/DeviceQuestion.h"
#include "game/desktop/HouseAd.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/events/EventController.h"
#include "game/events/EventWords.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/sound/BGMController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/TopUI.h"
#include "game/lobby/options/OptionUI.h"
#include "game/lobby/quickmenu/QuickMenuButton.h"
#include "game/quests/QuestTerms.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/rewards/screens/AdSkilItemAmount.h"
#include "game/rewards/screens/BaseUpgradeButton.h"
#include "game/rewards/screens/PayButton.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/shop/screens/ShopPriceButton.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/icons/WorldIconSlot.h"
#include "game/travelers/screens/MaterialItemSlot.h"
#include "game/travelers/screens/TravelerUI_Ticket.h"
#include "game/tutorial/Pupil.h"
#include "game/ui/UIManager.h"
#include "game/ui/WayOut.h"

#include <fmt/chrono.h>
#include <fmt/format.h>

using namespace engine;
using DefsQuest::E_QuestTermType;

template <class T> static std::vector<Ref<T>> allOnScreens() {
    std::vector<Ref<T>> found;
    for (const Ref<Canvas>& canvas : Canvas::tops())
        for (const Ref<T>& one : canvas->object().findAll<T>(Hidden::Skip)) found.push_back(one);
    return found;
}

/// Red or blue.
static bool hasDot(const Object& control) {
    return std::ranges::any_of(control.findAll<Panel>(Hidden::Skip),
                               [](const Ref<Panel>& panel) { return panel->style().starts_with("news"); });
}

static Found<TravelElement> nextPlace() {
    TravelAreaController& places = *TravelAreaController::Instance();
    return places.GetTravelElement(places._lastOpenId + 1);
}

/// Gold is saved for the next place, unless a level costs little beside what that still takes.
static bool isWorthIt(const BaseUpgradeButton& upgrade) {
    auto price = upgrade.GetButtonState();
    // Only upgrades for gold compete with the next place. Others are worth it as soon as they can
    // be made.
    if (!upgrade.IsUpgradeAble() || !price || !price->takes(DefsValue::E_MoneyType::Gold))
        return upgrade.IsUpgradeAble();
    auto next = nextPlace();
    if (!next) return true;
    const BigInteger &gold = MoneyDataController::Instance()->GetTotalGold(), &fee = next->UpgradePrice().amount;
    // The price must be below a twentieth of the gap between gold and fee. With 400 gold and a fee
    // of 1000 the gap is 600, so 29 passes and 30 does not. Past the fee the surplus is the gap,
    // and so the difference never turns negative.
    return price->price()->amount * 20 < (gold < fee ? fee - gold : gold - fee);
}

/// A few of everything are kept for places, requests and the workshop, but sweets are only good for gifts.
static bool isToSpare(const Object& gift) {
    auto number = [&](const char* label) {
        std::string text = gift.find(label)->get<Text>()->text();
        std::erase_if(text, [](char letter) { return letter < '0' || letter > '9'; }); // between the thousands
        return parsed<int>(text);
    };
    constexpr int kept = 10, sweet = 60;
    // A gift worth less than 60 points goes only while more than 10 are held; from 60 points on, a
    // single one is enough.
    return gift.get<CanvasGroup>()->alpha() == 1 && number("amountText") > (number("pointText") < sweet ? kept : 0);
}

static bool isInGame() {
    auto game = GamePlayManager::Instance();
    return game && game->IsGamePlay();
}

static bool asksForMoney() {
    using enum E_UIType;
    // A DeviceQuestion counts whatever it asks, so the newcomer turns away from those about other
    // things too.
    return scenes().findFirst<DeviceQuestion>() ||
           std::ranges::any_of(std::array{PackagePopupUI, PurchasePopup, SubscribePopupUI},
                               [](E_UIType screen) { return UIManager::Instance().IsActivated(screen); });
}

/// The pixel of one that can neither be built where it stands nor put away.
static std::optional<Vec2> blockedDecoration() {
    // Both buttons must be shown, disabled and within reach. If either one can be used there is a
    // way on, and nothing is blocked.
    for (const char* button : {"buildBtn", "unBuildBtn"})
        if (!isShown(button) || findElement(button).get<Control>()->usable() ||
            withinReach({&findElement(button)}).empty())
            return std::nullopt;
    return findElement("follower").transform().position().xy();
}

void Newcomer::begin(bool hasBackKey) {
    hasBackKey_ = hasBackKey;
    log(Level::Info, hasBackKey_ ? "a newcomer with a back key" : "a newcomer without a back key");
    witness_ = Witness();
    usable_ = controlsWithinReach();
    leaves_ = 0;
}

void Newcomer::play(double minutes) {
    const double end = clocks().engine() + minutes * 60;
    // Starts the wait for news afresh, so the time between two plays does not count as a wait.
    lastNews_ = clocks().engine();
    boredom_.clear(); // hours or a night have passed
    begin(chance_.below(2) == 0);
    while (clocks().engine() < end) {
        act();
        pause();
        // The diary reads the game's controllers, so it is left out while the game is not in play.
        if (isInGame()) writeDiary();
    }
    std::string state;
    for (auto& [name, count] : reached_) state += fmt::format("{}{} {}", state.empty() ? "" : ", ", count, name);
    for (auto& [name, sum] : earned_) state += fmt::format(", {} {} earned", sum, name);
    write(fmt::format("after {:.0f} minutes: {}; the longest wait for something new took {:.0f} minutes", minutes,
                      state, longestWait_ / 60));
}

static bool isClear(const Object& element) {
    const Object* faded = &element;
    // Climbs from the element to the scene and stops at the first group that is not fully opaque.
    // Reaching the end, null, means that nothing above it is faded.
    while (faded && (!faded->get<CanvasGroup>() || faded->get<CanvasGroup>()->alpha() == 1))
        faded = faded->parentOrScene();
    return !faded;
}

/// What a player would miss or find in the way once all screens are closed. "" for nothing.
static const char* leftBehind() {
    const UIManager& screens = UIManager::Instance();
    const CameraManager& cameras = *CameraManager::Instance();
    const CameraMoveBase& mode = *cameras.CurrentCamera();
    if (mode.cameraStateType() != CameraStateType::Normal || !mode.IsTouchMoveOn())
        return "the camera has not come home";
    if (cameras.blurFeature->enabled() || cameras.blackAndWhiteFeature->enabled()) return "the lens is not clear";
    if (TouchManager::Instance()->holders.any()) return "the world hears no touches";
    if (screens.backKeyHolders.any()) return "the back key does nothing";
    if (screens.blurHolders.any() || screens.shieldHolders.any()) return "something still keeps the world back";
    for (const Ref<UIBase>& screen : screens.GetAllUI())
        if (!screen->IsOpen() && (screen->StaysOnTop() || screen->IsBusy())) return "a closed screen is still busy";
    if (screens.lobby.Wanted().parts != int(E_MenuComponent::AllShow)) return "a part of the lobby is away";
    if (!isClear(screens.topUI->object()) || !isClear(screens.menuUI->object())) return "the lobby has not come back";
    for (const Ref<CanvasGroup>& part : screens.topUI->object().findAll<CanvasGroup>(Hidden::Skip))
        if (part->alpha() == 0) return "the bar has not come back";
    if (scenes().findFirst<Mixer>()->level("MasterVolume") < 0) return "nothing is heard";
    auto music = SoundManager::Instance()->bgmController->GetCurrentBGMPlayInfo();
    if (!music || music->data->id != LocalUserInfo::Instance()->Bgm.currentId) return "a screen's music plays on";
    const WeatherController& day = *WeatherController::Instance();
    // The day must stand at a whole multiple of a step: with steps of 0.25, 0.5 passes and 0.6
    // does not.
    if (std::fmod(day.dayTime, day.changeSection) > 0) return "the day stands between two of its steps";
    return "";
}

/// Not by what a place or an event tells when it is new: that can be left.
static bool isTaught() { return UIManager::Instance().TutorialId() >= 0 && Pupil::pointedAt(); }

void Newcomer::goHome() {
    constexpr double patience = 8; // for flights and what comes back by and by
    const double start = clocks().engine();
    // Goes without the back key, so the way home has to be found through the controls. A tutorial
    // that points somewhere ends the walk as well.
    for (begin(false); !isInLobby() && !isTaught(); pause()) leaveSince(start);
    const double back = clocks().engine();
    for (std::string left = leftBehind(); isInLobby() && !isTaught() && !left.empty(); left = leftBehind()) {
        // What is left behind is a failure only if something still is after 8 seconds in the
        // lobby. If the lobby is covered again meanwhile, the loop ends without a complaint.
        if (clocks().engine() - back > patience) witness_.fail(left);
        pause();
    }
}

/// One screen may lead to another, but not for ever.
void Newcomer::leaveSince(double start) {
    constexpr double patience = 180; ///< seconds
    // The caller chooses the start: goHome() passes the beginning of the walk, hasFoundSomething()
    // the time of its last find, so a long row of finds does not use up the patience.
    if (clocks().engine() - start > patience) witness_.fail("there is no way to the lobby");
    leave();
}

void Newcomer::followDots() {
    constexpr int mostVisits = 3; // there may be more to do than time
    std::map<std::string, int> visits;
    for (begin(false);;) {
        std::vector<Choice> all = choices();
        // Looks anew in each round, as the last visit may have changed the controls. A visit is
        // counted only for a control with a dot, and after three the name is passed over, which
        // makes the loop end.
        auto dotted = std::ranges::find_if(
            all, [&](const Choice& choice) { return hasDot(*choice.control) && visits[choice.name]++ < mostVisits; });
        if (dotted == all.end()) return;
        log(Level::Info, "follows the dot of " + dotted->name);
        const Ref<Object> control = dotted->control;
        // The control may be gone after the visit. Only one that is still active and still dotted,
        // with nothing found behind it, is lit for nothing.
        if (!hasFoundSomething(*dotted) && control && control->active() && hasDot(*control))
            witness_.fail("the dot of " + dotted->name + " is lit for nothing");
    }
}

/// Touches whatever promises something behind a dot, until it is back in the lobby. What can be taken or done says so
/// itself; what is there to be read loses its dot.
bool Newcomer::hasFoundSomething(const Choice& dotted) {
    bool hasFound = false, isBack = false;
    constexpr int longList = 3;
    int scrolls = 0;
    std::set<std::string> known;
    // Remembers what was there before the touch, so that only controls which came in later count
    // as something behind the dot.
    for (const Choice& choice : choices()) known.insert(choice.name);
    touch(dotted);
    pause(); // until what it leads to has come in
    double lastFind = clocks().engine();
    for (pause();; pause()) {
        // While money is asked for there are no choices, and the code below goes on to scroll or
        // leave.
        std::vector<Choice> all = asksForMoney() ? std::vector<Choice>() : choices();
        std::erase_if(all,
                      [&](const Choice& choice) { return known.contains(choice.name) || !promises(*choice.control); });
        // Controls without a dot come first, in their former order, since they promise something
        // by themselves.
        std::ranges::stable_partition(all, [](const Choice& choice) { return !hasDot(*choice.control); });
        if (!all.empty()) {
            const Ref<Object> control = all[0].control;
            const bool isPrice = bool(control->get<PayButton>()); // whose dot stays while the next can be paid
            // An offer is a find as soon as it is touched. A dotted control that is no price has
            // to vanish or lose its dot to count, and the way out is never an offer.
            const bool isOffer = (isPrice || !hasDot(*control)) && control != wayOut(usable_);
            known.insert(all[0].name);
            touch(all[0]);
            hasFound |= isOffer || !control || !hasDot(*control);
            scrolls = 0;
            lastFind = clocks().engine();
        } else if (!isInLobby()) {
            // Scrolls 0 to 2 drag to 0.8 of the height, 3 to 5 drag to the edge at 0, and from
            // then on it leaves. A find sets the count back to 0.
            scrolls < 2 * longList ? scroll(scrolls < longList ? 0.8f : 0) : leaveSince(lastFind); // down, and up again
            scrolls++;
        } else if (std::exchange(isBack, true)) { // its buttons need a moment to come in
            return hasFound;
        }
    }
}

void Newcomer::pause() {
    constexpr float memory = 1200; ///< seconds after which what was seen before is new again
    const float pause = chance_.range(0.4f, 1.2f);
    // Boredom fades by degrees: after 1200 seconds about 37 percent is left, so 2 has become 0.74.
    for (auto& [name, boredom] : boredom_) boredom *= 1 - pause / memory;
    // Time spent on a screen is charged to whatever led there, at 1 for every 15 seconds. A screen
    // that holds the newcomer long is thus chosen less soon again.
    if (!isInWorld_) boredom_[way_] += pause / 15;
    person::wait(pause);
    // Must come before the look, as witness_ judges by the renewed controls, and the next act()
    // chooses from them.
    usable_ = controlsWithinReach();
    witness_.look(usable_);
}

bool Newcomer::isInLobby() const {
    std::set<E_UIType> screens;
    // One control outside any screen, or the button that closes the menu, is enough to say no.
    // Besides the menu only the top bar may be within reach, and with nothing in reach the answer
    // is no as well.
    for (const Ref<Object>& control : usable_) {
        auto screen = control->findAbove<UIBase>();
        if (!screen || control->name() == "closeMenuBtn") return false;
        screens.insert(screen->UI_Type());
    }
    screens.erase(E_UIType::TopUI);
    return screens == std::set{E_UIType::MenuUI};
}

// The first case that applies ends the step, so their order is their rank: questions of money, a
// running ad, the tutorial, a stuck decoration, and only then free choice.
void Newcomer::act() {
    if (asksForMoney()) {
        // Divides the appeal of what was touched last by at least 21, so even a 10 falls below
        // 0.48.
        boredom_[last_] += 20; // never again
        return leave();
    }
    if (auto ad = scenes().findFirst<HouseAd>(); ad && !ad->object().find("doneBtn", Hidden::Skip)) {
        if (watchesAds) return witness_.hasAnswered();
        boredom_[last_] += 20;
        return leave();
    }
    // A common popup in front of the hint has to go before the hinted place is touched.
    if (auto hinted = Pupil::pointedAt())
        return UIManager::Instance().IsActivated(E_UIType::CommonPopUpUI) ? leave()
                                                                          : person::touch(*hinted, *hinted, 0);
    if (auto blocked = blockedDecoration()) {
        if (chance_.below(2) == 0) return touchAt(touchPoint(findElement("buttons/cancelBtn"))); // there may be no room
        witness_.note("drag the decoration");
        return person::touch(*blocked, anywhere(), 0.5f);
    }
    std::vector<Choice> all = choices();
    auto best = std::ranges::max_element(all, {}, &Choice::appeal);
    // Set before anything is touched, as touch() and pause() use it to tell the way into a screen
    // from steps within it.
    isInWorld_ = isInLobby();
    if (auto treasure = isInWorld_ ? see(Tappable::Rank::Treasure) : std::nullopt) return touchAt(*treasure);
    constexpr double boring = 0.4;
    // The world starts at 3 and loses to a control that weighs more. Ten looks around bring its
    // boredom to about 3 and its appeal to 0.75. On a screen, whatever weighs 0.4 or less is not
    // worth a touch.
    const double appealOfWorld = isInWorld_ ? 3 / (1 + boredom_["world"]) : boring;
    if (best != all.end() && best->appeal > appealOfWorld) return touch(*best);
    if (isInWorld_) return lookAround();
    if (chance_.below(4) == 0) return scroll(chance_.range(0.1f, 0.6f));
    if (witness_.sawNoChange() && chance_.below(4) == 0) return touchAt(anywhere()); // as a game may want it
    leave();
}

std::vector<Newcomer::Choice> Newcomer::choices() {
    std::vector<Choice> all;
    for (const Ref<Object>& control : usable_) {
        auto screen = control->findAbove<UIBase>();
        // The name is made of screen, parent and control, so controls of the same names, such as
        // the rows of a list, share one boredom.
        std::string name =
            (screen ? screen->object().name() : "") + "/" + control->parent()->name() + "/" + control->name();
        // Chance varies the order among equals: an appeal of 8, a draw of 0.85 and a boredom of
        // 0.1 give about 6.2.
        all.push_back({control, name, appealOf(*control) * chance_.range(0.7f, 1.f) / (1 + boredom_[name])});
    }
    return all;
}

// The first rule that fits decides, so the particular ones stand before the general ones. The
// numbers are tied to limits elsewhere: above 5 touch() counts a control as rewarding, from 4
// promises() is curious, and 0 is never picked by act().
double Newcomer::appealOf(const Object& control) const {
    static const std::map<std::string, double> known = {
        {"_doneBtn", 10}, {"completeBtn", 10},    {"buildBtn", 8},       {"shutterBtn", 5},    {"_naviBtn", 5},
        {"decoBtn", 4},   {"recallAreaBtn", 0.1}, {"recallAllBtn", 0.1}, {"sellModeBtn", 0.1},
    };
    // Stands before the table of names, so nothing among the options can gain a higher appeal by
    // its name.
    if (control.findAbove<OptionUI>()) return 0.1;
    if (auto found = known.find(control.name()); found != known.end()) return found->second;
    // A field is filled once; as soon as it holds text it has no more appeal.
    if (auto field = control.get<TextField>()) return field->text().empty() ? 5 : 0;
    // The count is compared as text: "0" sorts before "1", while "2" and "12" do not.
    if (control.get<DecoTile>()) // a red count says that all of these stand already
        return control.find("_count")->get<Text>()->text() >= "1" ? 4 : 0.2;
    if (auto upgrade = control.get<BaseUpgradeButton>()) return isWorthIt(*upgrade) ? 8 : 0;
    if (control.get<MaterialItemSlot>()) return isToSpare(control) ? 7 : 0;
    if (auto ticket = control.findAbove<TravelerUI_Ticket>()) return ticket->CanInvite() ? 8 : 0;
    if (control.get<ClaimButton>() || control.get<WorldIconSlot>()) return 10;
    if (control.find("openedStar", Hidden::Skip)) return 10; // a fixed reward of an event
    // A control that is already on, such as a chosen tab, would change nothing.
    if (auto chosen = control.get<Control>(); chosen && chosen->isOn()) return 0;
    auto panel = control.get<Panel>();
    const bool isGreen = panel && panel->style() == "button", isForAd = watchesAds && control.get<AdSkilItemAmount>();
    const bool isInMenu = bool(control.findAbove<MenuUI>());
    // Rubies are spent only within the menu. Elsewhere a price in rubies stays at 0.2 even when it
    // is lit.
    if (auto price = control.get<PayButton>())
        return price->isLit() && (isInMenu || !price->takes(DefsValue::E_MoneyType::Ruby)) ? 6 : 0.2;
    if (control.find<ShopPriceButton>(Hidden::Skip)) return hasDot(control) ? 6 : 0.2;
    if (control.name() == "areaBtn" && nextPlace() && canPay(nextPlace()->UpgradePrice())) return 7;
    if (control.findAbove<QuickMenuButton>()) return 5;
    return isGreen || isForAd || hasDot(control) ? 4 : 1;
}

bool Newcomer::promises(const Object& control) const {
    constexpr double curious = 4;
    // Asks whether the upgrade can be made, not whether it is worth it. Otherwise saving gold for
    // a place would make an upgrade's dot seem lit for nothing.
    if (auto upgrade = control.get<BaseUpgradeButton>()) return upgrade->IsUpgradeAble();
    return !control.get<WorldIconSlot>() && !control.get<AdSkilItemAmount>() && appealOf(control) >= curious;
}

void Newcomer::touch(const Choice& choice) {
    witness_.stays();
    leaves_ = 0;
    const double base = appealOf(*choice.control);
    // Rewarding controls tire slowly and may be repeated, dull ones at once. After one touch an 8
    // still weighs about 7.3, a 4 about 1.3 and a 1 about 0.14, before chance.
    boredom_[choice.name] += base > 5 ? 0.1 : base > 1 ? 2 : 6;
    // From the lobby the control becomes the way into whatever opens. On a screen a rewarding
    // touch halves the boredom of that way.
    if (isInWorld_)
        way_ = choice.name;
    else if (base > 5)
        boredom_[way_] /= 2; // it has led to something
    last_ = choice.name;
    // Both are read before the touch, after which the control may be gone. What has no Control is
    // held for a second instead of tapped.
    const bool isHeld = !choice.control->get<Control>(), isForText = bool(choice.control->get<TextField>());
    if (isHeld) witness_.hasAnswered();
    witness_.note("tap " + choice.control->path());
    Vec2 place = choice.control->transform().screenArea().center();
    person::touch(place, place, isHeld ? 1 : 0);
    if (isForText) input().feedText("Pim");
}

/// What leads back may only ask whether that is meant, and what looks so may lead in circles.
void Newcomer::leave() {
    // If the way in is also the last thing touched, nothing on the screen was worth a touch.
    if (last_ == way_) boredom_[way_]++; // it has led to nothing
    Ref<Object> exit = wayOut(usable_);
    auto screen = exit ? exit->findAbove<UIBase>() : nullptr;
    witness_.leaves(screen ? &screen->object() : nullptr);
    constexpr int mostScreens = 6;
    const bool isAsked = screen && screen->UI_Type() == E_UIType::CommonPopUpUI;
    // leaves_ grows only when neither of the first two holds, and touch() sets it back. The
    // seventh time in a row of leaving thus allows a try at any control.
    const bool triesAnything = isAsked || witness_.sawNoChange() || ++leaves_ > mostScreens;
    // No control is tried at random while money is asked for, since it might be the one that pays.
    if (exit && !asksForMoney() && triesAnything && chance_.below(2) == 0) {
        exit = usable_[size_t(chance_.below(int(usable_.size())))];
    } else if (hasBackKey_) {
        witness_.note("key back");
        input().feedKey(Key::Back);
        return person::frame();
    }
    // With no exit and no back key, only a tap or a short drag at a random place is left.
    if (!exit) return chance_.below(2) ? touchAt(anywhere()) : person::touch(anywhere(), anywhere(), 0.2f);
    witness_.note("leave by " + exit->path());
    const Vec2 place = exit->transform().screenArea().center();
    person::touch(place, place, 0);
}

// Drags from 0.4 of the window's height to the given one, so values above and below 0.4 scroll in
// opposite directions.
void Newcomer::scroll(float height) {
    witness_.note("scroll");
    person::touch(Vec2(0.3f, 0.4f) * window().size(), Vec2(0.3f, height) * window().size(), 0.3f);
}

Vec2 Newcomer::anywhere() { return Vec2(chance_.range(0.1f, 0.9f), chance_.range(0.1f, 0.8f)) * window().size(); }

/// The pixel of something in the world that answers a tap, if a few glances find any.
std::optional<Vec2> Newcomer::see(Tappable::Rank leastRank) {
    constexpr int glances = 40;
    auto camera = CameraManager::Instance();
    // Each kind up to the given rank gets 40 random glances, so something small may be missed
    // although it is there.
    for (const Tappable* kind : Tappable::all())
        for (int glance = 0; camera && kind->rank <= leastRank && glance < glances; glance++)
            if (Vec2 place = anywhere(); kind->find(camera->mainCamera()->rayAt(place))) return place;
    return std::nullopt;
}

// For places that are no choice: unlike touch(), it leaves last_, way_ and the boredom as they
// are.
void Newcomer::touchAt(Vec2 place) {
    witness_.note(fmt::format("tap {:.0f} {:.0f}", place.x, place.y));
    person::touch(place, place, 0);
}

/// Mostly over the camp, as boxes appear only where one looks.
void Newcomer::lookAround() {
    boredom_["world"] += 0.3;
    // If this opens a screen, the time spent there is charged to the world.
    way_ = "world";
    auto seen = chance_.below(3) == 0 ? see(Tappable::Rank::Decoration) : std::nullopt;
    if (seen) return touchAt(*seen);
    witness_.note("drag");
    const Transform& view = CameraManager::Instance()->mainCamera()->transform();
    const Vec3 before = view.position();
    person::touch(anywhere(), anywhere(), 0.4f);
    // A drag that moved the camera counts as answered; one that left it in place does not.
    if (view.position() != before) witness_.hasAnswered();
}

void Newcomer::writeDiary() {
    static constexpr std::pair<E_QuestTermType, const char*> milestones[] = {
        {E_QuestTermType::TravelAreaOpenCount, "places"},
        {E_QuestTermType::TravelerInvitation, "guests"},
        {E_QuestTermType::HappyLevel, "letters"},
        {E_QuestTermType::EnvironmentLevel, "camp levels"},
        {E_QuestTermType::AchieveMainQuest, "quests"},
        {E_QuestTermType::TalentLevelCount, "talents"},
        {E_QuestTermType::DecoPlacement, "decorations"},
        {E_QuestTermType::DecoPlaceExpand, "islands"},
        {E_QuestTermType::GetNewDecoRecipe, "recipes"},
        {E_QuestTermType::MiniGamePlayCount, "mini games"},
        {E_QuestTermType::GetDreamPictureCount, "dreams"},
        {E_QuestTermType::GetCostumeCount, "costumes"},
        {E_QuestTermType::GetAccessoryCount, "accessories"},
    };
    for (auto& [term, name] : milestones) {
        int count = QuestTerms::stateOf(term, 0).value_or(0);
        // The count is stored even when it falls, but written only when it rises: from 3 to 5
        // writes a line, from 5 to 4 none, and back to 5 writes again.
        if (std::exchange(reached_[name], count) < count) write(fmt::format("{} {}", count, name));
    }
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    if (int buds = int(player.HappyProductObject.OpenedHeartObjectDataIdList.size());
        std::exchange(reached_["heartflowers"], buds) < buds)
        write(fmt::format("{} heartflowers", buds));
    for (auto& [id, actor] : TravelerController::Instance()->travelerDic)
        if (TravelerController::Instance()->Owns(id) && guestsMet_.insert(id).second)
            write(CSVDataManager::Instance().GetTravelerData(id)->GetLocalName().text() + " moves in");
    count("rubies", MoneyDataController::Instance()->GetTotalRuby());
    count("season tokens", int(MoneyDataController::Instance()->GetToken().toDouble()));
    for (int event : EventController::Instance()->GetOpenedEventIdList().value_or(std::vector<int>()))
        if (auto data = EventController::Instance()->GetEventData(event))
            count(Phrase(data->local_event_name).text() + " material", Events::materialOf(event));
    for (auto& screen : allOnScreens<UIBase>()) {
        auto title = screen->object().find("titleTxt", Hidden::Skip);
        // The title belongs to the key, so a screen seen again under another title is news.
        std::string seen = screen->object().name() + (title ? " \"" + title->get<Text>()->text() + "\"" : "");
        if (screensSeen_.insert(seen).second) write("sees " + seen);
    }
}

void Newcomer::count(const std::string& name, int held) {
    // Adds up the rises only, the first of them from 0: 10, then 4, then 9 make 15 earned,
    // whatever was spent between.
    if (int before = std::exchange(held_[name], held); before < held) earned_[name] += held - before;
}

void Newcomer::write(const std::string& news) {
    const double now = clocks().engine();
    // Every line counts as news and ends the wait. Waits are measured on the engine's clock, while
    // the line is stamped with the game's time.
    longestWait_ = std::max(longestWait_, now - std::exchange(lastNews_, now));
    fmt::print("{:%d %b %H:%M}  {}\n", fmt::gmtime(std::time_t(GameTimer::Instance().CurrentTime())), news);
}
