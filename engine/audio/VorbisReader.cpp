/*
 * Wraps libvorbisfile: the constructor opens the file and accepts two channels only, and read()
 * decodes 16-bit frames from where seek() or the last read left off.
 */
#include "engine/audio/VorbisReader.h"

#include "engine/fields/Error.h"

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

namespace engine {

struct VorbisReader::State {
    // Zeroed, so that ov_clear() finds nothing to free when the file could not be opened.
    OggVorbis_File vorbis{};
    ~State() { ov_clear(&vorbis); }
};

VorbisReader::VorbisReader(const std::filesystem::path& file)
    : state_(new State) {
    if (ov_fopen(file.string().c_str(), &state_->vorbis)) throw Error("this is no Ogg Vorbis file");
    if (ov_info(&state_->vorbis, -1)->channels != 2) throw Error("this sound is not in stereo");
}

VorbisReader::~VorbisReader() = default;

int VorbisReader::rate() const { return int(ov_info(&state_->vorbis, -1)->rate); }
int64_t VorbisReader::length() const { return ov_pcm_total(&state_->vorbis, -1); }

size_t VorbisReader::read(Frame* into, size_t frames) {
    size_t done = 0;
    // ov_read() may give far less than asked, so it is called until all frames are there or it
    // returns 0 at the end.
    while (done < frames) {
        int section = 0;
        long bytes = ov_read(&state_->vorbis, reinterpret_cast<char*>(into + done),
                             int((frames - done) * sizeof(Frame)), 0, sizeof(int16_t), 1, &section);
        if (bytes == 0) break;
        if (bytes < 0) throw Error("this Ogg Vorbis file is broken");
        // Two channels of 16 bits make 4 bytes a frame: 4096 bytes are 1024 frames.
        done += size_t(bytes) / sizeof(Frame);
    }
    return done;
}

void VorbisReader::seek(int64_t frame) { ov_pcm_seek(&state_->vorbis, frame); }

} // namespace engine
