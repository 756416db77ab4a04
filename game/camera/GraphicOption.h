#pragma once

#include "engine/fields/EnumType.h"

/// Bits, and the three sets of them that a player chooses from.
ENUM(GraphicOptionFlag, QualityLow = 0, QualityMedium = 1, QualityHigh = 2, Frame30 = 4, Frame45 = 8, Frame60 = 16,
     Vignette = 32, Tonemapping = 64, WhiteBalance = 128, DepthOfField = 256, None = 512, Low = 328, Medium = 337,
     High = 338)

/// How the player wants the world to be drawn.
struct GraphicOption {
    GraphicOptionFlag GraphicFlag = GraphicOptionFlag::Medium;
    bool IsSpecialEffect = false;

    bool HasGraphicOption(GraphicOptionFlag option) const { return (int(GraphicFlag) & int(option)) == int(option); }
};
