#pragma once

#include <cstddef>

namespace engine {

/// How much the program holds, to find out whether it grows.
struct Holding {
    size_t objects; ///< and components
    size_t bytes;   ///< of memory; 0 where nobody can tell

    static Holding now();
    bool isMoreThan(const Holding& earlier) const;
};

} // namespace engine
