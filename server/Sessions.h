#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace server {

/// Who is logged in, and from where. They are gone when the server stops; players renew theirs without noticing.
class Sessions {
public:
    struct Session {
        int64_t player = 0;
        std::string device; ///< by its key, as the database knows it
        double used = 0;    ///< when it was last
        bool replaced = false;
    };

    /// Gives its id. The player's other device, if there is one, is out.
    std::string open(int64_t player, const std::string& device, double now);
    /// Refuses one that has expired, or that another device has replaced.
    const Session& use(const std::string& id, double now);
    bool isReplaced(const std::string& id) const;
    void close(int64_t player);

private:
    std::map<std::string, Session> sessions_;
};

} // namespace server
