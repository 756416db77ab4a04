/*
 * Finds the decoration under a tap and hands it to the controller for selection. The exact ray is
 * tried first; only if it hits nothing, and nothing is selected yet, do rays around the finger
 * follow. The static Tappable at the end ties this search and the action to the decorating mode.
 */
#include "engine/device/Window.h"
#include "engine/physics/Physics.h"
#include "game/camera/CameraManager.h"
#include "game/camera/Tappable.h"
#include "game/camera/TouchManager.h"
#include "game/data/DefsLayer.h"
#include "game/deco/DecoObjectController.h"

// What a tap on a decoration does.

static Ref<Object> below(const Ray& ray) {
    LayerMask layers = 0;
    for (const char* name : {DefsLayer::DecoObject, DefsLayer::DecoObjectFloor, DefsLayer::SelectDeco})
        layers |= layerBit(layerNamed(name));
    auto hit = physics().castRay(ray, Tappable::reach, layers);
    return hit ? &hit->collider->object() : nullptr;
}

/// A fingertip is wider than a jar on the far side of the island. Whoever moves something must not lose it to a
/// neighbour.
static Ref<Object> findDecoration(const Ray& ray) {
    Ref<Object> found = below(ray);
    if (found || DecoObjectController::Instance()->SelectDecoElement()) return found;
    const Camera& camera = *CameraManager::Instance()->mainCamera();
    // Any point along the ray gives the tapped pixel; 10 units ahead is simply one in front of the
    // camera.
    const Vec2 pixel = camera.toScreen(ray.origin + ray.direction * 10).xy();
    const float fingertip = window().size().x * 0.035f;
    // Eight directions on the inner ring, then eight on the outer, until one hits. A window 1000
    // wide gives a fingertip of 35, so the rings lie at 17.5 and 35.
    for (float reach : {fingertip / 2, fingertip})
        for (float turn = 0; turn < 360 && !found; turn += 45)
            found = below(camera.rayAt(pixel + Vec2{std::cos(turn * degrees), std::sin(turn * degrees)} * reach));
    return found;
}

static const Tappable decoration(GamePlayMode::DecoObject, Tappable::Rank::Decoration, findDecoration,
                                 [](Object& tapped) {
                                     if (TouchManager::Instance()->IsTravelerCanTouch())
                                         DecoObjectController::Instance()->SelectDecoObject(tapped);
                                 });
