/*
 * Paints the sky over the whole picture. Each pixel is taken back from the far plane into the
 * world, and its direction from the eye picks a colour between horizon and top, to which stars and
 * rainbow are added.
 */
#include "engine/render/Sky.h"

#include "engine/render/FullScreen.h"
#include "engine/render/Surroundings.h"

namespace engine {

// The blend rises fast near the horizon: to.y 0.25 gives up 0.5 and a share of 0.75. A star's
// centre stays 0.2 from the borders of its cell and its size below 0.07, so no border cuts it.
static constexpr std::string_view source = R"(
in vec2 at;
uniform mat4 toWorld;
uniform vec3 eye;
uniform vec4 top;
uniform vec4 horizon;
uniform float night;
uniform float time;
uniform vec3 toSun;
uniform float rainbow;
out vec4 seen;

float stars(vec3 to) {
    vec2 at = vec2(atan(to.x, to.z) * 14.0, to.y * 18.0), cell = floor(at);
    float chance = fract(sin(dot(cell, vec2(12.9898, 78.233))) * 437.585);
    vec2 away = at - cell - 0.2 - 0.6 * vec2(chance, fract(chance * 17.0));
    float size = 0.02 + 0.05 * fract(chance * 31.0), twinkle = 0.7 + 0.3 * sin(time * 1.5 + chance * 60.0);
    return twinkle * (1.0 - smoothstep(size * 0.4, size, length(away))) * smoothstep(0.02, 0.2, to.y);
}

/// Its bow stands opposite the sun, red outside.
vec3 colorsOfRainbow(vec3 to) {
    float cosine = dot(to, normalize(vec3(-toSun.x, -0.2, -toSun.z)));
    float band = (acos(clamp(cosine, -1.0, 1.0)) - 0.62) / 0.09;
    return clamp(1.0 - abs(band * 4.0 - vec3(3.0, 2.0, 1.0)) * 0.6, 0.0, 1.0) * smoothstep(0.0, 0.15, to.y);
}

void main() {
    vec4 far = toWorld * vec4(at * 2.0 - 1.0, 1.0, 1.0);
    vec3 to = normalize(far.xyz / far.w - eye);
    float up = clamp(to.y * 2.0, 0.0, 1.0);
    vec3 color = mix(horizon.rgb, top.rgb, up * (2.0 - up));
    if (night > 0.5) color += (night * 2.0 - 1.0) * stars(to);
    if (rainbow > 0.0) color += colorsOfRainbow(to) * rainbow * 0.35 * (1.0 - color);
    seen = vec4(color, 1.0);
}
)";

void Sky::draw(const Mat4& viewProjection, Vec3 eye, Vec3 toSun, const Surroundings& surroundings, float time) {
    // Building a Shader calls GL, so it waits for the first draw, when a context must be there.
    if (!shader_) shader_.emplace("sky", fullScreenSource, source);
    shader_->use();
    shader_->set("toWorld", viewProjection.inverse());
    shader_->set("eye", eye);
    shader_->set("toSun", toSun);
    // Colours blend over the whole range of night, but stars only appear above 0.5: at 0.75 they
    // have half their strength.
    shader_->set("top", lerp(surroundings.skyTop, surroundings.nightTop, surroundings.night));
    shader_->set("horizon", lerp(surroundings.skyHorizon, surroundings.nightHorizon, surroundings.night));
    shader_->set("night", surroundings.night);
    shader_->set("rainbow", surroundings.rainbow);
    // Only the twinkling uses it. At 1.5 radians a second, Renderer::roundOfTime holds 150 whole
    // turns, so a restart there doesn't show.
    shader_->set("time", time);
    drawFullScreen();
}

} // namespace engine
