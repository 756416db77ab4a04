#pragma once

#include "engine/math/BigInteger.h"
#include "game/framework/localization/TimeUnits.h"

#include <string>
#include <vector>

/// A text that is put into the player's language whenever it is read: its key, and what stands in for {0}, {1} …
/// Those may be numbers, strings and other phrases. Numbers and times are written as that language does.
class Phrase {
public:
    Phrase() = default;
    Phrase(const char* key)
        : _text(key)
        , _kind(Kind::Key) {}
    template <class... A> Phrase(std::string key, const A&... args)
        : _text(std::move(key))
        , _kind(Kind::Key)
        , _args{_Argument(args)...} {}
    Phrase(std::string key, const std::vector<std::string>& args);

    /// The same in every language: plain("{0}/{1}", count, goal). Without arguments it stays as it is, braces and all.
    template <class... A> static Phrase plain(std::string pattern, const A&... args) {
        Phrase phrase("", args...);
        phrase._text = std::move(pattern);
        phrase._kind = Kind::Plain;
        return phrase;
    }
    /// 0.125 is "12.5%", with so many decimals at most.
    static Phrase percent(double share, int decimals = 1);
    /// 0.125 is "12.50%" with two decimals, so that chances and progress line up.
    static Phrase exactPercent(double share, int decimals);
    /// "4.20B", of any amount.
    static Phrase amount(const engine::BigInteger& amount);
    /// "1,234,567"
    static Phrase count(const engine::BigInteger& count);
    /// "12.5", with so many decimals at most.
    static Phrase number(double value, int decimals = 1);
    /// "3d 2h"
    static Phrase time(int64_t seconds, TimeStyle style = TimeStyle::Length);

    static Phrase level(int level) { return plain("{0} {1}", Phrase("local_common_ui_level"), level); }

    Phrase inOneLine() const;
    /// The phrase with what `edit` makes of its text.
    Phrase edited(std::string (*edit)(const std::string&)) const;

    std::string text() const;
    std::string key() const { return _kind == Kind::Key ? _text : ""; }
    bool empty() const { return _text.empty(); }
    bool operator==(const Phrase&) const = default;

private:
    enum class Kind { Plain, Key, Amount, Number, Time };
    Phrase(Kind kind, std::string text)
        : _text(std::move(text))
        , _kind(kind) {}

    template <class A> static Phrase _Argument(const A& value) {
        if constexpr (std::is_same_v<A, Phrase>)
            return value;
        else if constexpr (std::is_integral_v<A>)
            return Phrase(Kind::Number, std::to_string(value));
        else if constexpr (std::is_floating_point_v<A>)
            return number(double(value));
        else if constexpr (std::is_same_v<A, engine::BigInteger>)
            return amount(value);
        else
            return plain(std::string(std::string_view(value)));
    }
    std::string _Unedited() const;

    std::string _text; ///< a key, a pattern, or the digits of a number
    Kind _kind = Kind::Plain;
    TimeStyle _timeStyle{};
    std::vector<Phrase> _args;
    std::string (*_edit)(const std::string&) = nullptr;
};

template <class... A> std::string localText(std::string key, const A&... args) {
    return Phrase(std::move(key), args...).text();
}
