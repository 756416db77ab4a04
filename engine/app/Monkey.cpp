#include "engine/app/Monkey.h"

#include "engine/app/Person.h"
#include "engine/device/Input.h"
#include "engine/device/Window.h"
#include "engine/object/Guard.h"
#include "engine/time/Clocks.h"

#include <fmt/format.h>

namespace engine {

static Vec2 middleOf(const Object& element) { return element.transform().screenArea().center(); }

void Monkey::play(float seconds) {
    constexpr double patience = 180; // a swipe here and there may take so long to wake a penguin
    const int faults = faultCount();
    const double end = clocks().engine() + double(seconds);
    double lastAnswer = clocks().engine();
    for (Elements before; clocks().engine() < end;) {
        Elements controls = controlsWithinReach();
        if (controls != before) lastAnswer = clocks().engine();
        if (clocks().engine() - lastAnswer > patience) fail("nothing has answered for three minutes");
        act(controls);
        person::wait(chance_.below(4) == 0 ? chance_.range(0.f, 0.1f) : chance_.range(0.2f, 0.9f));
        if (faultCount() > faults) fail("something failed, as told above");
        before = std::move(controls);
    }
}

void Monkey::act(const Elements& controls) {
    Ref<Object> control =
        chance_.below(4) == 0 || controls.empty() ? nullptr : controls[size_t(chance_.below(int(controls.size())))];
    const Vec2 place = control ? middleOf(*control) : anywhere();
    const std::string there = control ? control->path() : fmt::format("{:.0f} {:.0f}", place.x, place.y);
    const int percent = chance_.below(100);
    if (percent < 60) {
        remember("tap " + there);
        person::touch(place, place, 0);
    } else if (percent < 70) {
        remember("tap twice " + there);
        for (int taps = 0; taps < 2; taps++) person::touch(place, place, 0);
    } else if (percent < 76) {
        remember("hold " + there);
        person::touch(place, place, chance_.range(0.3f, 2.f));
    } else if (percent < 88) {
        remember("drag from " + there);
        const Vec2 end = anywhere();
        person::touch(place, end, chance_.range(0.1f, 0.6f));
    } else if (percent < 90) {
        remember("pinch " + there);
        person::pinch(place, chance_.range(0.4f, 2.5f), 0.3f);
    } else {
        remember("key back");
        input().feedKey(Key::Back);
        person::frame();
    }
}

Vec2 Monkey::anywhere() { return {chance_.range(0.f, window().size().x), chance_.range(0.f, window().size().y)}; }

void Monkey::remember(std::string deed) {
    constexpr size_t kept = 12;
    deeds_.push_back(std::move(deed));
    if (deeds_.size() > kept) deeds_.pop_front();
}

void Monkey::fail(const std::string& why) const {
    std::string story = why + ", after";
    for (const std::string& deed : deeds_) story += "\n    " + deed;
    throw Error(story);
}

} // namespace engine
