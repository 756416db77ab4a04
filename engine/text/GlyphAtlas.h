#pragma once

#include "engine/object/Transform.h"
#include "engine/render/Texture.h"

#include <unordered_map>

namespace engine {

class FontFile;

/// Drawn letters, all in one texture. Each is drawn by the font library for the very size it has on the screen, as
/// small letters stay crisp only so, and showing them costs no more than showing a picture.
class GlyphAtlas {
public:
    struct Look {
        const FontFile* font = nullptr;
        uint32_t glyph = 0;
        // In pixels. They are rounded to quarters, so that few sizes are drawn.
        float size = 0;
        float shift = 0;   ///< how far right of a whole pixel it stands, 0 to 1
        float outline = 0; ///< how much it is thickened on all sides
        float blur = 0;
    };
    struct Place {
        Area part;   ///< of the texture, from 0 to 1
        Area pixels; ///< on the screen, seen from where the letter stands
    };

    GlyphAtlas();

    /// None when there is no room left; clear it, then ask for all letters anew.
    const Place* find(const Look& look);
    void clear();

    /// With everything that was found until now.
    const Texture& texture();

private:
    struct Key {
        const FontFile* font;
        uint32_t glyph;
        uint16_t size, shift, outline, blur;
        bool operator==(const Key&) const = default;
    };
    struct Hash {
        size_t operator()(const Key& key) const;
    };
    struct Shelf {
        int y, height, used;
    };
    struct Bitmap;

    static Bitmap draw(const Key& key);
    /// The lower left corner of free space, none when there is none.
    std::optional<std::pair<int, int>> reserve(int width, int height);

    static constexpr int size_ = 2048;
    Texture texture_;
    std::vector<uint8_t> pixels_;
    int changedFrom_ = 0, changedTo_ = 0; ///< rows that the texture lacks
    std::vector<Shelf> shelves_;
    std::unordered_map<Key, Place, Hash> places_;
};

} // namespace engine
