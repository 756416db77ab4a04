#pragma once

#include "engine/motion/camera/CameraBrain.h"
#include "engine/motion/timeline/ClipTrack.h"

namespace engine {

struct CameraClip : TrackClip {
    Ref<VirtualCamera> camera;
    Ease ease = Ease::InOutSine;
    FIELDS(CameraClip, camera, ease)
};

/// Lets a real camera look through one virtual camera after another. `fadeIn` is how long the view goes over to the
/// next; without it there is a cut. A camera with a path rides along it while its clip lasts.
class CameraTrack : public ClipTrack<CameraClip> {
public:
    FIELDS(CameraTrack, target, clip)

    OptionalRef<CameraBrain> target;

    void show(double time) override;
    void release() override;

protected:
    void onFieldsSet() override;
};

} // namespace engine
