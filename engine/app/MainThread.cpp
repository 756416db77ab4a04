#include "engine/app/MainThread.h"

#include "engine/object/Guard.h"

#include <deque>
#include <mutex>
#include <thread>
#include <utility>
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

namespace {

struct Queue {
    std::mutex lock;
    std::deque<std::function<void()>> waiting;
    bool runs = false;

    std::function<void()> next() {
        std::lock_guard hold(lock);
        runs = !waiting.empty();
        if (!runs) return {};
        std::function<void()> work = std::move(waiting.front());
        waiting.pop_front();
        return work;
    }
};

} // namespace

void besideMainThread(std::function<void()> work) {
    static Queue& queue = *new Queue; // outlives every other static, as the thread may
    std::lock_guard hold(queue.lock);
    queue.waiting.push_back(std::move(work));
    if (std::exchange(queue.runs, true)) return;
    std::thread([] {
        while (auto next = queue.next()) next();
    }).detach();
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
