/*
 * Measures how long a frame takes with many travelers walking about, by making a world from
 * templates, letting it run in, timing frames without drawing and clearing everything away for the
 * next run.
 */
#include "engine/app/App.h"
#include "engine/content/Content.h"
#include "engine/nav/Navigation.h"
#include "engine/object/Frames.h"
#include "engine/template/Template.h"
#include "game/actors/DecoSpotTestMng.h"

#include <benchmark/benchmark.h>

/// So many travelers on four islands that are all seen, without drawing.
static void RunAFrameOfTravelers(benchmark::State& state) {
    constexpr float frameTime = 1 / 60.f;
    content().addFolder("tests/gallery");
    Object& world = Asset<Template>::find("actor-world")->make();
    Asset<Template>::find("trial-world")->make(&world);
    world.find<DecoSpotTestMng>()->times = int(state.range()) / 10;
    // Forty seconds of play before the timing starts.
    for (int i = 0; i < 60 * 40; i++) runFrame(frameTime, Drawing::Off);
    for (auto _ : state) runFrame(frameTime, Drawing::Off);
    world.destroyNow();
    frames().bury();
    navigation().clear();
}

// The number is divided by ten above, so use multiples of ten. Fixed iterations keep the library
// from repeating the long start to find a count.
BENCHMARK(RunAFrameOfTravelers)->Arg(100)->Arg(400)->Iterations(2000)->Unit(benchmark::kMillisecond);
