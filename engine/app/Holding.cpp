/*
 * Counts living objects and heap bytes, and compares two such counts with some slack.
 */
#include "engine/app/Holding.h"

#include "engine/object/Ref.h"

#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace engine {

Holding Holding::now() {
    size_t bytes = 0;
#ifdef __GLIBC__
    auto heap = mallinfo2();
    // `hblkhd` adds the large blocks that glibc maps outside the heap.
    bytes = heap.uordblks + heap.hblkhd;
#endif
    return {livingCount(), bytes};
}

bool Holding::isMoreThan(const Holding& earlier) const {
    constexpr size_t percent = 1; // comes and goes by itself
    // 5000 may become 5050; below 100 the slack rounds down to 0.
    auto grown = [](size_t from, size_t to) { return to > from + from * percent / 100; };
    return grown(earlier.objects, objects) || grown(earlier.bytes, bytes);
}

} // namespace engine
