#pragma once

#include "engine/fields/ValueTypes.h"
#include "engine/object/Operation.h"
#include "engine/object/Ref.h"

namespace engine {

/// What a template wrote as `click="OnClickTicket(0)"`: an operation of a component, with its constant arguments.
/// Without constants the operation takes what the event carries, or nothing.
struct Binding {
    Ref<Component> target;
    const Operation* operation = nullptr;
    std::vector<std::shared_ptr<const void>> constants;

    void call(const void* const* carried) const;
};

/// Calls each, one's fault does not keep the others from being called.
void callAll(const std::vector<Binding>& bindings, const void* const* carried);

/// Reads "OnClickTicket(0)" for an event that carries `carried`. Throws when `target` has no such operation or the
/// arguments don't fit.
Binding makeBinding(Component& target, std::string_view text, const std::vector<const ValueType*>& carried);
/// The name of the operation in "OnClickTicket(0)".
std::string_view operationName(std::string_view binding);

namespace detail {

void relinkTarget(Ref<Component>& target);

/// An event as the template loader sees it.
struct AnyTrigger : ValueType {
    explicit AnyTrigger(std::vector<const ValueType*> carries)
        : ValueType(Kind::Trigger, "event")
        , carries(std::move(carries)) {}
    virtual std::vector<Binding>& bindings(void* event) const = 0;
    const std::vector<const ValueType*> carries;
};

template <class E> struct TriggerType final : AnyTrigger {
    using AnyTrigger::AnyTrigger;
    std::vector<Binding>& bindings(void* event) const override { return static_cast<E*>(event)->bound_; }
    /// A copy starts with what the template bound; who listens to the original does not listen to the copy.
    void copy(void* to, const void* from) const override {
        static_cast<E*>(to)->bound_ = static_cast<const E*>(from)->bound_;
    }
    void relink(void* event) const override {
        for (Binding& binding : bindings(event)) relinkTarget(binding.target);
    }
};

} // namespace detail

} // namespace engine
