/*
 * Readies the states of a template for animators: each state looks for a clip, and the parameters
 * that states and transitions mention become known. A template without states, or with a `next` to
 * a state that is not there, ends in an Error.
 */
#include "engine/motion/States.h"

namespace engine {

COMPONENT(State)
COMPONENT(States)

void States::onFieldsSet() {
    all_ = object().findAll<State>();
    if (all_.empty()) throw Error("there is no state");
    // The lookup alone enters the parameter, as false.
    for (Name parameter : parameters) known_[parameter];
    for (const Ref<State>& state : all_) {
        if (!state->clip) state->clip = Asset<Clip>::find(state->name());
        if (!state->clip) state->clip = gesture;
        if (state->pace) known_[state->pace];
        learn(state->enter, true);
        learn(state->next, false);
    }
}

void States::learn(const std::vector<Transition>& transitions, bool enter) {
    for (const Transition& transition : transitions) {
        // `enter` is exempt, as its transitions may name no target.
        if (!enter && !find(transition.to)) throw Error("there is no state '" + transition.to.text() + "'");
        // Once true it stays true, whichever list comes first.
        for (const Transition::Test& test : transition.tests) known_[test.parameter] |= enter;
    }
}

Ref<State> States::find(Name name) const {
    for (const Ref<State>& state : all_)
        if (state->name() == name.text()) return state;
    return nullptr;
}

} // namespace engine
