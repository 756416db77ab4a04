#pragma once

#include "engine/render/Camera.h"
#include "engine/ui/RawImage.h"

namespace engine {

/// What a camera sees, as a picture on a screen: a model in a window, between what lies behind and above it. The camera
/// needs a transparent background, and layers that no other camera draws.
class CameraView : public RawImage {
public:
    FIELDS(CameraView, camera)
    OptionalRef<Camera> camera; ///< code may give it later

protected:
    void onLateFrame() override;
};

} // namespace engine
