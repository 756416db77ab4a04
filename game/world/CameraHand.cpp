/*
 * Moves the camera over the ground by touch and wheel. Each frame it gathers the fingers on the
 * land into a grip, follows them or glides on without them, applies the wheel and then places the
 * camera. focus_ and distance_ may run past the limits; shownFocus() and shownDistance() damp them
 * for the picture.
 */
#include "game/world/CameraHand.h"

#include "engine/device/Input.h"
#include "engine/render/Camera.h"
#include "engine/time/Clocks.h"
#include "engine/ui/ScreenEvents.h"
#include "game/shell/CameraManager.h"

COMPONENT(CameraHand)

/// What a change that fades by a factor of e every 1 / `pace` seconds covers in this frame.
static float share(float pace) { return 1 - std::exp(-pace * clocks().delta()); }

/// How far something on a rubber band follows a pull; never as far as `most`.
static float stretched(float pull, float most) { return most * pull / (most + pull); }

void CameraHand::onStart() {
    CameraManager::Instance().mainCamera = get<Camera>();
    Vec3 eye = transform().position(), ahead = transform().forward();
    // Along the line of sight down to the height of `middle`: from 20 above it with ahead.y at
    // -0.5, that is 40. The camera must not look level.
    distance_ = (middle.y - eye.y) / ahead.y;
    focus_ = eye + ahead * distance_;
    CameraManager::Instance().UpdateCameraView();
}

void CameraHand::onFrame() {
    Grip grip = takeGrip();
    grip.fingers ? follow(grip) : glide();
    // Stored only now, as follow() compares the new grip with the old one.
    grip_ = grip;
    turnWheel();
    place();
}

CameraHand::Grip CameraHand::takeGrip() {
    Grip grip;
    for (const Touch& touch : input().touches()) {
        // A finger counts only if it began on the land; one that began on a screen element stays
        // out wherever it slides.
        if (touch.phase == Touch::Phase::Began && !screenEvents().hit(touch.position)) {
            fingers_.push_back(touch.finger);
            grip.isNew = true;
        } else if (touch.over()) {
            grip.isNew |= std::erase(fingers_, touch.finger) > 0;
        }
    }
    grip.fingers = int(fingers_.size());
    for (int finger : fingers_) grip.place += input().touch(finger)->position / float(grip.fingers);
    // Needs the finished midpoint: fingers at x 100 and 300 give place 200 and spread 200.
    for (int finger : fingers_) grip.spread += distance(input().touch(finger)->position, grip.place);
    return grip;
}

void CameraHand::follow(const Grip& grip) {
    if (grip.isNew) {
        // Another set of fingers has another midpoint, so the ground is grabbed anew there; with
        // the old held_ the picture would jump.
        held_ = focus_ + fromFocus(grip.place);
        speed_ = {};
    } else {
        // A spread that grows from 200 to 400 halves the distance. This comes first because
        // fromFocus() depends on it.
        if (grip.spread > 0 && grip_.spread > 0) distance_ *= grip_.spread / grip.spread;
        Vec3 moved = fromFocus(grip_.place) - fromFocus(grip.place);
        speed_ = lerp(speed_, moved / std::max(clocks().delta(), 1e-3f), share(25));
    }
    focus_ = held_ - fromFocus(grip.place);
}

void CameraHand::glide() {
    focus_ += speed_ * clocks().delta();
    speed_ *= 1 - share(4);
    // The offset from the middle is cut to `reach`, so a focus within the limit is not pulled.
    focus_ = lerp(focus_, middle + moveTowards({}, focus_ - middle, reach), share(8));
    distance_ = lerp(distance_, clamp(distance_, nearest, furthest), share(8));
}

void CameraHand::turnWheel() {
    Vec2 pointer = input().pointer();
    if (input().wheel() != 0 && !screenEvents().hit(pointer)) wheel_ += input().wheel();
    float turn = wheel_ * share(12);
    wheel_ -= turn;
    // Taken before the distance changes and used again after it, so the ground under the pointer
    // stays there. One turn leaves 0.85 of the distance, two about 0.72.
    Vec3 under = focus_ + fromFocus(pointer);
    distance_ *= std::pow(0.85f, turn);
    focus_ = under - fromFocus(pointer);
}

void CameraHand::place() {
    Vec3 position = shownFocus() - transform().forward() * shownDistance();
    if (position == transform().position()) return;
    transform().setPosition(position);
    CameraManager::Instance().UpdateCameraView();
}

float CameraHand::shownDistance() const {
    // With nearest at 16, a distance_ of 12 is shown as 14.4.
    if (distance_ < nearest) return nearest - stretched(nearest - distance_, nearest / 6);
    if (distance_ > furthest) return furthest + stretched(distance_ - furthest, furthest / 6);
    return distance_;
}

Vec3 CameraHand::shownFocus() const {
    Vec3 away = focus_ - middle;
    float outside = length(away) - reach;
    return outside > 0 ? middle + normalized(away) * (reach + stretched(outside, reach / 3)) : focus_;
}

/// The way over the ground from the middle of the picture to what is seen at a pixel.
Vec3 CameraHand::fromFocus(Vec2 pixel) const {
    Vec3 ahead = transform().forward(), way = get<Camera>()->rayAt(pixel).direction;
    way.y = std::min(way.y, -0.1f); // no ground is seen above the horizon
    // Both rays are cut at the same depth below the camera, so their difference lies flat.
    return (way * (ahead.y / way.y) - ahead) * shownDistance();
}
