#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/fields/Name.h"
#include "engine/math/Color.h"
#include "engine/render/Texture.h"

#include <vector>

namespace engine {

/// How a surface looks. A value: to change the look of one thing, change a copy and set it.
class Material {
public:
    FIELDS(Material, color, glow, texture, surface)

    Material(Color color = white)
        : color(color) {}

    Color color;            ///< times the colours of the mesh; with an alpha below 1 one sees through it
    float glow = 0;         ///< how strongly it shines by itself
    Asset<Texture> texture; ///< times the colour
    /// A surface with a shader of its own: the name of a file in `shaders/`, such as `sea`.
    Name surface;

    // Values for such a shader, which finds them as uniforms. One that was never set is zero.
    void set(Name name, float value) { slot(name) = {value, 0, 0, 0}; }
    void set(Name name, Color value) { slot(name) = {value.r, value.g, value.b, value.a}; }

    struct Value {
        Name name;
        Vec4 value;
        bool operator==(const Value&) const = default;
    };
    const std::vector<Value>& values() const { return values_; }

    bool operator==(const Material&) const = default;

private:
    Vec4& slot(Name name);
    std::vector<Value> values_;
};

} // namespace engine
