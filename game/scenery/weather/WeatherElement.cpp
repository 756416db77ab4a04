/*
 * Readies the effect's pool ahead of its first use, and mixes the colours of two weathers for a
 * change.
 */
#include "game/scenery/weather/WeatherElement.h"

#include "game/framework/pool/InstancePoolManager.h"

void WeatherElement::PrepareResource() const {
    if (effectPrefab) InstancePoolManager::Instance().RegistPool(effectPrefab, 1, 1);
}

WeatherElement WeatherElement::Towards(const WeatherElement& other, float share) const {
    using Self = WeatherElement;
    WeatherElement mixed;
    // A new gradient must be named here too, or it stays at its default during a change. Type and
    // effect are not carried over.
    for (ColorGradient Self::*colors : {&Self::directionalLightColor, &Self::ambientColor, &Self::groundColor,
                                        &Self::fogColor, &Self::waterShallowColor, &Self::waterDeapColor})
        mixed.*colors = UtilGradient::Lerp(this->*colors, other.*colors, share);
    return mixed;
}
