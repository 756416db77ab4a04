/*
 * Turns the names in a FIELDS line into a RecordType that is built when fields() is first called.
 * ENGINE_EACH writes a Field for each name, and an empty one ends the array, so that it has an
 * entry even without names; the count given to describe() leaves that one out. describe() adds
 * what the types tell: the nearest described base, the operations, and a function that makes a
 * component. Through the friend fieldsBase, derived classes find the class as their base.
 */
#pragma once

#include "engine/fields/RecordType.h"
#include "engine/fields/ValueTypes.h"

#include <cstddef>

/// Describes a record once, for templates, tables, JSON, copies and the debug view:
///     struct User : Saved {
///         int level = 1;
///         std::string name;
///         FIELDS(User, level, name)
///     };
/// A described base is found by itself. What stands after the macro is public.
#define FIELDS(Class, ...)                                                                                             \
public:                                                                                                                \
    using FieldsOwner = Class;                                                                                         \
    template <class Skip>                                                                                              \
    requires(!std::is_same_v<Skip, Class>) friend std::type_identity<Class> fieldsBase(const volatile Class*,          \
                                                                                       const volatile Skip*) {         \
        return {};                                                                                                     \
    }                                                                                                                  \
    template <class Self = Class> static const ::engine::RecordType& fields() {                                        \
        static constexpr ::engine::Field members[]{ENGINE_EACH(ENGINE_FIELD, __VA_ARGS__){}};                          \
        static const ::engine::RecordType type =                                                                       \
            ::engine::detail::describe<Self>(#Class, {members, std::size(members) - 1},                                \
                                             {ENGINE_OVERRIDES(onFrame), ENGINE_OVERRIDES(onAnimate),                  \
                                              ENGINE_OVERRIDES(onLateFrame), ENGINE_OVERRIDES(onFixedStep)});          \
        return type;                                                                                                   \
    }

// The offset counts from the start of Self, and the last comma parts this Field from the next.
#define ENGINE_FIELD(member)                                                                                           \
    ::engine::Field{::engine::detail::withoutUnderscore(#member), offsetof(Self, member),                              \
                    &::engine::valueType<decltype(Self::member)>,                                                      \
                    ::engine::detail::isOptional<decltype(Self::member)>},

// True if the class or a base below Component has its own version: the member pointer of a step
// that is merely inherited still has the type of Component's. As Self is a template parameter, a
// class without the step gives false instead of a compile error.
#define ENGINE_OVERRIDES(step)                                                                                         \
    [] {                                                                                                               \
        if constexpr (requires { &Self::step; })                                                                       \
            return !std::is_same_v<decltype(&Self::step), void (::engine::Component::*)()>;                            \
        else                                                                                                           \
            return false;                                                                                              \
    }()

// ENGINE_EACH(M, a, b, …) is M(a) M(b) …, for up to about 200 names. Every record pays for all scans in every file
// that sees it, so there are few, and each takes eight names.
#define ENGINE_EACH(M, ...) __VA_OPT__(ENGINE_SCAN(ENGINE_EACH1(M, __VA_ARGS__)))
// Takes one name and hands on the rest; __VA_OPT__ leaves nothing when no name remains, which ends
// the chain.
#define ENGINE_EACH1(M, member, ...) M(member) __VA_OPT__(ENGINE_EACH2(M, __VA_ARGS__))
#define ENGINE_EACH2(M, member, ...) M(member) __VA_OPT__(ENGINE_EACH3(M, __VA_ARGS__))
#define ENGINE_EACH3(M, member, ...) M(member) __VA_OPT__(ENGINE_EACH4(M, __VA_ARGS__))
#define ENGINE_EACH4(M, member, ...) M(member) __VA_OPT__(ENGINE_EACH5(M, __VA_ARGS__))
#define ENGINE_EACH5(M, member, ...) M(member) __VA_OPT__(ENGINE_EACH6(M, __VA_ARGS__))
#define ENGINE_EACH6(M, member, ...) M(member) __VA_OPT__(ENGINE_EACH7(M, __VA_ARGS__))
#define ENGINE_EACH7(M, member, ...) M(member) __VA_OPT__(ENGINE_EACH8(M, __VA_ARGS__))
// A macro isn't expanded inside itself, so ENGINE_EACH1 can't be called here. ENGINE_EACH_AGAIN
// stays uncalled until the next scan, which starts the round anew: 20 names take three rounds of
// 8, 8 and 4.
#define ENGINE_EACH8(M, member, ...) M(member) __VA_OPT__(ENGINE_EACH_AGAIN ENGINE_PARENS(M, __VA_ARGS__))
#define ENGINE_EACH_AGAIN() ENGINE_EACH1
#define ENGINE_PARENS ()
// Each nested call scans the text once more. A list too long for them leaves an ENGINE_EACH_AGAIN
// behind, which doesn't compile.
#define ENGINE_SCAN(...) ENGINE_SCAN2(ENGINE_SCAN2(ENGINE_SCAN2(ENGINE_SCAN2(ENGINE_SCAN2(__VA_ARGS__)))))
#define ENGINE_SCAN2(...) ENGINE_SCAN1(ENGINE_SCAN1(ENGINE_SCAN1(ENGINE_SCAN1(__VA_ARGS__))))
#define ENGINE_SCAN1(...) __VA_ARGS__

namespace engine::detail {

template <class T> inline constexpr bool isOptional = false;

/// A private member `text_` is the field `text`.
constexpr std::string_view withoutUnderscore(std::string_view name) {
    return name.ends_with('_') ? name.substr(0, name.size() - 1) : name;
}

/// What the search for a described base ends with when there is none.
std::type_identity<void> fieldsBase(const volatile void*, const volatile void*);

// T's own fieldsBase is barred by its requires clause, those of its bases fit, and the nearest
// base wins as the better pointer conversion; the one with void pointers is left when no other
// fits.
template <class T> RecordType describe(const char* name, std::span<const Field> fields, Steps steps) {
    using Base = typename decltype(fieldsBase(static_cast<T*>(nullptr), static_cast<T*>(nullptr)))::type;
    const RecordType* base = nullptr;
    size_t baseOffset = 0;
    if constexpr (!std::is_void_v<Base>) {
        base = &Base::fields();
        // No object is needed, just an address that isn't null, as a null pointer stays null when
        // cast and would hide the offset.
        T* here = reinterpret_cast<T*>(alignof(T) * 4096);
        baseOffset = size_t(reinterpret_cast<char*>(static_cast<Base*>(here)) - reinterpret_cast<char*>(here));
    }
    std::span<const Operation* const> operations;
    // The span holds no copies, so what operations() returns must live as long as the RecordType.
    if constexpr (requires { T::operations(); }) operations = T::operations();
    Component* (*make)() = nullptr;
    // Without this, `make` stays null: for records that are no components or can't be made without
    // arguments.
    if constexpr (std::is_base_of_v<Component, T> && std::is_default_constructible_v<T>)
        make = []() -> Component* { return new T; };
    return {name, base, baseOffset, fields, operations, steps, make};
}

} // namespace engine::detail
