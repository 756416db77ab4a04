/*
 * Pushes a thing sideways over the ground while the camera is too near or zoomed in too far, and
 * lets it drift home once neither is so. Both are measured anew each frame, against the first
 * field of view seen and against an origin that moves with the parent.
 */
#include "game/camera/MoveByCameraDistance.h"

#include "game/camera/CameraManager.h"

COMPONENT(MoveByCameraDistance)

/// Along the ground, out of the camera's line of sight; none for what stands right in it.
static Vec3 wayAside(const Transform& camera, Vec3 place) {
    // Built from the forward's x and z alone, so that a tilted camera does not push things up or
    // down: ahead 0, 0, 1 gives right 1, 0, 0.
    const Vec3 ahead = camera.forward(), right = normalized(Vec3{ahead.z, 0, -ahead.x});
    const float side = dot(place - camera.position(), camera.right());
    return side > 0 ? right : side < 0 ? -right : Vec3{};
}

void MoveByCameraDistance::onFrame() {
    auto cameras = CameraManager::Instance();
    if (!cameras || !cameras->CurrentCamera()) return;
    const Camera& camera = *cameras->mainCamera();
    if (!_originFov) _originFov = camera.fieldOfView;

    Ref<Object> parent = object().parent();
    const Vec3 place = transform().position(), origin = parent ? parent->transform().toWorld(_originPos) : _originPos;
    const float tooNear = moveChecker - distance(place, camera.transform().position());
    // Starting at 30 degrees with a zoomChecker of 5, a view of 20 degrees is 5 too far in.
    const float tooLarge = *_originFov - camera.fieldOfView - zoomChecker;
    // Kept to 1, so that a long frame cannot carry it past its goal.
    const float share = clamp01(moveSpeed * clocks().gameDelta());

    // Only the zoom stops pushing beyond zoomMoveMax; nearness does so at any distance from the
    // origin.
    const bool byZoom = isMoveByZoom && tooLarge > 0 && distance(place, origin) <= zoomMoveMax;
    if (byZoom || (isMoveByDistance && tooNear > 0)) {
        const Vec3 push = wayAside(camera.transform(), place) * (tooNear > 0 ? tooNear : tooLarge);
        transform().setPosition(place + (push + Vec3{0, origin.y - place.y, 0}) * share);
    } else if (tooNear < 0 && tooLarge < 0 && distance(place, origin) > 1e-5f) {
        // Both measures must be below zero, so it does not drift home into a view that would push
        // it out again.
        transform().setPosition(lerp(place, origin, share));
    }
}
