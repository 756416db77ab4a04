/*
 * Collects triangles into batches and draws them with OpenGL ES in few calls. After clear(), the
 * caller sets a place with moveTo() and cuts with cutOutside(); the add methods then append
 * corners to shared arrays and indices to a batch. The first draw() after that joins all indices
 * into one stream, with one step for each batch. The glyph atlas and the flag for missing letters
 * are shared by all painters, so makeRoom() concerns every one of them.
 */
#include "engine/ui/Painter.h"

#include "engine/device/Window.h"
#include "engine/render/Texture.h"
#include "engine/text/GlyphAtlas.h"
#include "engine/ui/Mask.h"

#include <GLES3/gl3.h>
#include <algorithm>

namespace engine {

static bool overlap(const Area& a, const Area& b) {
    return a.min.x < b.max().x && b.min.x < a.max().x && a.min.y < b.max().y && b.min.y < a.max().y;
}

static Area common(const Area& a, const Area& b) {
    Vec2 low{std::max(a.min.x, b.min.x), std::max(a.min.y, b.min.y)};
    Vec2 high{std::min(a.max().x, b.max().x), std::min(a.max().y, b.max().y)};
    return {low, {std::max(0.f, high.x - low.x), std::max(0.f, high.y - low.y)}};
}

// Collecting

/// Of all screens.
static GlyphAtlas& glyphs() {
    static GlyphAtlas& atlas = *new GlyphAtlas; // outlives every other static
    return atlas;
}
static bool lettersAreMissing = false;

void Painter::clear() {
    display_ = {{}, window().size()};
    pixels_.clear();
    looks_.clear();
    cuts_.clear();
    batches_.clear();
    parts_ = {0};
    steps_.clear();
    // The cut taken over by startWithin() becomes number 0, so startWithin() only has an effect
    // when clear() follows.
    if (around_) cuts_.push_back(*around_);
    cut_ = around_ ? 0 : none;
}

size_t Painter::beginPart() {
    parts_.push_back(batches_.size());
    return parts_.size() - 1;
}

bool Painter::makeRoom() {
    if (!std::exchange(lettersAreMissing, false)) return false;
    // Letters already collected point at places in the atlas that no longer hold them, hence the
    // refill of all painters.
    glyphs().clear();
    return true;
}

void Painter::startWithin(const Painter& around) {
    around_.reset();
    if (around.cut_ != none) around_ = around.cuts_[size_t(around.cut_)];
}

static float stepNear(float scale, float screenScale) {
    // Three steps for each doubling, rounded up so that letters are shrunk rather than enlarged:
    // scale 1.5 on a screen scale of 1 gives step 2, which is 1.587. The 0.01 keeps a scale just
    // above a step from jumping to the next.
    float steps = std::ceil(std::log2(scale / screenScale) * 3 - 0.01f);
    return screenScale * std::exp2(steps / 3);
}

void Painter::moveTo(const Mat4& place, float alpha, float screenScale) {
    place_ = place;
    alpha_ = alpha;
    Vec3 right = place.direction({1, 0, 0}), up = place.direction({0, 1, 0});
    scale_ = length(up.xy());
    letterScale_ = std::fabs(scale_ - screenScale) < 1e-3f * screenScale ? scale_ : stepNear(scale_, screenScale);
    upright_ = right.y == 0 && up.x == 0 && right.x > 0 && up.y > 0;
}

Area Painter::onPixels(const Area& area) const {
    if (!upright_ || scale_ != letterScale_) return area;
    auto whole = [](Vec2 pixel) { return Vec2{std::round(pixel.x), std::round(pixel.y)}; };
    Vec2 corner = toPixel(area.min);
    // The size is rounded apart from the corner, so equal areas keep equal sizes wherever they
    // lie: 10.3 units at scale 2 are 20.6 pixels, which become 21 and thus 10.5 units.
    return {area.min + (whole(corner) - corner) / scale_, whole(area.size * scale_) / scale_};
}

int Painter::cutOutside(const Transform& box, const Mask& mask) {
    const Mat4& place = box.matrix();
    Area area = box.area();
    Vec2 half = area.size * 0.5f;
    bool turned = place.m[1] != 0 || place.m[4] != 0;
    // An unturned box without radius or fade can be cut by the scissor alone; others need the
    // shader and a matrix into the box.
    bool exact = !turned && mask.radius() <= 0 && mask.fade() == Vec2{};
    Cut cut{box.screenArea(), exact, {}, half, std::min({mask.radius(), half.x, half.y}), 1, mask.fade()};
    if (!cut.exact && cut.pixels.size.x > 0 && cut.pixels.size.y > 0) {
        cut.toBox = Mat4::pose(-Vec3(area.center()), {}, {1, 1, 1}) * place.inverse();
        cut.scale = length(place.direction({0, 1, 0}).xy());
    }
    if (cut_ != none) cut.pixels = common(cut.pixels, cuts_[size_t(cut_)].pixels);
    cuts_.push_back(cut);
    // The caller hands the returned number to setCut() to end this cut. Cuts stay in the list
    // until clear(), since batches hold their numbers.
    return std::exchange(cut_, int(cuts_.size()) - 1);
}

bool Painter::sees(const Area& pixels) const {
    return overlap(cut_ == none ? display_ : cuts_[size_t(cut_)].pixels, pixels);
}

uint32_t Painter::ink(Color color, float glow) const { return color.withAlpha(color.a * alpha_).ink(glow); }

bool Painter::Batch::touches(const Area& area) const {
    return std::any_of(pieces.begin(), pieces.end(), [&](const Area& piece) { return overlap(piece, area); });
}

Painter::Batch& Painter::batchFor(const Texture* picture, const Area& pixels) {
    // Goes back from the newest batch to the first of the current part. A batch may be passed over
    // only if nothing in it overlaps the new pixels, as joining an older one would otherwise draw
    // them beneath. A quad of picture A thus joins an earlier batch of A across one of B if it
    // overlaps nothing in B.
    for (auto batch = batches_.rbegin(); batch != batches_.rend() - ptrdiff_t(parts_.back()); ++batch) {
        if (batch->cut == cut_ && (!picture || !batch->picture || batch->picture == picture)) {
            if (picture) batch->picture = picture;
            return *batch;
        }
        if (batch->touches(pixels)) break;
    }
    return batches_.emplace_back(Batch{picture, cut_, {}, {}});
}

/// How far aside the parts of a texture lie, so that the shader knows them from those of a picture.
static constexpr float plainAside = -1, lettersAside = 2;

void Painter::add(const Texture* texture, std::span<const Corner> corners, std::span<const uint32_t> triangles) {
    // Without a texture part.x moves left by 1, and the shader reads the picture above -0.5, so
    // part.x has to be 0.5 or less.
    add(texture, texture ? 0 : plainAside, corners, triangles);
}

void Painter::add(const Texture* picture, float aside, std::span<const Corner> corners,
                  std::span<const uint32_t> triangles) {
    auto isClear = [](const Corner& corner) { return corner.color == 0; };
    // Colour 0 changes nothing under the blending in draw(). With no corners this returns too,
    // before corners[0] is read.
    if (std::all_of(corners.begin(), corners.end(), isClear)) return;
    Vec2 low = corners[0].pixel, high = low;
    for (const Corner& corner : corners) {
        low = {std::min(low.x, corner.pixel.x), std::min(low.y, corner.pixel.y)};
        high = {std::max(high.x, corner.pixel.x), std::max(high.y, corner.pixel.y)};
    }
    Area pixels{low, high - low};
    if (!sees(pixels)) return;
    Batch& batch = batchFor(picture, pixels);
    batch.pieces.push_back(pixels);
    auto first = uint32_t(pixels_.size());
    // Callers count corners from 0; with 8 held already, 0 1 2 become 8 9 10.
    for (uint32_t index : triangles) batch.indices.push_back(first + index);
    for (const Corner& corner : corners) {
        pixels_.push_back(corner.pixel);
        looks_.push_back({corner.part + Vec2{aside, 0}, corner.color});
    }
}

void Painter::addLetters(std::span<const Letter> letters, float size, float outline, float blur) {
    constexpr float smallest = 2; // pixels; nobody could read them
    if (size * letterScale_ < smallest) return;
    GlyphAtlas::Look look{.size = size * letterScale_, .outline = outline * letterScale_, .blur = blur * letterScale_};
    bool crisp = upright_ && letterScale_ == scale_;
    Vec2 right = place_.direction({1, 0, 0}).xy() / letterScale_, up = place_.direction({0, 1, 0}).xy() / letterScale_;
    std::vector<Corner> corners;
    std::vector<uint32_t> triangles;
    for (const Letter& letter : letters) {
        Vec2 at = toPixel(letter.place);
        if (crisp) { // upwards on whole pixels, and across on quarters, for which the letter is drawn anew
            // An x of 10.3 goes to 10.25, which is pixel 10 with a shift of 0.25; 10.9 goes to 11
            // with none.
            float quarters = std::round(at.x * 4) / 4;
            at = {std::floor(quarters), std::round(at.y)};
            look.shift = quarters - at.x;
        }
        look.font = letter.font;
        look.glyph = letter.glyph;
        const GlyphAtlas::Place* found = glyphs().find(look);
        if (!found) {
            // Gives up the whole run: its corners are still local, so nothing of it has been
            // added, and makeRoom() reports it.
            lettersAreMissing = true;
            return;
        }
        auto first = uint32_t(corners.size());
        for (Vec2 side : {Vec2{0, 0}, Vec2{1, 0}, Vec2{1, 1}, Vec2{0, 1}}) {
            Vec2 from = found->pixels.min + found->pixels.size * side;
            corners.push_back(
                {at + right * from.x + up * from.y, found->part.min + found->part.size * side, letter.color});
        }
        for (uint32_t corner : {0, 1, 2, 0, 2, 3}) triangles.push_back(first + corner);
    }
    add(nullptr, lettersAside, corners, triangles);
}

void Painter::addQuad(const Texture* texture, const Corner (&corners)[4]) {
    static constexpr uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
    add(texture, corners, triangles);
}

// Drawing

/// With or without a rounded edge that cuts things off.
static const Shader& shaderFor(bool cut) {
    static constexpr const char* vertices = R"(
        layout(location = 0) in vec2 pixel;
        layout(location = 1) in vec2 part;
        layout(location = 2) in vec4 color;
        uniform vec2 screen;
        out vec2 at;
        out vec4 ink;
        void main() {
            at = part;
            ink = color;
            gl_Position = vec4(pixel / screen * 2.0 - 1.0, 0, 1);
        })";
    // Leaves main() open; make() appends the cut where needed and then the closing brace.
    static constexpr const char* start = R"(
        in vec2 at; // to the left of a picture there is nothing to read, and to its right are the letters
        in vec4 ink;
        uniform sampler2D picture;
        uniform sampler2D letters;
        uniform mat4 toBox;
        uniform vec4 box; // half its size, its radius, pixels to a unit
        uniform vec2 fade; // of its upper and its lower edge
        out vec4 result;
        void main() {
            result = ink;
            if (at.x > 1.5) result *= texture(letters, at - vec2(2.0, 0.0));
            else if (at.x > -0.5) result *= texture(picture, at);)";
    // The distance to the edge of the rounded box is negative inside. With half size 50, radius 10
    // and the point (50, 0), outside is (10, -30) and distance 0, which lets half of the colour
    // through; half a pixel further in it is all. The 0.001 avoids dividing by a fade of 0.
    static constexpr const char* cutOff = R"(
            vec2 place = (toBox * vec4(gl_FragCoord.xy, 0, 1)).xy;
            vec2 outside = abs(place) - box.xy + box.z;
            float distance = length(max(outside, 0.0)) + min(max(outside.x, outside.y), 0.0) - box.z;
            vec2 inside = clamp((box.yy + vec2(-place.y, place.y)) / max(fade, 0.001), 0.0, 1.0);
            result *= clamp(0.5 - distance * box.w, 0.0, 1.0) * inside.x * inside.y;)";
    auto make = [](bool isCut) {
        return Shader("screens", vertices, std::string(start) + (isCut ? cutOff : "") + "}");
    };
    static const Shader shaders[] = {make(false), make(true)};
    return shaders[cut];
}

