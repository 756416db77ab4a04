#pragma once

/// Names of the layers that the game adds to the engine's.
struct DefsLayer {
    static constexpr const char* Actionable = "Actionable";
    static constexpr const char* Wanderable = "Wanderable";
    static constexpr const char* Traveler = "Traveler";
    static constexpr const char* ModelView = "ModelView";
    static constexpr const char* Effect = "Effect";
    static constexpr const char* DecoObject = "DecoObject";
    static constexpr const char* DecoObjectFloor = "DecoObject Floor"; ///< those that others stand on
    static constexpr const char* SelectDeco = "SelectDeco";            ///< the one that is moved
    static constexpr const char* DecoGround = "DecoGround";            ///< what decorations stand on
    /// Obstacles that move with what they belong to, and keep this layer whatever it is put on.
    static constexpr const char* SelfBasedWalkableObstacles = "Self Based Walkable Obstacles";
};
