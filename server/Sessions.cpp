#include "server/Sessions.h"

#include "engine/math/Secure.h"
#include "server/Call.h"

namespace server {

using WAS::WAS_ERROR_CODE;

static constexpr double lifetime = 3600, memory = 24 * 3600;

std::string Sessions::open(int64_t player, const std::string& device, double now) {
    std::erase_if(sessions_, [&](const auto& entry) { return entry.second.used + memory < now; });
    close(player);
    std::string id = engine::hexDigits(engine::secureBytes(16));
    sessions_[id] = {player, device, now};
    return id;
}

const Sessions::Session& Sessions::use(const std::string& id, double now) {
    auto found = sessions_.find(id);
    require(!isReplaced(id), {WAS_ERROR_CODE::DUPLICATE_LOGIN});
    require(found != sessions_.end() && found->second.used + lifetime >= now, {WAS_ERROR_CODE::SESSION_EXPIRED});
    found->second.used = now;
    return found->second;
}

bool Sessions::isReplaced(const std::string& id) const {
    auto found = sessions_.find(id);
    return found != sessions_.end() && found->second.replaced;
}

void Sessions::close(int64_t player) {
    for (auto& [id, session] : sessions_)
        if (session.player == player) session.replaced = true;
}

} // namespace server
