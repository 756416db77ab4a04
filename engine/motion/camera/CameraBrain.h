#pragma once

#include "engine/motion/camera/CameraBlend.h"
#include "engine/motion/camera/VirtualCamera.h"
#include "engine/render/Camera.h"

namespace engine {

/// Lets the camera on its object see what virtual cameras say: of those that stand beside it or below its parent that
/// with the highest priority, among equal ones the one shown last. While there is none the camera stays as it is.
class CameraBrain : public Component {
public:
    FIELDS(CameraBrain, blend)

    /// The first that fits is taken: <blend from="far" to="near" seconds="2"/>. Without any it is one second.
    std::vector<CameraBlend> blend;

    /// Looks through this one whatever the priorities, until told otherwise by none.
    void take(Ref<VirtualCamera> camera, CameraBlend blend);

protected:
    void onLateFrame() override;

private:
    Ref<VirtualCamera> choose() const;
    CameraBlend blendTo(const VirtualCamera& next) const;
    void goOver(VirtualCamera& next);
    View look(float aspect);

    Ref<VirtualCamera> live_, before_;
    std::optional<View> left_; ///< the view from which it is on its way
    View view_;
    CameraBlend blending_;
    float onWay_ = 0; ///< seconds

    struct Order {
        Ref<VirtualCamera> camera;
        CameraBlend blend;
    } order_;
};

} // namespace engine
