#pragma once

#include "game/camera/GraphicOption.h"
#include "game/framework/Singleton.h"

/// How much the device can draw.
class GraphicManager : public Pebblestone::Singleton<GraphicManager> {
public:
    FIELDS(GraphicManager)

    void InfoInit();
    GraphicOption& graphicOption() { return _graphicOption; }

private:
    GraphicOption _graphicOption;
};
