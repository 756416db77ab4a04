#include "engine/render/Sky.h"

#include "engine/render/Surroundings.h"

#include <GLES3/gl3.h>

namespace engine {

static constexpr std::string_view vertexSource = R"(
uniform mat4 toWorld;
uniform vec3 eye;
out vec3 way;

void main() { // one triangle over the whole picture, behind everything
    vec2 corner = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
    vec4 far = toWorld * vec4(corner, 1.0, 1.0);
    way = far.xyz / far.w - eye;
    gl_Position = vec4(corner, 1.0, 1.0);
}
)";

static constexpr std::string_view fragmentSource = R"(
in vec3 way;
uniform vec4 top;
uniform vec4 horizon;
uniform float night;
uniform float time;
out vec4 seen;

float stars(vec3 to) {
    vec2 at = vec2(atan(to.x, to.z) * 14.0, to.y * 18.0), cell = floor(at);
    float chance = fract(sin(dot(cell, vec2(12.9898, 78.233))) * 437.585);
    vec2 away = at - cell - 0.2 - 0.6 * vec2(chance, fract(chance * 17.0));
    float size = 0.02 + 0.05 * fract(chance * 31.0), twinkle = 0.7 + 0.3 * sin(time * 1.5 + chance * 60.0);
    return twinkle * smoothstep(size, size * 0.4, length(away)) * smoothstep(0.02, 0.2, to.y);
}

void main() {
    vec3 to = normalize(way);
    float up = clamp(to.y * 2.0, 0.0, 1.0);
    vec3 color = mix(horizon.rgb, top.rgb, up * (2.0 - up));
    if (night > 0.5) color += (night * 2.0 - 1.0) * stars(to);
    seen = vec4(color, 1.0);
}
)";

void Sky::draw(const Mat4& viewProjection, Vec3 eye, const Surroundings& surroundings, float time) {
    if (!shader_) shader_.emplace("sky", vertexSource, fragmentSource);
    shader_->use();
    shader_->set("toWorld", viewProjection.inverse());
    shader_->set("eye", eye);
    shader_->set("top", lerp(surroundings.skyTop, surroundings.nightTop, surroundings.night));
    shader_->set("horizon", lerp(surroundings.skyHorizon, surroundings.nightHorizon, surroundings.night));
    shader_->set("night", surroundings.night);
    shader_->set("time", time);
    glBindVertexArray(0);
    glDisable(GL_CULL_FACE);
    glDepthFunc(GL_LEQUAL);
    glDrawArrays(GL_TRIANGLES, 0, 3);
    glDepthFunc(GL_LESS);
    glEnable(GL_CULL_FACE);
}

} // namespace engine
