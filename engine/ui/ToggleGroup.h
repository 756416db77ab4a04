#pragma once

#include "engine/ui/Toggle.h"

namespace engine {

/// Of all toggles below it one at most is on, as of tabs or of answers to one question.
class ToggleGroup : public Component {
public:
    FIELDS(ToggleGroup)
    void turnOffOthers(const Toggle& toggle);
};

} // namespace engine
