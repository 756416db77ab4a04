#pragma once

#include "game/Engine.h"

/// The costumes that are on sale now.
class ShopUI_CostumeDisplay : public Component {
public:
    FIELDS(ShopUI_CostumeDisplay)

    void Init() {}         // unbuilt
    void Execute(float) {} // unbuilt
    void Close() {}        // unbuilt
};
