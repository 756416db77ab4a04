#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Token of a token or exploration event.
struct EventTokenData {
    int id = 0; ///< token row id (a mail reward of a token names this id)
    int event_id = 0;
    std::string name;         ///< name text of the token
    std::string atlas;        ///< atlas of the token icons
    std::string icn_name;     ///< sprite name of the small token icon
    std::string icn_big_name; ///< sprite name of the large token icon (reward icons)

    FIELDS(EventTokenData, id, event_id, name, atlas, icn_name, icn_big_name)
};

} // namespace CSVData
