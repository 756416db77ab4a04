#pragma once

#include "engine/math/Color.h"
#include "engine/math/Mat4.h"
#include "engine/render/GpuHandle.h"

#include <map>
#include <span>
#include <string>
#include <string_view>

namespace engine {

class Texture;

/// A small program of the graphics chip. The sources are GLSL ES 3.00 without the lines for version and precision.
class Shader {
public:
    /// Throws an Error with the shader's name and the compiler's words.
    Shader(std::string name, std::string_view vertexSource, std::string_view fragmentSource);

    /// What is drawn next is drawn with this.
    void use() const;

    // Values of uniforms, for the shader in use. A name that the shader doesn't have is no fault: the compiler drops
    // those that change nothing.
    void set(std::string_view uniform, float value) const;
    void set(std::string_view uniform, int value) const;
    void set(std::string_view uniform, Vec2 value) const;
    void set(std::string_view uniform, Vec3 value) const;
    void set(std::string_view uniform, Vec4 value) const;
    void set(std::string_view uniform, Color value) const; ///< as it is, a vec4
    void set(std::string_view uniform, const Mat4& value) const;
    void set(std::string_view uniform, std::span<const Vec4> values) const; ///< an array of vec4
    void set(std::string_view uniform, const Texture& texture) const;

private:
    struct Uniform {
        int location;
        int unit; ///< of a sampler
    };
    void build() const;
    const Uniform& find(std::string_view name) const;

    std::string name_, vertexSource_, fragmentSource_;
    mutable GpuHandle handle_;
    mutable std::map<std::string, Uniform, std::less<>> uniforms_;
};

} // namespace engine
