#pragma once

#include "engine/audio/VorbisReader.h"
#include "engine/content/Asset.h"

#include <vector>

namespace engine {

/// A sound that can be played: "sounds/tap" is content's sounds/tap.ogg. Short ones are kept decoded; long ones are
/// decoded while they are heard.
class AudioClip {
public:
    /// None when there is no such file. Throws an Error when it can't be decoded.
    static std::shared_ptr<const AudioClip> load(const std::string& path);

    float length() const { return length_; } ///< seconds

private:
    friend class Voice;
    std::filesystem::path file_;
    std::vector<VorbisReader::Frame> samples_; ///< of short ones
    int rate_ = 0;
    float length_ = 0;
};

/// In seconds; 0 for none.
inline float lengthOf(const Asset<AudioClip>& clip) { return clip ? clip->length() : 0; }

} // namespace engine
