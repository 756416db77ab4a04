#include "engine/shape/Hill.h"

#include "engine/fields/Error.h"

namespace engine {

COMPONENT(Hill)

float Hill::part(Vec2 point) const { return smooth(1 - inverseLerp(flat, 1, length((point - at) / radius))); }

/// Land takes its hills when it is read.
void Hill::onRead() { throw Error("there is no land before it"); }

} // namespace engine
