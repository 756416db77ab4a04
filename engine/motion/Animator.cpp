/*
 * Leads each layer through its states and poses the object by their clips. `onAnimate` lets the
 * layers change state, then moves their time on, then poses; `set`, `play` and `restart` just
 * leave values for that step. `mayEnter_` spares the search through the `enter` transitions until
 * something may have changed for them. Behaviors can hide, end or restart the animator during a
 * step, so `tell` reports whether to go on.
 */
#include "engine/motion/Animator.h"

#include "engine/object/Guard.h"
#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(StateBehavior)
COMPONENT(Animator)

/// Takes up the parts that the clips move, and makes the behaviors. A copy has them already.
void Animator::onFieldsSet() {
    if (!layers_.empty()) return;
    for (const Asset<Template>& states : states_) {
        Ref<States> known = states->prototype().get<States>();
        if (!known) throw Error(states.toText() + " has no States");
        layers_.push_back({known});
        for (const Ref<State>& state : known->all()) {
            if (state->clip) puppet_.learn(object(), *state->clip);
            // Each behavior is added to this object and kept with its state, by which `go` picks
            // it out later.
            for (Component* behavior : state->object().components())
                if (dynamic_cast<StateBehavior*>(behavior))
                    behaviors_.push_back({dynamic_cast<StateBehavior*>(&object().add(*behavior)), state});
        }
    }
}

// Parameters

bool Animator::knows(Name parameter) const {
    return std::any_of(layers_.begin(), layers_.end(), [&](const Layer& l) { return l.states->knows(parameter); });
}
// Also clears the mark of a trigger, which is how `reset` takes back a fired one.
void Animator::set(Name parameter, double value) { write(parameter, {value, false}); }
void Animator::fire(Name trigger) { write(trigger, {1, true}); }

void Animator::write(Name parameter, Value value) {
    for (const Layer& layer : layers_) {
        if (!layer.states->knows(parameter)) continue;
        values_[parameter] = value;
        mayEnter_ |= layer.states->letsEnter(parameter);
    }
}

double Animator::number(Name parameter) const {
    auto found = values_.find(parameter);
    return found == values_.end() ? 0 : found->second.number;
}

// States

const Clip& Animator::Layer::clip() const {
    static const Clip stillness;
    return state && state->clip ? *state->clip : stillness;
}

float Animator::Layer::progress() const {
    float seconds = clip().seconds;
    // 1.5 is halfway through the second round. Without a length the clip counts as played once, so
    // a transition with `at` up to 1 need not wait.
    return seconds > 0 ? float(time / seconds) : 1;
}

void Animator::play(Name state, float progress, float fade) {
    for (Layer& layer : layers_)
        if (Ref<State> found = layer.states->find(state)) layer.jump = {found, progress, fade};
}

void Animator::restart() {
    // Without a state `go` skips onExit. A jump already asked for still comes before the first
    // state.
    for (Layer& layer : layers_) layer.state = nullptr;
}

/// Clips that come or go flow into the others.
void Animator::overlay(std::vector<ClipMoment> clips) {
    // Compares the clips alone, so a new moment in a running clip starts no fade.
    auto holds = [](const std::vector<ClipMoment>& all, const ClipMoment& one) {
        return std::any_of(all.begin(), all.end(), [&](const ClipMoment& m) { return m.clip == one.clip; });
    };
    for (const ClipMoment& moment : overlay_)
        if (!holds(clips, moment)) puppet_.ease(*moment.clip, Transition().fade);
    for (const ClipMoment& moment : clips) {
        if (holds(overlay_, moment)) continue;
        puppet_.learn(object(), *moment.clip);
        puppet_.ease(*moment.clip, Transition().fade);
    }
    overlay_ = std::move(clips);
}

/// Behaviors may hide or end anything, this too.
void Animator::onAnimate() {
    // Taken before the layers run, so what they raise meanwhile counts in the next step.
    bool mayEnter = std::exchange(mayEnter_, false);
    for (Layer& layer : layers_)
        if (running()) changeState(layer, mayEnter);
    for (Layer& layer : layers_)
        if (running() && layer.state) advance(layer);
    unposed_ += clocks().delta();
    // The id spreads the work: with `posesEvery` 4, ids 8 and 9 pose in different frames.
    // `posesEvery` must not be 0.
    if (running() && (uint32_t(clocks().frame()) + id()) % uint32_t(posesEvery) == 0) pose();
}

