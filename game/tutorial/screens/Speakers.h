#pragma once

#include "engine/ui/Image.h"
#include "game/data/tables/NarrationData.h"
#include "game/framework/ResourceManager.h"

/// Gives the two images the faces of a line, and hides those that it has none for.
inline void showSpeakers(const CSVData::NarrationData& line, Image& front, Image& back) {
    for (auto [image, name] : {std::pair(&front, &line.front_icon), std::pair(&back, &line.back_icon)}) {
        image->object().setShown(!name->empty());
        if (!name->empty()) image->setSprite(ResourceManager::LoadSpriteFromAtlas(line.atlas, *name));
    }
}
