#pragma once

#include "game/camera/GraphicOption.h"
#include "game/framework/Singleton.h"

ENUM(QualityType, Low, Medium, High)

/// How much the device can draw.
class GraphicManager : public Pebblestone::Singleton<GraphicManager> {
public:
    FIELDS(GraphicManager)

    void InfoInit();
    GraphicOption& graphicOption() { return _graphicOption; }

    QualityType GetQualityType() const { return QualityType::Medium; }             // unbuilt
    void QualityChanage(QualityType) {}                                            // unbuilt
    void ChangeSpecialEffect(bool isOn) { _graphicOption.IsSpecialEffect = isOn; } // unbuilt

private:
    GraphicOption _graphicOption;
};
