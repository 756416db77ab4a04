#pragma once

#include "engine/net/Request.h"
#include "engine/net/Response.h"
#include "engine/object/Callback.h"
#include "engine/object/Routines.h"

namespace engine {

struct Exchange;

/// A request under way, which never holds up a frame. Copies mean the same one; it goes on when nobody keeps it.
class Transfer {
public:
    Transfer() = default;

    bool over() const;
    /// Ends the transfer; nobody hears of it any more.
    void cancel();

    /// Response answer = co_await send(…);
    auto operator co_await() const;

private:
    friend Transfer send(Request request, Callback<void(const Response&)> answered);
    struct UntilAnswered final : Wait {
        explicit UntilAnswered(std::shared_ptr<Exchange> exchange)
            : exchange(std::move(exchange)) {}
        bool over() override;
        Response await_resume() const;
        std::shared_ptr<Exchange> exchange;
    };
    std::shared_ptr<Exchange> exchange_;
};

inline auto Transfer::operator co_await() const { return UntilAnswered(exchange_); }

/// The answer comes between two frames.
Transfer send(Request request, Callback<void(const Response&)> answered = nullptr);

/// Whether the device has a network at all; without one every request fails at once. A phone's own code tells when that
/// changes. A desktop always has one, if only to the server that runs beside the game.
bool online();
void setOnline(bool online);

/// For trying out a slow network: answers from addresses that contain `part` take that many seconds, drawn between the
/// two. The last that was said of an address counts.
void slowAnswers(const std::string& part, float least, float most);

} // namespace engine
