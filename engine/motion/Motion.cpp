/*
 * Starts changes of objects and numbers and steers them through handles. Each starting function
 * wraps a target value, mostly with a Property, in a Change and passes it to motions(); the
 * settings chained behind it are written straight into that shared motion. As it runs, show()
 * turns time into an eased share, and showShare() turns the share into a value and writes it.
 * Changes of a property read where they start in begin(), not when they are made.
 */
#include "engine/motion/Motion.h"

#include "engine/motion/Motions.h"
#include "engine/motion/Property.h"
#include "engine/motion/Spline.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"

namespace engine {

Motion& Motion::ease(Ease ease) {
    if (running_) running_->ease = ease;
    return *this;
}
Motion& Motion::delay(float seconds) {
    if (running_) running_->delay = seconds;
    return *this;
}
Motion& Motion::loop(int rounds, Loop loop) {
    if (running_) running_->rounds = rounds, running_->loop = loop;
    return *this;
}
Motion& Motion::inGameTime() {
    if (running_) running_->inGameTime = true;
    return *this;
}
// There is room for one callback: a second then() replaces the first.
Motion& Motion::then(Callback<void()> done) {
    if (running_) running_->done = std::move(done);
    return *this;
}

// Only a playing motion can be paused and only a paused one resumed, so the two together cannot
// revive one that has finished or been killed.
void Motion::pause() {
    if (playing()) running_->state = RunningMotion::State::Paused;
}
void Motion::resume() {
    if (running_ && running_->state == RunningMotion::State::Paused) running_->state = RunningMotion::State::Playing;
}
void Motion::kill() {
    if (running_) running_->kill();
}
void Motion::finish() {
    if (running_) running_->finish();
}
bool Motion::playing() const { return running_ && running_->state == RunningMotion::State::Playing; }

// What changes

namespace {

/// A motion that can be shown at any share of its way.
class Change : public RunningMotion {
public:
    using RunningMotion::RunningMotion;

protected:
    /// 0 to 1, and beyond where the ease overshoots.
    virtual void showShare(float share) = 0;

    void show(double at) final {
        // A change that takes no time is at its end at once, which also avoids dividing by 0.
        float share = seconds > 0 ? float(at / seconds) : 1;
        // Flipped before the ease, so that an odd round retraces the same curve backwards: a
        // quarter into it, the share is 0.75, and the value is the one that the way there had at
        // three quarters.
        if (loop == Loop::BackAndForth && round() % 2) share = 1 - share;
        showShare(eased(ease, share));
    }
    void putBack() final { showShare(0); }
};

class NumberChange final : public Change {
public:
    NumberChange(float from, float to, float seconds, Callback<void(float)> set)
        : Change(seconds)
        , from_(from)
        , to_(to)
        , set_(std::move(set)) {}

protected:
    // No object stands behind a plain number, so the motion lives as long as its callback does.
    bool alive() const override { return set_.alive(); }
    void showShare(float share) override { set_(from_ + (to_ - from_) * share); }

private:
    float from_, to_;
    Callback<void(float)> set_;
};

/// Straight from what a property is when its time has come.
class PropertyChange : public Change {
public:
    PropertyChange(Property property, Vec4 to, float seconds)
        : Change(seconds)
        , property_(property)
        , to_(to) {}

    // The property knows the object that owns its target, so the colour of a graphic counts as a
    // motion of the graphic's object.
    void killFor(const Object& object) override {
        if (property_.isOf(object)) kill();
    }

protected:
    // A `keep` in to_ is NaN and stays NaN through this sum, whatever the share. Property::set()
    // then leaves that axis as it is.
    virtual Vec4 valueAt(float share) const { return from_ + (to_ - from_) * share; }

    bool alive() const override { return property_.alive(); }
    void begin() override { from_ = property_.get(); }
    void showShare(float share) final { property_.set(valueAt(share)); }

