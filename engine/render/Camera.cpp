/*
 * Makes view and projection matrices from the object's pose and the lens, and uses them to go from
 * the world to pixels and back. Sizes come from the render target or, without one, the window.
 */
#include "engine/render/Camera.h"

#include "engine/device/Window.h"
#include "engine/render/RenderTarget.h"
#include "engine/render/Renderer.h"

namespace engine {

COMPONENT(Camera)

void Camera::onEnable() { renderer().add(*this); }
void Camera::onDisable() { renderer().remove(*this); }

Vec2 Camera::pixels() const { return target_ ? target_->size() : window().size(); }

// The object's scale is left out, so it doesn't stretch the picture.
Mat4 Camera::view() const { return Mat4::pose(transform().position(), transform().rotation(), {1, 1, 1}).inverse(); }

Mat4 Camera::projection() const {
    Vec2 size = pixels();
    float aspect = size.x / size.y, up = height / 2;
    return orthographic ? Mat4::orthographic(-up * aspect, up * aspect, -up, up, near, far)
                        : Mat4::perspective(fieldOfView, aspect, near, far);
}

Vec3 Camera::toScreen(Vec3 point) const {
    Vec3 ahead = view().point(point);
    Vec4 seen = projection().project(ahead);
    return {(Vec2{seen.x, seen.y} * 0.5f + Vec2{0.5f, 0.5f}) * pixels(), ahead.z};
}

float Camera::shareOfPicture(Vec3 place, float height) const {
    if (orthographic) return height / this->height;
    // Held at near or more, so a place at the camera doesn't divide by zero. At 90 degrees, height
    // 1 seen from 5 away fills a tenth.
    float away = std::max(distance(place, transform().position()), near);
    return height / (2 * std::tan(fieldOfView / 2 * degrees) * away);
}

Ray Camera::rayAt(Vec2 pixel) const {
    Vec2 place = pixel / pixels() * 2 - Vec2{1, 1};
    Mat4 toWorld = (projection() * view()).inverse();
    // Both ends of the depth range are taken back to the world, which works for either projection;
    // the ray starts at the near end.
    Vec4 from = toWorld.project({place, -1}), to = toWorld.project({place, 1});
    Vec3 origin{from.x, from.y, from.z};
    return {origin, normalized(Vec3{to.x, to.y, to.z} - origin)};
}

} // namespace engine
