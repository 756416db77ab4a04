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
    void lengthen(size_t size); ///< to at least that many samples

    void soften(); ///< takes the edge off, so that nothing is shrill
    /// Cuts it to that length. What lies beyond sounds on over the beginning, so that it can be repeated without a
    /// seam.
    void loop(double seconds);
    /// Cuts the silence at its end.
    void trim();
    /// Makes its loudest stretch of that length as loud as asked for, in LUFS: -23 is a quiet film, -14 a loud song.
    /// Softer where it would be cut off at full scale.
    void setLoudness(double loudness, double seconds);

    /// How loud its loudest stretch of that length is, in LUFS.
    double loudness(double seconds) const;
    float peak() const; ///< 1 is full scale

    /// As Ogg Vorbis.
    void save(const std::filesystem::path& path) const;

    std::vector<float> left, right;

private:
    /// From its end into its beginning, once round, and on into the beginning again.
    Wave roundFrom(size_t beforeEnd, size_t afterEnd) const;

    bool loops_ = false;
};
