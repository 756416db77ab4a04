/*
 * Draws a letter once for each rounded look and packs it into shelves, which are rows of a pixel
 * buffer. On a miss, find draws a bitmap, reserves room, copies it in and remembers the place. The
 * buffer reaches the texture only in texture(), so that has to be called after the letters of a
 * picture were found. Pointers from find end with clear(), which leaves old pixels to be
 * overwritten.
 */
#include "engine/text/GlyphAtlas.h"

#include "engine/text/FontFile.h"

#include <ft2build.h>
#include FT_GLYPH_H
#include FT_STROKER_H

namespace engine {

/// A letter on the processor's side, rows from the top down.
struct GlyphAtlas::Bitmap {
    int width = 0, height = 0;
    int left = 0, top = 0; ///< of its upper left corner, in whole pixels from where the letter stands
    std::vector<uint8_t> pixels;

    void grow(int margin);
    void blur(int radius);
};

GlyphAtlas::GlyphAtlas()
    : texture_(size_, size_, Texture::Format::R8)
    , pixels_(size_t(size_) * size_) {}

size_t GlyphAtlas::Hash::operator()(const Key& key) const {
    uint64_t numbers = uint64_t(key.glyph) << 40 ^ uint64_t(key.size) << 24 ^ uint64_t(key.outline) << 12 ^
                       uint64_t(key.blur) << 4 ^ key.shift;
    // The product gathers the differences in its high bits, and the shift brings them down to
    // where buckets are chosen.
    return (reinterpret_cast<size_t>(key.font) ^ numbers) * 0x9e3779b97f4a7c15u >> 13;
}

void GlyphAtlas::clear() {
    places_.clear();
    shelves_.clear();
}

const Texture& GlyphAtlas::texture() {
    // The buffer keeps a full copy of the pixels, so all rows can be sent again.
    if (texture_.forgotten()) changedFrom_ = 0, changedTo_ = size_;
    if (changedTo_ > changedFrom_)
        texture_.update(0, changedFrom_, size_, changedTo_ - changedFrom_, &pixels_[size_t(changedFrom_) * size_]);
    changedFrom_ = changedTo_ = 0;
    return texture_;
}

std::optional<std::pair<int, int>> GlyphAtlas::reserve(int width, int height) {
    Shelf* best = nullptr;
    for (Shelf& shelf : shelves_)
        if (shelf.height >= height && shelf.used + width <= size_ && (!best || shelf.height < best->height))
            best = &shelf;
    int top = shelves_.empty() ? 0 : shelves_.back().y + shelves_.back().height;
    // A shelf may be a quarter and 2 pixels too high: for a height of 20, one of 27 is taken, but
    // 28 opens a new shelf. When no rows are left for that, the wasteful one is used after all.
    bool wasteful = best && best->height > height + height / 4 + 2;
    if ((!best || wasteful) && top + height <= size_) best = &shelves_.emplace_back(Shelf{top, height, 0});
    if (!best || width > size_) return std::nullopt;
    best->used += width;
    return std::pair(best->used - width, best->y);
}

const GlyphAtlas::Place* GlyphAtlas::find(const Look& look) {
    // Four steps a pixel: 10.1 becomes 40 and 10.25 becomes 41. The shift below is cut instead of
    // rounded, so 0.99 gives 3 and not a whole pixel.
    auto quarters = [](float pixels) { return uint16_t(std::lround(pixels * 4)); };
    Key key{look.font,
            look.glyph,
            quarters(look.size * look.font->scale()),
            uint16_t(look.shift * 4),
            quarters(look.outline),
            quarters(look.blur)};
    if (auto known = places_.find(key); known != places_.end()) return &known->second;

    Bitmap bitmap = draw(key);
    auto place = reserve(bitmap.width, bitmap.height);
    if (!place) return nullptr;
    auto [x, y] = *place;
    // Turns the rows over: the lowest of the bitmap goes to row y, as places are counted from
    // their lower left corner.
    for (int row = 0; row < bitmap.height; row++)
        std::copy_n(&bitmap.pixels[size_t(bitmap.height - 1 - row) * size_t(bitmap.width)], bitmap.width,
                    &pixels_[size_t(y + row) * size_ + size_t(x)]);
    // An end of 0 means that no rows are waiting. Without this test the resting 0 of the beginning
    // would win, and rows from the top of the buffer on would be sent each time.
    changedFrom_ = changedTo_ ? std::min(changedFrom_, y) : y;
    changedTo_ = std::max(changedTo_, y + bitmap.height);

    Vec2 size{float(bitmap.width), float(bitmap.height)};
    Area part{Vec2{float(x), float(y)} / float(size_), size / float(size_)};
    // The top counts upwards from the line: with 10 and a height of 12, the lower edge is at -2.
    Area pixels{{float(bitmap.left), float(bitmap.top) - size.y}, size};
    return &places_.emplace(key, Place{part, pixels}).first->second;
}

GlyphAtlas::Bitmap GlyphAtlas::draw(const Key& key) {
    FT_Face face = key.font->face();
    // FreeType counts in 64ths of a point, and at 72 dots per inch a point is a pixel, so a
    // quarter is 16.
    FT_Set_Char_Size(face, 0, key.size * 16, 72, 72);
    FT_Glyph glyph = nullptr;
    if (FT_Load_Glyph(face, key.glyph, FT_LOAD_NO_BITMAP | FT_LOAD_NO_HINTING) || FT_Get_Glyph(face->glyph, &glyph))
        return {};
    if (key.outline) {
        FT_Stroker stroker = nullptr;
        FT_Stroker_New(face->glyph->library, &stroker);
        FT_Stroker_Set(stroker, key.outline * 16, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        // Takes the outer border alone, which gives a thicker solid letter and not a hollow one.
        // The old glyph is freed and replaced.
        FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
        FT_Stroker_Done(stroker);
    }
    FT_Vector shift{key.shift * 16, 0};
    Bitmap bitmap;
    // On success the bitmap replaces the outline, which is freed; on failure the outline stays.
    // Either way one glyph is left to free below.
    if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, &shift, true)) {
        auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph);
        bitmap = {int(drawn->bitmap.width), int(drawn->bitmap.rows), drawn->left, drawn->top, {}};
        for (int row = 0; row < bitmap.height; row++) {
            // Rows in FreeType's buffer may be padded, so they lie a pitch apart and not a width.
            const uint8_t* from = drawn->bitmap.buffer + row * drawn->bitmap.pitch;
            bitmap.pixels.insert(bitmap.pixels.end(), from, from + bitmap.width);
        }
    }
    FT_Done_Glyph(glyph);
    if (key.blur && bitmap.width) bitmap.blur(key.blur / 4);
    bitmap.grow(1); // keeps it apart from its neighbours, and its edges smooth when it is turned
    return bitmap;
}

