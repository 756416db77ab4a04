#include "engine/app/App.h"
#include "engine/object/Frames.h"
#include "engine/template/Template.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"

#include <benchmark/benchmark.h>

using namespace engine;

namespace {

void fill(Object& row, int index) {
    row.find("titleTxt")->get<Text>()->setText("Pim, the Night Gardener " + std::to_string(index));
    row.find("priceTxt")->get<Text>()->setText(std::to_string(index * 7));
}

/// A frame, without drawing, in which a list of that many rows goes on by that many units. A fast finger makes 150, and
/// with 1500 all rows in view are new.
void ScrollAList(benchmark::State& state) {
    Object& screen = Asset<Template>::find("benchmark-list")->make();
    Ref<ScrollView> view = screen.find<ScrollView>();
    screen.find<ListView>()->show(int(state.range(0)), fill);
    for (auto _ : state) {
        view->setOffset({0, repeat(view->offset().y + float(state.range(1)), view->reach().y)});
        runFrame(1 / 60.f, Drawing::Off);
    }
    state.counters["objects"] = double(view->contentObject().children().size());
    screen.destroyNow();
    frames().bury();
}

BENCHMARK(ScrollAList)->ArgsProduct({{100, 10000}, {150, 1500}})->Unit(benchmark::kMillisecond);

} // namespace
