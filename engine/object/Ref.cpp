#include "engine/object/Ref.h"

#include <cxxabi.h>
#include <dlfcn.h>

#include <memory>
#include <string>

namespace engine {

namespace {
uint32_t lastId = 0;
std::vector<uint32_t>& freePlaces() {
    static std::vector<uint32_t> places;
    return places;
}
} // namespace

Mortal::Mortal()
    : id_(++lastId) {
    auto& free = freePlaces();
    if (free.empty()) {
        place_ = uint32_t(detail::lives.size());
        detail::lives.push_back(id_);
    } else {
        place_ = free.back();
        free.pop_back();
        detail::lives[place_] = id_;
    }
}

void Mortal::die() {
    if (detail::lives[place_] != id_) return;
    detail::lives[place_] = 0;
    freePlaces().push_back(place_);
}

static std::string readable(const char* symbol) {
    int status = 0;
    std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(symbol, nullptr, nullptr, &status), std::free);
    return status == 0 ? name.get() : symbol;
}

void detail::usedNone(const std::type_info& type, const void* caller) {
    Dl_info where{};
    std::string place = dladdr(caller, &where) && where.dli_sname ? " in " + readable(where.dli_sname) : "";
    throw NoneUsed("a " + readable(type.name()) + " that is none was used" + place);
}

} // namespace engine
