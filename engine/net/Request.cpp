/*
 * Encodes text for addresses and forms, and packs bodies with zlib.
 */
#include "engine/net/Request.h"

#include <zlib.h>

namespace engine {

std::string urlEncoded(std::string_view text) {
    constexpr std::string_view plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";
    constexpr char digits[] = "0123456789ABCDEF";
    std::string encoded;
    for (char c : text) {
        // A space is byte 32 and becomes %20. The casts below keep bytes from 128 up from giving a
        // negative index.
        if (plain.find(c) != std::string_view::npos)
            encoded += c;
        else
            encoded += {'%', digits[uint8_t(c) >> 4], digits[uint8_t(c) & 15]};
    }
    return encoded;
}

std::string packed(const std::string& text) {
    uLongf size = compressBound(text.size());
    std::string result(size, '\0');
    compress(reinterpret_cast<Bytef*>(result.data()), &size, reinterpret_cast<const Bytef*>(text.data()), text.size());
    // compressBound gave only an upper limit; compress has put the true length into `size`.
    result.resize(size);
    return result;
}

} // namespace engine
