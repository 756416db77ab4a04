/*
 * Turns the drawn world into the picture that is seen, in passes that each fill a whole target.
 * draw() first has soften() or spreadDiscs() make the smaller, blurred pictures that the look asks
 * for, then mixes everything in one last pass into a target or the window. All passes share one
 * source text, and the bits of Part choose what is compiled into it. Pictures in between come from
 * target(), which finds them by use and size, so a later step gets what an earlier one left by
 * asking with the same three numbers. endFrame() must follow each frame to drop those no longer
 * used.
 */
#include "engine/render/effects/PictureFinish.h"

#include "engine/render/FullScreen.h"
#include "engine/render/effects/PictureLook.h"
#include "engine/time/Clocks.h"

#include <GLES3/gl3.h>
#include <cmath>

namespace engine {

namespace {

/// What a shader does. Each is a #define in the source below.
enum Part : unsigned {
    WithSmoothing = 1,
    WithOutline = 2,
    WithBloom = 4,
    WithBlur = 8,
    WithFocus = 16,
    WithColors = 32,
    WithVignette = 64,
    WithGrain = 128,
    // This, Double and Discs choose a main() of their own in the source, and the parts of the last
    // pass are then left out.
    Halve = 256, ///< makes a picture of half the size, the others of what is seen in the end
    Double = 512,
    WithDrops = 1024,
    Discs = 2048
};
// In the order of the bits: name i belongs to 1 << i, so a new part needs its name at the same
// place.
constexpr const char* partNames[] = {"SMOOTH",   "OUTLINE", "BLOOM", "BLUR",   "FOCUS", "COLORS",
                                     "VIGNETTE", "GRAIN",   "HALVE", "DOUBLE", "DROPS", "DISCS"};

// With HALVE, the parts BLOOM and FOCUS mean something else than in the last pass: they weight
// what is taken, by brightness or by blur. The weight of FOCUS stays in alpha through the later
// passes, and the last one divides by it again. DISCS takes 43 samples, the 42 of the kernel and
// the middle. In the last pass the order counts: drops replace the picture before it is blurred by
// distance, lines are drawn over that, and colours change lines and bloom too. distanceAt() turns
// depth 0 into the near end and 1 into the far one.
constexpr std::string_view source = R"(
in vec2 at;
out vec4 seen;
uniform sampler2D picture;
uniform vec2 pixel; // of the picture

uniform vec2 ends; // how near and how far the camera sees
float distanceAt(highp sampler2D depth, vec2 at) { return ends.x * ends.y / mix(ends.y, ends.x, texture(depth, at).r); }

#ifdef FOCUS
uniform highp sampler2D depth;
uniform vec2 focus; // the sharp distance, and how blurred the others are
float blurred(vec2 at) { return clamp(abs(1.0 - focus.x / distanceAt(depth, at)) * focus.y, 0.0, 1.0); }
#endif

/// Rounds colours now up, now down: where they are divided by a small weight later, there would be stripes.
float dither() { return (fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584)))) - 0.5) / 255.0; }

#if defined(HALVE)

vec4 take(vec2 at) {
    vec4 color = texture(picture, at);
#if defined(BLOOM)
    return color * smoothstep(0.85, 1.0, max(color.r, max(color.g, color.b)));
#elif defined(FOCUS)
    return color * (0.1 + 0.9 * blurred(at)); // what is sharp hardly spreads into what is not
#else
    return color;
#endif
}
void main() {
    seen = take(at) * 0.5 + (take(at - pixel) + take(at + pixel) + take(at + vec2(pixel.x, -pixel.y)) +
                             take(at + vec2(-pixel.x, pixel.y))) * 0.125 + dither();
}

#elif defined(DOUBLE)

void main() {
    vec2 side = vec2(pixel.x, 0.0), up = vec2(0.0, pixel.y), half_ = pixel * 0.5, other = vec2(half_.x, -half_.y);
    seen = (texture(picture, at - side) + texture(picture, at + side) + texture(picture, at - up) +
            texture(picture, at + up)) / 12.0 +
           (texture(picture, at - half_) + texture(picture, at + half_) + texture(picture, at - other) +
            texture(picture, at + other)) / 6.0 + dither();
}

