/*
 * Keeps two queues of work: one that the frame loop empties, and one that a single background
 * thread works off. That thread is started when work comes while none is running, and ends once
 * its queue is empty.
 */
#include "engine/app/MainThread.h"

#include "engine/object/Guard.h"

#include <deque>
#include <mutex>
#include <thread>
#include <utility>

namespace engine {

namespace {

struct Queue {
    std::mutex lock;
    std::deque<std::function<void()>> waiting;
    bool hasThread = false;

    /// None when nothing is left; its thread ends then.
    std::function<void()> next() {
        std::lock_guard hold(lock);
        // Decided under the lock that also guards adding, so new work is either seen by this
        // thread or starts another.
        hasThread = !waiting.empty();
        if (!hasThread) return {};
        std::function<void()> work = std::move(waiting.front());
        waiting.pop_front();
        return work;
    }
};

// Threads may go on while the program ends, so these are never destroyed.
Queue& forMainThread = *new Queue;
Queue& beside = *new Queue;

} // namespace

void onMainThread(std::function<void()> work) {
    std::lock_guard hold(forMainThread.lock);
    forMainThread.waiting.push_back(std::move(work));
}

void besideMainThread(std::function<void()> work) {
    std::lock_guard hold(beside.lock);
    beside.waiting.push_back(std::move(work));
    if (std::exchange(beside.hasThread, true)) return;
    std::thread([] {
        while (auto next = beside.next()) next();
    }).detach();
}

void runMainThreadWork() {
    // Taken out first and run without the lock, so work may call `onMainThread` itself; what it
    // adds waits for the next call.
    std::deque<std::function<void()>> now;
    {
        std::lock_guard hold(forMainThread.lock);
        now.swap(forMainThread.waiting);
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
