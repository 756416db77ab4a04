#pragma once

#include "engine/fields/Fields.h"
#include "engine/math/Color.h"

namespace DefsCustomDics {

/// A line of the story, and how it is shown.
struct NarrationDialogueInfo {
    int narrationId = 0;
    int fontSize = 40;
    engine::Color color = engine::white;
    float startDelay = 0, minShowTime = 2; ///< seconds
    FIELDS(NarrationDialogueInfo, narrationId, fontSize, color, startDelay, minShowTime)
};

} // namespace DefsCustomDics
