/*
 * Gives the engine ten layer names during static initialization, numbered 8 to 17.
 */
#include "game/data/DefsLayer.h"

#include "engine/object/Layers.h"

/// Templates may name them from the start on.
static const bool named = [] {
    int layer = 8;
    // The position in this list sets the number: Traveler, the third, gets 10.
    for (const char* name : {DefsLayer::Actionable, DefsLayer::Wanderable, DefsLayer::Traveler, DefsLayer::ModelView,
                             DefsLayer::Effect, DefsLayer::DecoObject, DefsLayer::DecoObjectFloor,
                             DefsLayer::SelectDeco, DefsLayer::SelfBasedWalkableObstacles, DefsLayer::DecoGround})
        engine::nameLayer(layer++, name);
    return true;
}();
