/*
 * Times the basic work on objects: making and freeing a thousand rows, telling a hundred
 * listeners, and running a frame over ten thousand components. Ticker serves both as the listener
 * and as the component with a frame, and does next to nothing, so that the cost of reaching it is
 * what shows. Each benchmark clears up through end, so that nothing is left to slow the next one.
 */
#include "engine/app/App.h"
#include "engine/object/Frames.h"
#include "engine/template/Template.h"
#include "engine/ui/Canvas.h"
#include "game/framework/MessageManager.h"
#include "game/framework/MessageSender.h"

#include <benchmark/benchmark.h>

namespace {

class Ticker : public Component {
public:
    FIELDS(Ticker)
    void OnMessage(const IMessage&) { heard++; }

private:
    // Counting gives the call some effect at the least possible cost.
    void onFrame() override { ticks++; }
    int ticks = 0, heard = 0;
};
COMPONENT(Ticker)

void end(Object& object) {
    object.destroyNow();
    frames().bury();
}

/// A list of a thousand rows, each with two pictures and two texts.
Object& makeRows() {
    // Found once and kept, so that later rounds time the making and not the search.
    static const auto row = Asset<Template>::find("benchmark-row");
    Object& screen = Object::make("screen");
    screen.add<Canvas>();
    for (int i = 0; i < 1000; i++) row->make(&screen);
    return screen;
}

void MakeAThousandRows(benchmark::State& state) {
    for (auto _ : state) {
        Object& rows = makeRows();
        // Freeing is left out here, as FreeAThousandRows times it. That one pauses while it makes
        // the rows instead.
        state.PauseTiming();
        end(rows);
        state.ResumeTiming();
    }
}

void FreeAThousandRows(benchmark::State& state) {
    for (auto _ : state) {
        state.PauseTiming();
        Object& rows = makeRows();
        state.ResumeTiming();
        end(rows);
    }
}

void TellAHundredListeners(benchmark::State& state) {
    MessageManager& manager = MessageManager::Instance();
    for (int i = 0; i < 100; i++)
        manager.AddMessageEvent(eMESSAGE_CODE::UpdateRuby, &manager.object().add<Ticker>(), &Ticker::OnMessage);
    for (auto _ : state) MessageSender::Instance().UpdateRuby();
    // The listeners were added to the manager's own object, so they go together with it.
    end(manager.object());
}

void RunAFrameOfTenThousandComponents(benchmark::State& state) {
    Object& group = Object::make("group");
    for (int i = 0; i < 10000; i++) Object::make("ticker", &group).add<Ticker>();
    for (auto _ : state) runFrame(1 / 60.f, Drawing::Off);
    end(group);
}

BENCHMARK(MakeAThousandRows)->Unit(benchmark::kMillisecond);
BENCHMARK(FreeAThousandRows)->Unit(benchmark::kMillisecond);
BENCHMARK(TellAHundredListeners)->Unit(benchmark::kMicrosecond);
BENCHMARK(RunAFrameOfTenThousandComponents)->Unit(benchmark::kMillisecond);

} // namespace
