#pragma once

#include <condition_variable>
#include <memory>
#include <mutex>
#include <thread>
#include <unordered_map>
#include <vector>

namespace engine {

class CurlExchange;
struct Exchange;

/// Carries all requests, side by side.
class HttpThread {
public:
    HttpThread();
    ~HttpThread(); ///< drops what is under way

    void add(std::shared_ptr<Exchange> exchange);
    /// It notices what was cancelled.
    void wake();
    void waitForAll(double seconds = 3600);

private:
    void run();
    bool takeAdded();
    void finishDone();

    void* curl_;
    std::unordered_map<void*, std::unique_ptr<CurlExchange>> running_; ///< the thread's alone

    std::mutex lock_;
    std::vector<std::shared_ptr<Exchange>> added_;
    size_t underWay_ = 0;
    bool ending_ = false;
    std::condition_variable idle_;
    std::thread thread_;
};

HttpThread& httpThread();

} // namespace engine
