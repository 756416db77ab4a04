/*
 * Builds the shaders of the world from shared source texts and keeps them for later use. use()
 * turns what a material and the caller need into a row of bits, and looks under the surface's name
 * and these bits for a shader; on a miss it puts the defines before both texts and the surface's
 * own function after the second. depth() and shapes() pair the same vertex text with simpler
 * fragment texts, so that their triangles lie where the lit ones do. Shaders are compiled at first
 * use and are in use on return, ready for the caller to set the uniforms that belong to the world.
 */
#include "engine/render/WorldShaders.h"

#include "engine/content/Content.h"
#include "engine/fields/Error.h"
#include "engine/render/Material.h"

namespace engine {

// An instance takes five vec4, so 1020 hold 204 of them, in 16320 bytes; GLES 3.0 promises blocks
// of 16384. Number 3 has its matrix rows at 15 to 17, its colour at 18 and its glow at 19. Sway
// moves a vertex by up to a quarter of the wind times its weight, and a negative weight not at
// all. Lamps fade with the square of what is left of their range: at half of it a quarter remains,
// at its end nothing. The normal is scaled to 0.7 and 0.3 added, so light reaches a little around
// a shape.
static constexpr std::string_view vertexSource = R"(
layout(location = 0) in vec3 ownPlace;
layout(location = 1) in vec4 normalAndSway;
layout(location = 2) in vec4 colorAndGlow;
layout(location = 3) in vec2 ownUv;
layout(location = 4) in uint number;

layout(std140) uniform Instances {
    vec4 instances[1020]; // five for each: three rows of its matrix, its colour, and how much it glows
};
uniform mat4 viewProjection;
uniform vec3 wind;
uniform float time;
uniform int lampCount;
uniform vec4 lampPlaces[48]; // with 1 / range
uniform vec4 lampColors[48];

// Few and full ones, as each costs time for every triangle.
out vec4 placeAndGlow;
out vec4 normalAndAlpha;
out vec3 tinted;
out vec3 lampLight;
#ifdef UV
out vec2 uv;
#endif

vec3 linear(vec3 c) { return c * (c * (c * 0.305306011 + 0.682171111) + 0.012522878); }

vec3 lightOfLamps(vec3 place, vec3 normal) {
    vec3 sum = vec3(0.0);
    float size = dot(normal, normal);
    normal *= 0.7 * inversesqrt(max(size, 1e-8));
    float least = size > 0.0 ? 0.3 : 0.6; // flat surfaces have no normal here
    for (int i = 0; i < lampCount; i++) {
        vec3 way = lampPlaces[i].xyz - place;
        float square = dot(way, way), toUnit = inversesqrt(square); // the only dear step for each lamp
        float near = max(1.0 - square * toUnit * lampPlaces[i].w, 0.0);
        sum += lampColors[i].rgb * (near * near * max(dot(normal, way) * toUnit + least, 0.0));
    }
    return sum;
}

void main() {
    int own = int(number) * 5;
    vec4 row0 = instances[own], row1 = instances[own + 1], row2 = instances[own + 2], tint = instances[own + 3];
    vec4 p = vec4(ownPlace, 1.0);
    vec3 place = vec3(dot(row0, p), dot(row1, p), dot(row2, p));
    float wave = abs(fract(time * (1.7 / 6.2831853) + dot(place, vec3(0.1, 0.05, 0.08))) * 2.0 - 1.0);
    place += wind * (max(normalAndSway.w, 0.0) * 0.25 * wave * wave * (3.0 - 2.0 * wave));
    vec3 n = normalAndSway.xyz;
    vec3 normal = vec3(dot(row0.xyz, n), dot(row1.xyz, n), dot(row2.xyz, n));
    placeAndGlow = vec4(place, max(colorAndGlow.a, instances[own + 4].x));
    normalAndAlpha = vec4(normal, tint.a);
    tinted = linear(colorAndGlow.rgb * tint.rgb);
    lampLight = lightOfLamps(place, normal) * max(1.0 - placeAndGlow.w, 0.0); // flames keep their colour
#ifdef UV
    uv = ownUv;
#endif
    gl_Position = viewProjection * vec4(place, 1.0);
}
)";

