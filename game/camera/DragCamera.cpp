#include "game/camera/DragCamera.h"

#include "game/camera/Softness.h"
#include "game/camera/TouchManager.h"

static Vec2 clampedTo(const Area& area, Vec2 place) {
    return {clamp(place.x, area.min.x, area.max().x), clamp(place.y, area.min.y, area.max().y)};
}

void DragCamera::EndCamera() {
    CameraMoveBase::EndCamera();
    speed_ = {};
    letGo();
}

void DragCamera::SetCameraData(const CameraMoveData& data) {
    RestAt(data);
    Show(GetCameraDataConversionByThis(data));
}

void DragCamera::RestAt(const CameraMoveData& pose) {
    place_ = before_ = goal_ = pose.cameraPos.xz();
    fov_ = pose.cameraFov;
    isPlayers_ = false;
    beyond_ = {};
    beyondFov_ = 0;
    held_.reset();
    speed_ = {};
}

// What the fingers do

void DragCamera::_OnTouchBegin(TouchType, Vec2 place, Vec2) {
    hasZoomed_ = false;
    from_ = place_;
    if (IsTouchMoveOn()) held_ = groundAt(place);
}

void DragCamera::_OnTouchMove(TouchType, Vec2 place, Vec2 way) {
    if (!IsTouchMoveOn()) return letGo();
    if (!held_) held_ = groundAt(place); // after two fingers, one goes on
    if (length(way) > 0) takeOver();
    if (!hasZoomed_ && TouchManager::Instance()->IsDrag(way)) fov_ = _DraggedFov(fov_);
    follow(place);
}

void DragCamera::_OnTouchEnd(TouchType, Vec2, Vec2 way) { letGo(way); }

void DragCamera::_OnZoom(TouchType type, float scale, Vec2 place) {
    if (!IsTouchMoveOn()) return;
    if (type == TouchType::End) return letGo();
    if (!held_) held_ = groundAt(place);
    takeOver();
    hasZoomed_ = true;
    fov_ = _ZoomedFov(fov_, scale);
    follow(place);
    before_ = place_; // nothing glides on after a zoom
}

/// From here on the limits count, and nothing jumps for that.
void DragCamera::takeOver() {
    if (std::exchange(isPlayers_, true)) return;
    beyondFov_ = fov_ - clamp(fov_, limitZoomFov.x, limitZoomFov.y);
    fov_ -= beyondFov_;
    beyond_ = place_ - clampedTo(_CamPosLimits(fov_), place_);
    place_ = before_ = from_ = place_ - beyond_;
}

/// Moves so that the held ground is seen there. The camera rises and turns on its way, so that takes a few steps.
void DragCamera::follow(Vec2 touch) {
    for (int step = 0; step < 5; step++) place_ += (*held_ - groundAt(touch)).xz();
}

/// Settles once where it comes to rest. `way` is that of a single finger.
void DragCamera::letGo(Vec2 way) {
    if (!held_) return;
    held_.reset();
    const Vec2 end = place_ + speed_ / moveSpeed;
    constexpr float nudge = 2.5f;
    const bool isAside = std::abs(way.x) > std::abs(way.y) && std::abs(place_.x - from_.x) > nudge;
    goal_ = _Rest(end, isAside ? end.x - from_.x : 0);
}

// What goes on by itself

void DragCamera::Execute(float elapsed) {
    if (!IsTouchMoveOn()) return;
    if (held_)
        speed_ = lerp(speed_, (place_ - before_) / std::max(elapsed, 1e-3f), shareOf(elapsed, 25));
    else if (isPlayers_)
        glide(elapsed);
    before_ = place_;
    CameraMoveData pose = Aim();
    if (pose.cameraPos != transform().position() || pose.cameraFov != mainCamera().fieldOfView) Show(pose);
}

void DragCamera::glide(float elapsed) {
    // A spring that never swings back: it sets out as fast as the finger was.
    const Vec2 goal = clampedTo(_CamPosLimits(_ShownFov(fov_)), goal_), off = place_ - goal;
    const Vec2 pull = speed_ + off * moveSpeed;
    const float left = 1 - shareOf(elapsed, moveSpeed);
    place_ = goal + (off + pull * elapsed) * left;
    speed_ = (speed_ - pull * (moveSpeed * elapsed)) * left;
    fov_ = _SettledFov(fov_, elapsed);
    beyond_ *= 1 - shareOf(elapsed, moveSpeed);
    beyondFov_ *= 1 - shareOf(elapsed, zoomSpeed);
}

// Where that leads

CameraMoveData DragCamera::poseAt(Vec2 place) const {
    place += beyond_;
    float fov = isPlayers_ ? _ShownFov(fov_) + beyondFov_ : fov_;
    return GetCameraDataConversionByThis({{place.x, transform().position().y, place.y}, transform().angles(), fov});
}

Vec2 DragCamera::shownPlace() const {
    if (!isPlayers_) return place_;
    const Area area = _CamPosLimits(_ShownFov(fov_));
    return {stretched(place_.x, area.min.x, area.max().x, bounceSensitivity),
            stretched(place_.y, area.min.y, area.max().y, bounceSensitivity)};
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
