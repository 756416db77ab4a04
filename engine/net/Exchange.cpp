/*
 * Brings a finished exchange to the main thread and calls its callback there. slowAnswers can set
 * a delay for addresses that contain some text; deliver looks it up on the main thread, and
 * answerAt waits until it has passed.
 */
#include "engine/net/Exchange.h"

#include "engine/app/MainThread.h"
#include "engine/math/Random.h"
#include "engine/net/Transfer.h"
#include "engine/time/Clocks.h"

namespace engine {

namespace {

struct Slowness {
    std::string part;
    float least, most;
};

} // namespace

static std::vector<Slowness> slow; ///< the latest first; the main thread's alone

void slowAnswers(const std::string& part, float least, float most) {
    // The new text covers the addresses of each longer one that contains it: "shop" replaces
    // "shop/list". A `most` of 0 only removes.
    std::erase_if(slow, [&](const Slowness& one) { return one.part.find(part) != std::string::npos; });
    if (most > 0) slow.insert(slow.begin(), {part, least, most});
}

static double secondsOf(const Request& request) {
    for (const Slowness& one : slow)
        if (request.address.find(one.part) != std::string::npos) return double(dice().range(one.least, one.most));
    return 0;
}

static void answerAt(double due, std::shared_ptr<Exchange> exchange) {
    if (exchange->cancelled) return;
    // Queues itself anew until the time has come, and so doesn't block the main thread.
    if (clocks().real() < due) return onMainThread([due, exchange] { answerAt(due, exchange); });
    // Set first, so that the callback already finds the exchange over.
    exchange->over = true;
    exchange->answered(exchange->response);
}

void deliver(std::shared_ptr<Exchange> exchange) {
    onMainThread([exchange = std::move(exchange)] {
        double seconds = secondsOf(exchange->request), patience = exchange->request.seconds;
        // A delay of 40 seconds with a patience of 30 gives TooSlow after 30.
        if (seconds > patience) exchange->response = {Response::Fault::TooSlow, "no answer in time"};
        answerAt(clocks().real() + std::min(seconds, patience), exchange);
    });
}

} // namespace engine
