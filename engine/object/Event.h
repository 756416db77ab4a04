#pragma once

#include "engine/object/Binding.h"
#include "engine/object/Callback.h"
#include "engine/object/Guard.h"

#include <algorithm>

namespace engine {

/// A list of callbacks that are told when something happened, in the order they were added: first what the template
/// bound, then what code added. The list may change while it is being called; changes count from the next call on.
template <class... A> class Event {
public:
    using Listener = Callback<void(A...)>;

    /// Adding twice calls twice.
    void add(Listener listener) { changeable().push_back(std::move(listener)); }
    template <class T, class Operation> void add(T* object, Operation operation) { add(Listener(object, operation)); }

    /// Takes out the registration that was made last; none is harmless.
    void remove(const Listener& listener) {
        auto& all = changeable();
        auto found = std::find(all.rbegin(), all.rend(), listener);
        if (found != all.rend()) all.erase(std::next(found).base());
    }
    template <class T, class Operation> void remove(T* object, Operation operation) {
        remove(Listener(object, operation));
    }

    /// What the template bound stays.
    void removeAll() { added_.reset(); }
    void set(Listener listener) {
        removeAll();
        add(std::move(listener));
    }

    bool empty() const { return bound_.empty() && (!added_ || added_->empty()); }

    void operator()(A... arguments) const {
        auto added = added_; // keeps this list as it is for the whole round
        if (!bound_.empty()) {
            const void* values[] = {&arguments..., nullptr};
            callAll(std::vector<Binding>(bound_), values);
        }
        if (!added) return;
        for (const Listener& listener : *added) {
            try {
                listener(arguments...);
            } catch (const std::exception& fault) {
                reportFault("listener", fault);
            }
        }
    }

private:
    friend struct detail::TriggerType<Event<A...>>;

    std::vector<Listener>& changeable() {
        if (!added_)
            added_ = std::make_shared<std::vector<Listener>>();
        else if (added_.use_count() > 1)
            added_ = std::make_shared<std::vector<Listener>>(*added_);
        return *added_;
    }

    std::vector<Binding> bound_;
    std::shared_ptr<std::vector<Listener>> added_;
};

template <class... A> struct detail::MakeType<Event<A...>> {
    static const ValueType& get() {
        static const TriggerType<Event<A...>> type(
            std::vector<const ValueType*>{&valueType<std::remove_cvref_t<A>>()...});
        return type;
    }
};

} // namespace engine
