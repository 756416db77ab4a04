#pragma once

#include "game/framework/Singleton.h"

/// Shows which costumes are on sale.
class CostumeShopDisplayController : public Pebblestone::SingletonMB<CostumeShopDisplayController> {
public:
    FIELDS(CostumeShopDisplayController)

    bool IsCostumeSaleListOn() const { return false; }
};
