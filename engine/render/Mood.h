#pragma once

#include "engine/object/Component.h"
#include "engine/render/Surroundings.h"

namespace engine {

/// A time of the day or a kind of weather: surrounds the world from the moment its object is shown. With its sun, a
/// light, on the same object, showing one mood and hiding the others changes everything.
class Mood : public Component {
public:
    FIELDS(Mood, surroundings)
    Surroundings surroundings;

protected:
    void onEnable() override;
};

} // namespace engine
