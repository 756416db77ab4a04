#pragma once

#include <condition_variable>
#include <deque>
#include <map>
#include <mutex>
#include <string>

namespace server {

/// What goes wrong on purpose, so that tests and played scripts can watch how the game copes.
class Mishaps {
public:
    /// What becomes of the next answer to `api`, or of the one after those that wait already:
    ///     1234      that reply code, and nothing is done
    ///     {"a":1}   these members take the place of those in the true reply
    ///     empty     no reply
    ///     half      the first half of the reply
    ///     garbage   a page from somebody else, as in a hotel
    ///     broken    an error of the web server itself
    ///     cut       the connection ends
    ///     silent    none comes, until the game has given up
    /// A plain file, named without its ending, can be `cut` or `broken`; anything else is sent in its place.
    void add(const std::string& api, const std::string& answer);
    /// "" when all is well.
    std::string next(const std::string& api);

    void keepSilent(); ///< until the server ends
    void end();

private:
    std::mutex lock_;
    std::map<std::string, std::deque<std::string>> answers_;
    bool ending_ = false;
    std::condition_variable ended_;
};

} // namespace server
