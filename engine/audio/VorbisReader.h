#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>

namespace engine {

/// Decodes an Ogg Vorbis file in stereo that lies in memory. A frame is one sample of each channel.
class VorbisReader {
public:
    using Frame = std::array<int16_t, 2>;

    /// Throws an Error when it is no such file. `file` must outlive the reader.
    explicit VorbisReader(const std::string& file);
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