#elif defined(DISCS)

uniform vec4 kernel[42];
/// Gathers the discs that cover this place. Each is as large as its middle is blurred, and a light outshines all else.
void main() {
    vec4 all = vec4(0.0);
    float weights = 0.0;
    for (int i = 0; i <= 42; i++) {
        vec2 away = i < 42 ? kernel[i].xy : vec2(0.0);
        vec4 other = texture(picture, at + away * pixel);
        float light = max(other.r, max(other.g, other.b)) / other.a;
        float weight = smoothstep(-0.15, 0.05, other.a - length(away)) * (1.0 + 15.0 * smoothstep(0.8, 1.0, light));
        all += other * weight;
        weights += weight;
    }
    seen = all / weights + dither();
}

#else

#ifdef SMOOTH
const vec3 luma = vec3(0.299, 0.587, 0.114);
float brightness(vec2 at) { return dot(texture(picture, at).rgb, luma); }

/// Mixes colours along the edge that runs through a pixel.
vec4 smoothed() {
    vec2 half_ = pixel * 0.5, other = vec2(half_.x, -half_.y);
    float a = brightness(at - half_), b = brightness(at + half_), c = brightness(at - other), d = brightness(at + other);
    vec2 along = vec2(a + d - b - c, b + d - a - c); // a below left, b above right, c above left, d below right
    vec2 size = abs(along);
    // Nearly level edges have long steps.
    along = clamp(along / (min(size.x, size.y) + 0.01 + 0.03 * (a + b + c + d)), -8.0, 8.0) * pixel;
    vec4 near = (texture(picture, at - along / 6.0) + texture(picture, at + along / 6.0)) * 0.5;
    vec4 all = near * 0.5 + (texture(picture, at - along * 0.5) + texture(picture, at + along * 0.5)) * 0.25;
    float bright = dot(all.rgb, luma); // reached beyond the edge, when it is none of those around
    return bright < min(min(a, b), min(c, d)) || bright > max(max(a, b), max(c, d)) ? near : all;
}
#endif

#ifdef OUTLINE
uniform sampler2D shapes; // how surfaces are turned
uniform highp sampler2D shapesDepth;
uniform vec4 outline;
uniform vec2 outlineReach;
uniform float creases;
uniform vec2 fog; // how far away it begins, and hides all
/// On flat ground this changes evenly over the picture, however far it leads.
float nearness(vec2 at) { return 1.0 / distanceAt(shapesDepth, at); }
/// How sharp an edge runs through a place, by what lies on both sides, and how much of the nearer one is seen.
float edge(vec2 at, vec2 reach) {
    vec2 a = at - reach, b = at + reach;
    float before = nearness(a), here = nearness(at), after = nearness(b), bend = abs(before + after - 2.0 * here);
    vec3 turned = abs(texture(shapes, a).rgb - texture(shapes, b).rgb);
    float sharp = max(bend / min(before, after) * 40.0 - 0.6, creases * (turned.x + turned.y + turned.z - 0.5));
    return clamp(sharp, 0.0, 1.0) * (1.0 - smoothstep(fog.x, fog.y, 1.0 / max(here, max(before, after))));
}
float line() {
    vec2 middle = (floor(at / pixel) + 0.5) * pixel; // the picture may be coarser than the display
    return max(edge(middle, outlineReach), edge(middle, vec2(outlineReach.x, -outlineReach.y)));
}
#endif

