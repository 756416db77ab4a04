#pragma once

#include "engine/motion/Puppet.h"
#include "engine/motion/StateBehavior.h"
#include "engine/motion/States.h"

namespace engine {

/// Moves the parts of its object by clips, and goes from state to state as its parameters say. It does so in its own
/// step of the frame alone, never inside a call. Parameters that its states do not know do nothing.
///
/// It may have several layers of states, as in states="postures;gestures". Each goes its own way by the same
/// parameters, and parts that the clip of a later one names follow that one: who sits on a bench can wave.
///
/// What it is told while hidden it keeps. Each time it is shown it begins with its first states.
class Animator : public Component {
public:
    FIELDS(Animator, states_, speed, puppet_, layers_, behaviors_)

    float speed = 1;
    int posesEvery = 1; ///< frames; more for what is hardly seen. Its states go on in every frame.

    void set(Name parameter, double value); ///< a number, true or false
    /// Stays set until a transition takes it.
    void fire(Name trigger);
    void reset(Name trigger) { set(trigger, 0); }
    double number(Name parameter) const;
    bool knows(Name parameter) const;

    /// None before its first step.
    Ref<State> state(size_t layer = 0) const { return layers_.at(layer).state; }
    /// How often the clip of the state has been played, and how much of the present round.
    float progress(size_t layer = 0) const { return layers_.at(layer).progress(); }

    /// Lets its next step go to a state, whatever the transitions say, and begin after a share of the clip.
    void play(Name state, float progress = 0, float fade = 0);
    /// Lets its next step begin with the first states.
    void restart();

    /// What a timeline plays over the clips of the states, until it says otherwise.
    void overlay(std::vector<ClipMoment> clips);

protected:
    void onFieldsSet() override;
    void onEnable() override { restart(); }
    void onAnimate() override;

private:
    struct Jump {
        Ref<State> to;
        float progress = 0, fade = 0;
    };
    struct Layer {
        Ref<States> states;
        Ref<State> state;
        std::vector<Ref<StateBehavior>> behaviors; ///< of the state
        double time = 0;                           ///< of the clip
        Jump jump;                                 ///< to be done
        FIELDS(Layer, states)

        const Clip& clip() const;
        float progress() const;
    };
    struct Behavior {
        Ref<StateBehavior> behavior;
        Ref<State> state;
        FIELDS(Behavior, behavior, state)
    };
    struct Value {
        double number = 0;
        bool isTrigger = false;
    };

    void write(Name parameter, Value value);
    void changeState(Layer& layer, bool mayEnter);
    bool applies(const Transition& way, const Layer& layer, const Ref<State>& entered = {});
    void take(const Transition& way, Layer& layer, const Ref<State>& to);
    void go(Layer& layer, const Jump& jump);
    void advance(Layer& layer);
    void pose();
    template <class Call> bool tell(const Layer& layer, Call call);

    std::vector<Asset<Template>> states_;
    Puppet puppet_;
    std::vector<Layer> layers_;
    std::vector<Behavior> behaviors_;
    std::unordered_map<Name, Value> values_;
    float unposed_ = 0;    ///< seconds since the parts were moved
    bool mayEnter_ = true; ///< something has changed that an `enter` asks for
    std::vector<ClipMoment> overlay_, moments_;
};

} // namespace engine
