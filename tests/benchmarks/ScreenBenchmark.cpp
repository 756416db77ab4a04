#include "engine/app/App.h"
#include "engine/device/Window.h"
#include "engine/net/Transfer.h"
#include "engine/object/Frames.h"
#include "engine/object/Guard.h"
#include "game/actors/BaseActor.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/state/records/CloudRecords.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/params/TravelerParams.h"

#include <benchmark/benchmark.h>
#include <chrono>

namespace {

/// With other words each time, so that they have to be laid out anew.
UI::UIParam paramOf(E_UIType type, int round) {
    std::string words = Localization::Instance().GetLocalText("traveler_local_desc_" + std::to_string(1 + round % 10));
    switch (type) {
    case E_UIType::CommonPopUpUI:
    case E_UIType::PlatformLoginPopUpUI:
        return UI::UIParamCommonData{.descStr = words, .buttonType = CommonPopupButtonType::TwoButtonType1};
    case E_UIType::SystemMessageUI: return UI::SystemMessageUIData{words};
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

/// The milliseconds of the call and of the frame that follows, with its layout and without drawing.
double openAndClose(E_UIType type, int round) {
    UIManager& screens = UIManager::Instance();
    UI::UIParam param = paramOf(type, round);
    auto start = std::chrono::steady_clock::now();
    screens.Show(type, param);
    runFrame(1 / 60.f, Drawing::Off);
    std::chrono::duration<double, std::milli> taken = std::chrono::steady_clock::now() - start;
    screens.Close(type, true);
    runFrame(1 / 60.f, Drawing::Off);
    return taken.count();
}

/// All that have a template, each opened once.
std::vector<E_UIType> makeAllScreens() {
    std::vector<E_UIType> made;
    for (auto type = E_UIType{}; type < E_UIType::MAX; type = E_UIType(int(type) + 1)) {
        try {
            openAndClose(type, 0);
            made.push_back(type);
        } catch (const Error&) {
            if (UIManager::Instance().GetUI(type)) throw; // else it has no template
        }
    }
    return made;
}

/// Each screen of the game from its second time on, over the living camp. The time is that of the slowest, which is
/// named; a frame has 16.7 ms.
void OpenTheSlowestScreenAgain(benchmark::State& state) {
    Window window({.offscreen = true});
    setOnline(false);
    Localization::Instance().Init();
    Object& world = Asset<Template>::find("benchmark-screens")->make();
    runFrame(1 / 60.f, Drawing::Off);
    GamePlayManager::Instance()->SyncGameData();
    const int faults = faultCount();
    const std::vector<E_UIType> screens = makeAllScreens();

    std::map<E_UIType, double> sums;
    int round = 0;
    for (auto _ : state) {
        round++;
        double slowest = 0;
        for (E_UIType type : screens) {
            double taken = openAndClose(type, round);
            sums[type] += taken;
            slowest = std::max(slowest, taken);
        }
        state.SetIterationTime(slowest / 1000);
    }
    state.SetLabel(enumName(std::ranges::max(screens, {}, [&](E_UIType type) { return sums[type]; })));
    state.counters["screens"] = double(screens.size());
    if (faultCount() != faults) state.SkipWithError("a screen has failed");
    world.destroyNow();
    frames().bury();
}

BENCHMARK(OpenTheSlowestScreenAgain)->UseManualTime()->Iterations(50)->Unit(benchmark::kMillisecond);

} // namespace
