/*
 * Provides the one ValueType object that stands for a C++ type, with its class chosen at compile
 * time. valueType<T>() asks MakeType<T>::get(), which keeps a static object; lists and optionals
 * find the type of their elements through the same call, so descriptions nest. The objects hold no
 * values themselves: their functions are given the address of one, and TypeBase casts it back to
 * T. Copying takes two steps, copy() and then relink() for whatever holds links.
 */
#pragma once

#include "engine/fields/EnumType.h"
#include "engine/fields/RecordType.h"
#include "engine/fields/ValueType.h"
#include "engine/math/Quat.h"

#include <cmath>
#include <deque>
#include <limits>
#include <optional>
#include <type_traits>
#include <vector>

namespace engine {

/// The one ValueType of a C++ type. A type of your own takes part in one of two ways:
/// - it has FIELDS, then it is a record;
/// - it has `static T fromText(std::string_view)` and `std::string toText() const`, then it is written as text.
template <class T> const ValueType& valueType();

template <class T>
concept Described = requires {
    T::fields();
};
template <class T>
concept Textual = requires(const T& value) {
    // Only asks whether the call compiles. TextType assigns the result, so it must be something a
    // T can be assigned from.
    T::fromText(std::string_view());
    { value.toText() } -> std::convertible_to<std::string>;
};

namespace detail {

// Supplies what needs nothing but the C++ type. The casts check nothing, so the address must be
// that of a T itself, and copy() needs a living T at both ends because it assigns.
template <class T> struct TypeBase : ValueType {
    using ValueType::ValueType;
    static T& of(void* value) { return *static_cast<T*>(value); }
    static const T& of(const void* value) { return *static_cast<const T*>(value); }
    void copy(void* to, const void* from) const override { of(to) = of(from); }
    // A number made this way starts at 0, since make_shared<T>() value-initializes. The pointer
    // still destroys a T after it has become a shared_ptr<void>.
    std::shared_ptr<void> make() const override { return std::make_shared<T>(); }
};

[[noreturn]] void outOfRange(int64_t value, const std::string& type);
[[noreturn]] void outOfRange(double value, const std::string& type);

template <class T> struct IntegerType final : TypeBase<T> {
    using TypeBase<T>::TypeBase;
    int64_t integer(const void* value) const override { return int64_t(this->of(value)); }
    void setInteger(void* value, int64_t number) const override {
        // Any number but 0 is true; the range check of the other branch would refuse 2.
        if constexpr (std::is_same_v<T, bool>) {
            this->of(value) = number != 0;
        } else {
            // An int8_t takes -128 to 127, so 128 throws. The upper limit is compared only for
            // types below 8 bytes: cast to int64_t, the maximum of a uint64_t would be -1 and
            // every number from 0 up would be refused.
            if (number < int64_t(std::numeric_limits<T>::min()) ||
                (sizeof(T) < 8 && number > int64_t(std::numeric_limits<T>::max())))
                outOfRange(number, this->name);
            this->of(value) = T(number);
        }
    }
};

template <class T> struct EnumerationType final : TypeBase<T> {
    EnumerationType()
        : TypeBase<T>(Kind::Int, enumType(T()).name) {}
    int64_t integer(const void* value) const override { return int64_t(this->of(value)); }
    void setInteger(void* value, int64_t number) const override {
        // The number fits when the trip through int gives it back: 4294967296 comes back as 0 and
        // throws. Whether a member has this value is not asked.
        if (number != int64_t(int(number))) outOfRange(number, this->name);
        this->of(value) = T(number);
    }
    const EnumType* enumeration() const override { return &enumType(T()); }
};

template <class T> struct RealType final : TypeBase<T> {
    using TypeBase<T>::TypeBase;
    double real(const void* value) const override { return double(this->of(value)); }
    void setReal(void* value, double number) const override {
        // Refuses only a finite number that would become infinite as a float, such as 1e39.
        // Infinity and NaN pass as they are.
        if (isSingle() && std::isfinite(number) && !std::isfinite(float(number))) outOfRange(number, this->name);
        this->of(value) = T(number);
    }
    // valueToText() asks this to write a float with a float's few digits.
    bool isSingle() const override { return sizeof(T) == 4; }
};

template <class T> struct TextType final : TypeBase<T> {
    using TypeBase<T>::TypeBase;
    std::string text(const void* value) const override {
        // Decided at compile time, because a std::string has no toText() and the other branch
        // would not compile for it.
        if constexpr (std::is_same_v<T, std::string>)
            return this->of(value);
        else
            return this->of(value).toText();
    }
    void setText(void* value, std::string_view text) const override {
        if constexpr (std::is_same_v<T, std::string>)
            this->of(value) = text;
        else
            this->of(value) = T::fromText(text);
    }
};

/// Whether links can hide inside, so that a copied list of plain values is not searched for them.
inline bool holdsLinks(const ValueType& type) {
    return type.kind == Kind::Link || type.kind == Kind::Record || type.kind == Kind::List;
}

template <class List> struct ListType final : TypeBase<List> {
    using T = typename List::value_type;
    ListType()
        : TypeBase<List>(Kind::List, "list") {}
    size_t size(const void* list) const override { return this->of(list).size(); }
    void resize(void* list, size_t size) const override { this->of(list).resize(size); }
    // Checked access: an index past the end throws std::out_of_range.
    void* at(void* list, size_t i) const override { return &this->of(list).at(i); }
    const ValueType& element() const override { return valueType<T>(); }
    void relink(void* list) const override {
        if (!holdsLinks(element())) return;
        for (T& value : this->of(list)) element().relink(&value);
    }
};

template <class T> struct OptionalType final : TypeBase<std::optional<T>> {
    OptionalType()
        : TypeBase<std::optional<T>>(Kind::Optional, "optional") {}
    size_t size(const void* value) const override { return this->of(value).has_value(); }
    // Any size but 0 means one. A value that is already there is kept, not replaced by a default
    // one.
    void resize(void* value, size_t size) const override {
        if (size == 0)
            this->of(value).reset();
        else if (!this->of(value))
            this->of(value).emplace();
    }
    // The index is ignored, as there is at most one value. Without one value() throws
    // std::bad_optional_access, so resize() has to come first.
    void* at(void* value, size_t) const override { return &this->of(value).value(); }
    const ValueType& element() const override { return valueType<T>(); }
};

template <class T> struct NestedType final : TypeBase<T> {
    NestedType()
        : TypeBase<T>(Kind::Record, "record") {}
    const RecordType& record() const override { return T::fields(); }
    // Hands each part to its field's own type, so links within lists and nested records are
    // reached as well.
    void relink(void* value) const override {
        record().each(value, [](const Field& field, void* part) { field.type().relink(part); });
    }
};

/// Something made while running. Copies share it; no text stands for it.
template <class T> struct SharedType final : TypeBase<std::shared_ptr<T>> {
    // As Kind::Text it goes through valueToText() like a string and gives an empty text, while
    // valueFromText() throws for any text, even an empty one.
    SharedType()
        : TypeBase<std::shared_ptr<T>>(Kind::Text, "shared") {}
    std::string text(const void*) const override { return {}; }
    void setText(void*, std::string_view) const override { throw Error("only code can set this"); }
};

/// Types that are neither plain values nor described ones specialize this: links, events, vectors.
template <class T> struct MakeType {
    // A static inside a function is built at the first call, once even when threads race for it,
    // so the reference stays valid for all later callers. The order of the tests matters: bool is
    // an integral type too and must come first, and a type with both fromText() and FIELDS becomes
    // text because Textual is asked before Described.
    static const ValueType& get() {
        if constexpr (std::is_same_v<T, bool>) {
            static const IntegerType<T> type(Kind::Bool, "yes or no");
            return type;
        } else if constexpr (std::is_integral_v<T>) {
            static const IntegerType<T> type(Kind::Int, "whole number");
            return type;
        } else if constexpr (std::is_floating_point_v<T>) {
            static const RealType<T> type(Kind::Real, "number");
            return type;
        } else if constexpr (std::is_enum_v<T>) {
            static const EnumerationType<T> type;
            return type;
        } else if constexpr (std::is_same_v<T, std::string> || Textual<T>) {
            static const TextType<T> type(Kind::Text, "text");
            return type;
        } else {
            static_assert(Described<T>, "this type needs FIELDS, or fromText() and toText()");
            static const NestedType<T> type;
            return type;
        }
    }
};

template <class T> struct MakeType<std::vector<T>> {
    // Packed bits have no bool to point to, but at() has to return an address and relink() loops
    // over T&.
    static_assert(!std::is_same_v<T, bool>, "a vector packs these into bits: take std::deque<bool>");
    static const ValueType& get() {
        static const ListType<std::vector<T>> type;
        return type;
    }
};

template <class T> struct MakeType<std::deque<T>> {
    static const ValueType& get() {
        static const ListType<std::deque<T>> type;
        return type;
    }
};

template <class T> struct MakeType<std::shared_ptr<T>> {
    static const ValueType& get() {
        static const SharedType<T> type;
        return type;
    }
};

template <class T> struct MakeType<std::optional<T>> {
    static const ValueType& get() {
        static const OptionalType<T> type;
        return type;
    }
};

// These must be declared before anything asks for the type, or the general MakeType would be
// instantiated instead. The bodies are in ValueType.cpp.
template <> struct MakeType<Vec2> { static const ValueType& get(); };
template <> struct MakeType<Vec3> { static const ValueType& get(); };
template <> struct MakeType<Vec4> { static const ValueType& get(); };
template <> struct MakeType<Quat> { static const ValueType& get(); };

} // namespace detail

// The declaration further up is enough for element() to call this; the body comes after the
// specializations it may need.
template <class T> const ValueType& valueType() { return detail::MakeType<T>::get(); }

/// Throws an Error when the text is no T.
template <class T> T parsed(std::string_view text) {
    T value{};
    valueFromText(valueType<T>(), &value, text);
    return value;
}

} // namespace engine
