#include "engine/net/Exchange.h"

#include "engine/app/MainThread.h"

namespace engine {

void deliver(std::shared_ptr<Exchange> exchange) {
    onMainThread([exchange = std::move(exchange)] {
        if (exchange->cancelled) return;
        exchange->over = true;
        exchange->answered(exchange->response);
    });
}

} // namespace engine
