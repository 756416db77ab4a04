/*
 * Keeps one GraphicOption and hands it out by reference, so a change made by one caller is seen by
 * the others.
 */
#pragma once

#include "game/framework/Singleton.h"
#include "game/world/GraphicOption.h"

/// How much the device can draw.
class GraphicManager : public Pebblestone::Singleton<GraphicManager> {
public:
    FIELDS(GraphicManager)

    void InfoInit();
    GraphicOption& graphicOption() { return _graphicOption; }

private:
    GraphicOption _graphicOption;
};
