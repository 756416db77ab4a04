/*
 * Loads a clip's rate and length, and decodes it whole if it lasts at most six seconds. For longer
 * ones samples_ stays empty, and the path is kept for reading later.
 */
#include "engine/audio/AudioClip.h"

#include "engine/content/Content.h"

namespace engine {

static constexpr float longestKept = 6; ///< seconds; more would cost memory, and time when it is loaded

std::shared_ptr<const AudioClip> AudioClip::load(const std::string& path) {
    auto file = content().file(path + ".ogg");
    if (!file) return nullptr;
    auto clip = std::make_shared<AudioClip>();
    clip->file_ = *file;
    try {
        VorbisReader reader(*file);
        clip->rate_ = reader.rate();
        clip->length_ = float(reader.length()) / float(reader.rate());
        if (clip->length_ <= longestKept) {
            clip->samples_.resize(size_t(reader.length()));
            reader.read(clip->samples_.data(), clip->samples_.size());
        }
    } catch (const Error& error) {
        // Adds the path, so that the message tells which clip failed.
        throw Error(path + ".ogg: " + error.what());
    }
    return clip;
}

} // namespace engine
