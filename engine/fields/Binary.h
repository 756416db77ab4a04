#pragma once

#include "engine/fields/ValueType.h"

namespace engine {

/// A value as bytes, for files that this same build makes and reads: fast, and without any word about its shape.
void writeBinary(std::string& out, const ValueType& type, const void* value);
/// Takes the value from the front of `in`. Throws an Error when it ends too early.
void readBinary(std::string_view& in, const ValueType& type, void* value);

/// Changes whenever fields are added, moved or become another type, so that bytes of another build are noticed.
uint64_t shapeOf(const RecordType& type);

} // namespace engine
