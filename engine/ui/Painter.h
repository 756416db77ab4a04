#pragma once

#include "engine/math/Color.h"
#include "engine/object/Transform.h"
#include "engine/render/Shader.h"
#include "engine/render/VertexStream.h"

#include <chrono>
#include <optional>
#include <span>

namespace engine {

class FontFile;
class Mask;
class Texture;

/// Takes the triangles of a canvas's graphics and draws them, in few steps: letters, plain areas and the parts of one
/// picture are drawn together, and what lies apart from all that came later with what came before.
class Painter {
public:
    /// Of a triangle.
    struct Corner {
        Vec2 pixel;
        Vec2 part;      ///< of the texture, from 0 to 1
        uint32_t color; ///< from ink()
    };

    // For graphics that paint themselves. Without a texture triangles are plain, and cheaper.

    void add(const Texture* texture, std::span<const Corner> corners, std::span<const uint32_t> triangles);
    /// Four corners, going round.
    void addQuad(const Texture* texture, const Corner (&corners)[4]);
    struct Letter {
        const FontFile* font;
        uint32_t glyph;
        Vec2 place; ///< where it stands, in the graphic's own units, as all lengths here
        uint32_t color;
    };
    /// `size` is that of the font, `outline` how much the letters are thickened.
    void addLetters(std::span<const Letter> letters, float size, float outline, float blur);
    /// Where a point of the graphic's own units lies on the screen.
    Vec2 toPixel(Vec2 point) const { return place_.point(point).xy(); }
    /// Pixels to a unit.
    float scale() const { return scale_; }
    /// The area with its edges on whole pixels, which makes them crisp, unless it is turned or grows.
    Area onPixels(const Area& area) const;
    /// A colour as corners hold it, faded as the groups around the graphic say. Color::ink tells what `glow` does.
    uint32_t ink(Color color, float glow = 0) const;

    // For whoever goes through the graphics

    void clear();
    /// True when letters are missing somewhere, as there was no room for them. Now there is: all painters have to be
    /// cleared and filled once more.
    static bool makeRoom();
    /// Cuts off all that comes from now on like whatever would be added to `around` next.
    void startWithin(const Painter& around);
    /// What is added next stands at `place`, on a screen with that many pixels to a unit.
    void moveTo(const Mat4& place, float alpha, float screenScale);

    /// What is added next is cut off outside a rounded box, and outside the one it lies in. Returns what cut until now.
    int cutOutside(const Transform& box, const Mask& mask);
    void setCut(int cut) { cut_ = cut; }
    /// Whether anything within these pixels can be seen.
    bool sees(const Area& pixels) const;

    /// What is added next begins another part, so that something else can be drawn between them. Returns its number.
    size_t beginPart();

    /// Has the textures made that are new, which may draw elsewhere. What isn't begun by `end` is left for a later
    /// frame, and seen as nothing until then.
    void prepareTextures(std::chrono::steady_clock::time_point end) const;
    /// Draws a part into the picture that is set for drawing, which has this size. The first is 0.
    void draw(size_t part, Vec2 screen);

private:
    struct Cut {
        Area pixels; ///< the upright box around it
        bool exact;  ///< is that box
        Mat4 toBox = {};
        Vec2 half = {};
        float radius = 0, scale = 1;
        Vec2 fade = {};
    };
    struct Batch {
        const Texture* picture; ///< beside the letters; none as long as nothing needed one
        int cut;
        std::vector<Area> pieces;
        std::vector<uint32_t> indices;
        bool touches(const Area& area) const;
    };
    /// What is drawn at once, of the stream.
    struct Step {
        const Texture* picture;
        int cut;
        size_t first, count;
    };
    void add(const Texture* picture, float aside, std::span<const Corner> corners, std::span<const uint32_t> triangles);
    Batch& batchFor(const Texture* picture, const Area& pixels);
    void makeSteps();
    void draw(const Step& step, Vec2 screen);

    Mat4 place_;
    float scale_ = 1, alpha_ = 1;
    /// Pixels to a unit that letters are drawn for: the screen's, or a step near the graphic's own, so that what grows
    /// and shrinks doesn't need new ones in each frame.
    float letterScale_ = 1;
    bool upright_ = true; ///< neither turned nor mirrored, so that edges can keep to whole pixels
    static constexpr int none = -1;
    int cut_ = none;

    Area display_; ///< beyond it nothing is seen
    // Of all corners
    struct Look {
        Vec2 part;
        uint32_t color;
    };
    std::vector<Vec2> pixels_;
    std::vector<Look> looks_; ///< apart from the places, as most of what moves keeps its own
    std::optional<Cut> around_;
    std::vector<Cut> cuts_;
    std::vector<Batch> batches_;
    std::vector<size_t> parts_{0}; ///< the first batch of each
    std::vector<Step> steps_;      ///< one for each batch, none until the first drawing after a change
    VertexStream stream_{{{VertexStream::Value::Float2}, {VertexStream::Value::Float2, VertexStream::Value::Bytes4}}};
};

} // namespace engine
