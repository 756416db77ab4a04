#pragma once

#include "engine/fields/ValueType.h"

#include <span>

namespace engine {

class Component;
class Operation;

struct Field {
    std::string_view name;
    size_t offset; ///< from the start of the record that declares it
    const ValueType& (*type)();
    bool optional; ///< a template may leave it unfilled

    void* in(void* record) const { return static_cast<char*>(record) + offset; }
};

/// The steps of a component's life that its class takes part in, so that no other is called each frame.
struct Steps {
    bool frame = false, animated = false, late = false, fixed = false;
};

/// The description of a record: its own fields in declared order, and the record it extends.
class RecordType {
public:
    const std::string name;
    const RecordType* const base;
    const size_t baseOffset;
    const std::span<const Field> fields;
    const std::span<const Operation* const> operations;
    const Steps steps;
    Component* (*const makeComponent)(); ///< none for plain records and abstract components

    /// Base fields first, each with the address of its value: visit(const Field&, void*).
    template <class Visit> void each(void* record, Visit&& visit) const {
        if (base) base->each(static_cast<char*>(record) + baseOffset, visit);
        for (const Field& field : fields) visit(field, field.in(record));
    }
    template <class Visit> void each(const void* record, Visit&& visit) const {
        each(const_cast<void*>(record), [&](const Field& field, const void* value) { visit(field, value); });
    }

    struct Found {
        const Field* field = nullptr;
        void* value = nullptr;
        explicit operator bool() const { return field; }
    };
    /// The field of that name, searched in bases too.
    Found find(void* record, std::string_view name) const;
    const Operation* findOperation(std::string_view name) const;
};

} // namespace engine
