#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Lines of narration.
struct NarrationData {
    int id = 0;
    std::string local_key; ///< localization key of the line's text
    std::string voice_prefab;
    std::string atlas;      ///< atlas of the two portraits
    std::string front_icon; ///< sprite of the portrait in front
    std::string back_icon;  ///< sprite of the portrait behind

    FIELDS(NarrationData, id, local_key, voice_prefab, atlas, front_icon, back_icon)
};

} // namespace CSVData
