/*
 * Keeps a time that runs on past the ends of a clip, and each frame hands its wrapped moment to
 * the puppet before calling the events passed since the last frame.
 */
#include "engine/motion/ClipPlayer.h"

#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(ClipPlayer)

void ClipPlayer::onFieldsSet() {
    if (clip_) play(clip_, speed);
}

void ClipPlayer::onEnable() {
    if (eachTime && clip_) play(clip_, speed);
}

void ClipPlayer::play(Asset<Clip> clip, float speed) {
    clip_ = std::move(clip);
    this->speed = speed;
    time_ = speed < 0 ? clip_->seconds : 0;
    playing_ = true;
    puppet_.learn(object(), *clip_);
}

float ClipPlayer::progress() const { return clip_ && clip_->seconds > 0 ? float(time_ / clip_->seconds) : 0; }

void ClipPlayer::onAnimate() {
    if (!playing_) return;
    Asset<Clip> clip = clip_; // an event may play another
    double before = std::exchange(time_, time_ + clocks().delta() * speed);
    // Judged by the unwrapped time, so the frame that passes the end still poses and calls its
    // events; the next one returns at once.
    if (!clip->loops) playing_ = speed < 0 ? time_ >= 0 : time_ <= clip->seconds;
    ClipMoment now{clip.get(), clip->wrapped(time_)};
    puppet_.pose({&now, 1}, clocks().delta());
    clip->callEvents(object(), before, time_);
}

} // namespace engine
