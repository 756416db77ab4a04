#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "game/Engine.h"

/// A traveler's face, which a player may show as their own.
struct UserProfileImgData {
    int Id = 0;
    bool IsHave = false, IsNew = false;
    std::string ImagePath, ImageName;

    Asset<Sprite> sprite() const;
};
