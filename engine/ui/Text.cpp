/*
 * Shapes a string into glyphs, breaks them into lines that suit the area, and paints them. Each
 * step rests on the one before: shaped() makes glyphs and spans, arranged() picks a size and the
 * lines, and paintLetters() walks those. The first two results are kept until a setter, the fonts
 * or the area change, and are made again when next asked for. Caret and pointer questions read the
 * same lines as the painting. Widths of glyphs and lines are for a font size of 1, so they are
 * multiplied by the size.
 */
#include "engine/ui/Text.h"

#include "engine/text/Fonts.h"
#include "engine/ui/Painter.h"

#include <algorithm>
#include <limits>

namespace engine {

COMPONENT(Text)

// What it says and how

void Text::reshaped() {
    shaped_.reset();
    arranged_.reset();
    transform().resized();
    changed();
}

void Text::setText(std::string text) {
    if (text == text_) return;
    text_ = std::move(text);
    reshaped();
}

void Text::setStyle(std::string_view name) {
    style_ = Asset<TextStyle>::fromText(name);
    reshaped();
}

void Text::setFont(std::string name) {
    font_ = std::move(name);
    reshaped();
}

void Text::setFontSize(float size) {
    // An unset size equals no number, so setting the very size that the style has still fixes it
    // here.
    if (fontSize_ == size) return;
    fontSize_ = size;
    reshaped();
}

void Text::setTruncate(bool truncate) {
    truncate_ = truncate;
    reshaped();
}

void Text::setTyped(float share) {
    typed_ = share;
    // Glyphs and lines stay as they are, since this only limits how many glyphs are painted.
    changed();
}

const TextStyle& Text::look() const {
    static const TextStyle plain;
    return style_ ? *style_ : plain;
}

// Its lines

const ShapedText& Text::shaped() const {
    // Fonts can change without any setter being called, so their changes() is compared too. The
    // lines index the old glyphs and must go with them.
    if (shaped_ && seenFonts_ == fonts().changes()) return *shaped_;
    seenFonts_ = fonts().changes();
    arranged_.reset();
    MarkedText marked = markup_ ? readMarkup(text_, bold()) : MarkedText{text_, {{0, bold()}}};
    spans_ = std::move(marked.spans);
    return shaped_.emplace(marked.text, spans_, font_);
}

float Text::lineHeight(float size) const { return fonts().main(bold()).height() * size * lineSpacing_; }

static float widest(const std::vector<TextLine>& lines) {
    float width = 0;
    for (const TextLine& line : lines) width = std::max(width, line.width);
    return width;
}

Vec2 Text::wantedSize(float width) const {
    constexpr float boundless = std::numeric_limits<float>::infinity();
    const Arranged text = arrange({wrap_ ? width : boundless, boundless});
    return {widest(text.lines) * text.size, float(text.lines.size()) * lineHeight(text.size)};
}

Text::Arranged Text::arrange(Vec2 area) const {
    constexpr float step = 0.5f, rounding = 0.5f;
    // Goes down by 0.5 until the text fits or the next step would be below shrinkTo_: from 21 with
    // a limit of 20 it tries 21, 20.5 and 20, and takes 20 even if that does not fit. Lines are
    // broken afresh each time, as an area 300 wide holds 15 units at size 20 but 20 at size 15.
    for (float size = fontSize();; size -= step) {
        auto lines = shaped().lines(wrap_ ? area.x / size : std::numeric_limits<float>::infinity());
        bool torn = std::any_of(lines.begin(), lines.end(), [](const TextLine& line) { return line.torn; });
        Vec2 taken{widest(lines) * size, float(lines.size()) * lineHeight(size)};
        bool fits = !torn && taken.x <= area.x + rounding && taken.y <= area.y + rounding;
        if (shrinkTo_ <= 0 || fits || size - step < shrinkTo_) return {area, size, std::move(lines)};
    }
}

/// Stands behind what had to be cut.
static ShapedText ellipsisOf(const Text& text) { return {"…", {{0, text.bold()}}, text.font()}; }

/// Shortens a line until the ellipsis fits behind it, which never follows a blank.
static void cutLine(TextLine& line, const ShapedText& text, std::string_view letters, float width, float ellipsis) {
    auto widthOf = [&](const TextLine& some) {
        float sum = ellipsis;
        for (uint32_t i = some.firstGlyph; i < some.endGlyph; i++) sum += text.glyphs()[i].advance;
        return sum;
    };
    auto endsBlank = [&] { return uint8_t(letters[text.glyphs()[line.endGlyph - 1].offset]) <= ' '; };
    // Glyphs with the same offset go together, so no part of a character is left behind. The line
    // may end up empty, and then the ellipsis stands alone even if it is too wide.
    while (line.endGlyph > line.firstGlyph && (widthOf(line) > width || endsBlank())) {
        line.end = text.glyphs()[--line.endGlyph].offset;
        while (line.endGlyph > line.firstGlyph && text.glyphs()[line.endGlyph - 1].offset == line.end) line.endGlyph--;
    }
    line.width = widthOf(line);
}

const Text::Arranged& Text::arranged() const {
    // Called for its effect: after a change of fonts it drops arranged_, which could otherwise
    // still match the area.
    shaped();
    Vec2 area = transform().size();
    if (arranged_ && arranged_->area == area) return *arranged_;
    arranged_ = arrange(area);
    if (!truncate_) return *arranged_;
    constexpr float rounding = 0.5f;
    auto& [_, size, lines] = *arranged_;
    const size_t fitting = size_t(std::max(1.f, (area.y + rounding) / lineHeight(size)));
    const bool isTooWide = lines.front().width * size > area.x + rounding;
    if (lines.size() <= fitting && !isTooWide) return *arranged_;
    lines.resize(isTooWide ? 1 : fitting);
    const std::string letters = markup_ ? readMarkup(text_, bold()).text : text_;
    cutLine(lines.back(), shaped(), letters, area.x / size, ellipsisOf(*this).lines(area.x).front().width);
    return *arranged_;
}

bool Text::leavesItsArea() const {
    constexpr float rounding = 1;
    const Arranged& text = arranged();
    float line = lineHeight(text.size);
    const auto isTorn = [](const TextLine& cut) { return cut.torn; };
    // Up to half a line may stand out in height: 3 lines of 20 leave an area 45 high, since 2.5 *
    // 20 is 50, but not one of 55.
    return std::any_of(text.lines.begin(), text.lines.end() - 1, isTorn) || // an ellipsis may end the last
           widest(text.lines) * text.size > text.area.x + rounding ||
           (text.lines.size() > 1 && (float(text.lines.size()) - 0.5f) * line > text.area.y);
}

Vec2 Text::start(size_t line) const {
    const Arranged& text = arranged();
    const FontFile& font = fonts().main(bold());
    Area area = transform().area();
    // The alignments form three rows of three. Center is 4, so 4 % 3 and 4 / 3 are both 1, and
    // both shares are 0.5.
    float across = float(int(align_) % 3) / 2, down = float(int(align_) / 3) / 2;
    float height = lineHeight(text.size), free = area.size.y - height * float(text.lines.size());
    // y grows upward, so later lines lie lower. For text taller than its area the free height is
    // negative: aligned to the top it stands out below, in the middle on both sides.
    float top = area.max().y - free * down - height * float(line);
    float aroundLetters = height - (font.ascent() + font.descent()) * text.size;
    return {area.min.x + (area.size.x - text.lines[line].width * text.size) * across,
            top - aroundLetters / 2 - font.ascent() * text.size};
}

// Places in it

Area Text::caret(size_t offset) const {
    const Arranged& text = arranged();
    size_t line = text.lines.size() - 1;
    while (line > 0 && text.lines[line].begin > offset) line--;
    const FontFile& font = fonts().main(bold());
    Vec2 at = start(line);
    for (uint32_t i = text.lines[line].firstGlyph; i < text.lines[line].endGlyph; i++) {
        const Glyph& glyph = shaped().glyphs()[i];
        if (glyph.offset >= offset) break;
        at.x += glyph.advance * text.size;
    }
    return {at - Vec2{0, font.descent() * text.size}, {0, (font.ascent() + font.descent()) * text.size}};
}

size_t Text::offsetAt(Vec2 point) const {
    const Arranged& text = arranged();
    size_t line = 0;
    while (line + 1 < text.lines.size() && point.y < caret(text.lines[line].begin).min.y) line++;
    const TextLine& found = text.lines[line];
    size_t nearest = found.begin;
    float pen = start(line).x, least = std::fabs(point.x - pen);
    auto consider = [&](size_t offset) {
        if (std::fabs(point.x - pen) >= least) return;
        least = std::fabs(point.x - pen);
        nearest = offset;
    };
    for (uint32_t i = found.firstGlyph; i < found.endGlyph; i++) {
        const Glyph& glyph = shaped().glyphs()[i];
        if (i == found.firstGlyph || glyph.offset != shaped().glyphs()[i - 1].offset) consider(glyph.offset);
        pen += glyph.advance * text.size;
    }
    if (line + 1 == text.lines.size()) consider(found.end);
    return nearest;
}

// Drawing

void Text::paint(Painter& painter) const {
    Stroke outline = outline_.value_or(look().outline);
    Shadow shadow = shadow_.value_or(look().shadow);
    if (shadow.color.a > 0) paintLetters(painter, shadow.color, shadow.drop, outline.width, shadow.blur);
    if (outline.width > 0) paintLetters(painter, outline.color, 0, outline.width, 0);
    paintLetters(painter, std::nullopt, 0, 0, 0);
}

void Text::paintLetters(Painter& painter, std::optional<Color> color, float drop, float outline, float blur) const {
    // Must come before spans_ is read, as it brings the spans up to date.
    const Arranged& text = arranged();
    std::vector<uint32_t> inks; ///< of the spans
    for (const TextSpan& span : spans_) {
        // Full alpha here, because the text's own is multiplied in below; at 0.5 it would
        // otherwise become 0.25.
        Color ink = color ? *color : span.color.value_or(this->color().withAlpha(1));
        inks.push_back(painter.ink(ink.withAlpha(ink.a * this->color().a)));
    }
    std::vector<Painter::Letter> letters;
    constexpr float rounding = 0.001f;
    // The small addition saves a glyph when float arithmetic leaves the product just under a whole
    // number.
    const auto typedGlyphs = uint32_t(clamp01(typed_) * float(shaped().glyphs().size()) + rounding);
    Vec2 pen;
    auto add = [&](const Glyph& glyph, uint32_t span) {
        if (glyph.index) letters.push_back({glyph.font, glyph.index, pen + glyph.shift * text.size, inks[span]});
        pen.x += glyph.advance * text.size;
    };
    for (size_t line = 0; line < text.lines.size(); line++) {
        pen = start(line) - Vec2{0, drop};
        for (uint32_t i = text.lines[line].firstGlyph; i < std::min(text.lines[line].endGlyph, typedGlyphs); i++)
            add(shaped().glyphs()[i], shaped().glyphs()[i].span);
    }
    // The ellipsis is painted when the last line stops before the last glyph and typing has come
    // as far as that cut. It goes on from where the pen stopped, in the ink of the last glyph
    // kept.
    if (const uint32_t end = text.lines.back().endGlyph; end < shaped().glyphs().size() && end <= typedGlyphs) {
        const ShapedText ellipsis = ellipsisOf(*this);
        for (const Glyph& glyph : ellipsis.glyphs()) add(glyph, end > 0 ? shaped().glyphs()[end - 1].span : 0);
    }
    painter.addLetters(letters, text.size, outline, blur);
}

} // namespace engine
