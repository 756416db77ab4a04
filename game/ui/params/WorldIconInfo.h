#pragma once

#include "game/Engine.h"

class WorldIconSlot;

/// What an icon over the world is made from.
namespace WorldIcon {

ENUM(E_IconType, Heart, GoldBox, Picture, OfflineBox, BannerNotice, HeartProductObj, LetterReward, Token)

struct WorldIconInfo {
    E_IconType IconType{};
    Ref<Object> Target;                                ///< which it follows
    Callback<void(Ref<WorldIconSlot>)> onReturnIconUI; ///< is handed the icon that was made
};

struct HeartIconInfo : WorldIconInfo {
    int productId = 0, scale = 0;
    bool autoCollect = false;
};

struct TokenIconInfo : WorldIconInfo {
    int actorKey = 0, productId = 0, scale = 0;
    bool autoCollect = false;
};

} // namespace WorldIcon
