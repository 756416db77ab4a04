#include "server/Mishaps.h"

namespace server {

void Mishaps::add(const std::string& api, const std::string& answer) {
    std::lock_guard hold(lock_);
    answers_[api].push_back(answer);
}

std::string Mishaps::next(const std::string& api) {
    std::lock_guard hold(lock_);
    std::deque<std::string>& answers = answers_[api];
    if (answers.empty()) return "";
    std::string answer = answers.front();
    answers.pop_front();
    return answer;
}

void Mishaps::keepSilent() {
    std::unique_lock hold(lock_);
    ended_.wait(hold, [this] { return ending_; });
}

void Mishaps::end() {
    std::lock_guard hold(lock_);
    ending_ = true;
    ended_.notify_all();
}

} // namespace server
