#include "game/ui/effects/WorldPositionFollow.h"

#include "game/camera/CameraManager.h"
#include "game/camera/PlaceCameraData.h"
#include "game/ui/GlobalFactor.h"

COMPONENT(WorldPositionFollow)

static Camera& mainCamera() { return *CameraManager::Instance()->mainCamera(); }

void WorldPositionFollow::onCreate() {
    _canvasGroup = get<CanvasGroup>();
    if (_canvasGroup && _fadeOn) _canvasGroup->setAlpha(0);
}

void WorldPositionFollow::Execute(float) {
    if (!_bPlay || !CameraManager::Instance()) return;
    _UpdateScale();
    _UpdatePosition();
    _UpdateFade();
}

void WorldPositionFollow::onLateFrame() {
    if (_bPlay) _Place();
}

void WorldPositionFollow::ReturnObject(Object& parent) {
    IPoolObject::ReturnObject(parent);
    RemoveTarget();
}

void WorldPositionFollow::_Place() {
    if (!CameraManager::Instance()) return;
    constexpr Vec3 outOfSight{-10000, -10000, 0}; // what lies behind the camera would be seen mirrored
    Vec3 seen = mainCamera().toScreen(_targetPosition);
    transform().setPosition(seen.z > 0 ? Vec3{seen.x, seen.y, 0} : outOfSight);
}

void WorldPositionFollow::_UpdateScale() {
    if (_scaleOffset == 0) return;
    const GlobalFactor& factors = GlobalFactor::Instance();
    float usual = CameraManager::Instance()->CurrentPlaceCameraData().cameraBaseData.cameraFov;
    float scale = clamp(usual / mainCamera().fieldOfView, factors.FollowUIScaleMinValue, factors.FollowUIScaleMaxValue);
    transform().setLocalScale({scale, scale, 1});
}

void WorldPositionFollow::_UpdateFade() {
    if (!_canvasGroup || !_fadeOn) return;
    const Camera& camera = mainCamera();
    float zDistance = _targetPosition.z - camera.transform().position().z, fov = camera.fieldOfView;
    bool isSeen = zDistance + fov >= GlobalFactor::Instance().DefalutCameraAlphaValue &&
                  zDistance >= _zPositionDistance && fov > _fovDistance;
    if (std::exchange(_bActive, isSeen) == isSeen) return;
    _seq.kill();
    _seq = fade(_canvasGroup, isSeen ? 1 : 0, 0.3f);
}
