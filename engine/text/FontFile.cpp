/*
 * Opens one font file twice, with FreeType for drawing and with HarfBuzz for shaping, and owns
 * both handles until the destructor frees them. The constructor turns the metrics into font sizes
 * once.
 */
#include "engine/text/FontFile.h"

#include "engine/fields/Error.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb-ot.h>

namespace engine {

static FT_Library library() {
    static FT_Library library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made)) throw Error("the fonts can't be started");
        return made;
    }();
    return library;
}

FontFile::FontFile(const std::filesystem::path& file, float scale)
    : scale_(scale) {
    if (FT_New_Face(library(), file.c_str(), 0, &face_)) throw Error(file.string() + " is no font");
    // Dividing by this turns font units into font sizes: 1000 units per em at scale 1.25 give 800,
    // so an ascender of 800 becomes 1.
    float units = float(face_->units_per_EM) / scale;
    ascent_ = float(face_->ascender) / units;
    descent_ = -float(face_->descender) / units;
    height_ = float(face_->height) / units;

    hb_blob_t* bytes = hb_blob_create_from_file(file.c_str());
    hb_face_t* shapes = hb_face_create(bytes, 0);
    shaper_ = hb_font_create(shapes);
    hb_font_set_scale(shaper_, int(1000 * scale), int(1000 * scale));
    // The font holds a reference to the face and the face one to the blob, so these two can be let
    // go here.
    hb_face_destroy(shapes);
    hb_blob_destroy(bytes);
}

FontFile::~FontFile() {
    hb_font_destroy(shaper_);
    FT_Done_Face(face_);
}

bool FontFile::has(char32_t character) const { return FT_Get_Char_Index(face_, character) != 0; }

} // namespace engine
