#pragma once

#include <httplib.h>
#include <optional>
#include <semaphore>
#include <string>

namespace server {

/// Reads no more of a request than it has room for. Left to itself, the library takes headers without end.
class BoundedHttp : public httplib::Server {
public:
    explicit BoundedHttp(int atATime); ///< so many requests are read and answered

    /// Once it is bound. Left to itself, the library has room for five at its door; others wait for seconds, or are cut
    /// off.
    void letManyKnock();

    /// None when it is too long, or broken.
    static std::optional<std::string> bodyOf(const httplib::Request& request, const httplib::ContentReader& read);

private:
    bool process_and_close_socket(socket_t socket) override;

    std::counting_semaphore<> roomForLarge_{2}; ///< further large requests wait, unread
};

} // namespace server
