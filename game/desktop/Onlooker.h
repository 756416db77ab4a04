#pragma once

#include "game/actors/ActorTypes.h"

#include <set>

/// Watches the travelers for a script, as somebody would who does nothing else, and tells what does not live.
class Onlooker {
public:
    /// Throws an Error that names all of it.
    void watch(double minutes);

private:
    struct Life {
        Ref<BaseActor> actor;
        Vec3 place;
        double still = 0, underWay = 0; ///< seconds on end
        int errors = 0;                 ///< on its ways, as it counts them
    };
    struct Use {
        Ref<ActionSpot> slot;
        double seconds = 0; ///< that it was there, and next to be taken
        bool wasUsed = false;
    };

    void _LookAround();
    void _Follow(Life& life);
    void _Follow(Use& use);

    std::vector<Life> _lives;
    std::vector<Use> _uses;
    int _pathErrors = 0;
    std::set<std::string> _flaws;
};
