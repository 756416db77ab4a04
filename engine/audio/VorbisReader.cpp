#include "engine/audio/VorbisReader.h"

#include "engine/fields/Error.h"

#include <algorithm>
#include <cstring>
#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

namespace engine {

struct VorbisReader::State {
    const std::string& file;
    size_t at = 0;
    OggVorbis_File vorbis{};

    static size_t read(void* into, size_t size, size_t count, void* state) {
        auto& self = *static_cast<State*>(state);
        count = std::min(count, (self.file.size() - self.at) / size);
        std::memcpy(into, self.file.data() + self.at, size * count);
        self.at += size * count;
        return count;
    }
    static int seek(void* state, ogg_int64_t offset, int whence) {
        auto& self = *static_cast<State*>(state);
        size_t start = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? self.at : self.file.size();
        ogg_int64_t to = ogg_int64_t(start) + offset;
        if (to < 0 || to > ogg_int64_t(self.file.size())) return -1;
        self.at = size_t(to);
        return 0;
    }
    static long tell(void* state) { return long(static_cast<State*>(state)->at); }
};

VorbisReader::VorbisReader(const std::string& file)
    : state_(new State{file}) {
    if (ov_open_callbacks(state_.get(), &state_->vorbis, nullptr, 0, {State::read, State::seek, nullptr, State::tell}))
        throw Error("this is no Ogg Vorbis file");
    if (ov_info(&state_->vorbis, -1)->channels != 2) throw Error("this sound is not in stereo");
}

VorbisReader::~VorbisReader() { ov_clear(&state_->vorbis); }

int VorbisReader::rate() const { return int(ov_info(&state_->vorbis, -1)->rate); }
int64_t VorbisReader::length() const { return ov_pcm_total(&state_->vorbis, -1); }

size_t VorbisReader::read(Frame* into, size_t frames) {
    size_t done = 0;
    while (done < frames) {
        int section = 0;
        long bytes = ov_read(&state_->vorbis, reinterpret_cast<char*>(into + done),
                             int((frames - done) * sizeof(Frame)), 0, sizeof(int16_t), 1, &section);
        if (bytes == 0) break;
        if (bytes < 0) throw Error("this Ogg Vorbis file is broken");
        done += size_t(bytes) / sizeof(Frame);
    }
    return done;
}

void VorbisReader::seek(int64_t frame) { ov_pcm_seek(&state_->vorbis, frame); }

} // namespace engine
