#include "engine/physics/Physics.h"
#include "game/camera/Tappable.h"
#include "game/camera/TouchManager.h"
#include "game/data/DefsLayer.h"
#include "game/deco/DecoObjectController.h"

// What a tap on a decoration does.

static Ref<Object> findDecoration(const Ray& ray) {
    LayerMask layers = 0;
    for (const char* name : {DefsLayer::DecoObject, DefsLayer::DecoObjectFloor, DefsLayer::SelectDeco})
        layers |= layerBit(layerNamed(name));
    auto hit = physics().castRay(ray, Tappable::reach, layers);
    return hit ? &hit->collider->object() : nullptr;
}

static const Tappable decoration(GamePlayMode::DecoObject, Tappable::Rank::Decoration, findDecoration,
                                 [](Object& tapped) {
                                     if (TouchManager::Instance()->IsTravelerCanTouch())
                                         DecoObjectController::Instance()->SelectDecoObject(tapped);
                                 });
