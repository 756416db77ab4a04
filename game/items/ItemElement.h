#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"

/// One kind of thing that the player owns, or could own.
class ItemElement {
public:
    virtual ~ItemElement() = default;

    virtual std::string GetName() const = 0;
    virtual engine::Asset<engine::Sprite> GetIcon() const = 0;

    int _id = 0, _count = 0;
};
