#pragma once

#include "engine/fields/ValueTypes.h"

#include <string>

namespace engine {

namespace detail {
void readRecords(const std::string& path, std::string_view element, const ValueType& listType, void* list);
}

/// The records that an XML file of the content lists: every element of that name below the top, its attributes the
/// fields. Throws an Error that says where, also when there is no such file.
template <class T> std::vector<T> readRecords(const std::string& path, std::string_view element) {
    std::vector<T> records;
    detail::readRecords(path, element, valueType<std::vector<T>>(), &records);
    return records;
}

} // namespace engine
