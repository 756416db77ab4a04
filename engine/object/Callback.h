/*
 * Wraps a method or a piece of code behind one shared Body, so that copying a callback copies a
 * pointer. Each call asks the body whether it is alive before running it. Operation watches the
 * object it calls, Owned watches a separate owner, and Free has nobody to watch.
 */
#pragma once

#include "engine/object/Ref.h"

#include <functional>
#include <memory>
#include <utility>

namespace engine {

/// Something to call later: an operation of an object, or code of an owner. Calling it does nothing once that object
/// is gone. Two callbacks of the same object and operation are equal; code equals only its own copies.
template <class Signature> class Callback;

template <class R, class... A> class Callback<R(A...)> {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    /// Callback(this, &ShopUI::refresh)
    template <class T, class Class>
    requires std::derived_from<T, Class> || std::derived_from<Class, T> Callback(T* object, R (Class::*operation)(A...))
        : body_(std::make_shared<Operation<Class, R (Class::*)(A...)>>(static_cast<Class*>(object), operation)) {}
    // Here the object converts implicitly, so T must be Class or derive from it; the constructor
    // above also casts down from a base.
    template <class T, class Class> Callback(T* object, R (Class::*operation)(A...) const)
        : body_(std::make_shared<Operation<const Class, R (Class::*)(A...) const>>(object, operation)) {}

    /// Callback(this, [this] { … })
    template <class Code>
    requires std::is_invocable_r_v<R, Code, A...> Callback(Ref<Mortal> owner, Code code)
        : body_(std::make_shared<Owned<Code>>(owner, std::move(code))) {}

    /// Code that needs nobody to be alive.
    template <class Code>
    requires std::is_invocable_r_v<R, Code, A...> &&
        (!std::same_as<std::remove_cvref_t<Code>, Callback>)Callback(Code code)
        : body_(std::make_shared<Free<Code>>(std::move(code))) {}

    // Tells only that something was set: it stays true after the object is gone, when alive() is
    // already false.
    explicit operator bool() const { return body_ != nullptr; }
    bool alive() const { return body_ && body_->alive(); }

    R operator()(A... arguments) const {
        auto body = body_; // the call may replace this very callback
        // A dead or empty callback answers with a default value, so R must be void or default
        // constructible.
        if (!body || !body->alive()) return R();
        return body->call(std::forward<A>(arguments)...);
    }

    bool operator==(const Callback& other) const {
        // Copies share a body and two empty callbacks both hold null, so the first comparison
        // settles those; same() is for bodies made separately.
        return body_ == other.body_ || (body_ && other.body_ && body_->same(*other.body_));
    }

private:
    struct Body {
        virtual ~Body() = default;
        virtual R call(A...) = 0;
        virtual bool alive() const { return true; }
        virtual bool same(const Body&) const { return false; }
    };

    template <class Class, class Method> struct Operation final : Body {
        Operation(Class* object, Method method)
            : object(object)
            , method(method) {}
        // Uses the object without a check, as operator() has asked alive() just before.
        R call(A... arguments) override { return (object.get()->*method)(std::forward<A>(arguments)...); }
        bool alive() const override { return bool(object); }
        bool same(const Body& other) const override {
            // The cast gives null for a body of another kind, class or method type, which then
            // counts as different.
            auto* o = dynamic_cast<const Operation*>(&other);
            return o && o->object.id() == object.id() && o->method == method;
        }
        Ref<Class> object;
        Method method;
    };

    // Copies of a callback run this one object, so they share what a mutable lambda changes: a
    // counter raised to 1 through one copy becomes 2 through the next.
    template <class Code> struct Free : Body {
        explicit Free(Code code)
            : code(std::move(code)) {}
        R call(A... arguments) override { return code(std::forward<A>(arguments)...); }
        Code code;
    };

    // Once the owner is gone the code no longer runs, but what it captured lasts until the last
    // copy of the callback goes.
    template <class Code> struct Owned final : Free<Code> {
        Owned(Ref<Mortal> owner, Code code)
            : Free<Code>(std::move(code))
            , owner(owner) {}
        bool alive() const override { return bool(owner); }
        Ref<Mortal> owner;
    };

    std::shared_ptr<Body> body_;
};

} // namespace engine
