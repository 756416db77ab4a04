#pragma once

#include "engine/math/Vector.h"
#include "engine/text/Characters.h"
#include "engine/text/Markup.h"

namespace engine {

class FontFile;

/// One drawn shape. All lengths are in font sizes.
struct Glyph {
    const FontFile* font;
    uint32_t index;  ///< in its font; 0 draws nothing
    uint32_t offset; ///< the byte where its character begins
    uint32_t span;
    float advance;
    Vec2 shift;
};

struct TextLine {
    uint32_t firstGlyph, endGlyph;
    uint32_t begin, end; ///< bytes; a line end and the blanks before it belong to the line
    float width;         ///< up to its last letter, or its end where the text itself ends the line
    bool torn = false;   ///< ends within a word, as that is too long for a line
};

/// The glyphs of a text, shaped once for every size and width it may be drawn in.
class ShapedText {
public:
    ShapedText() = default;
    ShapedText(std::string_view text, const std::vector<TextSpan>& spans, std::string_view font);

    const std::vector<Glyph>& glyphs() const { return glyphs_; }
    /// As a reader counts them, line ends left out.
    int characterCount() const { return characterCount_; }
    /// At least one; `width` in font sizes. Of a paragraph's two or three, none is left with a single short word.
    std::vector<TextLine> lines(float width) const;

private:
    struct Run {
        const std::vector<CodePoint>& points;
        const std::vector<char>& breaks; ///< before each point
        const FontFile* font = nullptr;
        uint32_t span = 0;
        size_t begin = 0, end = 0;
    };
    void shape(const Run& run);
    std::vector<TextLine> paragraph(uint32_t begin, uint32_t end, float width) const;
    std::vector<TextLine> breakLines(uint32_t begin, uint32_t end, float width) const;

    std::vector<Glyph> glyphs_;
    std::vector<char> breaks_; ///< before each glyph
    std::vector<bool> blank_;
    uint32_t length_ = 0;
    int characterCount_ = 0;
    bool endsLine_ = false;
};

} // namespace engine
