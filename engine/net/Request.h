#pragma once

#include <filesystem>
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
    std::string method;  ///< when it is neither GET nor POST
    Fields headers;

    // One of these: the body as it is, or a form; with files it is sent in parts.
    std::string body;
    Fields form;
    std::vector<std::pair<std::string, std::filesystem::path>> files;

    size_t packedUpTo = 0; ///< a body of no more bytes is packed, for a server that can unpack it

    std::filesystem::path saveTo; ///< the file that gets the answer, once all of it is there
    double connectSeconds = 10, seconds = 30;
};

/// For a part of an address or of a form.
std::string urlEncoded(std::string_view text);

} // namespace engine
