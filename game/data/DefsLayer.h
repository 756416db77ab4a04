#pragma once

/// Names of the layers that the game adds to the engine's.
struct DefsLayer {
    static constexpr const char* Actionable = "Actionable";
    static constexpr const char* Wanderable = "Wanderable";
    static constexpr const char* Traveler = "Traveler";
    static constexpr const char* ModelView = "ModelView";
    static constexpr const char* Effect = "Effect";
    static constexpr const char* DecoObject = "DecoObject";
    /// Obstacles that move with what they belong to, and keep this layer whatever it is put on.
    static constexpr const char* SelfBasedWalkableObstacles = "Self Based Walkable Obstacles";
};
