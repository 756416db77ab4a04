/*
 * Hands out indices from one shared counter, so whichever thread is free takes the next.
 */
#include "engine/app/AllCores.h"

#include <atomic>
#include <future>
#include <vector>

namespace engine {

void onAllCores(size_t count, const std::function<void(size_t)>& work) {
    static const size_t cores = std::thread::hardware_concurrency();
    std::atomic<size_t> next = 0;
    auto workOn = [&] {
        for (size_t index; (index = next++) < count;) work(index);
    };
    std::vector<std::future<void>> others;
    while (others.size() + 1 < std::min(count, cores)) others.push_back(std::async(std::launch::async, workOn));
    workOn();
    // Should one throw, the futures left over still wait for their threads when destroyed, since
    // they come from std::async.
    for (std::future<void>& other : others) other.get();
}

} // namespace engine
