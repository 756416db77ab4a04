#pragma once

#include "engine/math/Color.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// Pixels in memory, four bytes each (red, green, blue, alpha), rows from the bottom up as on the screen.
class Picture {
public:
    Picture() = default;
    /// All transparent.
    Picture(int width, int height);

    /// Reads a PNG or WebP file's bytes; throws an Error when they are neither.
    static Picture decode(std::string_view file);
    static Picture load(const std::string& file);
    static std::pair<int, int> sizeOf(const std::string& file); ///< width and height, without reading its pixels
    std::string encodePng() const;
    std::string encodeWebp(float quality = 90) const; ///< 100 loses nothing
    /// As PNG or WebP, by the name's ending.
    void save(const std::string& file) const;

    /// Of another size, with each pixel the mean of those it covers.
    Picture scaled(int width, int height) const;

    int width() const { return width_; }
    int height() const { return height_; }
    bool empty() const { return pixels_.empty(); }
    uint8_t* row(int y) { return pixels_.data() + size_t(y) * size_t(width_) * 4; }
    const uint8_t* row(int y) const { return const_cast<Picture*>(this)->row(y); }
    Color at(int x, int y) const;
    void set(int x, int y, Color color);

private:
    int width_ = 0, height_ = 0;
    std::vector<uint8_t> pixels_;
};

} // namespace engine
