#pragma once

namespace engine {

/// What drawing the world may cost. Screens are always drawn in full.
struct Quality {
    int shadowTexels = 1536; ///< along each side of what the sun sees, if square; fewer make softer shadows, 0 none
    float pixels = 1;        ///< share of the window's, along each side, that the world is drawn with
    float unseen = 1.2f;     ///< pixels of the window that a surface may stray by, to be drawn with fewer triangles
    bool toneMapping = true; ///< bright colours fade towards white instead of being cut off
};

inline constexpr Quality lowQuality{0, 0.66f, 3}, mediumQuality{1536, 1, 2}, highQuality{2048, 1, 1};

} // namespace engine
