#pragma once

#include "game/framework/loop/GameController.h"

/// Shows which costumes are on sale.
class CostumeShopDisplayController : public GameController<CostumeShopDisplayController> {
public:
    FIELDS(CostumeShopDisplayController)

    bool IsCostumeSaleListOn() const { return false; } // unbuilt
};
