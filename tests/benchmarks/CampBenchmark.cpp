#include "engine/app/App.h"
#include "engine/nav/Navigation.h"
#include "engine/object/Frames.h"
#include "engine/render/RenderTarget.h"
#include "engine/template/Template.h"
#include "tests/benchmarks/BenchmarkWindow.h"

#include <benchmark/benchmark.h>
#include <sys/resource.h>

using namespace engine;

namespace {

constexpr float step = 1 / 60.f;

/// A hundred animals that wander around a fire, and a window with a list over them.
class Camp {
public:
    Camp() {
        make("benchmark-camp");
        make("benchmark-window");
    }
    ~Camp() {
        scene_.destroyNow();
        frames().bury();
        navigation().clear();
    }
    void liveUntilAllAreOnTheirWay() {
        for (int i = 0; i < 600; i++) runFrame(step, Drawing::Off);
    }

private:
    Object& make(const char* part) { return Asset<Template>::find(part)->make(&scene_); }

    Object& scene_ = Object::make("scene");
};

/// Without a window, as the driver that draws in software takes more memory than the game.
void RunAFrameOfTheCamp(benchmark::State& state) {
    Camp camp;
    camp.liveUntilAllAreOnTheirWay();
    for (auto _ : state) runFrame(step, Drawing::Off);
    rusage used;
    getrusage(RUSAGE_SELF, &used);
    state.counters["MB"] = double(used.ru_maxrss) / 1024;
}

void OpenTheCampAndDrawIt(benchmark::State& state) {
    for (auto _ : state) {
        benchmarkWindow();
        Camp camp;
        runFrame(step);
        readWindow();
    }
}

void RunAndDrawAFrameOfTheCamp(benchmark::State& state) {
    benchmarkWindow();
    Camp camp;
    camp.liveUntilAllAreOnTheirWay();
    runFrame(step); // with all that is drawn for the first time
    for (auto _ : state) {
        runFrame(step);
        readWindow();
    }
}

BENCHMARK(RunAFrameOfTheCamp)->Unit(benchmark::kMillisecond);
BENCHMARK(OpenTheCampAndDrawIt)->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK(RunAndDrawAFrameOfTheCamp)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();

} // namespace
