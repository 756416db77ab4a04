#pragma once

#include "engine/net/Request.h"
#include "engine/net/Response.h"
#include "engine/object/Callback.h"

#include <atomic>

namespace engine {

/// A request and its answer. The HTTP thread fills `response`, then the main thread has all of it.
struct Exchange {
    const Request request;
    Callback<void(const Response&)> answered;
    Response response;
    bool over = false; ///< the main thread's alone

    std::atomic<bool> cancelled = false;
};

/// Hands a finished one to the main thread, as soon as a slow network would.
void deliver(std::shared_ptr<Exchange> exchange);

} // namespace engine
