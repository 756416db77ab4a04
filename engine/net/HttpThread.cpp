/*
 * Drives all transfers on one thread through a curl multi handle. add leaves an exchange in added_
 * under the lock and wakes the thread; takeAdded starts it, run moves it along and finishDone
 * passes its result on. underWay_ counts an exchange from add until it has been delivered, which
 * is what waitForAll waits for.
 */
#include "engine/net/HttpThread.h"

#include "engine/net/CurlExchange.h"

#include <chrono>

namespace engine {

HttpThread& httpThread() {
    static HttpThread thread;
    return thread;
}

HttpThread::HttpThread() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    curl_ = curl_multi_init();
    thread_ = std::thread([this] { run(); });
}

HttpThread::~HttpThread() {
    {
        std::lock_guard hold(lock_);
        ending_ = true;
    }
    wake();
    thread_.join();
    // The thread has been joined, so running_ can be touched here. Handles must leave the multi
    // handle before their CurlExchange cleans them up.
    for (auto& [handle, exchange] : running_) curl_multi_remove_handle(curl_, handle);
    running_.clear();
    curl_multi_cleanup(curl_);
}

void HttpThread::add(std::shared_ptr<Exchange> exchange) {
    {
        std::lock_guard hold(lock_);
        added_.push_back(std::move(exchange));
        underWay_++;
    }
    wake();
}

// One of the few curl calls that another thread may make on a multi handle in use.
void HttpThread::wake() { curl_multi_wakeup(curl_); }

void HttpThread::waitForAll(double seconds) {
    std::unique_lock hold(lock_);
    idle_.wait_for(hold, std::chrono::duration<double>(seconds), [this] { return underWay_ == 0; });
}

void HttpThread::run() {
    while (takeAdded()) {
        int running = 0;
        curl_multi_perform(curl_, &running);
        finishDone();
        constexpr int longest = 60'000; // there is always something to wake it earlier
        // A wake that came just before is not lost: curl then returns from this poll at once.
        curl_multi_poll(curl_, nullptr, 0, longest, nullptr);
    }
}

/// False when the thread shall end.
bool HttpThread::takeAdded() {
    std::lock_guard hold(lock_);
    for (auto& exchange : added_) {
        auto started = std::make_unique<CurlExchange>(std::move(exchange));
        curl_multi_add_handle(curl_, started->handle());
        running_.emplace(started->handle(), std::move(started));
    }
    added_.clear();
    return !ending_;
}

void HttpThread::finishDone() {
    int left = 0;
    while (CURLMsg* message = curl_multi_info_read(curl_, &left)) {
        CURL* handle = message->easy_handle;
        // Read now, because removing the handle makes the message invalid.
        CURLcode result = message->data.result;
        curl_multi_remove_handle(curl_, handle);
        running_.extract(handle).mapped()->finish(result);

        std::lock_guard hold(lock_);
        // Counted down only after finish, so whoever waits for 0 finds the answers already queued
        // for the main thread.
        if (--underWay_ == 0) idle_.notify_all();
    }
}

} // namespace engine
