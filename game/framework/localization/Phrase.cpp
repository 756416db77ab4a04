#include "game/framework/localization/Phrase.h"

#include "game/framework/NumericalFormatter.h"
#include "game/framework/localization/Localization.h"

#include <fmt/format.h>

Phrase::Phrase(std::string key, const std::vector<std::string>& args)
    : _key(std::move(key)) {
    for (const std::string& arg : args) _args.push_back(plain(arg));
}

std::string Phrase::text() const {
    std::string pattern = _key.empty() ? _pattern : Localization::Instance().GetLocalText(_key);
    if (_args.empty()) return pattern;
    Localization::Args args;
    for (const Phrase& arg : _args) args.push_back(arg.text());
    return Localization::Fill(pattern, args);
}

std::string Phrase::_Written(float number) { return fmt::to_string(number); }
std::string Phrase::_Written(double number) { return fmt::to_string(number); }
std::string Phrase::_Written(const BigInteger& amount) { return Pebblestone::NumericalFormatter::Format(amount); }
