/*
 * Makes random bytes and SHA-256 digests with OpenSSL and writes bytes as hex. The first two
 * return raw bytes, which may hold zeros, so go by the size of the string and use `hexDigits` for
 * text.
 */
#include "engine/math/Secure.h"

#include "engine/fields/Error.h"

#include <openssl/rand.h>
#include <openssl/sha.h>

namespace engine {

static unsigned char* at(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }

std::string secureBytes(size_t count) {
    std::string bytes(count, '\0');
    if (RAND_bytes(at(bytes), int(count)) != 1) throw Error("the system has no secure random numbers");
    return bytes;
}

std::string sha256(std::string_view text) {
    std::string digest(SHA256_DIGEST_LENGTH, '\0');
    SHA256(reinterpret_cast<const unsigned char*>(text.data()), text.size(), at(digest));
    return digest;
}

std::string hexDigits(std::string_view bytes) {
    constexpr char digits[] = "0123456789abcdef";
    std::string text;
    // Unsigned, so a byte above 127 cannot give a negative index.
    for (unsigned char byte : bytes) text += {digits[byte >> 4], digits[byte & 15]};
    return text;
}

} // namespace engine
