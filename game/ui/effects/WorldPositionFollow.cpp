/*
 * Projects a stored world point onto the display and moves the object there, in the tick and again
 * in the late frame. SetTargetPosition switches this on and RemoveTarget off. _WithinReach may
 * shift the place to keep the first active control clear of bars and buttons, while scale and fade
 * are brought up to date in the tick alone.
 */
#include "game/ui/effects/WorldPositionFollow.h"

#include "game/camera/CameraManager.h"
#include "game/camera/PlaceCameraData.h"
#include "game/ui/GlobalFactor.h"
#include "game/ui/effects/TapArea.h"

COMPONENT(WorldPositionFollow)

static Camera& mainCamera() { return *CameraManager::Instance()->mainCamera(); }

void WorldPositionFollow::onCreate() {
    _controls = object().findAll<Control>();
    _canvasGroup = get<CanvasGroup>();
    // This matches _bActive, which starts false, so the first tick that finds it in view fades it
    // in.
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
    transform().setPosition(seen.z > 0 ? Vec3{_WithinReach(seen.xy()), 0} : outOfSight);
}

/// All the way up is too far to look each frame.
Ref<TapArea> WorldPositionFollow::_Area() {
    // Finding none is remembered as well; only another parent starts a new search.
    if (_areaSoughtFrom != object().parent()) {
        _areaSoughtFrom = object().parent();
        _area = object().findAbove<TapArea>();
    }
    return _area;
}

Ref<Object> WorldPositionFollow::_Kept() const {
    auto control = std::ranges::find_if(_controls, [](auto& one) { return one && one->object().active(); });
    return control == _controls.end() ? nullptr : &(*control)->object();
}

/// It waits at the edge of the area while what it follows lies under a bar or just beyond the display, and is gone soon
/// after that: nobody can tap what is half below a bar.
Vec2 WorldPositionFollow::_WithinReach(Vec2 seen) {
    auto kept = _Kept();
    auto area = kept ? _Area() : nullptr;
    if (!area) return seen;
    const Area own = kept->transform().screenArea();
    const Vec2 here = transform().position().xy(), display = mainCamera().pixels();
    const Area free = area->freeFor({own.min + seen - here, own.size});
    // These limit the object's position, not the corner of the part: here - own.min is how far the
    // two lie apart. With free.min 50, here 200 and own.min 180, least is 70.
    const Vec2 least = free.min + here - own.min, most = free.max() + here - own.max(), spare = own.size / 2.f;
    // Once the point is more than half the part's size beyond the display, the limit gives way by
    // 20 for each further pixel. With least 60 and spare 40, a point at -30 is held at 60; at -42
    // the limit is 20, and at -50 it is -140, so the object follows the point out.
    auto left = [](float beyond, float spare) { return 20 * std::max(beyond - spare, 0.f); };
    auto within = [&](float at, float least, float most, float end, float spare) {
        // If the part is larger than the free room, the upper limit wins, as it is applied last.
        return std::min(std::max(at, least - left(-at, spare)), most + left(at - end, spare));
    };
    return {within(seen.x, least.x, most.x, display.x, spare.x), within(seen.y, least.y, most.y, display.y, spare.y)};
}

void WorldPositionFollow::_UpdateScale() {
    if (_scaleOffset == 0) return;
    const GlobalFactor& factors = GlobalFactor::Instance();
    float usual = CameraManager::Instance()->CurrentPlaceCameraData().cameraBaseData.cameraFov;
    // With a usual angle of 40 and a present one of 50 the scale is 0.8, if the limits allow it.
    float scale = clamp(usual / mainCamera().fieldOfView, factors.FollowUIScaleMinValue, factors.FollowUIScaleMaxValue);
    transform().setLocalScale({scale, scale, 1});
}

void WorldPositionFollow::_UpdateFade() {
    if (!_canvasGroup || !_fadeOn) return;
    const Camera& camera = mainCamera();
    float zDistance = _targetPosition.z - camera.transform().position().z, fov = camera.fieldOfView;
    // The distance counts along the world's z axis. With the defaults a distance of exactly 20
    // passes, but an angle of exactly 20 does not.
    bool isSeen = zDistance + fov >= GlobalFactor::Instance().DefalutCameraAlphaValue &&
                  zDistance >= _zPositionDistance && fov > _fovDistance;
    if (std::exchange(_bActive, isSeen) == isSeen) return;
    _seq.kill();
    _seq = fade(_canvasGroup, isSeen ? 1 : 0, 0.3f);
}
