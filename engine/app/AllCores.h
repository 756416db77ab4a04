#pragma once

#include <cstddef>
#include <functional>

namespace engine {

/// Calls `work` with 0 up to `count`, on as many threads as there are cores, and returns when all is done. The work may
/// touch no object, and nothing that another piece of it changes. What it throws is thrown here.
void onAllCores(size_t count, const std::function<void(size_t)>& work);

} // namespace engine
