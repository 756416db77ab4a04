#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <filesystem>
#include <memory>

namespace engine {

/// Decodes an Ogg Vorbis file in stereo, and reads no more of it than it needs. A frame is one sample of each channel.
class VorbisReader {
public:
    using Frame = std::array<int16_t, 2>;

    /// Throws an Error when it is no such file.
    explicit VorbisReader(const std::filesystem::path& file);
    ~VorbisReader();

    int rate() const;       ///< frames a second
    int64_t length() const; ///< frames

    /// How many frames were read: fewer than asked only at the end. Throws an Error when the file is broken there.
    size_t read(Frame* into, size_t frames);
    void seek(int64_t frame);

private:
    struct State;
    std::unique_ptr<State> state_;
};

} // namespace engine
