#pragma once

#include "engine/physics/Physics.h"
#include "game/Engine.h"
#include "game/framework/loop/GamePlayMode.h"

#include <functional>

/// A kind of thing in the world that answers a tap. A feature has one as a constant of its file, which makes it known:
///     static const Tappable box(GamePlayMode::Normal, Tappable::Rank::Treasure, findBox, openBox);
struct Tappable {
    /// Of several kinds below a finger the first of these is meant, even when it lies behind the others.
    enum class Rank { OfflineBox, Treasure, Actor, Decoration };
    using Find = Ref<Object> (*)(const Ray&);
    using Act = void (*)(Object&);
    static constexpr float reach = 200;

    Tappable(GamePlayMode mode, Rank rank, Find find, Act act);
    Tappable(const Tappable&) = delete;

    static const std::vector<const Tappable*>& all(); ///< by rank
    /// The first along the ray that is of the kind.
    static Ref<Object> nearest(const Ray& ray, const std::function<bool(const Object&)>& isKind);

    GamePlayMode mode;
    Rank rank;
    Find find;
    Act act;
};
