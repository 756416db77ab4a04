/*
 * Plays at random until its time on the engine clock is up: it picks a control or a place, does
 * something there, waits, and shows the witness which controls there are afterwards. Two counts by
 * path steer the choice, one of all uses and one of tries since the witness last saw a change.
 */
#include "engine/app/Monkey.h"

#include "engine/app/Person.h"
#include "engine/device/Input.h"
#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "engine/time/Clocks.h"

#include <fmt/format.h>

namespace engine {

static Vec2 middleOf(const Object& element) { return element.transform().screenArea().center(); }

void Monkey::play(float seconds) {
    const double end = clocks().engine() + double(seconds);
    witness_ = Witness();
    hasBackKey_ = chance_.below(2) == 0;
    log(Level::Info, hasBackKey_ ? "a monkey with a back key" : "a monkey without a back key");
    // The controls are collected anew before the witness looks, so it sees what came of the act,
    // and the next round starts from the same list.
    for (Elements controls = controlsWithinReach(); clocks().engine() < end; witness_.look(controls)) {
        act(controls);
        // One wait in four is a tenth of a second at most, so a touch may land while things still
        // move.
        person::wait(chance_.below(4) == 0 ? chance_.range(0.f, 0.1f) : chance_.range(0.2f, 0.9f));
        controls = controlsWithinReach();
    }
}

/// Of two the one that it has used less, or it would rarely leave a screen of many buttons. Where nothing happens it
/// tries all of them.
Ref<Object> Monkey::choose(const Elements& controls) {
    if (!witness_.sawNoChange()) usesInVain_.clear();
    // None in a quarter of the cases, or where there are no controls; `act` then takes any place
    // in the window.
    if (chance_.below(4) == 0 || controls.empty()) return nullptr;
    auto any = [&] { return controls[size_t(chance_.below(int(controls.size())))]; };
    auto uses = [&](const Ref<Object>& control) { return uses_[control->path()]; };
    auto usesInVain = [&](const Ref<Object>& control) { return usesInVain_[control->path()]; };
    // With 2, 0 and 1 tries in vain the second control is next. Otherwise two are drawn, which may
    // be the same one.
    Ref<Object> chosen = witness_.sawNoChange() ? *std::ranges::min_element(controls, {}, usesInVain)
                                                : std::ranges::min(any(), any(), {}, uses);
    uses_[chosen->path()]++;
    return chosen;
}

void Monkey::act(const Elements& controls) {
    Ref<Object> control = choose(controls);
    const Vec2 place = control ? middleOf(*control) : anywhere();
    const std::string there = control ? control->path() : fmt::format("{:.0f} {:.0f}", place.x, place.y);
    // Without a back key the number stays below 90 and never gets to the last case.
    const int percent = chance_.below(hasBackKey_ ? 100 : 90);
    if (percent < 70) usesInVain_[there]++; // whoever drags from a button has not tried it
    if (percent < 60) {
        witness_.note("tap " + there);
        person::touch(place, place, 0);
    } else if (percent < 70) {
        witness_.note("tap twice " + there);
        for (int taps = 0; taps < 2; taps++) person::touch(place, place, 0);
    } else if (percent < 76) {
        witness_.note("hold " + there);
        person::touch(place, place, chance_.range(0.3f, 2.f));
    } else if (percent < 88) {
        witness_.note("drag from " + there);
        const Vec2 start = chance_.below(2) ? place : anywhere(), end = anywhere();
        person::touch(start, end, chance_.range(0.1f, 0.6f));
    } else if (percent < 90) {
        witness_.note("pinch " + there);
        person::pinch(place, chance_.range(0.4f, 2.5f), 0.3f);
    } else {
        witness_.note("key back");
        input().feedKey(Key::Back);
        person::frame();
    }
}

Vec2 Monkey::anywhere() { return {chance_.range(0.f, window().size().x), chance_.range(0.f, window().size().y)}; }

} // namespace engine