void Painter::makeSteps() {
    std::vector<uint32_t> indices;
    for (const Batch& batch : batches_) {
        // Steps keep the numbers of their batches, which lets draw() use the ranges in parts_ for
        // both.
        steps_.push_back({batch.picture, batch.cut, indices.size(), batch.indices.size()});
        indices.insert(indices.end(), batch.indices.begin(), batch.indices.end());
    }
    stream_.set(indices, pixels_, looks_);
}

void Painter::prepareTextures(std::chrono::steady_clock::time_point end) const {
    glyphs().texture().id();
    for (const Batch& batch : batches_)
        if (batch.picture && (!batch.picture->forgotten() || std::chrono::steady_clock::now() < end))
            batch.picture->id();
}

void Painter::draw(size_t part, Vec2 screen) {
    const size_t first = parts_[part], end = part + 1 < parts_.size() ? parts_[part + 1] : batches_.size();
    if (first == end) return;
    if (steps_.empty()) makeSteps();
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    // This blending needs colours that are already multiplied by their alpha.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    for (size_t i = first; i < end; i++) draw(steps_[i], screen);
    // The last step may have left the scissor on, which would cut what is drawn next elsewhere.
    glDisable(GL_SCISSOR_TEST);
}

void Painter::draw(const Step& step, Vec2 screen) {
    const Cut* cut = step.cut == none ? nullptr : &cuts_[size_t(step.cut)];
    bool rounded = cut && !cut->exact;
    const Shader& shader = shaderFor(rounded);
    shader.use();
    shader.set("screen", screen);
    shader.set("letters", glyphs().texture());
    static const Texture& nothing = *new Texture(1, 1); // outlives the driver
    if (step.picture) shader.set("picture", step.picture->forgotten() ? nothing : *step.picture);
    if (rounded) {
        shader.set("toBox", cut->toBox);
        shader.set("box", Vec4{cut->half.x, cut->half.y, cut->radius, cut->scale});
        shader.set("fade", cut->fade);
    }
    if (cut) {
        Vec2 low = cut->pixels.min, high = cut->pixels.max();
        auto whole = [](float pixel) { return int(std::lround(pixel)); };
        glEnable(GL_SCISSOR_TEST);
        // Rounding the edges and subtracting, instead of rounding the size, lets neighbouring cuts
        // meet: 10.4 to 20.6 becomes 10 with a width of 11.
        glScissor(whole(low.x), whole(low.y), whole(high.x) - whole(low.x), whole(high.y) - whole(low.y));
    } else {
        glDisable(GL_SCISSOR_TEST);
    }
    stream_.draw(step.first, step.count);
}

} // namespace engine