#ifdef BLOOM
uniform sampler2D glow;
uniform float bloom;
#endif
#if defined(BLUR) || defined(FOCUS)
uniform sampler2D soft;
uniform sampler2D halved;
#endif
#ifdef COLORS
uniform mat4 colors;
#endif
#ifdef VIGNETTE
uniform vec4 vignette;
#endif
#ifdef GRAIN
uniform vec2 grain; // how strong, and another number for each frame
#endif
#ifdef DROPS
uniform vec3 drops;
/// Each column runs down at its own pace, with a drop in some of its cells. A drop shows what is around it, upside down.
/// Paces are tenths and the cells repeat after 61, so that all lie as at first when the way begins anew at 610.
vec4 behindDrops(vec4 color) {
    vec2 cells = vec2(pixel.y / pixel.x, 1.0) * 9.0 / drops.x, grid = at * cells;
    grid.y += drops.y * (0.4 + 0.1 * floor(20.0 * fract(sin(floor(grid.x) * 91.7) * 437.585)));
    float chance = fract(sin(dot(mod(floor(grid), 61.0), vec2(12.9898, 78.233))) * 437.585);
    vec2 away = (fract(grid) - 0.3 - 0.4 * fract(chance * vec2(31.0, 17.0))) * vec2(1.0, 0.8);
    float inside = step(0.8, chance) * (1.0 - smoothstep(0.13, 0.17, length(away)));
    return mix(color, texture(picture, at - away / cells * 4.0) * (1.05 - away.y), inside * drops.z);
}
#endif

void main() {
#if defined(BLUR)
    vec4 color = texture(soft, at);
#elif defined(SMOOTH)
    vec4 color = smoothed();
#else
    vec4 color = texture(picture, at);
#endif
#ifdef DROPS
    color = behindDrops(color);
#endif
#ifdef FOCUS
    // Through two steps, as a mix of sharp and very soft would look like two pictures.
    vec4 some = texture(halved, at), more = texture(soft, at);
    float amount = blurred(at) * 3.0;
    color.rgb = mix(color.rgb, some.rgb / max(some.a, 0.004), min(amount, 1.0));
    color.rgb = mix(color.rgb, more.rgb / max(more.a, 0.004), clamp(amount * 0.5 - 0.5, 0.0, 1.0));
#endif
#ifdef OUTLINE
    color.rgb = mix(color.rgb, outline.rgb, outline.a * line());
#endif
#ifdef BLOOM
    color.rgb += texture(glow, at).rgb * bloom * (1.0 - color.rgb);
#endif
#ifdef COLORS
    color.rgb = (colors * vec4(color.rgb, 1.0)).rgb;
#endif
#ifdef VIGNETTE
    vec2 away = at - 0.5;
    color.rgb = mix(color.rgb, vignette.rgb, vignette.a * smoothstep(0.15, 0.6, dot(away, away)));
#endif
#ifdef GRAIN
    float noise = fract(sin(dot(floor(at / pixel), vec2(0.129898, 0.78233)) + grain.y) * 43758.5);
    color.rgb += (noise - 0.5) * grain.x;
#endif
    seen = color;
}
#endif
)";

} // namespace

// Compiles a shader for a set of parts when it is first asked for, and finds it by the same bits
// afterwards. It is in use on return, so uniforms can be set at once.
const Shader& PictureFinish::shader(unsigned parts) {
    auto known = shaders_.find(parts);
    if (known == shaders_.end()) {
        std::string text;
        // 260, which is Halve with WithBloom, defines BLOOM and HALVE.
        for (unsigned i = 0; i < std::size(partNames); i++)
            if (parts >> i & 1) text += std::string("#define ") + partNames[i] + "\n";
        known = shaders_.emplace(parts, Shader("picture", fullScreenSource, text + std::string(source))).first;
    }
    known->second.use();
    return known->second;
}

// The same use and size give the same target, with its content, within a frame. Two pictures
// needed at the same time must therefore differ in one of the three.
const RenderTarget& PictureFinish::target(int use, int width, int height) {
    auto known = targets_.find({use, width, height});
    if (known == targets_.end()) {
        // These two are also read by their depth, for focus and outlines; the rest hold colour
        // alone.
        auto holds = use == World || use == Outlined ? RenderTarget::Holds::ColorAndDepth : RenderTarget::Holds::Color;
        known = targets_.try_emplace({use, width, height}, width, height, holds).first;
    }
    // Keeps it through the next endFrame().
    known->second.used = true;
    return known->second.target;
}

