#pragma once

#include "engine/render/Material.h"
#include "game/Engine.h"
#include "game/camera/GraphicOption.h"

/// Gives the mesh on its object a cheaper surface in a lower quality.
class QualityMaterial : public Component {
public:
    FIELDS(QualityMaterial, materials)

    std::vector<Material> materials; ///< from low to high; the first stands in for those that are missing

    void MaterialChange(QualityType type);

private:
    void onCreate() override;
    void onDestroy() override;
};
