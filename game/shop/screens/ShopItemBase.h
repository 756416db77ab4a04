#pragma once

#include "game/Engine.h"

class ShopBase;

/// Shows one thing that the shop sells, and lets the player buy it.
class ShopItemBase : public Component {
public:
    FIELDS(ShopItemBase)

    virtual void InfoInit(const std::shared_ptr<ShopBase>&, Callback<void()>) {} // unbuilt
    virtual void Execute(float) {}                                               // unbuilt
};
