/*
 * Gathers copies of billboards and draws them for one view in as few calls as their order allows.
 * Drawing drops what is out of view, sorts the rest, cuts it into runs that can share a texture
 * and depth test, and streams all corners at once. The corners of a picture share one place and
 * are moved apart only in view space, which makes it face the camera.
 */
#include "engine/render/BillboardBatches.h"

#include "engine/math/Frustum.h"
#include "engine/render/Billboard.h"
#include "engine/render/Surroundings.h"
#include "engine/render/Texture.h"

#include <GLES3/gl3.h>

namespace engine {

// Fog is multiplied by the alpha of the ink, so a picture with colour but no alpha fades out in it
// instead of turning into fog. A dot falls off smoothly from 1 in its middle to 0 at its rim, with
// 0.5 halfway.
static const Shader& shader() {
    static const Shader shader("billboards", R"(
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec2 offset;
        layout(location = 2) in vec2 part;
        layout(location = 3) in float isDot;
        layout(location = 4) in vec4 color;
        uniform mat4 view;
        uniform mat4 projection;
        uniform vec4 fogColor; // alpha 0: none
        uniform vec2 fogReach;
        out vec2 at;
        out float dotted;
        out vec4 ink;
        void main() {
            vec4 seen = view * vec4(place, 1.0);
            at = part;
            dotted = isDot;
            ink = color;
            ink.rgb = mix(ink.rgb, fogColor.rgb * ink.a, fogColor.a * smoothstep(fogReach.x, fogReach.y, length(seen.xyz)));
            gl_Position = projection * (seen + vec4(offset, 0.0, 0.0));
        })",
                               R"(
        in vec2 at;
        in float dotted;
        in vec4 ink;
        uniform sampler2D picture;
        out vec4 result;
        void main() {
            float edge = max(1.0 - length(at * 2.0 - 1.0), 0.0);
            result = ink * mix(texture(picture, at), vec4(edge * edge * (3.0 - 2.0 * edge)), dotted);
        })");
    return shader;
}

// Keeps a pointer, so the billboard must live until draw(), which also replaces the 0 by the real
// distance.
void BillboardBatches::add(const Billboard& billboard, const Copy& copy) { seen_.push_back({copy, &billboard, 0}); }

Vec2 BillboardBatches::halfSize(const Seen& seen) {
    const Sprite* sprite = seen.billboard->sprite.get();
    // The height rules and the width follows the sprite: 64 by 32 at height 1 gives a half size of
    // 1 by 0.5.
    return (sprite ? sprite->size / sprite->size.y : Vec2{1, 1}) * (seen.height / 2);
}

void BillboardBatches::draw(const Mat4& view, const Mat4& projection, const Surroundings& surroundings, bool fog) {
    std::erase_if(seen_, [&view, frustum = Frustum(projection)](Seen& seen) {
        const Vec3 place = view.point(seen.place);
        // Half the diagonal, so the box holds the picture however it is turned.
        const float reach = length(halfSize(seen));
        seen.away = place.z;
        return !frustum.touches({place - Vec3{reach, reach, 0}, place + Vec3{reach, reach, 0}});
    });
    if (seen_.empty()) return;
    std::stable_sort(seen_.begin(), seen_.end(), [](const Seen& a, const Seen& b) {
        // Those seen through everything come last and so end up on top. Within each group the
        // furthest is first, as blending needs.
        return a.billboard->above != b.billboard->above ? b.billboard->above : a.away > b.away;
    });
    makeSteps(surroundings.glowing());
    seen_.clear();

    shader().use();
    shader().set("view", view);
    shader().set("projection", projection);
    shader().set("fogColor", surroundings.fogColor.withAlpha(fog));
    shader().set("fogReach", Vec2{surroundings.fogStart, surroundings.fogEnd});
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // Pictures are still hidden by what stands before them, but don't hide each other by depth.
    glDepthMask(false);
    static const Texture& nothing = *new Texture(1, 1); // outlives the driver
    for (const Step& step : steps_) {
        // Dots read it, too, and must not find there what is being drawn.
        shader().set("picture", step.texture ? *step.texture : nothing);
        step.above ? glDisable(GL_DEPTH_TEST) : glEnable(GL_DEPTH_TEST);
        stream_.draw(step.first, step.count);
    }
    glDepthMask(true);
    glDisable(GL_BLEND);
}

void BillboardBatches::makeSteps(float glowing) {
    corners_.clear();
    indices_.clear();
    steps_.clear();
    for (const Seen& seen : seen_) {
        const Texture* texture = seen.billboard->sprite ? seen.billboard->sprite->texture.get() : nullptr;
        bool above = seen.billboard->above;
        // Dots fit into a run of any texture, and a run of dots takes the first texture that
        // follows: dot, A, dot, A, B makes two steps, the second for B alone.
        if (steps_.empty() || steps_.back().above != above ||
            (texture && steps_.back().texture && steps_.back().texture != texture))
            steps_.push_back({nullptr, above, indices_.size(), 0});
        if (texture) steps_.back().texture = texture;
        steps_.back().count += 6;
        addCorners(seen, glowing);
    }
    stream_.set(indices_, corners_);
}

void BillboardBatches::addCorners(const Seen& seen, float glowing) {
    const Billboard& billboard = *seen.billboard;
    const Sprite* sprite = billboard.sprite.get();
    Area part = sprite ? sprite->part : Area{{0, 0}, {1, 1}};
    Vec2 half = halfSize(seen);
    // The more it glows, the more the surroundings weigh: glow 0 leaves alpha alone, glow 1
    // multiplies it by all of glowing.
    Color color = seen.color.withAlpha(seen.color.a * lerp(1, glowing, billboard.glow));
    float cosine = std::cos(seen.turn * degrees), sine = std::sin(seen.turn * degrees);
    // Must come before the corners are added, as it counts from their number: the second picture
    // gets 4, 5, 6 and 4, 6, 7.
    for (uint32_t corner : {0, 1, 2, 0, 2, 3}) indices_.push_back(uint32_t(corners_.size()) + corner);
    for (Vec2 side : {Vec2{0, 0}, Vec2{1, 0}, Vec2{1, 1}, Vec2{0, 1}}) {
        Vec2 away = half * (side * 2 - Vec2{1, 1});
        Vec2 offset{away.x * cosine - away.y * sine, away.x * sine + away.y * cosine};
        corners_.push_back(
            {seen.place, offset, part.min + part.size * side, sprite ? 0.f : 1.f, color.ink(billboard.glow)});
    }
}

} // namespace engine