// The surface function runs after the picture is applied and before the light, so it can change
// all that is lit. Light from around goes from the ground's to the sky's as the normal turns up,
// half of each when it is level. Shadows are looked up 3.5 texels off the surface where the sun
// grazes it and 1.5 where it shines straight on. The weights `before` and `after` add up to 4 each
// way, hence the division by 16. Fog is mixed in after toScreen(), so its colour must be one of
// the screen, not of light.
static constexpr std::string_view litSource = R"(
in vec4 placeAndGlow;
in vec4 normalAndAlpha;
in mediump vec3 tinted; // colours do with less, which many chips count twice as fast
in mediump vec3 lampLight;
#ifdef UV
in vec2 uv;
#endif
out mediump vec4 seen;

vec3 place;
struct Surface {
    mediump vec3 color;
    vec3 normal;
    float glow;
    float alpha;
    float shade; // how much of a shadow lies on it
};

uniform vec3 eye;
uniform float time;
uniform vec3 toSun;
uniform mediump vec3 sunLight;
uniform mediump vec3 skyLight;
uniform mediump vec3 groundLight;
uniform float glowing; // how brightly all that glows does
uniform vec4 fogColor; // alpha 0: none
uniform vec2 fogReach;
#ifdef SHADOWS
uniform sampler2DShadow sunShadow;
uniform mat4 toShadow;
uniform vec2 shadow; // how dark, and how large one of its texels is in the world
#endif
#ifdef TEXTURED
uniform sampler2D picture;
#endif

void surface(inout Surface s);

#ifdef FOOTPRINT
uniform vec4 footprint; // its colour
uniform mat4 toFootprint;
uniform vec2 footprintSize;

/// Tiles on the ground: thin paint, and stronger lines around each. What hovers above them stays clean.
void paintFootprint(inout Surface s) {
    vec3 at = (toFootprint * vec4(place, 1.0)).xyz;
    vec2 inside = footprintSize * 0.5 - abs(at.xz);
    if (min(inside.x, inside.y) < 0.0 || at.y < -0.3 || at.y > 0.2 || s.normal.y < 0.5) return;
    vec2 toLine = abs(fract(inside + 0.5) - 0.5);
    float line = 1.0 - smoothstep(0.03, 0.05, min(toLine.x, toLine.y));
    s.color = mix(s.color, footprint.rgb, footprint.a * mix(0.55, 1.0, line));
}

#endif

float sunSeen(vec3 normal, float slope) {
#ifdef SHADOWS
    // A surface must not shade itself: what is seen is taken a little off it, more where the sun grazes it.
    vec3 at = (toShadow * vec4(place + normal * shadow.y * (3.5 - 2.0 * slope), 1.0)).xyz;
    // Each of the four is a mix of four texels, so placed and weighted that no steps between texels are left.
    vec2 size = vec2(textureSize(sunShadow, 0)), texel = at.xy * size + 0.5, part = fract(texel);
    vec2 before = 3.0 - 2.0 * part, after = 1.0 + 2.0 * part;
    texel -= part + 0.5;
    vec4 places = vec4(texel + (2.0 - part) / before - 1.0, texel + part / after + 1.0) / size.xyxy;
    float lit = before.y * (before.x * texture(sunShadow, vec3(places.xy, at.z)) +
                            after.x * texture(sunShadow, vec3(places.zy, at.z))) +
                after.y * (before.x * texture(sunShadow, vec3(places.xw, at.z)) +
                           after.x * texture(sunShadow, vec3(places.zw, at.z)));
    return 1.0 - shadow.x * (1.0 - lit / 16.0);
#else
    return 1.0;
#endif
}

/// From light to the colours of a screen.
mediump vec3 toScreen(mediump vec3 c) {
#ifdef TONES
    const mediump mat3 into = mat3(0.59719, 0.07600, 0.02840, 0.35458, 0.90834, 0.13383, 0.04823, 0.01566, 0.83777);
    const mediump mat3 back = mat3(1.60475, -0.10208, -0.00327, -0.53108, 1.10813, -0.07276, -0.07367, -0.00605, 1.07602);
    c = into * c * 1.867;
    c = (c * (c + 0.0245786) - 0.000090537) / (c * (0.983729 * c + 0.4329510) + 0.238081);
    c = back * c;
#endif
    c = sqrt(clamp(c, 0.0, 1.0));
    mediump vec3 root = sqrt(c); // from here on nearly c to the power of 1 / 2.4
    return 0.585122 * c + 0.783140 * root - 0.368263 * sqrt(root);
}

