#pragma once

#include "engine/ui/Graphic.h"

namespace engine {

/// Where the lines of a text stand in its area.
ENUM(Align, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)
/// How the area of a text follows its lines.
ENUM(TextFit, None, Height, Both)

/// Letters on a screen, drawn as they are typed unless `markup` is on. All that is asked about them is right at once
/// after a change. Places in the text are byte offsets into text().
class Text : public Graphic {
public:
    FIELDS(Text, text_, style_, font_, fontSize_, bold_, align_, wrap_, truncate_, shrinkTo_, fit_, lineSpacing_,
           markup_)
    Text() { setTouchable(false); }

    const std::string& text() const { return text_; }
    void setText(std::string text);

    /// A text style of content/styles.xml. What is set on the text itself wins over it.
    const std::string& style() const { return style_; }
    void setStyle(std::string name);
    /// A font of content/fonts.xml; "" is that of the language.
    const std::string& font() const { return font_; }
    void setFont(std::string name);
    float fontSize() const;
    void setFontSize(float size);
    bool bold() const;
    void setBold(bool bold);
    Align align() const { return align_; }
    void setAlign(Align align);
    bool wrap() const { return wrap_; }
    void setWrap(bool wrap); ///< off: lines end only where the text says so
    bool truncate() const { return truncate_; }
    void setTruncate(bool truncate); ///< leaves out lines that don't fit in; else they stand out of the area

    using Graphic::wantedSize;
    Vec2 wantedSize(float width) const override;
    int lineCount() const;
    int characterCount() const; ///< as a reader counts them, line ends left out

    /// Where the caret stands before the character at `offset`: an upright line of no width, in its own units.
    Area caret(size_t offset) const;
    /// The place between two characters that is nearest to a point, in its own units.
    size_t offsetAt(Vec2 point) const;

    void paint(Painter& painter) const override;

protected:
    Color ownColor() const override;

private:
    /// Its lines are others now, and layouts must know.
    void reshaped();

    std::string text_, style_, font_;
    std::optional<float> fontSize_;
    std::optional<bool> bold_;
    Align align_ = Align::Left;
    bool wrap_ = true, truncate_ = false, markup_ = false;
    float shrinkTo_ = 0; ///< the smallest font size it may take to fit in; 0: it keeps its size
    TextFit fit_ = TextFit::None;
    std::optional<float> lineSpacing_;
};

} // namespace engine
