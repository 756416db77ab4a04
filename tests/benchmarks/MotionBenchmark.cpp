/*
 * Times one animation step for a hundred foxes, all in the same state and at the same speed.
 */
#include "engine/motion/Animator.h"
#include "engine/object/Frames.h"
#include "engine/time/Clocks.h"

#include <benchmark/benchmark.h>

using namespace engine;

namespace {

void AnimateAHundredTravelers(benchmark::State& state) {
    Object& travelers = Object::make("travelers");
    for (int i = 0; i < 100; i++) {
        auto& animal = Asset<Template>::find("fox")->make<Animator>(&travelers);
        animal.set("State", 3);
        animal.set("Speed", 1);
    }
    for (auto _ : state) {
        // The clock has to move first, or the animators would be asked for the same moment again.
        clocks().advance(1 / 60.f);
        frames().animate();
    }
    travelers.destroyNow();
    frames().bury();
}
BENCHMARK(AnimateAHundredTravelers)->Unit(benchmark::kMicrosecond);

} // namespace
