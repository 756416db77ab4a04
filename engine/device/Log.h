#pragma once

#include "engine/fields/EnumType.h"

#include <functional>

namespace engine {

ENUM(Level, Info, Warning, Error)

/// One line for people, on the error stream and to whoever listens. May be called from any thread.
void log(Level level, const std::string& text);

/// Called with every line, on the thread that wrote it. One listener; the developer's console of the game.
void setLogListener(std::function<void(Level, const std::string&)> listener);
/// Whether lines reach the error stream; shipped builds are silent.
void setLogging(bool on);

} // namespace engine
