#pragma once

#include "engine/object/Component.h"
#include "engine/render/MeshData.h"

#include <functional>

namespace engine {

struct Solid;

/// Moves by itself: the shapes below it melt into one mesh, up to the next part; parts that look the same share it. The
/// top of a template that holds shapes is always one.
class Part : public Component {
public:
    FIELDS(Part)

    /// The one that an object belongs to while its template is read.
    static Part& around(Object& object);

    struct Look {
        Color color;
        float glow = 0, sway = 0;
        Vec2 uv = {};
    };
    /// Adds a surface that is already posed. `lookAt` tells how it looks at the point of that index.
    void melt(const Solid& solid, bool flat, const std::function<Look(size_t)>& lookAt);

private:
    void onFieldsSet() override;

    std::vector<MeshData> pieces_; ///< while its template is read
};

} // namespace engine
