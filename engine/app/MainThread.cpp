#include "engine/app/MainThread.h"

#include "engine/object/Guard.h"

#include <mutex>
#include <vector>

namespace engine {

namespace {
std::mutex lock;
std::vector<std::function<void()>> waiting;
} // namespace

void onMainThread(std::function<void()> work) {
    std::lock_guard hold(lock);
    waiting.push_back(std::move(work));
}

void runMainThreadWork() {
    std::vector<std::function<void()>> now;
    {
        std::lock_guard hold(lock);
        now.swap(waiting);
    }
    for (auto& work : now) {
        try {
            work();
        } catch (const std::exception& fault) {
            reportFault("answer from another thread", fault);
        }
    }
}

} // namespace engine
