#pragma once

#include "engine/audio/MixerGroup.h"

namespace engine {

/// The groups on its object and below, and the levels that they expose, as "MasterVolume". `mixer.xml` has ours.
class Mixer : public Component {
public:
    FIELDS(Mixer)

    /// The first of that name; none when there is none.
    Ref<MixerGroup> group(std::string_view name) const;

    /// In decibels, MixerGroup::silence to 0. Throws when no group has that level.
    void setLevel(std::string_view level, float decibels) { groupOfLevel(level).volume = decibels; }
    float level(std::string_view level) const { return groupOfLevel(level).volume; }

private:
    MixerGroup& groupOfLevel(std::string_view level) const;
};

} // namespace engine
