#pragma once

#include "engine/motion/State.h"
#include "engine/template/Template.h"

#include <unordered_map>

namespace engine {

/// The states of an animator, written as a template that all animators of its kind share. README.md tells how.
class States : public Component {
public:
    FIELDS(States, gesture, parameters)

    Asset<Clip> gesture; ///< for states that have no clip of their own
    /// Parameters that no transition asks for, because behaviors only pass them on.
    std::vector<Name> parameters;

    const std::vector<Ref<State>>& all() const { return all_; } ///< an animator starts with the first
    Ref<State> find(Name name) const;
    bool knows(Name parameter) const { return known_.contains(parameter); }
    /// Whether a change of it may lead from any state to another.
    bool letsEnter(Name parameter) const { return knows(parameter) && known_.at(parameter); }

protected:
    void onFieldsSet() override;

private:
    void learn(const std::vector<Transition>& transitions, bool enter);

    std::vector<Ref<State>> all_;
    std::unordered_map<Name, bool> known_; ///< parameters, and whether an `enter` asks for them
};

} // namespace engine
