#pragma once

#include "engine/math/Vector.h"
#include "engine/motion/Animator.h"
#include "engine/nav/PathFinder.h"
#include "engine/template/Template.h"
#include "game/Engine.h"

/// Lets an animal stroll about: it stops, looks around, greets others and sits by the fire. It keeps to the walkable
/// land and walks through nobody.
class Wanderer : public Component {
public:
    FIELDS(Wanderer, reach, speed)

    float reach = 7; ///< how far from the fire it strolls
    float speed = 0.8f;

protected:
    void onCreate() override;
    void onEnable() override;
    void onDisable() override;
    void onFrame() override;

private:
    // What it does
    Routine coLive();
    Routine coWalkTo(Vec3 goal);
    Routine coHopTo(Vec3 goal, float facing);
    Routine coSitOn(Ref<Object> seat);
    Routine coLinger();
    Routine coAnswer(Ref<Wanderer> friendly);
    void think();
    Routine coShow(Ref<Object> effect);
    void face(Vec3 point);

    // What it looks for
    Vec3 findPlace() const;
    Ref<Object> findSeat() const;
    Ref<Wanderer> findFriend() const;
    float roomAt(Vec3 place) const;

    // How it gets about
    bool walks() const { return !way_.empty(); }
    Vec3 wayAhead();
    Vec3 aroundOthers(Vec3 way) const;
    void turn(float delta);
    void step(float delta);
    void stepAside(Vec3 way);

    Ref<Animator> animator_;
    Ref<PathFinder> finder_;
    float room_ = 0; ///< that it needs to the middle of another
    Asset<Template> hearts_, thought_;
    Vec3 fire_;
    std::vector<Ref<Object>> seats_;

    Vec3 place_;
    std::vector<Vec3> way_; ///< the points that are left, the last one first
    float facing_ = 0, wantedFacing_ = 0, turning_ = 0, pace_ = 0;
    float blocked_ = 0; ///< for how many seconds
    bool hops_ = false; ///< or sits: it does not walk
    Ref<Object> seat_;
};
