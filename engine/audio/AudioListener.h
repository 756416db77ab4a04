#pragma once

#include "engine/object/Component.h"

namespace engine {

/// Positional sounds are heard from the place of its object; with several, from the one that was shown last.
class AudioListener : public Component {
public:
    FIELDS(AudioListener)

protected:
    void onEnable() override;
};

} // namespace engine
