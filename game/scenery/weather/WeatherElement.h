#pragma once

#include "engine/template/Template.h"
#include "game/data/Enumerations.h"
#include "game/scenery/weather/ColorGradient.h"

/// The colours of one weather, from full day to full night.
struct WeatherElement {
    DefsValue::WeatherType weatherType{};
    ColorGradient directionalLightColor, ambientColor, groundColor, fogColor, waterShallowColor, waterDeapColor;
    engine::Asset<engine::Template> effectPrefab; ///< a WeatherEffect
    FIELDS(WeatherElement, weatherType, directionalLightColor, ambientColor, groundColor, fogColor, waterShallowColor,
           waterDeapColor, effectPrefab)

    void PrepareResource() const;
    /// A mix after that share of the way from this to the other.
    WeatherElement Towards(const WeatherElement& other, float share) const;
};
