#pragma once

#include <string>

namespace engine {
class TextField;
}

/// The password under which an island moves to another phone: 4 to 12 letters and digits.
namespace MovePassword {

/// What was typed, which loses its spaces.
std::string Read(engine::TextField& field);
/// The key of a text that says what is wrong with it; "" when nothing is, or nothing was typed.
std::string Problem(const std::string& password);

} // namespace MovePassword
