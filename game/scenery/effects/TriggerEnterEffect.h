#pragma once

#include "engine/physics/Collider.h"
#include "engine/template/Template.h"
#include "game/Engine.h"

/// Shows an effect where something enters the trigger on its object: a splash at the edge of a pond.
class TriggerEnterEffect : public Component {
public:
    FIELDS(TriggerEnterEffect, effectPrefab)

    Asset<Template> effectPrefab; ///< a DurableEffect

private:
    void onStart() override;
    void _OnTriggerEnter(Ref<Collider> other);
};
