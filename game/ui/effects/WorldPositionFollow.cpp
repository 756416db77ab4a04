#include "game/ui/effects/WorldPositionFollow.h"

#include "engine/ui/CanvasGroup.h"
#include "game/camera/CameraManager.h"

COMPONENT(WorldPositionFollow)

void WorldPositionFollow::SetTargetPosition(Vec3 position) {
    _targetPosition = position;
    _bPlay = true;
    _Update();
}

void WorldPositionFollow::onLateFrame() {
    if (_bPlay) _Update();
}

void WorldPositionFollow::_Update() {
    constexpr float usualFieldOfView = 30, smallest = 0.5f;
    auto cameras = CameraManager::Instance();
    if (!cameras) return;
    Ref<Camera> camera = cameras->mainCamera();
    Vec3 seen = camera->toScreen(_targetPosition);
    transform().setPosition({seen.x, seen.y, 0});
    if (_scaleOn) transform().setLocalScale(clamp(usualFieldOfView / camera->fieldOfView, smallest, 1.f));
    if (_fadeOn) _UpdateFade(seen.z >= _zPositionDistance && camera->fieldOfView > _fovDistance);
}

void WorldPositionFollow::_UpdateFade(bool isSeen) {
    Ref<CanvasGroup> group = get<CanvasGroup>();
    if (!group || std::exchange(_bActive, isSeen) == isSeen) return;
    _seq.kill();
    _seq = fade(group, isSeen ? 1 : 0, 0.3f);
}
