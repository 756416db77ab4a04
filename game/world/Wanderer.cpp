/*
 * Lets an animal live around a fire through two strands that run side by side. The routines
 * decide: coLive() loops over sitting, walking and lingering, and sets way_, wantedFacing_ and
 * hops_. onFrame() carries this out, turning and stepping along way_ and writing the pose to the
 * transform. An emptied way_ tells coWalkTo() that the walk is over, and a growing blocked_ makes
 * it give up. The enabled animals share one list, through which they keep their distance, find
 * friends, see taken seats and ask each other to step aside.
 */
#include "game/world/Wanderer.h"

#include "engine/math/Random.h"
#include "engine/nav/Navigation.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/render/Billboard.h"

COMPONENT(Wanderer)

static constexpr float patience = 0.8f; ///< seconds before who can't go on goes elsewhere

// Holds just the enabled ones: onEnable() adds and onDisable() removes them.
static std::vector<Ref<Wanderer>>& all() {
    static std::vector<Ref<Wanderer>> all;
    return all;
}

// In degrees about the vertical: 0 along +z, 90 along +x.
static float facingOf(Vec3 way) { return std::atan2(way.x, way.z) / degrees; }

void Wanderer::onCreate() {
    animator_ = get<Animator>();
    finder_ = &object().add<PathFinder>();
    auto& body = object().add<CapsuleCollider>(); // for taps
    body.setSize(0.5f, 1.6f);
    body.setCenter({0, 0.8f, 0});
    hearts_ = Asset<Template>::find("hearts");
    thought_ = Asset<Template>::find("thought");
    room_ = 0.95f * transform().scale().x;
    place_ = transform().position();
    facing_ = wantedFacing_ = transform().angles().y;
    Ref<Object> fire = scenes().active().find("fire");
    // Without a fire it strolls around the place where it was created.
    fire_ = fire ? fire->transform().position() : place_;
    scenes().active().search(Hidden::Skip, [&](Object& found) {
        if (found.name() == "seat" && distance(found.transform().position(), fire_) < reach) seats_.push_back(&found);
        return false;
    });
}

void Wanderer::onEnable() {
    all().push_back(this);
    coLive();
}
void Wanderer::onDisable() { std::erase(all(), this); }

// What it does

Routine Wanderer::coLive() {
    // Each enabling starts this routine anew, so what an earlier run left behind, such as a
    // claimed seat, is cleared first.
    way_.clear();
    hops_ = false;
    seat_ = nullptr;
    animator_->set("Sits", 0);
    co_await until([] { return !navigation().updating(); });
    if (auto land = navigation().nearest(place_)) place_ = land->point;
    // Too close to another, it is put elsewhere at once instead of walking there.
    if (roomAt(place_) < room_) place_ = findPlace();
    // Random starting points and speeds keep several animals from moving in step.
    animator_->play("Blink", dice().range(0.f, 1.f));
    animator_->play("Stand", dice().range(0.f, 1.f));
    animator_->speed = dice().range(0.9f, 1.1f);
    co_await gameSeconds(dice().range(0.f, 5.f));
    while (true) {
        // One time in three it tries for a seat, and walks instead if it finds none free.
        Ref<Object> seat = dice().below(3) == 0 ? findSeat() : nullptr;
        if (seat) {
            co_await coSitOn(seat);
        } else {
            co_await coWalkTo(findPlace());
            // If it gave up because somebody was in the way, it heads elsewhere without lingering.
            if (blocked_ < patience) co_await coLinger();
        }
    }
}

Routine Wanderer::coWalkTo(Vec3 goal) {
    finder_->request(place_, goal);
    co_await until([this] { return !finder_->waiting(); });
    const std::vector<Vec3>& points = finder_->path().points;
    // Reversed, so that reached points come off the back and front() is the goal. An empty path
    // ends the wait below at once.
    way_.assign(points.rbegin(), points.rend());
    blocked_ = 0;
    co_await until([this] { return !walks() || blocked_ > patience; });
    way_.clear();
}

Routine Wanderer::coHopTo(Vec3 goal, float facing) {
    constexpr float crouching = 0.15f, flying = 0.45f, landing = 0.2f, height = 0.4f;
    hops_ = true;
    // onFrame() does not update these during a hop, and what was left of them would keep the legs
    // walking.
    pace_ = turning_ = 0;
    animator_->fire("Hop");
    co_await gameSeconds(crouching);
    const Vec3 from = place_;
    const float fromFacing = facing_;
    for (float part = 0; part < 1;) {
        co_await nextFrame();
        part = std::min(part + clocks().gameDelta() / flying, 1.f);
        // The arc is 0 at both ends and reaches `height` halfway: 4 * 0.4 * 0.5 * 0.5 = 0.4.
        place_ = lerp(from, goal, part) + Vec3{0, 4 * height * part * (1 - part), 0};
        facing_ = wantedFacing_ = fromFacing + deltaAngle(fromFacing, facing) * part;
    }
    co_await gameSeconds(landing);
    // Callers set "Sits" before the hop: after one onto a seat this stays true and keeps onFrame()
    // from walking, after one down it turns false.
    hops_ = animator_->number("Sits") > 0;
}

