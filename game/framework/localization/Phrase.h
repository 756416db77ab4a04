#pragma once

#include "engine/math/BigInteger.h"

#include <string>
#include <vector>

/// A text that is put into the player's language whenever it is read: its key, and what stands in for {0}, {1} …
/// Those may be numbers, strings and other phrases. A BigInteger reads "4.20B".
class Phrase {
public:
    Phrase() = default;
    Phrase(const char* key)
        : _key(key) {}
    template <class... A> Phrase(std::string key, const A&... args)
        : _key(std::move(key))
        , _args{_Argument(args)...} {}
    Phrase(std::string key, const std::vector<std::string>& args);

    /// The same in every language: plain("{0}/{1}", count, goal). Without arguments it stays as it is, braces and all.
    template <class... A> static Phrase plain(std::string pattern, const A&... args) {
        Phrase phrase("", args...);
        phrase._pattern = std::move(pattern);
        return phrase;
    }

    const std::string& key() const { return _key; }
    std::string text() const;

private:
    template <class A> static Phrase _Argument(const A& value) {
        if constexpr (std::is_same_v<A, Phrase>)
            return value;
        else if constexpr (std::is_integral_v<A>)
            return plain(std::to_string(value));
        else
            return plain(_Written(value));
    }
    static std::string _Written(std::string_view text) { return std::string(text); }
    static std::string _Written(float number);
    static std::string _Written(double number);
    static std::string _Written(const engine::BigInteger& amount);

    std::string _key, _pattern;
    std::vector<Phrase> _args;
};

template <class... A> std::string localText(std::string key, const A&... args) {
    return Phrase(std::move(key), args...).text();
}
