#pragma once

#include "game/actors/parts/AttachObject.h"
#include "game/items/MaterialElement.h"
#include "game/items/RecipeElement.h"

#include <variant>

class TreasureFindEventBehavior;

/// A box in the world with something in it, which a tap collects.
class TreasureElement : public AttachObject {
public:
    FIELDS(TreasureElement, openSound)

    using Drop = std::variant<MaterialElement, RecipeElement>;
    /// Shows the box. It goes after that many seconds of the game; below 0 it stays.
    void Init(Drop drop, float seconds);
    /// Tells the spot that it makes no other box while this one is there.
    void SetParentSpot(TreasureFindEventBehavior& treasureSpot);
    void GetTreasure();
    using AttachObject::Despawn;
    void Despawn() override;

private:
    static Routine _CheckLife(Component& clock, Ref<TreasureElement> box, float seconds);
    void _Open();
    void _FreeSpot();

    Asset<Template> openSound;
    std::optional<Drop> _drop; ///< none once it was taken
    Routine _lifeCouroutine;
    Ref<TreasureFindEventBehavior> _treasureSpot;
};
