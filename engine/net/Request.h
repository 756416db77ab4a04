#pragma once

#include <string>
#include <utility>
#include <vector>

namespace engine {

/// What to ask a server for. It is a GET, or a POST when something is sent along.
struct Request {
    using Fields = std::vector<std::pair<std::string, std::string>>;

    Request(std::string address)
        : address(std::move(address)) {}

    std::string address; ///< http or https
    Fields headers;

    // One of these
    std::string body; ///< as it is
    Fields form;

    size_t packedUpTo = 0; ///< a body of no more bytes is packed, for a server that can unpack it
    double connectSeconds = 10, seconds = 30;
};

/// For a part of an address or of a form.
std::string urlEncoded(std::string_view text);
/// What `Content-Encoding: deflate` stands for.
std::string packed(const std::string& text);

} // namespace engine
