#pragma once

#include "engine/object/Component.h"

namespace engine {

/// Sounds with a volume in common. Groups below it in the tree of objects go through it.
class MixerGroup : public Component {
public:
    FIELDS(MixerGroup, volume, level)

    static constexpr float silence = -80;
    float volume = 0;  ///< decibels, `silence` to 0
    std::string level; ///< the name by which Mixer sets the volume, if any

    /// The factor for what plays through it, with all groups above.
    float gain() const;
};

} // namespace engine
