/*
 * Places, turns and, if wanted, scales an object by the camera in each late frame, and does
 * nothing without a camera.
 */
#include "game/ui/widgets/layout/PositionFollow.h"

#include "game/camera/CameraManager.h"

COMPONENT(PositionFollow)

void PositionFollow::onStart() {
    if (auto cameras = CameraManager::Instance(); cameras && !refCam) refCam = cameras->mainCamera();
    // Places it right at the start, without waiting for the first late frame.
    onLateFrame();
}

void PositionFollow::onLateFrame() {
    constexpr Vec3 axes[] = {{0, 1, 0}, {0, -1, 0}, {-1, 0, 0}, {1, 0, 0}, {0, 0, 1}, {0, 0, -1}};
    if (!refCam) return;
    const Transform& camera = refCam->transform();
    if (target) transform().setPosition(target->transform().position() + offset);
    Vec3 facing = reverseFace ? camera.forward() : -camera.forward();
    // The order of `axes` must match PositionFollowAxis, whose value is the index.
    transform().setRotation(Quat::look(facing, camera.rotation() * axes[size_t(axis)]));
    if (!isFixedScaleRate) return;
    float away = distance(transform().position(), camera.position());
    // What the camera sees widens with distance and with the tangent of half its angle, so the
    // scale grows along: twice as far away, twice as large.
    transform().setLocalScale(scaleOffset * away * std::tan(refCam->fieldOfView / 2 * degrees));
}
