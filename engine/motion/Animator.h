#pragma once

#include "engine/motion/Puppet.h"
#include "engine/motion/StateBehavior.h"
#include "engine/motion/States.h"

namespace engine {

/// Moves the parts of its object by clips, and goes from state to state as its parameters say. It does so in its own
/// step of the frame alone, never inside a call. Parameters that its states do not know do nothing.
///
/// What it is told while hidden it keeps. Each time it is shown it begins with its first state.
class Animator : public Component {
public:
    FIELDS(Animator, states, prepared_, puppet_, behaviors_)

    Asset<Template> states; ///< may be changed at any time

    void set(Name parameter, double value); ///< a number, true or false
    /// Stays set until a transition takes it.
    void fire(Name trigger);
    void reset(Name trigger) { set(trigger, 0); }
    double number(Name parameter) const;
    bool knows(Name parameter) const;

    Ref<State> state() const { return state_; } ///< none before its first step
    /// How often the clip of the state has been played, and how much of the present round.
    float progress() const;

protected:
    void onFieldsSet() override { prepare(); }
    void onEnable() override { state_ = nullptr; }
    void onAnimate() override;

private:
    struct Behavior {
        Ref<StateBehavior> behavior;
        Ref<State> state;
        FIELDS(Behavior, behavior, state)
    };
    struct Value {
        double number = 0;
        bool isTrigger = false;
    };

    const States* known() const;
    void prepare();
    void write(Name parameter, Value value);
    void changeState();
    bool take(const Transition& way, const Ref<State>& to);
    void enter(const Ref<State>& state, float fade);
    void play();
    template <class Call> bool tell(Call call);

    Asset<Template> prepared_; ///< whose behaviors and parts it has
    Puppet puppet_;
    std::vector<Behavior> behaviors_;
    std::unordered_map<Name, Value> values_;
    bool mayEnter_ = true; ///< something has changed that an `enter` asks for
    Ref<State> state_;
    double time_ = 0; ///< of the clip
    float fadeLeft_ = 0;
};

} // namespace engine
