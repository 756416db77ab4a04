#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// The members of an enumeration, by name and by value.
class EnumType {
public:
    struct Member {
        std::string name;
        int64_t value;
    };

    /// `members` is the text between the braces of the enumeration.
    EnumType(std::string_view name, std::string_view members);

    const std::string name;
    const std::vector<Member>& members() const { return members_; }

    /// The first member with that value, "" when there is none.
    const std::string& nameOf(int64_t value) const;
    /// None when no member has that name.
    const Member* find(std::string_view name) const;

private:
    std::vector<Member> members_;
};

} // namespace engine

/// Declares an enumeration whose members can be named in templates, tables and texts:
///     ENUM(E_MoneyType, Gold, Heart = 3, Token)
/// Values are decimal or hexadecimal numbers, or left out.
#define ENUM(Name, ...)                                                                                                \
    enum class Name : int { __VA_ARGS__ };                                                                             \
    inline const ::engine::EnumType& enumType(Name) {                                                                  \
        static const ::engine::EnumType type(#Name, #__VA_ARGS__);                                                     \
        return type;                                                                                                   \
    }

namespace engine {

template <class E> const std::string& enumName(E value) { return enumType(value).nameOf(int64_t(value)); }

} // namespace engine
