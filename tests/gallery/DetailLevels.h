#pragma once

#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/ui/Text.h"

/// Tells how large things are seen, and with how many of their triangles they are drawn at that size.
class DetailLevels : public engine::Component {
public:
    FIELDS(DetailLevels, camera, things)

protected:
    void onFrame() override;

private:
    float GetRelativeHeight(const engine::Object& thing) const; ///< of the picture's
    int GetVisibleLOD(const engine::MeshRenderer& part) const;  ///< 0 has all triangles

    engine::Ref<engine::Camera> camera;
    std::vector<engine::Ref<engine::Object>> things;
};
