#pragma once

#include "engine/text/ShapedText.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Styles.h"

namespace engine {

/// Where the lines of a text stand in its area.
ENUM(Align, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)

/// Letters on a screen, drawn as they are typed unless `markup` is on. All that is asked about them is right at once
/// after a change. Places in the text are byte offsets, not counting markup.
class Text : public Graphic {
public:
    FIELDS(Text, text_, style_, font_, fontSize_, bold_, outline_, shadow_, align_, wrap_, truncate_, shrinkTo_,
           lineSpacing_, markup_)
    Text() { setTouchable(false); }

    const std::string& text() const { return text_; }
    void setText(std::string text);

    /// A text style of content/styles.xml. What is set on the text itself wins over it.
    std::string style() const { return style_.toText(); }
    void setStyle(std::string_view name); ///< throws an Error when there is no such style
    /// A font of content/fonts.xml; "" is that of the language.
    const std::string& font() const { return font_; }
    void setFont(std::string name);
    float fontSize() const { return fontSize_.value_or(look().size); }
    void setFontSize(float size);
    bool bold() const { return bold_.value_or(look().bold); }

    Align align() const { return align_; }
    /// Off: lines end only where the text says so.
    bool wrap() const { return wrap_; }
    /// What does not fit in ends with an ellipsis; else it stands out of the area.
    bool truncate() const { return truncate_; }
    void setTruncate(bool truncate);
    /// The smallest font size it may take to fit in. At 0 it keeps its size.
    float shrinkTo() const { return shrinkTo_; }
    /// What share of it is drawn, from 0 to 1, of a text that is being typed. Each letter already has its place.
    float typed() const { return typed_; }
    void setTyped(float share);

    using Graphic::wantedSize;
    Vec2 wantedSize(float width) const override;
    /// The size of its letters once they have shrunk to fit.
    float shownFontSize() const { return arranged().size; }
    /// Whether letters stand beside its area or most of a line above or below it, or a word is torn to fit in.
    bool leavesItsArea() const;
    int characterCount() const { return shaped().characterCount(); } ///< line ends left out

    /// Where the caret stands before the character at `offset`: an upright line of no width, in its own units.
    Area caret(size_t offset) const;
    /// The place between two characters that is nearest to a point, in its own units.
    size_t offsetAt(Vec2 point) const;

    void paint(Painter& painter) const override;

protected:
    Color ownColor() const override { return look().color; }

private:
    /// Its lines as they stand in its area.
    struct Arranged {
        Vec2 area;
        float size; ///< of the font
        std::vector<TextLine> lines;
    };
    const TextStyle& look() const;
    void reshaped();
    const ShapedText& shaped() const;
    const Arranged& arranged() const;
    Arranged arrange(Vec2 area) const;
    float lineHeight(float size) const;
    /// Where its first letter stands, in its own units.
    Vec2 start(size_t line) const;
    /// Without a color each letter has its own.
    void paintLetters(Painter& painter, std::optional<Color> color, float drop, float outline, float blur) const;

    std::string text_, font_;
    Asset<TextStyle> style_;
    std::optional<float> fontSize_;
    std::optional<bool> bold_;
    std::optional<Stroke> outline_;
    std::optional<Shadow> shadow_;
    Align align_ = Align::Left;
    bool wrap_ = true, truncate_ = false, markup_ = false;
    float shrinkTo_ = 0, lineSpacing_ = 1, typed_ = 1;

    // Made when it is asked for
    mutable std::optional<ShapedText> shaped_;
    mutable std::vector<TextSpan> spans_;
    mutable std::optional<Arranged> arranged_;
    mutable int seenFonts_ = 0;
};

} // namespace engine
