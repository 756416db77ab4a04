#pragma once

#include "engine/object/Component.h"

namespace engine {

/// Shows one of the objects below its own, by how large they are seen: the first, which is the finest, near the camera,
/// the next ones further off, and in the end none.
class DetailLevels : public Component {
public:
    FIELDS(DetailLevels, height, shares)

    float height = 1;          ///< of the object, in its own units
    std::vector<float> shares; ///< of the picture's height that it must fill to be seen, for each object below

    /// The object below that is shown when it fills that share; beyond the last when none is.
    size_t levelAt(float share) const;

protected:
    void onLateFrame() override;
};

} // namespace engine
