/*
 * Keeps a queue of prepared answers for each api, handed out in the order they were added, and
 * holds waiting threads until end is called. One mutex guards both.
 */
#include "server/Mishaps.h"

namespace server {

void Mishaps::add(const std::string& api, const std::string& answer) {
    std::lock_guard hold(lock_);
    answers_[api].push_back(answer);
}

std::string Mishaps::next(const std::string& api) {
    std::lock_guard hold(lock_);
    auto planned = answers_.find(api);
    if (planned == answers_.end() || planned->second.empty()) return "";
    std::string answer = planned->second.front();
    planned->second.pop_front();
    return answer;
}

void Mishaps::keepSilent() {
    std::unique_lock hold(lock_);
    // Waiting releases the lock, so others can go on adding and taking answers meanwhile.
    ended_.wait(hold, [this] { return ending_; });
}

void Mishaps::end() {
    std::lock_guard hold(lock_);
    ending_ = true;
    ended_.notify_all();
}

} // namespace server
