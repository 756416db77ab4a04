/*
 * Keeps a source's state and time, while Audio calls advance() each frame and lends it a voice.
 * Pausing or stopping gives up the voice but leaves the source listed until advance() returns
 * false.
 */
#include "engine/audio/AudioSource.h"

#include "engine/audio/Audio.h"
#include "engine/object/Link.h"
#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(AudioSource)

void AudioSource::play(float delay) {
    stop();
    if (!clip) return;
    state_ = State::Playing;
    time_ = double(std::max(startOffset, 0.f));
    delay_ = double(delay);
    begunIn_ = clocks().frame();
    audio().add(*this);
}

void AudioSource::pause() {
    if (state_ != State::Playing) return;
    state_ = State::Paused;
    audio().silence(voice_);
}

void AudioSource::resume() {
    if (state_ != State::Paused) return;
    state_ = State::Playing;
    // Marks this frame as the start, so advance() does not add time that passed before it.
    begunIn_ = clocks().frame();
    audio().add(*this);
}

void AudioSource::stop() {
    state_ = State::Stopped;
    time_ = 0;
    audio().silence(voice_);
}

bool AudioSource::advance() {
    if (!running()) stop();
    if (!isPlaying() || begunIn_ == clocks().frame()) return isPlaying(); // what began now is heard from now on
    if (waits()) {
        delay_ -= double(clocks().delta());
        return true;
    }
    time_ += double(clocks().delta() * speed());
    double length = double(lengthOf(clip));
    if (time_ < length) return true;
    // Keeps the overshoot: 2.5 in a clip of 2.4 seconds goes on at 0.1. A missing clip has length
    // 0 and stops, even when looped.
    if (loop && length > 0)
        time_ = std::fmod(time_, length);
    else
        stop();
    return isPlaying();
}

} // namespace engine
