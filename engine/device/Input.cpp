#include "engine/device/Input.h"

#include "engine/time/Clocks.h"

#include <algorithm>
#include <utility>

namespace engine {

Input& input() {
    static Input& input = *new Input; // outlives every other static
    return input;
}

const Touch* Input::touch(int finger) const {
    auto found = std::find_if(touches_.begin(), touches_.end(), [&](auto& touch) { return touch.finger == finger; });
    return found == touches_.end() ? nullptr : &*found;
}

bool Input::pressed(Key key) const { return std::find(keys_.begin(), keys_.end(), key) != keys_.end(); }

void Input::next() {
    std::erase_if(touches_, [](const Touch& touch) { return touch.over(); });
    for (Touch& touch : touches_) {
        touch.phase = Touch::Phase::Still;
        touch.moved = {};
    }
    std::vector<Fed> later;
    for (const Fed& event : std::exchange(fed_, {})) {
        bool waits = std::any_of(later.begin(), later.end(), [&](auto& other) { return other.finger == event.finger; });
        if (waits || !apply(event)) later.push_back(event);
    }
    fed_ = std::move(later);
    keys_ = std::exchange(fedKeys_, {});
    typed_ = std::exchange(fedText_, {});
    wheel_ = std::exchange(fedWheel_, 0.f);
}

/// False when the touch has begun or ended in this frame and the event must wait for the next.
bool Input::apply(const Fed& event) {
    auto* touch = const_cast<Touch*>(this->touch(event.finger));
    if (event.phase == Touch::Phase::Began) {
        if (touch) return !touch->over();
        touches_.push_back({event.finger, event.phase, event.position, {}, event.position, clocks().engine()});
    } else if (touch) {
        if (touch->phase == Touch::Phase::Began || touch->over()) return false;
        touch->moved += event.position - touch->position;
        touch->position = event.position;
        touch->phase = event.phase;
    }
    pointer_ = event.position;
    hovers_ = hovers_ && event.finger == mouse;
    return true;
}

} // namespace engine
