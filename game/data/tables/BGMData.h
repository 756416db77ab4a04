#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Music tracks of the music player.
struct BGMData {
    int id = 0;
    std::string name;          ///< title, shown unchanged (not a localization key)
    std::string assets_bundle; ///< folder of the track's sound event
    std::string prefab;        ///< name of the sound event in that folder
    std::string icon_path;     ///< resource folder of the track's picture
    std::string icon_name;     ///< name of the picture (loaded as a single sprite, not from an atlas)
    int own = 0;               ///< 1 = the track is owned from the start
    int buy_ruby = 0;          ///< ruby price

    FIELDS(BGMData, id, name, assets_bundle, prefab, icon_path, icon_name, own, buy_ruby)
};

} // namespace CSVData
