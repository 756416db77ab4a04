/*
 * Turns a group's decibels into a factor, 10^(volume / 20), times the factors of the groups above:
 * -20 below -20 gives 0.01.
 */
#include "engine/audio/MixerGroup.h"

#include "engine/object/Object.h"

namespace engine {

COMPONENT(MixerGroup)

float MixerGroup::gain() const {
    float own = volume <= silence ? 0 : std::pow(10.f, std::min(volume, 0.f) / 20);
    Ref<Object> parent = object().parent();
    Ref<MixerGroup> above = parent ? parent->findAbove<MixerGroup>() : nullptr;
    return above ? own * above->gain() : own;
}

} // namespace engine