void PictureFinish::endFrame() {
    // The mark is cleared as it is read: a target used in this frame stays, and goes at the end of
    // the first frame without it. erase() gives the next entry, so the loop doesn't step on by
    // itself.
    for (auto entry = targets_.begin(); entry != targets_.end();)
        entry = std::exchange(entry->second.used, false) ? std::next(entry) : targets_.erase(entry);
}

// Shared by the pass that weights by blur and the last one, so that both take the same places for
// sharp.
static void setFocus(const Shader& shader, const PictureFinish::Source& source, const PictureLook& look,
                     const Texture& depth) {
    shader.set("focus", Vec2{look.focusDistance, look.focus});
    shader.set("ends", Vec2{source.near, source.far});
    shader.set("depth", depth);
}

/// `reach` is how far around each place it looks.
void PictureFinish::pass(const RenderTarget& from, const RenderTarget& to, unsigned parts, Vec2 reach,
                         const Source& source, const PictureLook& look) {
    to.bind();
    const Shader& shader = this->shader(parts);
    shader.set("picture", from.texture());
    // The shader's samples lie this far apart, which may be more or less than one pixel.
    shader.set("pixel", reach);
    if (parts & WithFocus) setFocus(shader, source, look, world(source).depth());
    // The shader loops over 42 points, so the look must bring as many.
    if (parts & Discs) shader.set("kernel", look.discs);
    drawFullScreen();
}

/// Halves the picture some times and then doubles it, to half its size. Each halving doubles the reach.
const Texture& PictureFinish::soften(Use use, unsigned part, const Source& source, const PictureLook& look,
                                     float radius) {
    // At least two, as the last step below reads level 2. A radius of 24 gives log2 = 4.58, so 4
    // halvings, and a spread of 24 / 16 = 1.5 makes up for the rest.
    int halvings = clamp(int(std::log2(radius)), 2, 6);
    float spread = radius / std::exp2(float(halvings));
    const RenderTarget& all = world(source);
    auto level = [&](int i) -> const RenderTarget& {
        // Level 0 is the world itself. From 1280 x 720, level 3 has 160 x 90; no side gets smaller
        // than 1.
        return i ? target(use + i, std::max(source.width >> i, 1), std::max(source.height >> i, 1)) : all;
    };
    auto go = [&](const RenderTarget& from, const RenderTarget& to, unsigned parts) {
        // The reach is counted in pixels of the picture that is read, so it doubles on the screen
        // with every level.
        pass(from, to, parts, Vec2{spread, spread} / from.size(), source, look);
    };
    // Bright or blurred places are picked out in the first step alone; doing it again would weaken
    // them twice.
    for (int i = 1; i <= halvings; i++) go(level(i - 1), level(i), i == 1 ? Halve | part : Halve);
    // Writes over the levels on the way back, which are no longer needed: with 4 halvings it fills
    // 3 from 4, then 2 from 3. With 2 there is nothing to do here.
    for (int i = halvings - 1; i > 1; i--) go(level(i + 1), level(i), Double);
    // Has the size of level 1 but a use of its own, as draw() still reads level 1 as `halved`.
    const RenderTarget& soft = target(use, level(1).width(), level(1).height());
    go(level(2), soft, Double); // the first half stays as it is
    return soft.texture();
}

/// `radius` is that of a light wholly out of focus.
const Texture& PictureFinish::spreadDiscs(const Source& source, const PictureLook& look, float radius) {
    const RenderTarget& all = world(source);
    int width = std::max(source.width / 2, 1), height = std::max(source.height / 2, 1);
    // The halved one must be Soft + 1, where draw() looks for it, as after soften().
    const RenderTarget &halved = target(Soft + 1, width, height), &discs = target(Soft + 2, width, height),
                       &soft = target(Soft, width, height);
    // Leaves in alpha how blurred each place is, which the next pass compares with the length of
    // every kernel point.
    pass(all, halved, Halve | WithFocus, Vec2{1, 1} / all.size(), source, look);
    // Kernel points lie within a circle of 1, so the reach is the radius itself, in pixels of the
    // full picture.
    pass(halved, discs, Discs, Vec2{radius, radius} / all.size(), source, look);
    pass(discs, soft, Double, Vec2{0.5f, 0.5f} / discs.size(), source, look); // hides the steps between the points
    return soft.texture();
}

