#pragma once

#include <stdexcept>
#include <string>

namespace engine {

/// Something outside the code is wrong: a template, a table, a save. The text says what and where.
class Error : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

} // namespace engine
