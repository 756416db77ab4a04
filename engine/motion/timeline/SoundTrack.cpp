/*
 * Keeps one audio source in step with the latest playing clip: volume follows each moment, while
 * the sound starts anew only when the clip changes or time goes backwards.
 */
#include "engine/motion/timeline/SoundTrack.h"

#include "engine/object/Link.h"

namespace engine {

COMPONENT(SoundTrack)

void SoundTrack::onFieldsSet() {
    for (SoundClip& c : clip) {
        if (!c.sound) throw Error("a clip lacks its sound");
        if (c.isOpen()) c.seconds = c.sound->length();
    }
    ClipTrack::onFieldsSet();
}

void SoundTrack::show(double time) {
    if (!target) return;
    const SoundClip* now = current(time);
    if (now) target->volume = now->volume * now->weight(time);
    bool again = time < std::exchange(shown_, time);
    if (std::exchange(playing_, now) == now && !again) return;
    target->stop();
    if (!now) return;
    target->clip = now->sound;
    // Entered 2 seconds into the clip, the sound begins 2 seconds in.
    target->startOffset = float(time) - now->at;
    target->play();
}

void SoundTrack::release() {
    playing_ = nullptr;
    if (target) target->stop();
}

} // namespace engine
