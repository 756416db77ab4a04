#include "engine/app/App.h"
#include "engine/nav/Navigation.h"
#include "engine/object/Frames.h"
#include "engine/template/Template.h"

#include <benchmark/benchmark.h>

namespace {

using namespace engine;

/// 108 animals walk around a fire, sit there and greet each other.
void RunAFrameOfACrowdedCamp(benchmark::State& state) {
    Object& camp = Asset<Template>::find("benchmark-camp")->make();
    navigation().refresh();
    navigation().finish();
    for (int i = 0; i < 600; i++) runFrame(1 / 60.f, Drawing::Off); // until all are on their way
    for (auto _ : state) runFrame(1 / 60.f, Drawing::Off);
    camp.destroyNow();
    frames().bury();
    navigation().clear();
}
BENCHMARK(RunAFrameOfACrowdedCamp)->Unit(benchmark::kMicrosecond);

} // namespace
