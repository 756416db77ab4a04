#pragma once

#include "game/actors/ActorTypes.h"

/// Holds the model of an actor, and lets it step aside for others. It is only seen: the actor keeps to its way.
class Sidestep : public Component {
public:
    FIELDS(Sidestep)

    /// Game seconds between two looks around. The pairs in a crowd grow with the square of its number, and a step
    /// aside takes several of these anyway.
    static constexpr double glance = 0.1;

    /// Tells all of them how far to step aside until the next time.
    static void MakeRoom(const std::vector<BaseActor*>& actors);
    /// The actor has been put that much further at once; the model follows softly.
    void Lag(Vec3 jump) { _offset -= jump; }

protected:
    void onLateFrame() override;

private:
    Vec3 _offset, _wanted;   ///< in the world
    double _wantedUntil = 0; ///< game time; who is told nothing new by then steps back
};
