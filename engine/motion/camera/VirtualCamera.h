#pragma once

#include "engine/motion/Spline.h"
#include "engine/motion/camera/View.h"
#include "engine/object/Object.h"

namespace engine {

/// One way to look at the world. The CameraBrain of the real camera looks as that one does that has the highest
/// priority of all that are shown. A virtual camera stands where its object stands, or moves by one of the rules
/// below while it is looked through.
class VirtualCamera : public Component {
public:
    FIELDS(VirtualCamera, priority, fieldOfView, sway, follow, offset, path, way, group, room, lookAt, damping, taken,
           reached)

    int priority = 0;
    float fieldOfView = 30;
    float sway = 0; ///< degrees, as if somebody held it

    // Where it stands
    OptionalRef<Object> follow; ///< with this object, `offset` away from it along the axes of the world
    Vec3 offset;
    std::vector<Vec3> path; ///< or on a smooth line through these points of its parent,
    float way = 0;          ///< after this share of it
    /// Or where all children of this object that are shown fit into the picture, with some room around each.
    OptionalRef<Object> group;
    float room = 1;

    OptionalRef<Object> lookAt; ///< what stands where it stands itself it looks along with
    float damping = 0;          ///< seconds that it takes to catch up

    Event<> taken;   ///< it is looked through from now on
    Event<> reached; ///< the way from the one before is over

    /// Goes where it should be by now. `aspect` is the width of the picture by its height.
    View move(float aspect);

    /// All that are shown, that which was shown last at the end.
    static const std::vector<Ref<VirtualCamera>>& shown();

protected:
    void onFieldsSet() override { line_ = Spline::through(path); }
    void onEnable() override;
    void onDisable() override;

private:
    Vec3 wantedPosition(float aspect) const;
    Vec3 positionFor(const Object& group, float aspect) const;

    Spline line_;
    int movedIn_ = -1; ///< frame
};

} // namespace engine
