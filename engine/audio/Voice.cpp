/*
 * Plays one clip through an OpenAL source, in one of two ways. A clip with its samples in memory
 * goes whole into a single buffer and starts in the constructor. Any other is decoded by feed(),
 * which takes back the buffers already heard, refills them and starts the source; four pieces of a
 * quarter second keep it about one second ahead. loop_ is atomic, so set() may change it while
 * feed() decodes on another thread.
 */
#include "engine/audio/Voice.h"

#include "engine/device/Log.h"
#include "engine/math/Numbers.h"

#include <AL/al.h>
#include <AL/alext.h>

namespace engine {

static constexpr size_t piecesAhead = 4;
static constexpr float pieceLength = 0.25f; ///< seconds

// clip_ is declared before buffers_, so streams() can already ask it how many buffers are needed.
Voice::Voice(Asset<AudioClip> clip, double time, const Shape& shape)
    : clip_(std::move(clip))
    , buffers_(streams() ? piecesAhead : 1) {
    alGenSources(1, &source_);
    alGenBuffers(int(buffers_.size()), buffers_.data());
    alSourcei(source_, AL_SOURCE_RELATIVE, AL_TRUE);
    set(shape);
    if (streams()) {
        free_ = buffers_;
        reader_ = std::make_unique<VorbisReader>(clip_->file_);
        reader_->seek(int64_t(time * clip_->rate_));
    } else {
        upload(buffers_[0], clip_->samples_);
        alSourcei(source_, AL_BUFFER, int(buffers_[0]));
        alSourcef(source_, AL_SEC_OFFSET, float(time));
        alSourcePlay(source_);
    }
}

Voice::~Voice() {
    alDeleteSources(1, &source_);
    alDeleteBuffers(int(buffers_.size()), buffers_.data());
}

void Voice::set(const Shape& shape) {
    loop_ = shape.loop;
    // A looping OpenAL source never reports a buffer as processed, so a stream must not loop here;
    // decodePiece() rewinds instead.
    if (!streams()) alSourcei(source_, AL_LOOPING, shape.loop);
    alSourcef(source_, AL_GAIN, shape.gain / std::sqrt(1 + std::fabs(shape.pan))); // two channels from one side
    alSourcef(source_, AL_PITCH, shape.speed);
    // The left channel comes from 30 degrees to the left, the right one from the right; to pan, one walks to the other.
    float side = 30 * degrees, way = 2 * side * shape.pan;
    // At pan 1 the way is 60 degrees: the left channel goes from 30 to -30, where the right one
    // already is. At pan -1 both end at 30.
    float angles[] = {side - std::max(way, 0.f), -side - std::min(way, 0.f)};
    alSourcefv(source_, AL_STEREO_ANGLES, angles);
}

void Voice::fade() { alSourcef(source_, AL_GAIN, 0); }

void Voice::upload(unsigned buffer, const std::vector<VorbisReader::Frame>& samples) const {
    alBufferData(buffer, AL_FORMAT_STEREO16, samples.data(), int(samples.size() * sizeof(samples[0])), clip_->rate_);
}

std::vector<VorbisReader::Frame> Voice::decodePiece() {
    std::vector<VorbisReader::Frame> piece(size_t(pieceLength * float(clip_->rate_)));
    size_t read = reader_->read(piece.data(), piece.size());
    // In a loop the rest of the piece comes from the start of the clip, which leaves no gap: of
    // 11025 frames with 4000 left, 7025 follow from frame 0.
    if (read < piece.size() && loop_) {
        reader_->seek(0);
        read += reader_->read(piece.data() + read, piece.size() - read);
    }
    piece.resize(read);
    return piece;
}

void Voice::feed() try {
    if (!reader_) return;
    int heard = 0, state = 0;
    alGetSourcei(source_, AL_BUFFERS_PROCESSED, &heard);
    free_.resize(free_.size() + size_t(heard));
    alSourceUnqueueBuffers(source_, heard, free_.data() + free_.size() - heard);
    while (reader_ && !free_.empty()) {
        std::vector<VorbisReader::Frame> piece = decodePiece();
        if (piece.empty()) {
            // Nothing is left to decode. Later calls return at once, while the pieces already
            // queued play on.
            reader_.reset();
        } else {
            upload(free_.back(), piece);
            alSourceQueueBuffers(source_, 1, &free_.back());
            free_.pop_back();
        }
    }
    // A source that has played all its queue stops by itself, when feed() came too late. It is
    // started again in the same way as the first time.
    alGetSourcei(source_, AL_SOURCE_STATE, &state);
    if (state == AL_PLAYING) return;
    alSourcei(source_, AL_SAMPLE_OFFSET, 1); // from the very first sample it would start at once, with a click
    alSourcePlay(source_);
} catch (const Error& error) {
    log(Level::Error, clip_->file_.string() + ": " + error.what());
    reader_.reset();
}

} // namespace engine
