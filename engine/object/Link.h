#pragma once

#include "engine/object/Object.h"

namespace engine::detail {

/// A Ref field as the template loader sees it.
struct AnyLink : ValueType {
    using ValueType::ValueType;
    /// Points it to the object, or to the component of the wanted type on it; false when it has none.
    virtual bool fill(void* link, Object& found) const = 0;
    virtual Ref<Mortal> target(const void* link) const = 0;
};

template <class R, class T> struct LinkType final : AnyLink {
    LinkType()
        : AnyLink(Kind::Link, "link") {}
    static R& of(void* link) { return *static_cast<R*>(link); }

    bool fill(void* link, Object& found) const override {
        if constexpr (std::is_same_v<T, Object>)
            of(link) = Ref<T>(&found);
        else
            of(link) = found.get<T>();
        return bool(of(link));
    }
    Ref<Mortal> target(const void* link) const override {
        return dynamic_cast<Mortal*>(static_cast<const R*>(link)->get());
    }
    void copy(void* to, const void* from) const override { of(to) = *static_cast<const R*>(from); }
    void relink(void* link) const override {
        if (Ref<Mortal> old = target(link))
            if (Mortal* copy = copyBeingMade(*old)) of(link) = Ref<T>(dynamic_cast<T*>(copy));
    }
};

template <class T> struct MakeType<Ref<T>> {
    static const ValueType& get() {
        static const LinkType<Ref<T>, T> type;
        return type;
    }
};

template <class T> struct MakeType<OptionalRef<T>> {
    static const ValueType& get() {
        static const LinkType<OptionalRef<T>, T> type;
        return type;
    }
};

template <class T> inline constexpr bool isOptional<OptionalRef<T>> = true;

} // namespace engine::detail
