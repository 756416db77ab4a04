/*
 * Wraps methods of components so that they can be called through one interface, with arguments
 * passed as bare addresses. OPERATIONS lists the methods of a class, makeOperation deduces their
 * signatures, and MethodOperation keeps the method pointer. The caller has to match its values to
 * `parameters` first, since call can't check what the addresses point to.
 */
#pragma once

#include "engine/fields/Fields.h"

#include <memory>
#include <tuple>

namespace engine {

class Component;

/// A method of a component that templates may call by name.
class Operation {
public:
    Operation(const char* name, std::vector<const ValueType*> parameters)
        : name(name)
        , parameters(std::move(parameters)) {}
    virtual ~Operation() = default;

    const std::string name;
    const std::vector<const ValueType*> parameters;

    /// `arguments` holds the address of a value for each parameter, of just that parameter's type.
    virtual void call(Component& target, const void* const* arguments) const = 0;
};

namespace detail {

template <class Class, class R, class... A> class MethodOperation final : public Operation {
public:
    using Method = R (Class::*)(A...);
    // Const and references are stripped, so a parameter `const std::string&` is listed as
    // std::string.
    MethodOperation(const char* name, Method method)
        : Operation(name, {&valueType<std::remove_cvref_t<A>>()...})
        , method_(method) {}

    void call(Component& target, const void* const* arguments) const override {
        // Throws std::bad_cast when the target isn't a Class.
        call(dynamic_cast<Class&>(target), arguments, std::index_sequence_for<A...>());
    }

private:
    // For a method (int, float), arguments[0] is read as an int and arguments[1] as a float. A
    // result of the method is dropped.
    template <size_t... I> void call(Class& target, const void* const* arguments, std::index_sequence<I...>) const {
        (target.*method_)(*static_cast<const std::remove_cvref_t<A>*>(arguments[I])...);
    }
    Method method_;
};

template <class Class, class R, class... A> const Operation* makeOperation(const char* name, R (Class::*method)(A...)) {
    return new MethodOperation<Class, R, A...>(name, method);
}

} // namespace detail

} // namespace engine

/// Lists the methods that a template may bind a control to:
///     OPERATIONS(InviteUI, OnClickTicket, OnClickClose)
#define OPERATIONS(Class, ...)                                                                                         \
public:                                                                                                                \
    template <class Self = Class> static const std::vector<const ::engine::Operation*>& operations() {                 \
        static const auto& all =                                                                                       \
            *new std::vector<const ::engine::Operation*>{ENGINE_EACH(ENGINE_OPERATION, __VA_ARGS__)};                  \
        return all;                                                                                                    \
    }
// Self is a template parameter, so the methods are looked up when operations() is used, with the
// class complete by then.
#define ENGINE_OPERATION(method) ::engine::detail::makeOperation(#method, &Self::method),
