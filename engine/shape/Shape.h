#pragma once

#include "engine/content/Palette.h"
#include "engine/object/Component.h"
#include "engine/shape/Solid.h"

#include <optional>

namespace engine {

class Part;

/// A primitive of which props and animals are made. Templates alone hold shapes: while one is read, each shape melts
/// into the part around it and is gone. README.md beside this file lists them.
class Shape : public Component {
public:
    FIELDS(Shape, color_, top_, shade_, flat_, glow_, sway_, rough_, seed_, sides_)

protected:
    /// Its surface around the object's place.
    virtual Solid build() const = 0;
    /// How many corners a circle of that radius needs to look round.
    int sides(float radius) const;
    /// How many steps a quarter of that roundness needs, as balls and rounded edges count it.
    int steps(float radius) const;

private:
    void onRead() final;
    void roughen(Solid& solid, Vec3 place) const;
    void melt(const Solid& solid, Part& part) const;

    PaletteColor color_;
    std::optional<PaletteColor> top_; ///< what the colour turns into towards the upper end
    float shade_ = 0.12f;             ///< how much darker the lower end is
    bool flat_ = false;               ///< shows its triangles
    float glow_ = 0;
    float sway_ = 0;  ///< how far the wind moves the upper end
    float rough_ = 0; ///< how far points stray, of their distance from the middle
    int seed_ = 0;    ///< another number, another stone
    int sides_ = 0;   ///< corners of its circles; 0: as many as its size needs

    float scale_ = 1; ///< in the part
};

} // namespace engine
