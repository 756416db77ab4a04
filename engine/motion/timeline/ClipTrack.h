#pragma once

#include "engine/motion/timeline/Track.h"
#include "engine/motion/timeline/TrackClip.h"

namespace engine {

/// A track made of clips, each a TrackClip with fields of its own:
///
///     struct TintClip : TrackClip {
///         Color color;
///         FIELDS(TintClip, color)
///     };
///     class TintTrack : public ClipTrack<TintClip> {
///     public:
///         FIELDS(TintTrack, image, clip)
///         OptionalRef<Image> image;
///         void show(double time) override;   // mixes the clips by clip[i].weight(time)
///     };
template <class Clip> class ClipTrack : public Track {
public:
    std::vector<Clip> clip; ///< one for each <clip …/> of the template

    float end() const override {
        float end = 0;
        for (const Clip& c : clip) end = std::max(end, c.isOpen() ? c.at : c.at + c.seconds);
        return end;
    }

protected:
    /// The latest of those that play at a moment, for what can play only one.
    Clip* current(double time) {
        Clip* current = nullptr;
        for (Clip& c : clip)
            if (c.weight(time) > 0) current = &c;
        return current;
    }

    void onFieldsSet() override {
        for (size_t i = 1; i < clip.size(); i++) clip[i - 1].leadTo(clip[i]);
    }
};

} // namespace engine
