#include "engine/motion/Animator.h"

#include "engine/object/Guard.h"
#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(StateBehavior)
COMPONENT(Animator)

const States* Animator::known() const { return states ? states->prototype().get<States>().get() : nullptr; }

/// Takes up the parts that the clips move, and makes the behaviors. A copy has them already.
void Animator::prepare() {
    if (prepared_ == states) return;
    for (const Behavior& old : std::exchange(behaviors_, {})) object().remove(old.behavior);
    prepared_ = states;
    state_ = nullptr;
    if (!states) return;
    if (!known()) throw Error(states.toText() + " has no States");
    for (const Ref<State>& state : known()->all()) {
        if (state->clip) puppet_.learn(object(), *state->clip);
        for (Component* behavior : state->object().components())
            if (dynamic_cast<StateBehavior*>(behavior))
                behaviors_.push_back({dynamic_cast<StateBehavior*>(&object().add(*behavior)), state});
    }
}

// Parameters

bool Animator::knows(Name parameter) const { return known() && known()->knows(parameter); }
void Animator::set(Name parameter, double value) { write(parameter, {value, false}); }
void Animator::fire(Name trigger) { write(trigger, {1, true}); }

void Animator::write(Name parameter, Value value) {
    if (!knows(parameter)) return;
    values_[parameter] = value;
    mayEnter_ |= known()->letsEnter(parameter);
}

double Animator::number(Name parameter) const {
    auto found = values_.find(parameter);
    return found == values_.end() ? 0 : found->second.number;
}

// States

float Animator::progress() const {
    if (!state_ || !state_->clip || state_->clip->seconds <= 0) return 1;
    return float(time_ / state_->clip->seconds);
}

void Animator::onAnimate() {
    prepare();
    if (!known()) return;
    changeState();
    if (running() && state_) play();
}

void Animator::changeState() {
    if (!state_) return enter(known()->all().front(), 0);
    if (std::exchange(mayEnter_, false))
        for (const Ref<State>& state : known()->all())
            for (const Transition& way : state->enter)
                if (take(way, state)) return;
    for (const Transition& way : state_->next)
        if (take(way, known()->find(way.to))) return;
}

bool Animator::take(const Transition& way, const Ref<State>& to) {
    if (progress() < way.at) return false;
    bool triggered = false;
    for (const Transition::Test& test : way.tests) {
        if (!test.holds(number(test.parameter))) return false;
        triggered |= values_[test.parameter].isTrigger;
    }
    // What lasts must not enter its state again and again.
    bool fromAny = !way.to;
    if (fromAny && to == state_ && !triggered) return false;
    for (const Transition::Test& test : way.tests)
        if (values_[test.parameter].isTrigger) values_[test.parameter] = {};
    if (tell([&](StateBehavior& behavior) { behavior.onExit(*this); })) enter(to, way.fade);
    return true;
}

void Animator::enter(const Ref<State>& state, float fade) {
    state_ = state;
    time_ = 0;
    fadeLeft_ = fade;
    mayEnter_ = true;
    tell([&](StateBehavior& behavior) { behavior.onEnter(*this); });
}

void Animator::play() {
    static const Clip stillness;
    const Clip& clip = state_->clip ? *state_->clip : stillness;
    float delta = clocks().delta(), pace = state_->pace ? float(number(state_->pace)) : 1;
    double before = std::exchange(time_, time_ + delta * state_->speed * pace);
    if (!tell([&](StateBehavior& behavior) { behavior.onPlay(*this, progress()); })) return;
    if (!tell([&](StateBehavior& behavior) { behavior.onMove(*this); })) return;
    clip.callEvents(object(), before, time_);
    puppet_.pose(clip, clip.wrapped(time_), fadeLeft_ > delta ? delta / fadeLeft_ : 1);
    fadeLeft_ -= delta;
}

/// Calls the behaviors of the state. They may hide or end anything: false when the animator is no longer in it.
template <class Call> bool Animator::tell(Call call) {
    Ref<State> state = state_;
    for (size_t i = 0; i < behaviors_.size() && running() && state_ == state; i++)
        if (StateBehavior* behavior = behaviors_[i].behavior.get(); behavior && behaviors_[i].state == state)
            guarded(*behavior, "state", [&] { call(*behavior); });
    return running() && state_ == state;
}

} // namespace engine
