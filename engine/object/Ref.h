#pragma once

#include <compare>
#include <concepts>
#include <cstdint>
#include <functional>
#include <stdexcept>
#include <typeinfo>

namespace engine {

/// Something that can end while others still refer to it. Objects and components are.
class Mortal {
public:
    Mortal(const Mortal&) = delete;
    Mortal& operator=(const Mortal&) = delete;
    virtual ~Mortal() { die(); }

    /// Unique in this run, never 0.
    uint32_t id() const { return id_; }

protected:
    Mortal();
    /// From here on every Ref to this reads as none, though the memory may stay for a while.
    void die();

private:
    template <class T> friend class Ref;
    friend class Object;
    friend Mortal* copyBeingMade(const Mortal&);
    uint32_t id_, place_;
    mutable Mortal* copy_ = nullptr;
};

/// Objects and components that have not ended.
size_t livingCount();

/// While an object is being copied: what takes the place of `original` in the copy, none for what is not copied.
inline Mortal* copyBeingMade(const Mortal& original) { return original.copy_; }

namespace detail {
/// The id of whoever lives at a place, 0 for nobody.
inline uint32_t* lives = nullptr;
[[noreturn]] void usedNone(const std::type_info& type);
} // namespace detail

/// Thrown by the use of a Ref that is none. The engine catches it where it calls the game.
class NoneUsed : public std::logic_error {
public:
    using std::logic_error::logic_error;
};

/// How anything refers to an object or a component, also across frames. Reads as none once the thing has ended.
template <class T> class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    template <class U>
    requires std::convertible_to<U*, T*> Ref(U* thing)
        : thing_(thing) {
        if (thing) {
            const Mortal& mortal = *thing;
            place_ = mortal.place_;
            id_ = mortal.id_;
        }
    }
    template <class U>
    requires std::convertible_to<U*, T*> Ref(const Ref<U>& other)
        : thing_(other.thing_)
        , place_(other.place_)
        , id_(other.id_) {}

    T* get() const { return id_ && detail::lives[place_] == id_ ? thing_ : nullptr; }
    explicit operator bool() const { return get(); }
    // Always part of whoever uses them, whom a fault then names.
    [[gnu::always_inline]] T* operator->() const {
        if (T* thing = get()) [[likely]]
            return thing;
        detail::usedNone(typeid(T));
    }
    [[gnu::always_inline]] T& operator*() const { return *operator->(); }

    /// The same thing as a U, none when it isn't one.
    template <class U> Ref<U> as() const { return dynamic_cast<U*>(get()); }

    /// The id of what this was set to, also after its end: a key for maps.
    uint32_t id() const { return id_; }

    /// All that read as none are equal.
    template <class U> bool operator==(const Ref<U>& other) const { return get() == other.get(); }
    bool operator==(std::nullptr_t) const { return !get(); }
    template <class U>
    requires std::convertible_to<U*, const T*>
    bool operator==(U* other) const { return get() == other; }

private:
    template <class U> friend class Ref;
    T* thing_ = nullptr;
    uint32_t place_ = 0, id_ = 0;
};

template <class T> Ref(T*) -> Ref<T>;

/// A field of a template that may be left out. Test it before use.
template <class T> class OptionalRef : public Ref<T> {
public:
    using Ref<T>::Ref;
    OptionalRef(const Ref<T>& other)
        : Ref<T>(other) {}
};

} // namespace engine

template <class T> struct std::hash<engine::Ref<T>> {
    size_t operator()(const engine::Ref<T>& ref) const { return ref.id(); }
};
