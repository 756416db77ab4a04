#include "engine/shape/Shape.h"

namespace engine {

/// An outline, seen from the front and counter-clockwise, made thick.
class Prism : public Shape {
public:
    FIELDS(Prism, outline, depth, round, curved)
    std::vector<Vec2> outline;
    float depth = 0.1f;
    float round = 0;     ///< radius of its front and back edges
    bool curved = false; ///< a curve through its points

private:
    Solid build() const override {
        if (outline.size() < 3) throw Error("an outline has at least three points");
        return prism(curved ? curveThrough(outline, 5, true) : outline, depth, round, 2);
    }
};
COMPONENT(Prism)

} // namespace engine
