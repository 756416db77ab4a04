/*
 * Keeps the list of enabled virtual cameras and works out where one should be. move goes from the
 * present pose of the transform towards the wanted one and writes the result back, so the
 * transform itself carries the damping from frame to frame.
 */
#include "engine/motion/camera/VirtualCamera.h"

#include "engine/math/Bounds.h"
#include "engine/object/Link.h"
#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(VirtualCamera)

static std::vector<Ref<VirtualCamera>>& all() {
    static auto& all = *new std::vector<Ref<VirtualCamera>>; // outlives every other static
    return all;
}
const std::vector<Ref<VirtualCamera>>& VirtualCamera::shown() { return all(); }
void VirtualCamera::onEnable() { all().push_back(this); }
void VirtualCamera::onDisable() { std::erase(all(), this); }

View VirtualCamera::move(float aspect) {
    // Frames since the last move: 1 when looked through without a break, more after a pause, which
    // then skips the damping.
    int unseen = clocks().frame() - std::exchange(movedIn_, clocks().frame());
    float share = 1; // one that was not looked through has nothing to catch up with
    // A hundredth of the gap is left after `damping` seconds at any frame rate: with damping 1,
    // two steps of 0.5 cover 0.9 each and leave 0.01.
    if (damping > 0 && unseen <= 1) share = 1 - std::pow(0.01f, clocks().delta() / damping);

    Transform& t = transform();
    // Placed first, as the direction to lookAt is measured from the new position.
    t.setPosition(lerp(t.position(), wantedPosition(aspect), share));
    if (lookAt) {
        const Transform& seen = lookAt->transform();
        Vec3 way = seen.position() - t.position();
        t.setRotation(slerp(t.rotation(), length(way) > 1e-3f ? Quat::look(way) : seen.rotation(), share));
    }
    return {t.position(), t.rotation(), fieldOfView, sway};
}

// The first rule that is set wins: follow, path, group. With none it stays where it is.
Vec3 VirtualCamera::wantedPosition(float aspect) const {
    if (follow) return follow->transform().position() + offset;
    if (!path.empty()) {
        Vec3 point = line_.at(way);
        return object().parent() ? object().parent()->transform().toWorld(point) : point;
    }
    return group ? positionFor(*group, aspect) : transform().position();
}

/// Straight back from the middle of the group, until a ball around it fits.
Vec3 VirtualCamera::positionFor(const Object& group, float aspect) const {
    Bounds places;
    for (const Object* child : group.children())
        if (child->active()) places.add(child->transform().position());
    if (places.empty()) return transform().position();
    // Half the angle of the narrower side: in an upright picture, aspect below 1, the width
    // decides.
    float up = std::tan(fieldOfView / 2 * degrees), narrow = std::atan(up * std::min(aspect, 1.f));
    // Sine, not tangent, as the edges of the picture touch the ball: radius 2 at 30 degrees needs
    // a distance of 4.
    float distance = (length(places.size()) / 2 + room) / std::sin(narrow);
    return places.center() - transform().forward() * distance;
}

} // namespace engine
