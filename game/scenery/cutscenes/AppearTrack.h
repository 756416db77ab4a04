#pragma once

#include "engine/motion/timeline/Track.h"
#include "engine/particles/Emitter.h"
#include "game/Engine.h"

/// Land rises out of the sea, and then the things on it pop up one after another, in the order in which they are
/// written. However the timeline ends, all is there afterwards.
class AppearTrack : public Track {
public:
    FIELDS(AppearTrack, land, riseAt, riseSeconds, riseSound, things, popAt, popSeconds, popSound, dust)

    OptionalRef<Object> land;
    float riseAt = 0, riseSeconds = 1.6f;
    Asset<Template> riseSound;

    Ref<Object> things;
    float popAt = 0, popSeconds = 2; ///< for all of them together
    Asset<Template> popSound;
    OptionalRef<Emitter> dust;

    float end() const override { return popAt + popSeconds; }
    void show(double time) override;
    void release() override;

private:
    struct Thing {
        Ref<Object> object;
        Vec3 scale;
    };
    void _Begin();
    void _ShowLand(float time);
    void _ShowThing(const Thing& thing, float share);

    bool _hasBegun = false, _rises = false;
    Ref<Object> _surf; ///< where the sea meets the land
    float _sea = 0;    ///< its height
    std::vector<Thing> _things;
};
