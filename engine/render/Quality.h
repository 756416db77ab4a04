#pragma once

namespace engine {

/// What drawing the world may cost. Screens are always drawn in full.
struct Quality {
    int shadowTexels = 1536; ///< along each side of what the sun sees; fewer make softer, simpler shadows
    float pixels = 1;        ///< share of the window's, along each side, that the world is drawn with
    bool toneMapping = true; ///< bright colours fade towards white instead of being cut off
};

inline constexpr Quality lowQuality{512, 0.7f}, mediumQuality{1536, 1}, highQuality{2048, 1};

} // namespace engine
