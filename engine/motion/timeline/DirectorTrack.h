#pragma once

#include "engine/motion/timeline/ClipTrack.h"
#include "engine/motion/timeline/Director.h"

namespace engine {

struct DirectorClip : TrackClip {
    Ref<Director> director;
    FIELDS(DirectorClip, director)
};

/// Plays other timelines within this one. They keep to its time, also when it is paused or sent elsewhere.
class DirectorTrack : public ClipTrack<DirectorClip> {
public:
    FIELDS(DirectorTrack, clip)

    float end() const override;
    void show(double time) override;
    void release() override { play(nullptr); }

protected:
    void onFieldsSet() override;

private:
    void play(Ref<Director> director);

    Ref<Director> playing_;
};

} // namespace engine
