#pragma once

#include <filesystem>

struct FT_FaceRec_;
struct hb_font_t;

namespace engine {

/// The shapes of letters in one weight, at any size.
class FontFile {
public:
    /// Its letters are drawn `scale` times as large as the font size says. Throws an Error when it can't be read.
    explicit FontFile(const std::filesystem::path& file, float scale = 1);
    ~FontFile();
    FontFile(const FontFile&) = delete;

    bool has(char32_t character) const;

    // How far letters reach above and below their line, in font sizes.
    float ascent() const { return ascent_; }
    float descent() const { return descent_; }
    /// From one line to the next.
    float height() const { return height_; }

    // For shaping and for drawing
    float scale() const { return scale_; }
    hb_font_t* shaper() const { return shaper_; } ///< measures in thousandths of the font size
    FT_FaceRec_* face() const { return face_; }

private:
    FT_FaceRec_* face_ = nullptr;
    hb_font_t* shaper_ = nullptr;
    float scale_, ascent_, descent_, height_;
};

} // namespace engine
