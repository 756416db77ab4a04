/*
 * Drives other directors from outside: the current clip picks one, and the time since the clip's
 * start is set on it without its own play being called.
 */
#include "engine/motion/timeline/DirectorTrack.h"

#include "engine/object/Link.h"

namespace engine {

COMPONENT(DirectorTrack)

void DirectorTrack::onFieldsSet() {
    for (const DirectorClip& c : clip)
        if (!c.director) throw Error("a clip lacks its director");
    ClipTrack::onFieldsSet();
}

float DirectorTrack::end() const {
    float end = ClipTrack::end();
    for (const DirectorClip& c : clip)
        if (c.isOpen() && c.director) end = std::max(end, c.at + c.director->length());
    return end;
}

void DirectorTrack::show(double time) {
    DirectorClip* now = current(time);
    play(now ? now->director : nullptr);
    if (!playing_) return;
    double own = time - now->at;
    // Backwards it jumps, without signals; forwards it runs and calls those on the way.
    own < playing_->time() ? playing_->setTime(own) : playing_->runTo(own);
}

void DirectorTrack::play(Ref<Director> director) {
    Ref<Director> before = std::exchange(playing_, director);
    if (before && before != director) before->stop();
}

} // namespace engine
