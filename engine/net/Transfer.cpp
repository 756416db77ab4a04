#include "engine/net/Transfer.h"

#include "engine/net/Exchange.h"
#include "engine/net/HttpThread.h"
#include "engine/time/Clocks.h"

namespace engine {

static bool connected = true;

bool online() { return connected; }
void setOnline(bool online) { connected = online; }

Transfer send(Request request, Callback<void(const Response&)> answered) {
    Transfer transfer;
    transfer.exchange_.reset(new Exchange{std::move(request), std::move(answered)});
    if (online()) {
        httpThread().add(transfer.exchange_);
        // A script goes the same way each time: one answer comes after the other, and no clock moves on meanwhile.
        if (clocks().played()) httpThread().waitForAll();
    } else {
        transfer.exchange_->response = {Response::Fault::Unreachable, "there is no network"};
        deliver(transfer.exchange_);
    }
    return transfer;
}

bool Transfer::over() const { return !exchange_ || exchange_->over; }

void Transfer::cancel() {
    if (!exchange_ || exchange_->over) return;
    exchange_->cancelled = true;
    httpThread().wake();
}

bool Transfer::UntilAnswered::over() { return exchange->over; }
Response Transfer::UntilAnswered::await_resume() const { return exchange->response; }

} // namespace engine
