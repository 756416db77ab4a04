/*
 * Turns values whose C++ type is known only at run time into text and back, and describes the
 * vector types as records of floats. valueToText() and valueFromText() switch on the type's kind
 * and call themselves for the parts of lists, optionals and records, so they follow a type as deep
 * as it nests. They reach the memory through the ValueType alone, and text that does not fit ends
 * in a thrown Error.
 */
#include "engine/fields/ValueType.h"

#include "engine/fields/EnumType.h"
#include "engine/fields/RecordType.h"
#include "engine/fields/Text.h"
#include "engine/fields/ValueTypes.h"

namespace engine {

// The base class answers with this for the functions of a foreign kind. As it never returns, those
// need no return statement.
void ValueType::wrongKind() const { throw Error("a value of type '" + name + "' can't be reached this way"); }

void detail::outOfRange(int64_t value, const std::string& type) {
    throw Error(toText(value) + " is out of range for a " + type);
}
void detail::outOfRange(double value, const std::string& type) {
    throw Error(toText(value) + " is out of range for a " + type);
}

// The separator goes before each element but the first, so empty elements keep their place: "a",
// "" and "b" give "a;;b". An optional has at most one element and never gets a separator.
static std::string joined(const ValueType& type, const void* value, char separator) {
    std::string text;
    for (size_t i = 0; i < type.size(value); i++) {
        if (i) text += separator;
        text += valueToText(type.element(), type.at(value, i));
    }
    return text;
}

std::string valueToText(const ValueType& type, const void* value) {
    switch (type.kind) {
    case Kind::Bool: return type.integer(value) ? "true" : "false";
    case Kind::Int:
        if (type.enumeration()) {
            const std::string& name = type.enumeration()->nameOf(type.integer(value));
            // Without a name the number is written instead, and memberOrNumber() can read that
            // back.
            if (!name.empty()) return name;
        }
        return toText(type.integer(value));
    // Written as a double, a float would show its rounding, 0.10000000149011612 for 0.1. Narrowing
    // it again loses nothing, since it was a float before.
    case Kind::Real: return type.isSingle() ? toText(float(type.real(value))) : toText(type.real(value));
    case Kind::List:
    case Kind::Optional: return joined(type, value, ';');
    case Kind::Record: {
        std::string text;
        type.record().each(value, [&](const Field& field, const void* part) {
            text += (text.empty() ? "" : " ") + valueToText(field.type(), part);
        });
        return text;
    }
    default: return type.text(value);
    }
}

static bool yesOrNo(std::string_view text) {
    if (equalIgnoringCase(text, "true") || text == "1") return true;
    if (equalIgnoringCase(text, "false") || text == "0") return false;
    throw Error("'" + std::string(text) + "' is neither true nor false");
}

static int64_t memberOrNumber(const EnumType& type, std::string_view text) {
    // Names are tried first. Only a text that starts like a number is parsed, so a misspelt name
    // gets the message below and not one about integers. The number need not belong to a member.
    if (const EnumType::Member* member = type.find(text)) return member->value;
    if (!text.empty() && (text[0] == '-' || (text[0] >= '0' && text[0] <= '9'))) return parseInteger(text);
    throw Error("'" + std::string(text) + "' is no " + type.name);
}

/// "1 2 3" fills the fields in order, "2" alone fills them all.
static void recordFromText(const RecordType& record, void* value, std::string_view text) {
    // A single piece is used for every field, so "2" makes a Vec3 of 2, 2, 2. With "1 2" the third
    // field finds no piece and throws, when x and y are already set.
    auto pieces = split(trimmed(text), ' ');
    size_t next = 0;
    record.each(value, [&](const Field& field, void* part) {
        if (pieces.size() > 1 && next >= pieces.size()) throw Error("'" + std::string(text) + "' has too few values");
        valueFromText(field.type(), part, pieces[pieces.size() == 1 ? 0 : next]);
        next++;
    });
    // By now next is the number of fields, so "1 2 3 4" for a Vec3 throws here, after the first
    // three were stored.
    if (pieces.size() > next) throw Error("'" + std::string(text) + "' has too many values");
}

void valueFromText(const ValueType& type, void* value, std::string_view text) {
    switch (type.kind) {
    case Kind::Bool: type.setInteger(value, yesOrNo(trimmed(text))); break;
    case Kind::Int:
        type.setInteger(value, type.enumeration() ? memberOrNumber(*type.enumeration(), trimmed(text))
                                                  : parseInteger(trimmed(text)));
        break;
    case Kind::Real: type.setReal(value, parseReal(trimmed(text))); break;
    case Kind::List: {
        auto pieces = split(text, ';');
        // split() gives one empty piece for an empty text, which would otherwise become a list of
        // one element.
        if (trimmed(text).empty()) pieces.clear();
        // Sized once, before the elements are filled, since resizing a vector can move what at()
        // points to.
        type.resize(value, pieces.size());
        for (size_t i = 0; i < pieces.size(); i++) valueFromText(type.element(), type.at(value, i), pieces[i]);
        break;
    }
    case Kind::Optional:
        // Not trimmed, so an optional string can hold a single space.
        type.resize(value, text.empty() ? 0 : 1);
        if (!text.empty()) valueFromText(type.element(), type.at(value, 0), text);
        break;
    case Kind::Record: recordFromText(type.record(), value, text); break;
    default: type.setText(value, text);
    }
}

namespace detail {

// Gives V the fields x, y, z and w, as many as count says, without FIELDS in the class itself. The
// offsets demand that V begins with that many floats in this order and without gaps.
template <class V> struct VectorType final : TypeBase<V> {
    VectorType(const char* name, size_t count)
        : TypeBase<V>(Kind::Record, name)
        , type{name, nullptr, 0, parts(count), {}, {}, nullptr} {}
    const RecordType& record() const override { return type; }

private:
    // The span points into a static array, so it stays valid after the return.
    static std::span<const Field> parts(size_t count) {
        static constexpr Field all[] = {{"x", 0, &valueType<float>, false},
                                        {"y", sizeof(float), &valueType<float>, false},
                                        {"z", 2 * sizeof(float), &valueType<float>, false},
                                        {"w", 3 * sizeof(float), &valueType<float>, false}};
        return {all, count};
    }
    const RecordType type;
};

const ValueType& MakeType<Vec2>::get() {
    static const VectorType<Vec2> type("Vec2", 2);
    return type;
}
const ValueType& MakeType<Vec3>::get() {
    static const VectorType<Vec3> type("Vec3", 3);
    return type;
}
const ValueType& MakeType<Vec4>::get() {
    static const VectorType<Vec4> type("Vec4", 4);
    return type;
}
const ValueType& MakeType<Quat>::get() {
    static const VectorType<Quat> type("Quat", 4);
    return type;
}

} // namespace detail

} // namespace engine
