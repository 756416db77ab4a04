/*
 * Turns two GLSL texts into a linked program and hands it values by name. The constructor builds
 * at once, and use() builds again whenever the handle is empty. Building compiles both stages,
 * links them and then lists the active uniforms, so that set() finds a location in a map without
 * asking the driver. Values go to the program that is current, so use() has to come before set().
 */
#include "engine/render/Shader.h"

#include "engine/fields/Error.h"
#include "engine/render/Texture.h"

#include <GLES3/gl3.h>

namespace engine {

static unsigned compile(const std::string& name, unsigned kind, std::string_view source) {
    // The version must stand before all other code, so this goes in front. Fragment shaders have
    // no default precision for float, and shadow samplers have none in either stage.
    static constexpr std::string_view head = "#version 300 es\n"
                                             "precision highp float;\n"
                                             "precision highp int;\n"
                                             "precision highp sampler2DShadow;\n";
    unsigned shader = glCreateShader(kind);
    const char* texts[] = {head.data(), source.data()};
    // The lengths go along because a string_view need not end with a zero.
    const int lengths[] = {int(head.size()), int(source.size())};
    glShaderSource(shader, 2, texts, lengths);
    glCompileShader(shader);
    int fine = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &fine);
    if (fine) return shader;
    char text[2000] = "";
    glGetShaderInfoLog(shader, sizeof text, nullptr, text);
    glDeleteShader(shader);
    throw Error("shader '" + name + "': " + text);
}

Shader::Shader(std::string name, std::string_view vertexSource, std::string_view fragmentSource)
    : name_(std::move(name))
    , vertexSource_(vertexSource)
    , fragmentSource_(fragmentSource) {
    build();
}

void Shader::build() const {
    handle_ = {[](int, unsigned* id) { *id = glCreateProgram(); },
               [](int, const unsigned* id) { glDeleteProgram(*id); }};
    for (unsigned kind : {GL_VERTEX_SHADER, GL_FRAGMENT_SHADER}) {
        unsigned part = compile(name_, kind, kind == GL_VERTEX_SHADER ? vertexSource_ : fragmentSource_);
        glAttachShader(handle_, part);
        glDeleteShader(part); // lives on as long as the program
    }
    glLinkProgram(handle_);
    int fine = 0, count = 0;
    glGetProgramiv(handle_, GL_LINK_STATUS, &fine);
    if (!fine) {
        char text[2000] = "";
        glGetProgramInfoLog(handle_, sizeof text, nullptr, text);
        throw Error("shader '" + name_ + "': " + text);
    }

    // glUniform1i below writes to the current program, so this one must be current before samplers
    // get their units. It also stays current after building.
    glUseProgram(handle_);
    glGetProgramiv(handle_, GL_ACTIVE_UNIFORMS, &count);
    int units = 0;
    for (int i = 0; i < count; i++) {
        char text[100];
        int size = 0;
        unsigned type = 0;
        glGetActiveUniform(handle_, unsigned(i), sizeof text, nullptr, &size, &type, text);
        std::string uniform = text;
        Uniform found{glGetUniformLocation(handle_, text), -1};
        // Each sampler gets a unit of its own for good: of three, the first listed has 0, the next
        // 1, the last 2. Textures then only need to be bound there.
        if (type == GL_SAMPLER_2D || type == GL_SAMPLER_2D_SHADOW) {
            found.unit = units++;
            glUniform1i(found.location, found.unit);
        }
        // GL lists an array as "name[0]"; it is kept as "name". Without a bracket, find gives npos
        // and substr keeps the whole text.
        uniforms_[uniform.substr(0, uniform.find('['))] = found;
    }
}

void Shader::use() const {
    // A new program starts with all uniforms at zero, so values set before a rebuild must be set
    // again. Locations and units are looked up anew and replace the old entries.
    if (!handle_) build();
    glUseProgram(handle_);
}

const Shader::Uniform& Shader::find(std::string_view name) const {
    // GL silently ignores values for location -1, which is why the setters needn't check.
    static constexpr Uniform none{-1, 0};
    auto found = uniforms_.find(name);
    return found == uniforms_.end() ? none : found->second;
}

void Shader::set(std::string_view uniform, float value) const { glUniform1f(find(uniform).location, value); }
void Shader::set(std::string_view uniform, int value) const { glUniform1i(find(uniform).location, value); }
void Shader::set(std::string_view uniform, Vec2 value) const { glUniform2f(find(uniform).location, value.x, value.y); }
void Shader::set(std::string_view uniform, Vec3 value) const {
    glUniform3f(find(uniform).location, value.x, value.y, value.z);
}
void Shader::set(std::string_view uniform, Vec4 value) const { set(uniform, std::span(&value, 1)); }
void Shader::set(std::string_view uniform, Color value) const {
    set(uniform, Vec4{value.r, value.g, value.b, value.a});
}
void Shader::set(std::string_view uniform, const Mat4& value) const {
    glUniformMatrix4fv(find(uniform).location, 1, false, value.m);
}
void Shader::set(std::string_view uniform, std::span<const Vec4> values) const {
    // Reads the vectors as one run of floats, so Vec4 must be four floats without gaps.
    glUniform4fv(find(uniform).location, int(values.size()), &values.data()->x);
}

void Shader::set(std::string_view uniform, const Texture& texture) const {
    const Uniform& found = find(uniform);
    // Without this, a texture for an unknown name would land in unit 0 and push out that of the
    // first sampler.
    if (found.location < 0) return;
    unsigned id = texture.id();
    glActiveTexture(GL_TEXTURE0 + unsigned(found.unit));
    glBindTexture(GL_TEXTURE_2D, id);
}

} // namespace engine
