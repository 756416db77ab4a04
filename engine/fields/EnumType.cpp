/*
 * Reads the members of an enumeration from its source text, counting on from the last value, and
 * finds them by value or name.
 */
#include "engine/fields/EnumType.h"

#include "engine/fields/Text.h"

namespace engine {

EnumType::EnumType(std::string_view name, std::string_view members)
    : name(name) {
    int64_t next = 0;
    for (std::string_view member : split(members, ',')) {
        auto equals = member.find('=');
        // A written value restarts the count: "Gold, Heart = 3, Token" gives 0, 3 and 4.
        if (equals != std::string_view::npos) next = parseInteger(trimmed(member.substr(equals + 1)));
        std::string_view label = trimmed(member.substr(0, equals));
        // A comma at the end leaves an empty label, which takes no number.
        if (!label.empty()) members_.push_back({std::string(label), next++});
    }
}

const std::string& EnumType::nameOf(int64_t value) const {
    // Static, as a reference to it is returned.
    static const std::string none;
    // Most enumerations count up from 0, so the value is its own place.
    if (size_t(value) < members_.size() && members_[size_t(value)].value == value) return members_[size_t(value)].name;
    for (const Member& member : members_)
        if (member.value == value) return member.name;
    return none;
}

const EnumType::Member* EnumType::find(std::string_view name) const {
    for (const Member& member : members_)
        if (member.name == name) return &member;
    return nullptr;
}

} // namespace engine
