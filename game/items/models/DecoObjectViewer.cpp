/*
 * Scales a newly made model so that its longest side fits the stage, then gives it half a turn.
 */
#include "game/items/models/DecoObjectViewer.h"

#include "engine/render/MeshRenderer.h"
#include "game/items/models/ModelViewChangeCurtain.h"

COMPONENT(DecoObjectViewer)

void DecoObjectViewer::_ModelViewOpenInit() {
    constexpr float room = 1.9f;
    Bounds all;
    for (const Ref<MeshRenderer>& mesh : CurrentModel()->findAll<MeshRenderer>(Hidden::Skip)) {
        if (!mesh->mesh() || mesh->bounds().empty()) continue;
        all.add(mesh->bounds().min);
        all.add(mesh->bounds().max);
    }
    // With nothing to measure, the scale and angles stay as the template has them, and there is no
    // division by zero.
    if (all.empty()) return;
    Transform& model = CurrentModel()->transform();
    // With _scale 1 and a longest side of 3.8 the factor is 1.9 / 3.8 = 0.5, applied on top of the
    // template's own scale.
    model.setLocalScale(model.localScale() * (_scale * room / std::max({all.size().x, all.size().y, all.size().z})));
    model.setLocalAngles({0, 180, 0}); // decorations face the other way than travelers
}
