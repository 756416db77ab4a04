#pragma once

#include "engine/fields/Found.h"
#include "engine/template/Template.h"
#include "game/data/tables/BGMData.h"

/// A track of the playlist.
struct BGMPlayInfo {
    Found<CSVData::BGMData> data;
    Asset<Template> eventPrefab;

    bool isOpen() const; ///< the player owns it
};
