/*
 * Turns values into bytes and back by following their ValueType: lists, optionals and records
 * recurse into their parts, numbers are copied as they lie in memory, and other kinds go as text
 * behind its length. The bytes name no kinds, so both functions must handle each kind in the same
 * order and width, or all that follows is misread.
 */
#include "engine/fields/Binary.h"

#include "engine/fields/RecordType.h"

#include <cstring>

namespace engine {

template <class T> static void put(std::string& out, T value) {
    out.append(reinterpret_cast<const char*>(&value), sizeof value);
}

template <class T> static T take(std::string_view& in) {
    T value;
    if (in.size() < sizeof value) throw Error("packed data ends too early");
    std::memcpy(&value, in.data(), sizeof value);
    in.remove_prefix(sizeof value);
    return value;
}

void writeBinary(std::string& out, const ValueType& type, const void* value) {
    switch (type.kind) {
    case Kind::Bool:
    // put() takes its width from what integer() returns, which must match the int64_t that
    // readBinary() takes, even for a bool.
    case Kind::Int: return put(out, type.integer(value));
    case Kind::Real: return put(out, type.real(value));
    case Kind::List:
    case Kind::Optional:
        put(out, uint32_t(type.size(value)));
        for (size_t i = 0; i < type.size(value); i++) writeBinary(out, type.element(), type.at(value, i));
        return;
    case Kind::Record:
        return type.record().each(value,
                                  [&](const Field& field, const void* part) { writeBinary(out, field.type(), part); });
    default: {
        std::string text = type.text(value);
        put(out, uint32_t(text.size()));
        out += text;
    }
    }
}

void readBinary(std::string_view& in, const ValueType& type, void* value) {
    switch (type.kind) {
    case Kind::Bool:
    case Kind::Int: return type.setInteger(value, take<int64_t>(in));
    case Kind::Real: return type.setReal(value, take<double>(in));
    case Kind::List:
    case Kind::Optional: {
        auto count = take<uint32_t>(in);
        // Checked before resize(), so that a broken count asks for no memory: 1000 elements with
        // 10 bytes left end here.
        if (count > in.size()) throw Error("packed data ends too early");
        type.resize(value, count);
        for (size_t i = 0; i < count; i++) readBinary(in, type.element(), type.at(value, i));
        return;
    }
    case Kind::Record:
        return type.record().each(value, [&](const Field& field, void* part) { readBinary(in, field.type(), part); });
    default: {
        auto size = take<uint32_t>(in);
        if (size > in.size()) throw Error("packed data ends too early");
        type.setText(value, in.substr(0, size));
        in.remove_prefix(size);
    }
    }
}

uint64_t shapeOf(const RecordType& type) {
    uint64_t hash = type.base ? shapeOf(*type.base) : 14695981039346656037u;
    // Each field adds "name type;", so order counts, and the signs between keep "ab c" apart from
    // "a bc".
    for (const Field& field : type.fields)
        for (char c : std::string(field.name) + ' ' + field.type().name + ';')
            hash = (hash ^ uint8_t(c)) * 1099511628211u;
    return hash;
}

} // namespace engine
