/*
 * Declares the product icon for hearts, with its sprites in two sizes.
 */
#pragma once

#include "game/travelers/icons/WorldIconProductSlot.h"

class WorldIconHeartSlot : public WorldIconProductSlot {
public:
    FIELDS(WorldIconHeartSlot, _spriteHeart01, _spriteHeart02)

    void Init(const WorldIcon::HeartIconInfo& info);
    int ProductId() const { return _productId; }

private:
    void _Acquire(Object& target, int scale) override;
    void _ShowTouch(Vec3 position, int scale) override;

    Frames _spriteHeart01, _spriteHeart02; ///< of a small one, and of a big one
    // Set anew by Init, since a pooled slot serves one product after another.
    int _productId = 0;
};