void GlyphAtlas::Bitmap::grow(int margin) {
    Bitmap larger{width + 2 * margin, height + 2 * margin, left - margin, top + margin, {}};
    larger.pixels.resize(size_t(larger.width) * size_t(larger.height));
    for (int row = 0; row < height; row++)
        std::copy_n(&pixels[size_t(row) * size_t(width)], width,
                    &larger.pixels[size_t(row + margin) * size_t(larger.width) + size_t(margin)]);
    *this = std::move(larger);
}

/// The mean of 2 x reach + 1 neighbours, along a line of pixels that lie `step` apart.
static void average(uint8_t* line, int count, int step, int reach) {
    std::vector<uint8_t> old(size_t(count) + 2 * size_t(reach) + 1);
    for (int i = 0; i < count; i++) old[size_t(i + reach)] = line[i * step];
    int sum = 0, width = 2 * reach + 1;
    for (int i = 0; i < width - 1; i++) sum += old[size_t(i)];
    for (int i = 0; i < count; i++) {
        sum += old[size_t(i + width - 1)];
        line[i * step] = uint8_t(sum / width);
        sum -= old[size_t(i)];
    }
}

/// Three means in a row come close to the bell curve of a soft shadow.
void GlyphAtlas::Bitmap::blur(int radius) {
    // Each pass carries ink one reach further, so three need a margin of three: a radius of 8
    // gives a reach of 3 and a margin of 9.
    int reach = std::max(1, (radius + 1) / 3);
    grow(3 * reach);
    for (int pass = 0; pass < 3; pass++) {
        for (int y = 0; y < height; y++) average(&pixels[size_t(y) * size_t(width)], width, 1, reach);
        for (int x = 0; x < width; x++) average(&pixels[size_t(x)], height, width, reach);
    }
}

} // namespace engine
