#pragma once

#include <cstddef>
#include <filesystem>
#include <vector>

/// Sound in memory, in stereo.
struct Wave {
    static constexpr int rate = 44100; ///< samples a second

    explicit Wave(double seconds)
        : left(size_t(seconds * rate))
        , right(left.size()) {}

    size_t size() const { return left.size(); }
    void scale(float factor);
    float peak() const;

    /// As Ogg Vorbis.
    void save(const std::filesystem::path& path) const;

    std::vector<float> left, right;
};
