/*
 * Finds a record's field or operation by name, searching the type's own before those of its bases,
 * so that the most derived one wins.
 */
#include "engine/fields/RecordType.h"

#include "engine/object/Operation.h"

namespace engine {

RecordType::Found RecordType::find(void* record, std::string_view name) const {
    for (const Field& field : fields)
        if (field.name == name) return {&field, field.in(record)};
    // A base's offsets count from where the base begins.
    return base ? base->find(static_cast<char*>(record) + baseOffset, name) : Found{};
}

const Operation* RecordType::findOperation(std::string_view name) const {
    for (const Operation* operation : operations)
        if (operation->name == name) return operation;
    return base ? base->findOperation(name) : nullptr;
}

} // namespace engine
