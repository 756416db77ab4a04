#include "engine/fields/Name.h"

#include <deque>
#include <unordered_map>

namespace engine {

namespace {
struct Names {
    std::deque<std::string> texts{""}; // a deque never moves what the keys below look at
    std::unordered_map<std::string_view, uint32_t> ids{{"", 0}};
};
Names& names() {
    static Names& names = *new Names; // outlives every other static
    return names;
}
} // namespace

Name::Name(std::string_view text) {
    auto known = names().ids.find(text);
    if (known == names().ids.end()) {
        const std::string& kept = names().texts.emplace_back(text);
        known = names().ids.emplace(kept, uint32_t(names().texts.size() - 1)).first;
    }
    id_ = known->second;
}

const std::string& Name::text() const { return names().texts[id_]; }

} // namespace engine