void main() {
    place = placeAndGlow.xyz;
    Surface s = Surface(tinted, normalAndAlpha.xyz, placeAndGlow.w, normalAndAlpha.w, 1.0);
    // Without a normal of its own a triangle is flat.
    if (dot(s.normal, s.normal) < 1e-8) s.normal = cross(dFdy(place), dFdx(place));
    s.normal = normalize(s.normal);
#ifdef TEXTURED
    vec4 texel = texture(picture, uv);
    s.color *= texel.rgb * texel.rgb;
    s.alpha *= texel.a;
#endif
    surface(s);
#ifdef FOOTPRINT
    paintFootprint(s);
#endif

    mediump vec3 light = mix(groundLight, skyLight, s.normal.y * 0.5 + 0.5);
    light += lampLight;
    float slope = max(dot(s.normal, toSun), 0.0);
    light += sunLight * (slope * mix(1.0, sunSeen(s.normal, slope), s.shade));
    mediump vec3 color = toScreen(s.color * (light + s.glow * glowing));
    float fog = fogColor.a * smoothstep(fogReach.x, fogReach.y, distance(place, eye));
    seen = vec4(mix(color, fogColor.rgb, fog), s.alpha);
}
)";

/// For finding the edges between them.
static constexpr std::string_view shapesSource = R"(
in vec4 placeAndGlow;
in vec4 normalAndAlpha;
out vec4 seen;
void main() {
    vec3 normal = normalAndAlpha.xyz;
    if (dot(normal, normal) < 1e-8) normal = cross(dFdy(placeAndGlow.xyz), dFdx(placeAndGlow.xyz));
    seen = vec4(normalize(normal) * 0.5 + 0.5, 1.0);
}
)";

static std::string surfaceSource(Name surface) {
    // The lit text declares and calls this function, so there must be a body even when the
    // material names none.
    if (!surface) return "void surface(inout Surface s) {}";
    // The file holds that function: a surface named water is read from shaders/water.glsl.
    if (auto text = content().read("shaders/" + surface.text() + ".glsl")) return *text;
    throw Error("there is no surface '" + surface.text() + "'");
}

// Materials with the same surface and needs share one shader, so the texture and the values are
// set again at every call, even when nothing was compiled.
const Shader& WorldShaders::use(const Material& material, Needs needs) {
    const std::pair<bool, const char*> parts[] = {{bool(material.texture), "TEXTURED"},
                                                  {material.texture || material.surface, "UV"},
                                                  {needs.shadows, "SHADOWS"},
                                                  {needs.footprint, "FOOTPRINT"},
                                                  {needs.toneMapping, "TONES"}};
    unsigned key = 0;
    // The first part ends up as the highest bit: a texture with shadows gives 1, 1, 1, 0, 0, which
    // is 28. Five parts make 32 keys, the size of the array in `lit_`; one more part would need
    // 64.
    for (auto [needed, name] : parts) key = key << 1 | needed;
    // A new surface starts with 32 empty places, and each is filled when its key is first asked
    // for.
    std::optional<Shader>& known = lit_[material.surface][key];
    // If the surface's text is missing, surfaceSource() throws before anything is stored, and the
    // place stays empty.
    if (!known) {
        std::string defines;
        for (auto [needed, name] : parts)
            if (needed) defines += std::string("#define ") + name + "\n";
        // Both texts get the same defines, since `uv` must be handed out by one and taken in by
        // the other.
        known.emplace(material.surface ? material.surface.text() : "world", defines + std::string(vertexSource),
                      defines + std::string(litSource) + surfaceSource(material.surface));
    }
    known->use();
    if (material.texture) known->set("picture", *material.texture);
    for (auto& [name, value] : material.values()) known->set(name.text(), value);
    return *known;
}

const Shader& WorldShaders::depth() {
    // The fragment part writes no colour, as depth is written without it. Without defines the
    // vertex text leaves out `uv`.
    if (!depth_) depth_.emplace("depth", vertexSource, "void main() {}");
    depth_->use();
    return *depth_;
}

const Shader& WorldShaders::shapes() {
    // Normals go from -1 to 1 into 0 to 1 to fit a colour: straight up becomes 0.5, 1, 0.5.
    if (!shapes_) shapes_.emplace("shapes", vertexSource, shapesSource);
    shapes_->use();
    return *shapes_;
}

} // namespace engine
