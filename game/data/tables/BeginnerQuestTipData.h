#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Tips of the beginner quest screen.
struct BeginnerQuestTipData {
    int id = 0;
    std::string local_key; ///< localization key of the tip

    FIELDS(BeginnerQuestTipData, id, local_key)
};

} // namespace CSVData
