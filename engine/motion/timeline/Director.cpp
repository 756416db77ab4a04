/*
 * Runs a timeline: it moves one clock, calls the signals the clock passes and has the enabled
 * tracks show the moment. onFrame goes on through runTo, which calls signals before it shows,
 * while setTime jumps and calls none. time_ and nextSignal_ have to move together, and both ways
 * rely on signals sorted by time.
 */
#include "engine/motion/timeline/Director.h"

#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(Director)

void Director::onFieldsSet() {
    tracks_ = object().findAll<Track>();
    // Those below another director are that one's.
    std::erase_if(tracks_, [this](const Ref<Track>& t) { return t->object().findAbove<Director>() != this; });
    auto earlier = [](const Signal& a, const Signal& b) { return a.at < b.at; };
    if (!std::is_sorted(signal.begin(), signal.end(), earlier)) throw Error("signals stand in order of time");
}

float Director::length() const {
    float length = seconds;
    for (const Signal& signal : signal) length = std::max(length, signal.at);
    for (const Ref<Track>& track : tracks_)
        if (track) length = std::max(length, track->end());
    return length;
}

void Director::onEnable() {
    if (autoplay) play();
}

void Director::play() {
    if (playing()) return;
    // Held at its end by AtEnd::Pause, it starts over.
    if (time_ >= length()) rewind();
    state_ = State::Playing;
    startedIn_ = clocks().frame();
    show();
    played();
}

void Director::pause() {
    if (!playing()) return;
    state_ = State::Paused;
    paused();
}

void Director::stop() {
    rewind();
    if (std::exchange(state_, State::Stopped) == State::Stopped) return;
    for (const Ref<Track>& track : tracks_)
        if (track) guarded(*track, "release", [&] { track->release(); });
    stopped();
}

void Director::setTime(double time) {
    auto before = [](const Signal& signal, double moment) { return signal.at < moment; };
    // A signal exactly at the new time is still to come, so it is called once playing goes on.
    nextSignal_ = std::lower_bound(signal.begin(), signal.end(), time, before) - signal.begin();
    time_ = time;
    show();
}

/// Like a motion it begins in the frame after its start, so that both end together.
void Director::onFrame() {
    if (!playing() || startedIn_ == clocks().frame()) return;
    double time = time_ + (inGameTime ? clocks().gameDelta() : clocks().delta()) * speed, end = length();
    runTo(std::min(time, end));
    if (!playing() || time_ < end) return;
    if (atEnd == AtEnd::Pause) return pause();
    if (atEnd == AtEnd::Stop || end == 0) return stop();
    // At length 10 a frame to 10.3 first runs to 10, then rewinds and runs to 0.3, so signals on
    // both sides are called.
    rewind();
    runTo(std::fmod(time, end));
}

void Director::runTo(double time) {
    time_ = time;
    State state = state_;
    // Before the end a signal at exactly this time waits for the next run; at the end all that are
    // left are called.
    while (nextSignal_ < signal.size() && (signal[nextSignal_].at < time || time >= length())) {
        // The index moves on before the call, so that a signal which rewinds shows up as a
        // difference afterwards.
        size_t next = nextSignal_ + 1;
        signal[nextSignal_++].call();
        if (state_ != state || nextSignal_ != next) return; // it sent the timeline elsewhere
    }
    show();
}

void Director::show() {
    if (state_ == State::Stopped) state_ = State::Paused;
    double lastMoment = std::nextafter(length(), 0.f); // belongs to the clips that end with it
    for (const Ref<Track>& track : tracks_)
        if (track && track->enabled()) guarded(*track, "show", [&] { track->show(std::min(time_, lastMoment)); });
}

} // namespace engine
