/*
 * Finds mixer groups by name or by exposed level, asking the object for its groups anew at every
 * call and keeping no list; the first match wins.
 */
#include "engine/audio/Mixer.h"

#include "engine/object/Object.h"

namespace engine {

COMPONENT(Mixer)

Ref<MixerGroup> Mixer::group(std::string_view name) const {
    for (const Ref<MixerGroup>& group : object().findAll<MixerGroup>())
        if (group->name() == name) return group;
    return nullptr;
}

MixerGroup& Mixer::groupOfLevel(std::string_view level) const {
    for (const Ref<MixerGroup>& group : object().findAll<MixerGroup>())
        if (group->level == level) return *group;
    throw Error("the mixer has no level '" + std::string(level) + "'");
}

} // namespace engine
