#pragma once

#include "game/framework/Singleton.h"

/// The player's saved decorations.
class DecoDataInfo : public Pebblestone::SingletonMB<DecoDataInfo> {
public:
    FIELDS(DecoDataInfo)

    bool LoadDecoInfoInit() { return true; }
    void DeleteAll() {}
};