    const Property property_;
    Vec4 from_, to_;
};

class ShortestTurn final : public PropertyChange {
    using PropertyChange::PropertyChange;
    // Replaces the wanted angles by equal ones less than a full turn away. From 170 to -170 the
    // difference is 20, so it turns on to 190 instead of back through 0.
    void begin() override {
        PropertyChange::begin();
        to_ = from_ + Vec4{deltaAngle(from_.x, to_.x), deltaAngle(from_.y, to_.y), deltaAngle(from_.z, to_.z)};
    }
};

class Jump final : public PropertyChange {
public:
    Jump(Property property, Vec4 to, float height, float seconds)
        : PropertyChange(property, to, seconds)
        , height_(height) {}

private:
    Vec4 valueAt(float share) const override {
        // The hill is 0 at both ends and full in the middle; with a height of 40, a share of 0.25
        // lifts by 40 * 4 * 0.25 * 0.75 = 30. A share above 1, as OutBack gives, turns the lift
        // negative.
        return PropertyChange::valueAt(share) + Vec4{0, height_ * 4 * share * (1 - share)};
    }
    float height_;
};

class Path final : public PropertyChange {
public:
    // The target stays empty because valueAt() follows the spline and never reads to_.
    Path(Property property, std::vector<Vec3> points, float seconds)
        : PropertyChange(property, {}, seconds)
        , points_(std::move(points)) {}

private:
    // The line has to start where the object stands, or it would leap to the first point. That
    // start goes into a copy, so points_ keeps just the points given.
    void begin() override {
        PropertyChange::begin();
        auto points = points_;
        points.insert(points.begin(), Vec3(from_.x, from_.y, from_.z));
        spline_ = Spline::through(points);
    }
    Vec4 valueAt(float share) const override {
        Vec3 p = spline_.at(share);
        return {p.x, p.y, p.z};
    }
    std::vector<Vec3> points_;
    Spline spline_;
};

template <class M, class... A> Motion start(A&&... arguments) {
    return motions().start(std::make_shared<M>(std::forward<A>(arguments)...));
}

/// A place on a screen has no depth.
Vec4 placeOf(const Thing& thing, Vec3 to) { return {to.x, to.y, thing.object->transform().isRect() ? keep : to.z, 0}; }
// The other three axes stay out of it, so a fade leaves red, green and blue to whatever else
// changes them.
Vec4 alphaAlone(float alpha) { return {keep, keep, keep, alpha}; }

} // namespace

Motion move(Thing thing, Vec3 to, float seconds) {
    return start<PropertyChange>(Property::place(*thing.object), placeOf(thing, to), seconds);
}
Motion moveLocal(Thing thing, Vec3 to, float seconds) {
    return start<PropertyChange>(Property::localPosition(*thing.object), four(to), seconds);
}
Motion moveWorld(Thing thing, Vec3 to, float seconds) {
    return start<PropertyChange>(Property::position(*thing.object), four(to), seconds);
}
Motion jump(Thing thing, Vec3 to, float height, float seconds) {
    return start<Jump>(Property::place(*thing.object), placeOf(thing, to), height, seconds);
}
Motion follow(Thing thing, std::vector<Vec3> points, float seconds) {
    return start<Path>(Property::position(*thing.object), std::move(points), seconds);
}
Motion scale(Thing thing, Vec3 to, float seconds) {
    return start<PropertyChange>(Property::scale(*thing.object), four(to), seconds);
}
Motion scale(Thing thing, float to, float seconds) { return scale(thing, Vec3{to, to, to}, seconds); }
Motion rotate(Thing thing, Vec3 angles, float seconds) {
    return start<ShortestTurn>(Property::angles(*thing.object), four(angles), seconds);
}
// The start is read as -180 to 180: an object at 270 starts from -90, so a spin to 0 turns it by
// 90 and one to 360 by 450.
Motion spin(Thing thing, Vec3 angles, float seconds) {
    return start<PropertyChange>(Property::angles(*thing.object), four(angles), seconds);
}
Motion resize(Thing thing, Vec2 to, float seconds) {
    return start<PropertyChange>(Property::size(*thing.object), four(to), seconds);
}
// Writes the alpha of `to` as well. While a fade of the same graphic runs beside it, the one that
// writes later in the frame decides the alpha.
Motion tint(Ref<Graphic> graphic, Color to, float seconds) {
    return start<PropertyChange>(Property::color(*graphic), four(to), seconds);
}
Motion fade(Ref<Graphic> graphic, float alpha, float seconds) {
    return start<PropertyChange>(Property::color(*graphic), alphaAlone(alpha), seconds);
}
Motion fade(Ref<CanvasGroup> group, float alpha, float seconds) {
    return start<PropertyChange>(Property::alpha(*group), alphaAlone(alpha), seconds);
}
// Unlike the changes of a property, this one has its start fixed by the caller, also when a delay
// comes first.
Motion animate(float from, float to, float seconds, Callback<void(float)> set) {
    return start<NumberChange>(from, to, seconds, std::move(set));
}

void killMotions(Thing thing) { motions().killFor(*thing.object); }

} // namespace engine
