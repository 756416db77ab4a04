#pragma once

#include "engine/store/Database.h"
#include "engine/store/FileLock.h"
#include "server/Plans.h"

#include <atomic>
#include <mutex>

namespace engine {
class Json;
}

namespace server {

struct Api;

/// Keeps all players of the game, and answers what theirs asks. It trusts no request. Several threads may call it.
class GameServer {
public:
    /// Makes the file when there is none, or when it was damaged. Several servers may share one. That of many players
    /// is not given up: whoever runs the server has a copy, or can save most of them.
    explicit GameServer(const std::filesystem::path& file, Plans plans = Plans::read(), bool isForMany = false);

    /// The reply to a request, both as JSON. One that comes again with the same `id` has got lost on its way back: it
    /// gets the same reply, and nothing happens twice.
    std::string answer(const std::string& api, const std::string& params, const std::string& id = "");

    /// Seconds by which a played script has set the clock of this machine wrong. The server keeps the true time.
    std::atomic<double> deviceAhead = 0;

private:
    engine::Json perform(const Api& api, engine::Json params, const std::string& id, double now);

    engine::FileLock fileLock_;
    std::mutex lock_;
    std::unique_ptr<engine::Database> database_;
    const Plans plans_;
};

} // namespace server
