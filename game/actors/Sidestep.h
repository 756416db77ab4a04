#pragma once

#include "game/actors/ActorTypes.h"

/// Holds the model of an actor, and lets it step aside for others. It is only seen: the actor keeps to its way.
class Sidestep : public Component {
public:
    FIELDS(Sidestep)

    /// Tells all of them how far to step aside in this frame.
    static void MakeRoom(const std::vector<BaseActor*>& actors);
    /// The actor has been put that much further at once; the model follows softly.
    void Lag(Vec3 jump) { _offset -= jump; }

protected:
    void onLateFrame() override;

private:
    Vec3 _offset, _wanted; ///< in the world
};