Routine Wanderer::coSitOn(Ref<Object> seat) {
    // Claimed before the walk, so that findSeat() refuses it to others, and given up at the end
    // even if it was not reached.
    seat_ = seat;
    const Vec3 top = seat->transform().position();
    co_await coWalkTo(top);
    // The walk may end early or beside the seat; within 1.2 over the ground it can hop the rest.
    if (distance(place_.xz(), top.xz()) < 1.2f) {
        const Vec3 before = place_;
        face(top);
        co_await gameSeconds(0.5f);
        animator_->set("Sits", 1);
        co_await coHopTo(top, facingOf(fire_ - top));
        for (int gestures = dice().range(3, 8); gestures > 0; gestures--) {
            co_await gameSeconds(dice().range(1.5f, 5.f));
            if (dice().below(4) == 0) think();
            constexpr const char* known[] = {"WarmHands", "WarmHands", "LookAround", "Nod", "Wave", "Stretch"};
            animator_->fire(known[dice().below(std::size(known))]);
        }
        co_await gameSeconds(3);
        // Somebody may stand where it came from, so it stays seated until there is room.
        co_await until([&] { return roomAt(before) > room_; });
        animator_->set("Sits", 0);
        co_await coHopTo(before, facingOf(before - top));
    }
    seat_ = nullptr;
}

Routine Wanderer::coLinger() {
    if (Ref<Wanderer> other = findFriend()) {
        face(other->place_);
        co_await gameSeconds(0.6f);
        animator_->fire("Wave");
        // The other may have gone during the wait above.
        if (other) other->coAnswer(this);
    }
    for (int gestures = dice().range(1, 4); gestures > 0; gestures--) {
        co_await gameSeconds(dice().range(1.f, 4.f));
        constexpr const char* known[] = {"LookAround", "LookAround", "Stretch", "Cheer"};
        // One number more than there are clips: 0 to 3 pick a clip, 4 is a hop on the spot.
        int chosen = dice().below(std::size(known) + 1);
        if (chosen < int(std::size(known)))
            animator_->fire(known[chosen]);
        else
            co_await coHopTo(place_, facing_);
    }
}

Routine Wanderer::coAnswer(Ref<Wanderer> friendly) {
    // Only one who stands turns to the greeter; walking or sitting, it answers without turning.
    if (!walks() && !hops_) face(friendly->place_);
    co_await gameSeconds(dice().range(0.5f, 1.f));
    animator_->fire(dice().below(2) ? "Wave" : "Nod");
    if (dice().below(2)) coShow(&hearts_->make(&object()));
}

void Wanderer::think() {
    constexpr const char* known[] = {"menu_music", "icn_pudding", "icn_fishing", "star", "menu_book", "rainbow"};
    Object& thought = thought_->make(&object());
    thought.find<Billboard>()->sprite =
        Asset<Sprite>::find(std::string("lobby/") + known[dice().below(std::size(known))]);
    coShow(&thought);
}

/// Something over its head, for a moment.
Routine Wanderer::coShow(Ref<Object> effect) {
    co_await gameSeconds(3);
    effect->destroy();
}

void Wanderer::face(Vec3 point) { wantedFacing_ = facingOf(point - place_); }

// What it looks for

Vec3 Wanderer::findPlace() const {
    // Stays the answer if none of the five tries has any room.
    Vec3 best = place_;
    float most = 0;
    for (int tries = 0; tries < 5; tries++) {
        Vec3 found = navigation().randomPoint(fire_, reach).value_or(place_);
        float room = roomAt(found);
        if (room > most) best = found, most = room;
    }
    return best;
}

Ref<Object> Wanderer::findSeat() const {
    if (seats_.empty()) return nullptr;
    Ref<Object> seat = seats_[size_t(dice().below(int(seats_.size())))];
    bool taken = std::any_of(all().begin(), all().end(), [&](auto& other) { return other->seat_ == seat; });
    return taken ? nullptr : seat;
}

Ref<Wanderer> Wanderer::findFriend() const {
    for (const Ref<Wanderer>& other : all())
        if (other != this && distance(other->place_, place_) < 2.5f) return other;
    return nullptr;
}

/// How far it is from a place to the nearest other, or to where that one goes.
float Wanderer::roomAt(Vec3 place) const {
    float room = Bounds::far;
    for (const Ref<Wanderer>& other : all()) {
        if (other == this) continue;
        Vec3 goal = other->walks() ? other->way_.front() : other->place_;
        room = std::min({room, distance(other->place_, place), distance(goal, place)});
    }
    return room;
}

// How it gets about

