#pragma once

#include "engine/net/Exchange.h"

#include <curl/curl.h>

namespace engine {

/// An exchange in the hands of curl.
class CurlExchange {
public:
    explicit CurlExchange(std::shared_ptr<Exchange> exchange);
    ~CurlExchange();
    CurlExchange(const CurlExchange&) = delete;
    CurlExchange& operator=(const CurlExchange&) = delete;

    CURL* handle() const { return handle_; }
    /// Tells the main thread how it ended.
    void finish(CURLcode result);

private:
    template <class Value> void set(CURLoption option, Value value) { curl_easy_setopt(handle_, option, value); }
    void limit();
    void fillIn();
    static size_t takeHeader(char* line, size_t, size_t length, void* self);
    static size_t takeBody(char* bytes, size_t, size_t count, void* self);
    static int endIfCancelled(void* self, curl_off_t, curl_off_t, curl_off_t, curl_off_t);

    std::shared_ptr<Exchange> exchange_;
    const Request& request_;
    Response& response_;
    CURL* handle_;
    curl_slist* headers_ = nullptr;
    bool headIsWhole_ = false; ///< the blank line after the headers has come
};

} // namespace engine
