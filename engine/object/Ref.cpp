/*
 * Gives each Mortal an id and a place in a table, by which a Ref tells whether its thing still
 * lives. Places are used again while ids count on, so an old Ref finds another id at its place and
 * reads as none.
 */
#include "engine/object/Ref.h"

#include <cxxabi.h>
#include <dlfcn.h>
#include <memory>
#include <string>
#include <vector>

namespace engine {

namespace {

/// Never freed, since things may end while the program does.
struct Places {
    uint32_t lastId = 0;
    std::vector<uint32_t> lives, free;
};
Places& places() {
    static Places& places = *new Places;
    return places;
}

} // namespace

Mortal::Mortal() {
    Places& all = places();
    id_ = ++all.lastId;
    if (all.free.empty()) {
        all.free.push_back(uint32_t(all.lives.size()));
        all.lives.push_back(0);
        // Growing may have moved the vector, and Refs read through this pointer.
        detail::lives = all.lives.data();
    }
    place_ = all.free.back();
    all.free.pop_back();
    all.lives[place_] = id_;
}

void Mortal::die() {
    // The destructor calls this again after an earlier end, when the place may already belong to
    // another.
    if (detail::lives[place_] != id_) return;
    detail::lives[place_] = 0;
    places().free.push_back(place_);
}

size_t livingCount() { return places().lives.size() - places().free.size(); }

static std::string readable(const char* symbol) {
    int status = 0;
    // The demangled name comes from malloc, hence std::free.
    std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(symbol, nullptr, nullptr, &status), std::free);
    return status == 0 ? name.get() : symbol;
}

void detail::usedNone(const std::type_info& type) {
    const char* call = static_cast<const char*>(__builtin_return_address(0)) - 1; // may be the last of its function
    Dl_info where{};
    std::string place = dladdr(call, &where) && where.dli_sname ? " in " + readable(where.dli_sname) : "";
    throw NoneUsed("a " + readable(type.name()) + " that is none was used" + place);
}

} // namespace engine
