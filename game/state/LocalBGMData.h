#pragma once

#include "engine/fields/Fields.h"

namespace DataObject {

/// What the player has of one music track.
struct LocalBgmData {
    int id = 0;
    bool open = false;    ///< owned
    bool can_buy = false; ///< for rubies
    FIELDS(LocalBgmData, id, open, can_buy)
};

struct LocalBGMData {
    int currentId = 0; ///< the track that plays
    std::vector<LocalBgmData> bgmList;
    FIELDS(LocalBGMData, currentId, bgmList)
};

} // namespace DataObject
