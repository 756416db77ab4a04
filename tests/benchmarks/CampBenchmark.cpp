#include "engine/app/App.h"
#include "engine/device/Window.h"
#include "engine/nav/Navigation.h"
#include "engine/object/Frames.h"
#include "engine/render/RenderTarget.h"
#include "engine/template/Template.h"

#include <benchmark/benchmark.h>
#include <sys/resource.h>

using namespace engine;

namespace {

constexpr float step = 1 / 60.f;

/// 108 animals that walk around a fire, sit there and greet each other, and a window with a list over them.
class Camp {
public:
    Camp() {
        static Window& window = *new Window({.width = 720, .height = 1280, .offscreen = true});
        window.present();
        for (const char* part : {"benchmark-camp", "benchmark-window"}) Asset<Template>::find(part)->make(&scene_);
        navigation().refresh();
        navigation().finish();
    }
    ~Camp() {
        scene_.destroyNow();
        frames().bury();
        navigation().clear();
    }
    void liveUntilAllAreOnTheirWay() {
        for (int i = 0; i < 600; i++) runFrame(step, Drawing::Off);
        runFrame(step); // with all that is drawn for the first time
    }

private:
    Object& scene_ = Object::make("scene");
};

void OpenTheCampAndDrawIt(benchmark::State& state) {
    for (auto _ : state) {
        Camp camp;
        runFrame(step);
        readWindow().save("build/pictures/benchmark.png");
    }
    rusage used;
    getrusage(RUSAGE_SELF, &used);
    state.counters["MB"] = double(used.ru_maxrss) / 1024;
}

void RunAFrameOfTheCamp(benchmark::State& state) {
    Camp camp;
    camp.liveUntilAllAreOnTheirWay();
    for (auto _ : state) runFrame(step, Drawing::Off);
}

void RunAndDrawAFrameOfTheCamp(benchmark::State& state) {
    Camp camp;
    camp.liveUntilAllAreOnTheirWay();
    for (auto _ : state) {
        runFrame(step);
        readWindow();
    }
    readWindow().save("build/pictures/benchmark-later.png");
}

BENCHMARK(OpenTheCampAndDrawIt)->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK(RunAFrameOfTheCamp)->Unit(benchmark::kMillisecond);
BENCHMARK(RunAndDrawAFrameOfTheCamp)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();

} // namespace
