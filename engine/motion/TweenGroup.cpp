/*
 * Collects the tweens of one id once and passes calls on to those that still exist. The list is
 * not refreshed, so tweens added later need a new group.
 */
#include "engine/motion/TweenGroup.h"

namespace engine {

TweenGroup::TweenGroup(const Object& object, std::string_view id)
    : all_(object.findAll<Tween>()) {
    std::erase_if(all_, [&](const Ref<Tween>& tween) { return tween->id != id; });
}

TweenGroup TweenGroup::ofObjectAlone(const Object& object, std::string_view id) {
    TweenGroup group(object, id);
    std::erase_if(group.all_, [&](const Ref<Tween>& tween) { return &tween->object() != &object; });
    return group;
}

/// Those that are gone are left out; one may end another.
template <class Call> static void each(std::vector<Ref<Tween>> tweens, Call call) {
    // The list is a copy, so a callback may change or destroy the group meanwhile. Each Ref is
    // tested just before its call, as an earlier call may have ended it.
    for (const Ref<Tween>& tween : tweens)
        if (tween) call(*tween);
}

void TweenGroup::reset() {
    each(all_, [](Tween& tween) { tween.reset(); });
}
void TweenGroup::restart() {
    each(all_, [](Tween& tween) { tween.restart(); });
}
void TweenGroup::pause() {
    each(all_, [](Tween& tween) { tween.pause(); });
}
void TweenGroup::finish() {
    each(all_, [](Tween& tween) { tween.finish(); });
}

bool TweenGroup::playing() const {
    return std::any_of(all_.begin(), all_.end(), [](const Ref<Tween>& tween) { return tween && tween->playing(); });
}

float TweenGroup::length() const {
    float longest = 0;
    // Delay 0.2 with duration 0.3 beside a plain 0.4 gives 0.5.
    each(all_, [&](Tween& tween) { longest = std::max(longest, tween.length()); });
    return longest;
}

} // namespace engine
