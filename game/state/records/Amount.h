#pragma once

#include "engine/math/BigInteger.h"

namespace DataObject {

/// What a saved amount says; what is no number is nothing.
inline engine::BigInteger amountOf(std::string_view text) {
    return engine::BigInteger::parse(text).value_or(engine::BigInteger());
}

} // namespace DataObject
