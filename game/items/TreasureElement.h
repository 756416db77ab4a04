#pragma once

#include "game/actors/parts/AttachObject.h"

class MaterialElement;
class RecipeElement;
class TreasureFindEventBehavior;

/// A box in the world with something in it.
class TreasureElement : public AttachObject {
public:
    FIELDS(TreasureElement)

    void Init(const MaterialElement&, float) {}       // unbuilt
    void Init(const RecipeElement&, float) {}         // unbuilt
    void SetParentSpot(TreasureFindEventBehavior&) {} // unbuilt
    void GetTreasure() {}                             // unbuilt
};
