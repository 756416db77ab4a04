/*
 * Keeps the table of component classes and switches single components on and off. Each COMPONENT
 * enters its class through Registration during static initialisation, with a function that yields
 * its RecordType. Lookups call that function on demand, and those by name go through a second
 * table built from the first.
 */
#include "engine/object/Component.h"

#include "engine/object/Guard.h"
#include "engine/object/Object.h"

#include <map>
#include <typeindex>

namespace engine {

COMPONENT(Component)

Transform& Component::transform() const { return object_->transform(); }
const std::string& Component::name() const { return object_->name(); }

void Component::setEnabled(bool enabled) {
    if (enabled == enabled_) return;
    enabled_ = enabled;
    if (enabled && object_->active()) Object::wake({this});
    // running_ is cleared first, so running() is already false inside onDisable, and a component
    // that was not running gets no onDisable.
    if (!enabled && std::exchange(running_, false)) guarded(*this, "onDisable", [&] { onDisable(); });
}

namespace {

struct Known {
    std::string_view name; ///< as COMPONENT was given it, perhaps with namespaces
    const RecordType& (*type)();
};

// The map is made on first use because registrations in different .cpp files run in no fixed
// order.
std::map<std::type_index, Known>& known() {
    static std::map<std::type_index, Known> types;
    return types;
}

/// Built when the first template asks, with every registration done. A name that two components share maps to none.
const std::map<std::string_view, const Known*>& knownByName() {
    static const auto types = [] {
        std::map<std::string_view, const Known*> found;
        for (auto& [index, type] : known()) {
            // Cuts off namespaces: "ui::Shop" has its last colon at 3, so the name is "Shop".
            size_t scope = type.name.rfind(':');
            std::string_view name = scope == std::string_view::npos ? type.name : type.name.substr(scope + 1);
            // The entry stays as null instead of being erased, so a third class of that name
            // cannot pass for the only one.
            if (!found.emplace(name, &type).second) found[name] = nullptr;
        }
        return found;
    }();
    return types;
}

} // namespace

detail::Registration::Registration(const char* name, const std::type_info& type, const RecordType& (*fields)()) {
    known().emplace(type, Known{name, fields});
}

const RecordType& componentType(const std::type_info& type) {
    auto found = known().find(type);
    if (found == known().end()) throw Error(std::string(type.name()) + " needs COMPONENT in its .cpp");
    return found->second.type();
}

const RecordType* findComponentType(std::string_view name) {
    auto found = knownByName().find(name);
    return found == knownByName().end() || !found->second ? nullptr : &found->second->type();
}

const RecordType& componentType(std::string_view name) {
    if (const RecordType* type = findComponentType(name)) return *type;
    // Null came back for two reasons; a name that is in the table must be a shared one.
    throw Error((knownByName().contains(name) ? "several components are called " : "no component is called ") +
                std::string(name));
}

} // namespace engine
