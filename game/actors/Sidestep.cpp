/*
 * Moves the models of crowded actors apart, pair by pair. MakeRoom sums up in _wanted what an
 * actor should give way to its neighbours, and onLateFrame eases _offset towards that sum. A wish
 * lasts for two glances of game time, so MakeRoom has to be called again within that time, or the
 * models drift back.
 */
#include "game/actors/Sidestep.h"

#include "game/actors/BaseActor.h"

COMPONENT(Sidestep)

namespace {

constexpr float room = 0.85f;     ///< between the middles of two whose heads don't touch
constexpr float sight = 2 * room; ///< who walks begins to give way that far ahead
constexpr float widestStep = 0.7f;

struct Neighbour {
    Vec3 place, ahead;
    bool walks, yields, isViewed;
    Sidestep* model;
};

/// Whoever walks passes at the side; whoever stands backs away. Of two who can, each does half, or the other does all
/// for the one whom the camera looks at closely.
Vec3 wayOutOf(const Neighbour& one, const Neighbour& other) {
    if (!one.yields || (other.walks && !one.walks)) return {};
    const bool bothYield = other.yields && other.walks == one.walks;
    const float share = !bothYield || other.isViewed ? 1 : one.isViewed ? 0 : 0.5f;
    const Vec3 to{other.place.x - one.place.x, 0, other.place.z - one.place.z};
    // The two ids give opposite signs, so a pair without a clear side parts instead of moving the
    // same way.
    const float tie = one.model->id() < other.model->id() ? 1 : -1;
    if (!one.walks)
        return (length(to) > 0.01f ? normalized(-to) : Vec3{tie, 0, 0}) * std::max(room - length(to), 0.f) * share;

    const Vec3 right{one.ahead.z, 0, -one.ahead.x};
    // Rises from 0 at 1.7 ahead to 1 at 0.85, with 0.5 at 1.275; behind counts the same.
    const float side = dot(to, right), near = clamp01(2 * (1 - std::fabs(dot(to, one.ahead)) / sight));
    // When nearly in line, two who meet head-on each go to their own right, which is apart. Two
    // going the same way need the tie.
    const float way = std::fabs(side) > 0.03f ? -std::copysign(1.f, side) : dot(one.ahead, other.ahead) > 0 ? tie : 1;
    return right * (way * std::max(room - std::fabs(side), 0.f) * near * share);
}

} // namespace

void Sidestep::MakeRoom(const std::vector<BaseActor*>& actors) {
    static std::vector<Neighbour> all;
    all.clear();
    for (BaseActor* actor : actors) {
        const bool walks = actor->CurLowerState() == LowerBodyState::Moving;
        const bool stands = actor->CurLowerState() == LowerBodyState::Standing;
        const Transform& place = actor->transform();
        actor->sidestep->_wanted = {};
        actor->sidestep->_wantedUntil = clocks().game() + 2 * glance;
        all.push_back({place.position(), walks ? place.forward() : Vec3{}, walks,
                       (walks || stands) && !actor->IsOnSpot(), actor->IsViewed(), actor->sidestep.get()});
    }
    // Sorted by x, the inner loop can stop at the first one out of sight.
    std::sort(all.begin(), all.end(), [](auto& a, auto& b) { return a.place.x < b.place.x; });
    for (auto one = all.begin(); one != all.end(); ++one)
        for (auto other = one + 1; other != all.end() && other->place.x - one->place.x < sight; ++other) {
            if (std::fabs(other->place.z - one->place.z) > sight || std::fabs(other->place.y - one->place.y) > 1)
                continue;
            one->model->_wanted += wayOutOf(*one, *other);
            other->model->_wanted += wayOutOf(*other, *one);
        }
    // Pushes from several neighbours add up, so the sum is cut to the widest step.
    for (const Neighbour& one : all) one.model->_wanted = moveTowards({}, one.model->_wanted, widestStep);
}

void Sidestep::onLateFrame() {
    const Vec3 wanted = clocks().game() < _wantedUntil ? _wanted : Vec3{};
    if (wanted == Vec3{} && _offset == Vec3{}) return;
    // The small fixed step lets the offset really reach its goal, where easing alone would only
    // come closer.
    _offset = moveTowards(lerp(_offset, wanted, 5 * clocks().gameDelta()), wanted, 0.02f * clocks().gameDelta());
    // The offset is kept in the world, so it is turned into the parent's space, or it would swing
    // round with the actor.
    transform().setLocalPosition(object().parent()->transform().rotation().inverse() * _offset);
}
