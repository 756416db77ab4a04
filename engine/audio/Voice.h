#pragma once

#include "engine/audio/AudioClip.h"

#include <atomic>

namespace engine {

/// A sound that is really heard. There are only a few at a time.
class Voice {
public:
    struct Shape {
        float gain, pan, speed;
        bool loop;
    };
    /// Starts `time` seconds into the clip.
    Voice(Asset<AudioClip> clip, double time, const Shape& shape);
    ~Voice();
    Voice(const Voice&) = delete;

    void set(const Shape& shape);
    /// To silence, in less than a tenth of a second.
    void fade();

    /// Whether its clip is decoded while it is heard. Then feed() has to be called several times a second, on any one
    /// thread; the first call starts the sound.
    bool streams() const { return clip_->samples_.empty(); }
    void feed();

private:
    std::vector<VorbisReader::Frame> decodePiece();
    void upload(unsigned buffer, const std::vector<VorbisReader::Frame>& samples) const;

    const Asset<AudioClip> clip_;
    std::atomic<bool> loop_;
    unsigned source_ = 0;
    std::vector<unsigned> buffers_, free_;
    std::unique_ptr<VorbisReader> reader_; ///< while there is more to decode
};

} // namespace engine
