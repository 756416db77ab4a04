/*
 * Chooses the material of a mesh by the quality, once at creation, and stays listed with the
 * GraphicManager until it is destroyed.
 */
#include "game/camera/QualityMaterial.h"

#include "engine/render/MeshRenderer.h"
#include "game/camera/GraphicManager.h"

COMPONENT(QualityMaterial)

void QualityMaterial::onCreate() {
    MaterialChange(GraphicManager::Instance().GetQualityType());
    GraphicManager::Instance().AddQualityMaterial(*this);
}

void QualityMaterial::onDestroy() {
    if (GraphicManager::CheckInstance()) GraphicManager::Instance().RemoveQualityMaterial(*this);
}

void QualityMaterial::MaterialChange(QualityType type) {
    Ref<MeshRenderer> mesh = get<MeshRenderer>();
    // With two materials, type 1 takes the second and type 2 falls back to the first.
    if (mesh && !materials.empty()) mesh->setMaterial(materials[size_t(type) < materials.size() ? size_t(type) : 0]);
}
