/*
 * Phrases keep a key, pattern or digits instead of a finished text, and text() builds the result
 * anew at each call, so one phrase follows a change of language. Arguments are phrases themselves
 * and are resolved the same way, from the inside out; an edit is applied last, to the whole text.
 */
#include "game/framework/localization/Phrase.h"

#include "game/framework/NumericalFormatter.h"
#include "game/framework/localization/Localization.h"

#include <fmt/format.h>

using Pebblestone::NumericalFormatter;

Phrase::Phrase(std::string key, const std::vector<std::string>& args)
    : Phrase(Kind::Key, std::move(key)) {
    // As plain phrases without arguments of their own, the strings keep any braces they contain.
    for (const std::string& arg : args) _args.push_back(plain(arg));
}

Phrase Phrase::amount(const BigInteger& amount) { return {Kind::Amount, amount.toText()}; }
Phrase Phrase::count(const BigInteger& count) { return {Kind::Number, count.toText()}; }

Phrase Phrase::number(double value, int decimals) {
    std::string digits = fmt::format("{:.{}f}", value, decimals);
    // With two decimals 12.5 goes from "12.50" to "12.5", and 3 from "3.00" to "3." and then "3".
    // Without decimals nothing may be cut, or 100 would become "1".
    if (decimals > 0) digits.erase(digits.find_last_not_of('0') + 1);
    if (digits.ends_with('.')) digits.pop_back();
    return {Kind::Number, digits};
}

Phrase Phrase::percent(double share, int decimals) {
    return Phrase("local_increase_percent", number(share * 100, decimals));
}

Phrase Phrase::exactPercent(double share, int decimals) {
    // Formats the digits itself, since number() would cut the zeros at the end.
    return Phrase("local_increase_percent", Phrase{Kind::Number, fmt::format("{:.{}f}", share * 100, decimals)});
}

Phrase Phrase::time(int64_t seconds, TimeStyle style) {
    Phrase time{Kind::Time, std::to_string(seconds)};
    time._timeStyle = style;
    return time;
}

Phrase Phrase::edited(std::string (*edit)(const std::string&)) const {
    Phrase other = *this;
    // There is room for one edit: a second replaces the first.
    other._edit = edit;
    return other;
}

Phrase Phrase::inOneLine() const {
    return edited([](const std::string& text) {
        std::string line = text;
        std::ranges::replace(line, '\n', ' ');
        return line;
    });
}

std::string Phrase::text() const { return _edit ? _edit(_Unedited()) : _Unedited(); }

std::string Phrase::_Unedited() const {
    if (_text.empty()) return "";
    switch (_kind) {
    case Kind::Amount:
        return NumericalFormatter::Grouped(NumericalFormatter::Format(BigInteger::parse(_text).value_or(0)));
    case Kind::Number: return NumericalFormatter::Grouped(_text);
    case Kind::Time: return timeText(std::stoll(_text), _timeStyle);
    default: break;
    }
    std::string pattern = _kind == Kind::Key ? Localization::Instance().GetLocalText(_text) : _text;
    // Leaves out Fill, so braces in a text without arguments are neither filled in nor an error.
    if (_args.empty()) return pattern;
    Localization::Args args;
    for (const Phrase& arg : _args) args.push_back(arg.text());
    return Localization::Fill(pattern, args);
}
