/*
 * Each frame step() advances the playing sources, works out their loudness and place, and gives
 * voices to those that matter most. The others lose their voice but go on in time, so they can
 * come back at the right spot. Long clips are fed by a thread of their own, or by hear() when
 * rendering to memory; lock_ guards what that thread shares with the game.
 */
#include "engine/audio/Audio.h"

#include "engine/content/Content.h"
#include "engine/device/Log.h"
#include "engine/object/Object.h"
#include "engine/time/Clocks.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/alext.h>
#include <cstdlib>

namespace engine {

static constexpr size_t mostVoices = 32;
static constexpr float inaudible = 0.001f; ///< -60 dB

Audio& audio() {
    static Audio audio;
    return audio;
}

Audio::~Audio() { close(); }

// Takes over the device, which close() will close. A null device leaves no context, and so
// silence.
void Audio::begin(ALCdevice* device, const int* attributes) {
    close();
    device_ = device;
    if (device) context_ = alcCreateContext(device, attributes);
    alcMakeContextCurrent(context_);
}

void Audio::close() {
    // The thread must end before voices and context go. The lock is released before join(), since
    // the thread needs it to wake up and see closing_.
    if (feeder_.joinable()) {
        {
            std::lock_guard hold(lock_);
            closing_ = true;
        }
        woken_.notify_one();
        feeder_.join();
    }
    fading_.clear();
    // Only the voices go; the sources stay in playing_ with their times, so step() can give them
    // new voices on the next device.
    for (const Ref<AudioSource>& source : playing_)
        if (source) source->voice_.reset();
    alcMakeContextCurrent(nullptr);
    if (context_) alcDestroyContext(std::exchange(context_, nullptr));
    if (device_) alcCloseDevice(std::exchange(device_, nullptr));
}

void Audio::open() {
    // A value that is already in the environment wins.
    if (auto file = content().file("sounds/speakers.conf")) setenv("ALSOFT_CONF", file->c_str(), false);
    // Headphones would get a room of their own around music that is mixed already.
    const int attributes[] = {ALC_HRTF_SOFT, ALC_FALSE, 0};
    ALCdevice* device = alcOpenDevice(nullptr);
    if (!device && device_) return; // which was lost, and may come back
    begin(device, attributes);
    if (!context_) return log(Level::Warning, "there is no sound card; the game is silent");
    closing_ = false;
    feeder_ = std::thread([this] {
        for (bool ends = false; !ends;) {
            feedStreams();
            std::unique_lock hold(lock_);
            // Wakes ten times a second to refill the streams, or at once for a new stream or the
            // end. The condition also catches a signal that came while it was feeding.
            woken_.wait_for(hold, std::chrono::milliseconds(100), [this] { return streamWaits_ || closing_; });
            ends = closing_;
        }
    });
}

bool Audio::isLost() const {
    ALCint connected = ALC_TRUE;
    alcGetIntegerv(device_, ALC_CONNECTED, 1, &connected);
    return !connected;
}

void Audio::setPaused(bool paused) {
    if (context_) paused ? alcDevicePauseSOFT(device_) : alcDeviceResumeSOFT(device_);
}

void Audio::openInMemory() {
    const int attributes[] = {
        ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT, ALC_FREQUENCY, memoryRate, 0};
    begin(alcLoopbackOpenDeviceSOFT(nullptr), attributes);
}

std::vector<float> Audio::hear(float seconds) {
    // No feeder runs for a device in memory, so the streams are filled here. Half a second gives
    // 22050 frames, which are 44100 floats.
    feedStreams();
    auto count = int(seconds * memoryRate);
    std::vector<float> samples(size_t(count) * 2);
    alcRenderSamplesSOFT(device_, samples.data(), count);
    return samples;
}

std::vector<std::string> Audio::heard() const {
    std::vector<std::string> clips;
    for (const Ref<AudioSource>& source : playing_)
        if (source && source->voice_) clips.push_back(source->clip.toText());
    return clips;
}

void Audio::add(AudioSource& source) {
    // A source listed twice would be advanced twice a frame and run at double speed.
    if (std::find(playing_.begin(), playing_.end(), &source) == playing_.end()) playing_.push_back(&source);
}

void Audio::silence(std::shared_ptr<Voice>& voice) {
    constexpr double fade = 0.05; // seconds; a sound that breaks off would click
    if (!voice) return;
    voice->fade();
    // Moving the voice out leaves the source without one, so it can start another while this one
    // fades. As the fade is the same for all, the front of the queue is due first.
    fading_.emplace_back(clocks().engine() + fade, std::move(voice));
}

Voice::Shape Audio::shapeOf(const AudioSource& source) const {
    float gain = clamp01(source.volume) * (source.group ? source.group->gain() : 1), pan = source.pan;
    if (source.spatialBlend > 0) {
        Vec3 way = source.transform().position();
        // Without a listener, places are measured from the origin of the world.
        if (listener_) {
            const Transform& ears = listener_->transform();
            way = ears.rotation().inverse() * (way - ears.position());
        }
        float far = inverseLerp(source.minimumDistance, source.maximumDistance, length(way));
        // With distances 3 and 30, a source 16.5 away is halfway, so at full blend its gain falls
        // to a quarter.
        gain *= lerp(1, (1 - far) * (1 - far), source.spatialBlend);
        // Dividing by at least the minimum distance keeps near sounds from jumping between the
        // sides: 1 to the right with a minimum of 3 pans by a third. The 0.01 prevents a division
        // by zero.
        pan += source.spatialBlend * way.x / std::max({length(way), source.minimumDistance, 0.01f});
    }
    return {gain, clamp(pan, -1.f, 1.f), source.speed(), source.loop};
}

void Audio::step() {
    // This comes before the check for a context, so that sources run and end on time in silence
    // too.
    std::erase_if(playing_, [](const Ref<AudioSource>& source) { return !source || !source->advance(); });
    while (!fading_.empty() && fading_.front().first < clocks().engine()) fading_.pop_front();
    if (!context_) return;
    constexpr double patience = 2; // seconds between two tries
    if (isLost() && clocks().engine() - opened_ > patience) {
        // Set before the try, so that a failed one also waits its turn.
        opened_ = clocks().engine();
        open();
    }

    struct Heard {
        AudioSource* source;
        Voice::Shape shape;
    };
    std::vector<Heard> all;
    for (const Ref<AudioSource>& source : playing_) {
        Heard heard{source.get(), shapeOf(*source)};
        if (!source->waits() && heard.shape.gain > inaudible)
            all.push_back(heard);
        else
            silence(source->voice_);
    }
    if (all.size() > mostVoices) {
        // Only the split matters, not the order within each part. Priority goes first: 200 at gain
        // 0.1 beats 128 at gain 1.
        std::nth_element(all.begin(), all.begin() + mostVoices, all.end(), [](const Heard& a, const Heard& b) {
            return std::pair(a.source->priority, a.shape.gain) > std::pair(b.source->priority, b.shape.gain);
        });
        for (size_t i = mostVoices; i < all.size(); i++) silence(all[i].source->voice_);
        all.resize(mostVoices);
    }
    for (const Heard& heard : all) sound(*heard.source, heard.shape);
}

void Audio::sound(AudioSource& source, const Voice::Shape& shape) {
    if (source.voice_) return source.voice_->set(shape);
    // Starts at the source's present time, so one that was too quiet for a while goes on where it
    // would have been.
    source.voice_ = std::make_shared<Voice>(source.clip, source.time_, shape);
    if (!source.voice_->streams()) return;
    std::lock_guard hold(lock_);
    // Held weakly in streams_, so that the list does not keep a dropped voice alive.
    streams_.push_back(source.voice_);
    streamWaits_ = true;
    woken_.notify_one();
}

void Audio::feedStreams() {
    // Shared pointers keep the voices alive while they are fed outside the lock, so decoding does
    // not hold up sound() in the game's thread.
    std::vector<std::shared_ptr<Voice>> now;
    {
        std::lock_guard hold(lock_);
        std::erase_if(streams_, [](const std::weak_ptr<Voice>& stream) { return stream.expired(); });
        for (const std::weak_ptr<Voice>& stream : streams_) now.push_back(stream.lock());
        streamWaits_ = false;
    }
    for (const std::shared_ptr<Voice>& stream : now)
        if (stream) stream->feed();
}

} // namespace engine
