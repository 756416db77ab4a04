#pragma once

#include "engine/store/Database.h"
#include "server/Plans.h"
#include "server/Sessions.h"

#include <deque>
#include <mutex>

namespace engine {
class Json;
}

namespace server {

struct Api;

/// Keeps all players of the game, and answers what theirs asks. It trusts no request. Several threads may call it.
class GameServer {
public:
    /// Makes the file when there is none.
    explicit GameServer(const std::filesystem::path& file);

    /// The reply to a request, both as JSON. One that comes again with the same `id` has got lost on its way back: it
    /// gets the same reply, and nothing happens twice.
    std::string answer(const std::string& api, const std::string& params, const std::string& id = "");

private:
    std::string answerNew(const std::string& api, const std::string& params);
    engine::Json perform(const Api& api, const std::string& params, double now);

    std::mutex lock_;
    engine::Database database_;
    const Plans plans_;
    Sessions sessions_;
    struct Reply {
        std::string id, text;
    };
    std::deque<Reply> replies_; ///< the last ones, with the ids of their requests
};

} // namespace server
