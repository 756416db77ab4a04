/*
 * Writes lines to the error stream and passes them to one listener; a single mutex guards both
 * settings and keeps lines whole.
 */
#include "engine/device/Log.h"

#include <cstdio>
#include <mutex>

namespace engine {

namespace {
std::mutex lock;
bool logging = true;
std::function<void(Level, const std::string&)> listener;
} // namespace

void log(Level level, const std::string& text) {
    static constexpr const char* marks[] = {"", "warning: ", "error: "};
    std::function<void(Level, const std::string&)> told;
    {
        std::lock_guard hold(lock);
        if (logging) std::fprintf(stderr, "%s%s\n", marks[int(level)], text.c_str());
        // Copied under the lock but called after it, as a listener that logs or sets another would
        // lock the mutex twice.
        told = listener;
    }
    if (told) told(level, text);
}

void setLogListener(std::function<void(Level, const std::string&)> newListener) {
    std::lock_guard hold(lock);
    listener = std::move(newListener);
}

void setLogging(bool on) {
    std::lock_guard hold(lock);
    logging = on;
}

} // namespace engine
