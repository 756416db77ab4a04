#include "engine/render/WorldShaders.h"

#include "engine/content/Content.h"
#include "engine/fields/Error.h"
#include "engine/render/Material.h"

namespace engine {

static constexpr std::string_view vertexSource = R"(
layout(location = 0) in vec3 ownPlace;
layout(location = 1) in vec4 normalAndSway;
layout(location = 2) in vec4 colorAndGlow;
layout(location = 3) in vec2 ownUv;
layout(location = 4) in vec4 row0;
layout(location = 5) in vec4 row1;
layout(location = 6) in vec4 row2;
layout(location = 7) in vec4 tint;
layout(location = 8) in vec4 traits;

uniform mat4 viewProjection;
uniform vec3 wind;
uniform float time;
uniform int lampCount;
uniform vec4 lampPlaces[12]; // with their ranges
uniform vec4 lampColors[12];

out vec3 place;
out vec3 lampLight;
out vec3 smoothNormal;
out vec4 tinted;
out vec3 shine; // glow, gloss, whether shadows fall on it
out vec2 uv;

vec3 linear(vec3 c) { return c * (c * (c * 0.305306011 + 0.682171111) + 0.012522878); }

vec3 lightOfLamps(vec3 normal) {
    vec3 sum = vec3(0.0);
    for (int i = 0; i < lampCount; i++) {
        vec3 way = lampPlaces[i].xyz - place;
        float away = length(way), near = max(1.0 - away / lampPlaces[i].w, 0.0);
        float facing = dot(normal, normal) > 0.0 ? max(dot(normalize(normal), way / away) * 0.7 + 0.3, 0.0) : 0.6;
        sum += lampColors[i].rgb * (near * near * facing);
    }
    return sum;
}

void main() {
    vec4 p = vec4(ownPlace, 1.0);
    place = vec3(dot(row0, p), dot(row1, p), dot(row2, p));
    float sway = max(normalAndSway.w, 0.0);
    place += wind * sway * (0.5 + 0.5 * sin(time * 1.7 + dot(place, vec3(0.6, 0.3, 0.5)))) * 0.25;
    vec3 n = normalAndSway.xyz;
    smoothNormal = vec3(dot(cross(row1.xyz, row2.xyz), n), dot(cross(row2.xyz, row0.xyz), n),
                        dot(cross(row0.xyz, row1.xyz), n));
    tinted = vec4(linear(colorAndGlow.rgb) * linear(tint.rgb), tint.a);
    shine = vec3(max(colorAndGlow.a, traits.x * 4.0), traits.yz);
    uv = ownUv;
    lampLight = lightOfLamps(smoothNormal);
    gl_Position = viewProjection * vec4(place, 1.0);
}
)";

static constexpr std::string_view fragmentSource = R"(
in vec3 place;
in vec3 lampLight;
in vec3 smoothNormal;
in vec4 tinted;
in vec3 shine;
in vec2 uv;
out vec4 seen;

struct Surface {
    vec3 color;
    vec3 normal;
    float glow;
    float gloss;
    float alpha;
};

uniform vec3 eye;
uniform float time;
uniform vec3 toSun;
uniform vec3 sunLight;
uniform vec3 skyLight;
uniform vec3 groundLight;
uniform float glowing; // how brightly all that glows does
uniform vec4 fogColor; // alpha 0: none
uniform vec2 fogReach;
uniform sampler2DShadow sunShadow;
uniform mat4 toShadow;
uniform vec3 shadow; // how dark, and the size of a texel there and in the world
uniform sampler2D picture;

uniform vec4 footprint; // its colour, alpha 0: none
uniform mat4 toFootprint;
uniform vec2 footprintSize;

void surface(inout Surface s);

/// Tiles on the ground: thin paint, and stronger lines around each.
void paintFootprint(inout Surface s) {
    vec3 at = (toFootprint * vec4(place, 1.0)).xyz;
    vec2 inside = footprintSize * 0.5 - abs(at.xz);
    if (min(inside.x, inside.y) < 0.0 || abs(at.y) > 0.3 || s.normal.y < 0.5) return;
    vec2 toLine = abs(fract(inside + 0.5) - 0.5);
    float line = 1.0 - smoothstep(0.03, 0.05, min(toLine.x, toLine.y));
    s.color = mix(s.color, footprint.rgb, footprint.a * mix(0.55, 1.0, line));
}

float sunSeen(vec3 normal, float slope) {
    // A surface must not shade itself: what is seen is taken a little off it, more where the sun grazes it.
    vec3 at = (toShadow * vec4(place + normal * shadow.z * (3.0 - 2.0 * slope), 1.0)).xyz;
    vec2 t = vec2(shadow.y);
    float sum = 0.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            sum += texture(sunShadow, at + vec3(vec2(x, y) * t * 1.5, 0.0));
    return 1.0 - shadow.x * shine.z * (1.0 - sum / 9.0);
}

vec3 toneMapped(vec3 c) {
    const mat3 into = mat3(0.59719, 0.07600, 0.02840, 0.35458, 0.90834, 0.13383, 0.04823, 0.01566, 0.83777);
    const mat3 back = mat3(1.60475, -0.10208, -0.00327, -0.53108, 1.10813, -0.07276, -0.07367, -0.00605, 1.07602);
    c = into * c * 1.867;
    c = (c * (c + 0.0245786) - 0.000090537) / (c * (0.983729 * c + 0.4329510) + 0.238081);
    return clamp(back * c, 0.0, 1.0);
}

void main() {
    Surface s = Surface(tinted.rgb, smoothNormal, shine.x, shine.y, tinted.a);
    // Without a normal of its own a triangle is flat.
    if (dot(s.normal, s.normal) < 1e-8) s.normal = cross(dFdy(place), dFdx(place));
    s.normal = normalize(s.normal);
#ifdef TEXTURED
    vec4 texel = texture(picture, uv);
    s.color *= texel.rgb * texel.rgb;
    s.alpha *= texel.a;
#endif
    surface(s);
    if (footprint.a > 0.0) paintFootprint(s);

    vec3 light = mix(groundLight, skyLight, s.normal.y * 0.5 + 0.5) + lampLight;
    float slope = max(dot(s.normal, toSun), 0.0);
    light += sunLight * (slope * sunSeen(s.normal, slope));
    vec3 color = pow(toneMapped(s.color * (light + s.glow * glowing)), vec3(1.0 / 2.2));
    float fog = fogColor.a * smoothstep(fogReach.x, fogReach.y, distance(place, eye));
    seen = vec4(mix(color, fogColor.rgb, fog), s.alpha);
}
)";

static std::string surfaceSource(Name surface) {
    if (!surface) return "void surface(inout Surface s) {}";
    if (auto text = content().read("shaders/" + surface.text() + ".glsl")) return *text;
    throw Error("there is no surface '" + surface.text() + "'");
}

const Shader& WorldShaders::use(const Material& material) {
    auto& known = (material.texture ? textured_ : plain_)[material.surface];
    if (!known)
        known = std::make_unique<Shader>(material.surface ? material.surface.text() : "world", vertexSource,
                                         (material.texture ? "#define TEXTURED\n" : "") + std::string(fragmentSource) +
                                             surfaceSource(material.surface));
    known->use();
    if (material.texture) known->set("picture", *material.texture);
    for (auto& [name, value] : material.values()) known->set(name.text(), value);
    return *known;
}

const Shader& WorldShaders::depth() {
    if (!depth_) depth_ = std::make_unique<Shader>("depth", vertexSource, "void main() {}");
    depth_->use();
    return *depth_;
}

} // namespace engine