void Animator::changeState(Layer& layer, bool mayEnter) {
    // Emptied before the call, so a `play` from onExit or onEnter stays for the next step.
    if (layer.jump.to) return go(layer, std::exchange(layer.jump, {}));
    if (!layer.state) return go(layer, {layer.states->all().front()});
    if (mayEnter)
        for (const Ref<State>& state : layer.states->all())
            for (const Transition& way : state->enter)
                if (applies(way, layer, state)) return take(way, layer, state);
    for (const Transition& way : layer.state->next)
        if (applies(way, layer)) return take(way, layer, layer.states->find(way.to));
}

/// `entered` is the state that a transition leads to from any other.
bool Animator::applies(const Transition& way, const Layer& layer, const Ref<State>& entered) {
    // All tests must hold, with an unset parameter counting as 0, and the clip must have reached
    // `at`: 0.9 of 2 seconds is 1.8.
    bool triggered = false;
    for (const Transition::Test& test : way.tests) {
        auto found = values_.find(test.parameter);
        Value value = found == values_.end() ? Value() : found->second;
        if (!test.holds(value.number)) return false;
        triggered |= value.isTrigger;
    }
    // What lasts must not enter its state again and again.
    if (entered && entered == layer.state && !triggered) return false;
    if (layer.progress() >= way.at) return true;
    // Time alone can fulfil this one, with no write to raise the flag.
    mayEnter_ |= bool(entered); // ask again
    return false;
}

// Clears the triggers it tested, so later layers no longer find them in this step.
void Animator::take(const Transition& way, Layer& layer, const Ref<State>& to) {
    for (const Transition::Test& test : way.tests)
        if (Value& value = values_[test.parameter]; value.isTrigger) value = {};
    go(layer, {to, 0, way.fade});
}

void Animator::go(Layer& layer, const Jump& jump) {
    // onExit still sees the old state. If it hides, ends or restarts the animator, the new state
    // is not entered.
    if (layer.state && !tell(layer, [&](StateBehavior& behavior) { behavior.onExit(*this); })) return;
    // `clip()` follows `state`, so this eases the old clip and the later call the new one. The
    // time, too, is reckoned from the new clip.
    puppet_.ease(layer.clip(), jump.fade);
    layer.state = jump.to;
    layer.time = jump.progress * layer.clip().seconds;
    layer.behaviors.clear();
    for (const Behavior& all : behaviors_)
        if (all.state == layer.state) layer.behaviors.push_back(all.behavior);
    puppet_.ease(layer.clip(), jump.fade);
    mayEnter_ = true;
    tell(layer, [&](StateBehavior& behavior) { behavior.onEnter(*this); });
}

void Animator::advance(Layer& layer) {
    const State& state = *layer.state;
    // An unset pace parameter is 0 and holds the clip still.
    float pace = state.pace ? float(number(state.pace)) : 1;
    double before = layer.time;
    layer.time += clocks().delta() * speed * state.speed * pace;
    if (!tell(layer, [&](StateBehavior& behavior) { behavior.onPlay(*this, layer.progress()); })) return;
    if (!tell(layer, [&](StateBehavior& behavior) { behavior.onMove(*this); })) return;
    layer.clip().callEvents(object(), before, layer.time);
}

void Animator::pose() {
    moments_.clear();
    for (const Layer& layer : layers_) {
        // Returns before `unposed_` is emptied, so that time goes to the next pose.
        if (!layer.state) return; // it restarts
        moments_.push_back({&layer.clip(), layer.clip().wrapped(layer.time)});
    }
    moments_.insert(moments_.end(), overlay_.begin(), overlay_.end());
    puppet_.pose(moments_, std::exchange(unposed_, 0));
}

/// Calls the behaviors of the state. False when one of them hid, ended or restarted the animator.
template <class Call> bool Animator::tell(const Layer& layer, Call call) {
    auto inState = [&] { return running() && layer.state; };
    for (const Ref<StateBehavior>& behavior : layer.behaviors)
        if (behavior && inState()) guarded(*behavior, "state", [&] { call(*behavior); });
    return inState();
}

} // namespace engine
