#pragma once

#include "game/framework/Singleton.h"

/// How much the device can draw.
class GraphicManager : public Pebblestone::Singleton<GraphicManager> {
public:
    FIELDS(GraphicManager)

    void InfoInit() {}
};