void Wanderer::onFrame() {
    float delta = clocks().gameDelta();
    // During a hop or on a seat, coHopTo() alone sets place_ and facing_.
    if (!hops_) {
        if (walks()) wantedFacing_ = facingOf(aroundOthers(wayAhead()));
        turn(delta);
        step(delta);
    }
    transform().setPose(place_, Quat::euler(0, facing_, 0));
    const float stride = 1.6f * transform().localScale().z; // what the clip covers in a second
    // A pace of 0.8 at scale 1 and normal animator speed gives 0.5. The share for turning moves
    // the feet on the spot too.
    animator_->set("Speed", (pace_ + std::fabs(turning_) * 0.003f) / (stride * animator_->speed));
}

/// The direction to the next point of its way that it has not reached.
Vec3 Wanderer::wayAhead() {
    // Points between count as reached within 0.25, the goal only within 0.12, so corners may be
    // cut but not the end. way_ must not be empty.
    auto left = [&] { return distance(way_.back().xz(), place_.xz()); };
    while (way_.size() > 1 && left() < 0.25f) way_.pop_back();
    if (left() < 0.12f) {
        // This ends the wait in coWalkTo(); the present heading is returned so that arriving
        // brings no turn.
        way_.clear();
        return Quat::euler(0, facing_, 0) * Vec3{0, 0, 1};
    }
    Vec3 way = way_.back() - place_;
    return normalized(Vec3{way.x, 0, way.z});
}

/// Bends its way past those who are in it.
Vec3 Wanderer::aroundOthers(Vec3 way) const {
    const float sight = 2.5f * room_;
    const Vec3 right{way.z, 0, -way.x};
    // Positive is to the right. Somebody straight ahead at half of `sight` adds 1.4 * 0.7 = 0.98;
    // those nearer and more central push harder.
    float aside = 0;
    for (const Ref<Wanderer>& other : all()) {
        Vec3 to = other->place_ - place_;
        float ahead = dot(to, way), side = dot(to, right);
        // It meets itself in the list too, but with `ahead` at 0 it is skipped.
        if (ahead <= 0 || ahead > sight || std::fabs(side) > room_) continue;
        // Two who meet see each other on the same side, so both give way to the other one.
        aside += (side > 0 ? -1.f : 1.f) * (1.4f - std::fabs(side) / room_) * (1.2f - ahead / sight);
    }
    if (aside == 0) return way;
    Vec3 bent = normalized(way + right * aside);
    // The bend is taken only if walkable land lies half a room along it; otherwise it keeps its
    // way.
    auto land = navigation().nearest(place_ + bent * (room_ / 2));
    return land && land->distance < 0.15f ? bent : way;
}

void Wanderer::turn(float delta) {
    // 10 degrees off asks for 50 a second; 90 would ask for 450 and is held to 260.
    float wanted = clamp(deltaAngle(facing_, wantedFacing_) * 5, -260.f, 260.f);
    turning_ = lerp(turning_, wanted, 1 - std::exp(-10 * delta));
    facing_ += turning_ * delta;
}

void Wanderer::step(float delta) {
    float wanted = 0;
    if (walks()) { // slower in bends and at the end
        float off = std::fabs(deltaAngle(facing_, wantedFacing_)), left = distance(way_.front().xz(), place_.xz());
        // Full speed up to 12 degrees off and none from 72, so it first turns on the spot. It
        // slows over the last 0.75, but not below a quarter, or it would not arrive.
        wanted = speed * clamp01(1.2f - off / 60) * clamp01(0.25f + left);
    }
    pace_ += clamp(wanted - pace_, -2.5f * delta, 1.6f * delta);
    if (pace_ <= 0) return;
    Vec3 next = place_ + Quat::euler(0, facing_, 0) * Vec3{0, 0, pace_ * delta};
    // Climbs the same share of the height left as it covers of the ground to the next point.
    if (walks())
        next.y += (way_.back().y - place_.y) * clamp01(pace_ * delta / distance(way_.back().xz(), place_.xz()));
    for (const Ref<Wanderer>& other : all()) {
        float after = distance(other->place_, next);
        // Only a step that brings them closer is refused, so two who are already too close can
        // part.
        if (other == this || after > room_ || after > distance(other->place_, place_)) continue;
        // Adds up over the whole walk, as only coWalkTo() sets it back.
        blocked_ += delta;
        pace_ = std::max(pace_ - 6 * delta, 0.f);
        return other->stepAside(next - place_);
    }
    place_ = next;
}

/// Lets somebody pass who goes `way`.
void Wanderer::stepAside(Vec3 way) {
    if (walks() || hops_) return;
    const Vec3 right = normalized(Vec3{way.z, 0, -way.x});
    // Tries the right of the passer first, then the left. The single point makes it walk there by
    // the usual steps; with no fitting land it stays.
    for (float side : {room_, -room_}) {
        auto land = navigation().nearest(place_ + right * side);
        if (land && land->distance < 0.2f && roomAt(land->point) > room_ / 2) return way_.assign(1, land->point);
    }
}
