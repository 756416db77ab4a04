#include "game/desktop/Newcomer.h"

#include "engine/app/Person.h"
#include "engine/device/Input.h"
#include "engine/device/Window.h"
#include "engine/object/Scenes.h"
#include "engine/render/Camera.h"
#include "engine/time/Clocks.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Panel.h"
#include "engine/ui/TextField.h"
#include "game/camera/CameraManager.h"
#include "game/camera/Tappable.h"
#include "game/desktop/DeviceQuestion.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/quests/QuestTerms.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/rewards/screens/BaseUpgradeButton.h"
#include "game/rewards/screens/PayButton.h"
#include "game/travelers/icons/WorldIconSlot.h"
#include "game/travelers/screens/TravelerUI_Ticket.h"
#include "game/tutorial/Pupil.h"
#include "game/ui/UIManager.h"
#include "game/ui/effects/AlarmComponent.h"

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

/// Gold is saved for places and guests, unless a level costs next to nothing.
static bool isCheap(const BaseUpgradeButton& upgrade) {
    auto price = upgrade.GetButtonState();
    if (!upgrade.IsUpgradeAble() || !price || price->MoneyType() != DefsValue::E_MoneyType::Gold)
        return upgrade.IsUpgradeAble();
    const MoneyDataController& money = *MoneyDataController::Instance();
    return price->Price() <= std::max(money.GetGoldPerSecond() * 15, money.GetTotal(price->MoneyType()) / 20);
}

static bool isInGame() {
    auto game = GamePlayManager::Instance();
    return game && game->IsGamePlay();
}

void Newcomer::play(double minutes) {
    constexpr float memory = 600; ///< seconds after which what was seen before is new again
    const double end = clocks().engine() + minutes * 60;
    lastNews_ = clocks().engine();
    witness_ = Witness();
    while (clocks().engine() < end) {
        act();
        const float pause = chance_.range(0.4f, 1.2f);
        for (auto& [name, boredom] : boredom_) boredom *= 1 - pause / memory;
        person::wait(pause);
        witness_.look(controlsWithinReach());
        if (isInGame()) writeDiary();
    }
    std::string state;
    for (auto& [name, count] : reached_) state += fmt::format("{}{} {}", state.empty() ? "" : ", ", count, name);
    write(fmt::format("after {:.0f} minutes: {}; the longest wait for something new took {:.0f} minutes", minutes,
                      state, longestWait_ / 60));
}

void Newcomer::act() {
    if (scenes().findFirst<DeviceQuestion>()) return leave(); // it is about money
    if (auto hinted = Pupil::pointedAt())
        return UIManager::Instance().IsActivated(E_UIType::CommonPopUpUI) ? leave()
                                                                          : person::touch(*hinted, *hinted, 0);
    std::vector<Choice> all = choices();
    auto best = std::ranges::max_element(all, {}, &Choice::appeal);
    const bool isInWorld = std::ranges::all_of(all, [](const Choice& choice) {
        return choice.name.starts_with("MenuUI/") ? choice.control->name() != "closeMenuBtn"
                                                  : choice.name.starts_with("TopUI/");
    });
    constexpr double boring = 0.4;
    if (best != all.end() && best->appeal > boring) return touch(*best);
    if (!isInWorld && chance_.below(4) == 0) return scroll();
    // Some popups have no way back but a button, and a game wants its taps anywhere.
    const int attempt = witness_.sawNoChange() ? chance_.below(4) : 3;
    if (attempt == 0) return touchAnything();
    if (attempt == 1 && best != all.end()) return touch(*best);
    if (isInWorld && attempt == 3) return lookAround();
    leave();
}

