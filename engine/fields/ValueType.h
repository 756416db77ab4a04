#pragma once

#include "engine/fields/Error.h"

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

namespace engine {

class RecordType;
class EnumType;

enum class Kind {
    Bool,
    Int,      ///< every whole number, enumerations too: integer(), setInteger()
    Real,     ///< float and double: real(), setReal()
    Text,     ///< what is written as one text: strings, colours, big numbers, sprites
    List,     ///< size(), resize(), at(), element()
    Optional, ///< a list of at most one
    Record,   ///< record()
    Link,     ///< a Ref to another object or component of the same template
    Trigger,  ///< an event that a template binds to an operation
};

/// What a field holds, and how to reach it without knowing its C++ type. The functions of other kinds than its own
/// throw.
class ValueType {
public:
    ValueType(Kind kind, std::string_view name)
        : kind(kind)
        , name(name) {}
    virtual ~ValueType() = default;

    const Kind kind;
    const std::string name;

    virtual void copy(void* to, const void* from) const = 0;
    /// After copy(), inside a copied object: lets links point to the copies of what they pointed to.
    virtual void relink(void*) const {}
    /// A new value, as its default constructor leaves it.
    virtual std::shared_ptr<void> make() const { wrongKind(); }

    virtual int64_t integer(const void*) const { wrongKind(); }
    virtual void setInteger(void*, int64_t) const { wrongKind(); } ///< throws when the value does not fit
    virtual double real(const void*) const { wrongKind(); }
    virtual void setReal(void*, double) const { wrongKind(); }
    virtual bool isSingle() const { return false; }
    virtual const EnumType* enumeration() const { return nullptr; }

    virtual std::string text(const void*) const { wrongKind(); }
    virtual void setText(void*, std::string_view) const { wrongKind(); } ///< throws when it can't be read

    virtual size_t size(const void*) const { wrongKind(); }
    virtual void resize(void*, size_t) const { wrongKind(); }
    virtual void* at(void*, size_t) const { wrongKind(); }
    virtual const ValueType& element() const { wrongKind(); }

    virtual const RecordType& record() const { wrongKind(); }

    const void* at(const void* list, size_t i) const { return at(const_cast<void*>(list), i); }

private:
    [[noreturn]] void wrongKind() const;
};

/// Any value as one line of text, as templates and tables write it: "3", "true", "Popup", "1 2 3", "a;b".
std::string valueToText(const ValueType& type, const void* value);
/// The way back. Throws an Error that says what was expected.
void valueFromText(const ValueType& type, void* value, std::string_view text);

} // namespace engine
