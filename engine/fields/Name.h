#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

namespace engine {

/// A text that compares and hashes like a number: whoever asks for the same thing each frame keeps its Name.
class Name {
public:
    Name() = default; ///< of the empty text
    Name(std::string_view text);
    Name(const char* text)
        : Name(std::string_view(text)) {}
    Name(const std::string& text)
        : Name(std::string_view(text)) {}

    const std::string& text() const;
    explicit operator bool() const { return id_ != 0; }
    bool operator==(const Name&) const = default;

    static Name fromText(std::string_view text) { return text; }
    std::string toText() const { return text(); }

private:
    friend struct std::hash<Name>;
    uint32_t id_ = 0;
};

} // namespace engine

template <> struct std::hash<engine::Name> {
    size_t operator()(engine::Name name) const { return name.id_; }
};
