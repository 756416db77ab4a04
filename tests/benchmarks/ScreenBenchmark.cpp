#include "engine/app/App.h"
#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventData.h"
#include "game/desktop/LobbyCommands.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/records/CloudRecords.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/params/TravelerParams.h"
#include "server/Plans.h"
#include "tests/benchmarks/WholeGame.h"

#include <benchmark/benchmark.h>
#include <ctime>
#include <fmt/format.h>

namespace {

/// With other words each time, so that they have to be laid out anew.
UI::UIParam paramOf(E_UIType type, int round) {
    std::string words = Localization::Instance().GetLocalText("traveler_local_desc_" + std::to_string(1 + round % 10));
    switch (type) {
    case E_UIType::CommonPopUpUI:
    case E_UIType::PlatformLoginPopUpUI:
        return UI::UIParamCommonData{.descStr = Phrase::plain(words),
                                     .buttonType = CommonPopupButtonType::TwoButtonType1};
    case E_UIType::SystemMessageUI: return UI::SystemMessageUIData{Phrase::plain(words)};
    case E_UIType::CommonResultUI: {
        UI::UIParamCommonResultData result;
        result.description = words;
        result.hashTagList = {"maps", "stories"};
        return result;
    }
    case E_UIType::DecoLoadingUI: return UI::UIParamDecoLoading{round % 2 == 0};
    case E_UIType::GuidePopUpUI: return UI::UIParamGuideData{.isList = true};
    case E_UIType::LoadServerDataPopupUI: return UI::UIParamServerData{std::make_shared<DataObject::CloudDataHelper>()};
    case E_UIType::TargetViewDetailUI:
        return UI::UIParamTargetView{.baseActor = scenes().findFirst<Pebblestone::Actor::BaseActor>()};
    default: return {};
    }
}

/// Of this thread's work, so that others on the machine don't count.
double milliseconds() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

/// The milliseconds of the call and of the frame that follows, with its layout and without drawing.
double openAndClose(E_UIType type, int round) {
    UIManager& screens = UIManager::Instance();
    UI::UIParam param = paramOf(type, round);
    double start = milliseconds();
    screens.Show(type, param);
    runFrame(1 / 60.f, Drawing::Off);
    double taken = milliseconds() - start;
    screens.Close(type, true);
    runFrame(1 / 60.f, Drawing::Off);
    return taken;
}

/// All that open without being told more than above, each opened once, and how long that took.
std::map<E_UIType, double> makeAllScreens() {
    std::map<E_UIType, double> made;
    for (auto type = E_UIType{}; type < E_UIType::MAX; type = E_UIType(int(type) + 1)) {
        if (type == E_UIType::SocialModeUI) continue; // needs a friend's island
        try {
            made[type] = openAndClose(type, 0);
        } catch (const Error&) { // it has no template, or needs to be told more
            UIManager::Instance().CloseDestory(type);
        }
    }
    return made;
}

/// Those of the events, each in its days.
void openEvents(std::vector<std::pair<double, std::string>>& times) {
    const server::Plans plans = server::Plans::read();
    for (const server::PlannedEvent& event : plans.events) {
        if (event.type != 0) continue;
        playEventsFrom(plans.nextStartOf(event.event_id, GameTimer::Instance().CurrentTime()));
        const std::string& screen = CSVDataManager::Instance().GetEventData(event.event_id)->event_prefab;
        EventBaseUI::AddEventUIPath(event.event_id, screen);
        times.emplace_back(openAndClose(E_UIType::EventUI, 0), screen);
    }
}

/// Every screen, for a player of a month. It lists those that took longest when they were first opened; the time is
/// that of the slowest from its second time on, which is named. A frame has 16.7 ms.
void OpenTheSlowestScreenAgain(benchmark::State& state) {
    startWholeGame();
    const std::map<E_UIType, double> screens = makeAllScreens();
    std::vector<std::pair<double, std::string>> first;
    for (const auto& [type, taken] : screens) first.emplace_back(taken, enumName(type));
    std::map<E_UIType, double> sums;
    int round = 0;
    for (auto _ : state) {
        round++;
        double slowest = 0;
        for (const auto& [type, taken] : screens) {
            double again = openAndClose(type, round);
            sums[type] += again;
            slowest = std::max(slowest, again);
        }
        state.SetIterationTime(slowest / 1000);
    }
    state.SetLabel(enumName(std::ranges::max_element(sums, {}, &std::pair<const E_UIType, double>::second)->first));
    state.counters["screens"] = double(screens.size());

    openEvents(first);
    std::ranges::sort(first, std::greater());
    for (size_t i = 0; i < std::min<size_t>(first.size(), 30); i++)
        fmt::print("{:>8.1f} ms  {}\n", first[i].first, first[i].second);
}

BENCHMARK(OpenTheSlowestScreenAgain)->UseManualTime()->Iterations(20)->Unit(benchmark::kMillisecond);

} // namespace