std::vector<Newcomer::Choice> Newcomer::choices() {
    Elements upgrades;
    for (auto& button : allOnScreens<BaseUpgradeButton>()) upgrades.push_back(&button->object());
    Elements reached = withinReach(upgrades), controls = controlsWithinReach();
    reached.insert(reached.end(), controls.begin(), controls.end());
    std::vector<Choice> all;
    for (const Ref<Object>& control : reached) {
        auto screen = control->findAbove<UIBase>();
        std::string name =
            (screen ? screen->object().name() : "") + "/" + control->parent()->name() + "/" + control->name();
        double appeal = appealOf(*control), boredom = boredom_[name];
        if (appeal <= 1 && screen) boredom += boredom_[screen->object().name()];
        all.push_back({control, name, appeal * chance_.range(0.7f, 1.f) / (1 + boredom)});
    }
    return all;
}

double Newcomer::appealOf(const Object& control) const {
    if (control.get<TextField>()) return 0.1;
    if (auto upgrade = control.get<BaseUpgradeButton>()) return isCheap(*upgrade) ? 8 : 0;
    if (auto price = control.get<PayButton>()) return price->isLit() ? 6 : 0;
    if (auto ticket = control.findAbove<TravelerUI_Ticket>()) return ticket->CanInvite() ? 8 : 0;
    if (control.get<ClaimButton>() || control.get<WorldIconSlot>()) return 10;
    if (auto chosen = control.get<Control>(); chosen && chosen->isOn()) return 0;
    if (control.find<AlarmComponent>(Hidden::Skip)) return 4;
    if (auto panel = control.get<Panel>(); panel && panel->style() == "button") return 4; // green, so it goes on
    return control.name() == "_naviBtn" || control.name() == "_doneBtn" ? 5 : 1;
}

void Newcomer::touch(const Choice& choice) {
    const double base = appealOf(*choice.control);
    boredom_[choice.name] += base > 5 ? 0.1 : base > 1 ? 2 : 12;
    if (choice.control->get<BaseUpgradeButton>()) witness_.hasAnswered();
    if (auto screen = choice.control->findAbove<UIBase>()) boredom_[screen->object().name()] += 0.1;
    witness_.note("tap " + choice.control->path());
    Vec2 place = choice.control->transform().screenArea().center();
    person::touch(place, place, 0);
}

void Newcomer::leave() {
    witness_.note("key back");
    input().feedKey(Key::Back);
    person::frame();
}

void Newcomer::scroll() {
    witness_.note("scroll");
    person::touch(Vec2(0.3f, 0.4f) * window().size(), Vec2(0.3f, chance_.range(0.1f, 0.6f)) * window().size(), 0.3f);
}

void Newcomer::touchAnything() {
    Vec2 place = Vec2(chance_.range(0.1f, 0.9f), chance_.range(0.1f, 0.7f)) * window().size();
    witness_.note(fmt::format("tap {:.0f} {:.0f}", place.x, place.y));
    person::touch(place, place, 0);
}

/// Touches something in the world, if it sees anything there, and else moves on.
void Newcomer::lookAround() {
    auto anywhere = [&] { return Vec2(chance_.range(0.1f, 0.9f), chance_.range(0.25f, 0.8f)) * window().size(); };
    Vec2 place = anywhere();
    auto camera = CameraManager::Instance();
    for (const Tappable* kind : Tappable::all())
        for (int glance = 0; camera && glance < 40; glance++, place = anywhere())
            if (kind->find(camera->mainCamera()->rayAt(place))) {
                witness_.note(fmt::format("tap {:.0f} {:.0f}", place.x, place.y));
                return person::touch(place, place, 0);
            }
    witness_.note("drag");
    person::touch(place, anywhere(), 0.4f);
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
        if (std::exchange(reached_[name], count) < count) write(fmt::format("{} {}", count, name));
    }
    for (auto& screen : allOnScreens<UIBase>())
        if (screensSeen_.insert(screen->object().name()).second) write("sees " + screen->object().name());
}

void Newcomer::write(const std::string& news) {
    const double now = clocks().engine();
    longestWait_ = std::max(longestWait_, now - std::exchange(lastNews_, now));
    fmt::print("{:%d %b %H:%M}  {}\n", fmt::gmtime(std::time_t(GameTimer::Instance().CurrentTime())), news);
}