void PictureFinish::draw(const Source& source, const PictureLook& look, const RenderTarget* into) {
    // Sizes in the look are for a screen 1280 high: at 720 the unit is 0.5625, and the glow's
    // radius of 24 becomes 13.5.
    float unit = float(source.height) / 1280;
    const Texture* glow = look.bloom > 0 ? &soften(Glow, WithBloom, source, look, 24 * unit) : nullptr;
    const Texture* soft = nullptr;
    unsigned parts = 0;
    if (source.smooth) parts |= WithSmoothing;
    if (look.blur > 1) {
        soft = &soften(Soft, 0, source, look, std::max(look.blur * unit, 4.f));
        // Sets rather than adds: smoothing would not be seen in a picture blurred all over. Focus
        // is skipped for the same reason, while the parts below still come on top.
        parts = WithBlur;
    } else if (look.focus > 0) {
        // Without kernel points the cheaper soft blur is taken. Both ways leave a halved picture
        // at Soft + 1 and the soft one at Soft.
        soft = look.discs.empty() ? &soften(Soft, WithFocus, source, look, std::max(10 * unit, 4.f))
                                  : &spreadDiscs(source, look, std::max(14 * unit, 3.f));
        parts |= WithFocus;
    }
    if (glow) parts |= WithBloom;
    if (look.outline.a > 0) parts |= WithOutline;
    // An unchanged matrix would cost time for each pixel and do nothing.
    if (look.colors != Mat4()) parts |= WithColors;
    if (look.vignette.a > 0) parts |= WithVignette;
    if (look.grain > 0) parts |= WithGrain;
    if (look.drops.z > 0) parts |= WithDrops;

    // Comes after the blurring, as those passes bind targets of their own.
    into ? into->bind() : RenderTarget::bindWindow();
    const RenderTarget& drawn = world(source);
    // Likewise after them, since each pass puts its own shader in use.
    const Shader& shader = this->shader(parts);
    shader.set("picture", drawn.texture());
    shader.set("pixel", Vec2{1, 1} / drawn.size());
    if (soft) shader.set("soft", *soft);
    if (parts & WithFocus) {
        setFocus(shader, source, look, drawn.depth());
        // Nothing is drawn here: use and size are those of the first halving, so this finds the
        // picture it made.
        shader.set("halved", target(Soft + 1, soft->width(), soft->height()).texture());
    }
    if (glow) {
        shader.set("glow", *glow);
        shader.set("bloom", look.bloom);
    }
    if (parts & WithOutline) {
        shader.set("shapes", outlined(source).texture());
        shader.set("shapesDepth", outlined(source).depth());
        // Set here too, as outlines may be drawn without focus.
        shader.set("ends", Vec2{source.near, source.far});
        shader.set("outline", look.outline);
        // Half the width to each side, at least one pixel: 4 at a height of 2560 gives 4 * 2 / 2 =
        // 4, and 1.5 at 1280 gives 1.
        const float reach = std::max(std::round(look.outlineWidth * unit / 2), 1.f); // whole pixels to each side
        shader.set("outlineReach", Vec2{reach, reach} / drawn.size());
        shader.set("creases", look.creases);
        shader.set("fog", source.fog);
    }
    shader.set("drops", look.drops);
    shader.set("colors", look.colors);
    shader.set("vignette", look.vignette);
    // Kept below 10, as a growing time would lose its fine steps in a float: 100.3 seconds give
    // 702.1, then 2.1.
    shader.set("grain", Vec2{look.grain, float(std::fmod(clocks().engine() * 7, 10))});
    if (source.over) glEnable(GL_BLEND);
    // Takes colours as already multiplied by their alpha. It has an effect just where blending was
    // turned on above.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    drawFullScreen();
    // Whoever draws next finds blending off, whether it was used here or not.
    glDisable(GL_BLEND);
}

} // namespace engine
