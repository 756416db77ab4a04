#pragma once

#include "game/camera/GraphicOption.h"
#include "game/framework/Singleton.h"

class QualityMaterial;

/// How much the device is asked to draw.
class GraphicManager : public Pebblestone::Singleton<GraphicManager> {
public:
    FIELDS(GraphicManager)

    void InfoInit();
    GraphicOption& graphicOption() { return _graphicOption; }
    QualityType GetQualityType() const { return _qualityType; }
    void QualityChanage(QualityType type);
    void ChangeSpecialEffect(bool isSpecialEffect) { _graphicOption.ApplySpecialEffects(isSpecialEffect); }

    void AddQualityMaterial(QualityMaterial& prop);
    void RemoveQualityMaterial(QualityMaterial& prop);
    /// Lets only the props look as in that quality.
    void MaterialChange(QualityType type);

private:
    void _QualityTypeInit();

    GraphicOption _graphicOption;
    QualityType _qualityType = QualityType::Medium;
    std::vector<Ref<QualityMaterial>> _qualityMaterials;
};
