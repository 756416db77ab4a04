#include "game/camera/DragCamera.h"

#include "game/camera/Softness.h"
#include "game/camera/TouchManager.h"

static Vec2 clampedTo(const Area& area, Vec2 place) {
    return {clamp(place.x, area.min.x, area.max().x), clamp(place.y, area.min.y, area.max().y)};
}

void DragCamera::EndCamera() {
    CameraMoveBase::EndCamera();
    held_.reset();
    speed_ = {};
}

void DragCamera::SetCameraData(const CameraMoveData& data) {
    place_ = before_ = data.cameraPos.xz();
    fov_ = data.cameraFov;
    held_.reset();
    speed_ = {};
    Show(GetCameraDataConversionByThis(data));
}

// What the fingers do

void DragCamera::_OnTouchBegin(TouchType, Vec2 place, Vec2) {
    if (IsTouchMoveOn()) held_ = groundAt(place);
}

void DragCamera::_OnTouchMove(TouchType, Vec2 place, Vec2) {
    if (!IsTouchMoveOn()) return;
    if (!held_) held_ = groundAt(place); // after two fingers, one goes on
    follow(place);
}

void DragCamera::_OnTouchEnd(TouchType, Vec2, Vec2) { held_.reset(); }

void DragCamera::_OnZoom(TouchType type, float scale, Vec2 place) {
    if (!IsTouchMoveOn()) return;
    if (type == TouchType::End) return held_.reset();
    if (!held_) held_ = groundAt(place);
    fov_ = zoomed(fov_, scale);
    follow(place);
    before_ = place_; // nothing glides on after a zoom
}

/// Moves so that the held ground is seen there. The camera rises and turns on its way, so that takes a few steps.
void DragCamera::follow(Vec2 touch) {
    for (int step = 0; step < 5; step++) place_ += (*held_ - groundAt(touch)).xz();
}

// What goes on by itself

void DragCamera::Execute(float elapsed) {
    if (!IsTouchMoveOn()) return;
    if (held_)
        speed_ = lerp(speed_, (place_ - before_) / std::max(elapsed, 1e-3f), shareOf(elapsed, 25));
    else
        glide(elapsed);
    before_ = place_;
    moveCamera();
}

void DragCamera::glide(float elapsed) {
    constexpr float friction = 4, pull = 8;
    place_ += speed_ * (shareOf(elapsed, friction) / friction);
    speed_ *= 1 - shareOf(elapsed, friction);
    place_ = lerp(place_, clampedTo(camPosLimits(shownFov()), place_), shareOf(elapsed, pull));
    auto [nearest, widest] = limitZoomFov();
    fov_ = lerp(fov_, clamp(fov_, nearest, widest), shareOf(elapsed, pull));
}

void DragCamera::moveCamera() {
    CameraMoveData pose = poseAt(shownPlace());
    if (pose.cameraPos == transform().position() && pose.cameraFov == mainCamera().fieldOfView) return;
    Show(pose);
}

// Where that leads

CameraMoveData DragCamera::poseAt(Vec2 place) const {
    return GetCameraDataConversionByThis(
        {{place.x, transform().position().y, place.y}, transform().angles(), shownFov()});
}

float DragCamera::shownFov() const {
    auto [nearest, widest] = limitZoomFov();
    return stretched(fov_, nearest, widest, (fov_ < nearest ? nearest : widest) / 6);
}

Vec2 DragCamera::shownPlace() const {
    constexpr float most = 6;
    Area area = camPosLimits(shownFov());
    return {stretched(place_.x, area.min.x, area.max().x, most), stretched(place_.y, area.min.y, area.max().y, most)};
}

/// What would be seen there if there were no limits.
Vec3 DragCamera::groundAt(Vec2 touch) const {
    CameraMoveData pose = poseAt(place_);
    Vec2 pixels = mainCamera().pixels(), middle = TouchManager::screen / 2;
    float up = std::tan(pose.cameraFov * degrees / 2);
    Vec2 off = (touch - middle) / middle * Vec2{up * pixels.x / pixels.y, up};
    Vec3 way = pose.rotation() * Vec3{off.x, off.y, 1};
    way.y = std::min(way.y, -0.1f); // no ground is seen above the horizon
    return pose.cameraPos - way * (pose.cameraPos.y / way.y);
}
