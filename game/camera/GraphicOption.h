#pragma once

#include "engine/fields/EnumType.h"

#include <string>

/// Bits, and the three sets of them that a player chooses from.
ENUM(GraphicOptionFlag, QualityLow = 0, QualityMedium = 1, QualityHigh = 2, Frame30 = 4, Frame45 = 8, Frame60 = 16,
     Vignette = 32, Tonemapping = 64, WhiteBalance = 128, DepthOfField = 256, None = 512, Low = 328, Medium = 337,
     High = 338)
ENUM(QualityType, None = -1, Low = 0, Medium = 1, High = 2)

/// How the player wants the world to be drawn. It is kept on the device.
class GraphicOption {
public:
    GraphicOptionFlag GraphicFlag = GraphicOptionFlag::Medium;
    bool IsSpecialEffect = false;

    /// At the very first start it takes what suits the device.
    void LoadOption();
    void OnChangeGraphicQuality(GraphicOptionFlag type) { GraphicFlag = type; }
    // Each keeps the choice, and lets it take effect.
    void ApplyGraphicSetting();
    void ApplySpecialEffects(bool isSpecialEffect);

    bool HasGraphicOption(GraphicOptionFlag option) const { return (int(GraphicFlag) & int(option)) == int(option); }
    /// Only the lowest quality saves on that, and not even it with special effects.
    bool SmoothsEdges() const;

    static GraphicOptionFlag RecommendedFor(const std::string& model, int megabytes);
    static bool IsTooOldForBokeh(const std::string& system);

private:
    GraphicOptionFlag _GetRecommendGraphicSetting();
    void _UpdateGraphicOption();

    float _targetFrameRate = 60;
};
