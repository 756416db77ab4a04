#pragma once

#include "engine/object/Object.h"

#include <list>
#include <map>
#include <set>

namespace pugi {
class xml_attribute;
class xml_node;
} // namespace pugi

namespace engine {

class XmlFile;

/// Reads one template with all that it uses, and ties its links and bindings. For one use.
class TemplateBuilder {
public:
    TemplateBuilder();
    ~TemplateBuilder();

    /// None when there is no such template.
    Object* build(const std::string& path);

private:
    struct Scope;
    struct Place; ///< where something is written, for errors

    /// A link or binding that waits until the whole tree stands.
    struct Tie {
        Component* component;
        const Field* field;
        const ValueType* type;
        void* value;
        std::optional<std::string> text; ///< none: the field's own name
        Scope* scope;
        const Place* place;
    };

    const XmlFile* open(const std::string& name);

    void element(const pugi::xml_node& node, Scope& scope, Object& parent);
    Object& object(const pugi::xml_node& node, Scope& scope, Object* parent);
    Object& expand(const XmlFile& file, const pugi::xml_node& use, Scope& scope, Object* parent);
    void children(const pugi::xml_node& node, Scope& scope, Object& object);
    void placeContent(Scope& scope, Object& object);
    void component(const pugi::xml_node& node, Scope& scope, Object& object);
    void add(const RecordType& type, const pugi::xml_node& node, Scope& scope, Object& object);

    void attribute(const pugi::xml_node& node, const pugi::xml_attribute& attribute, Scope& scope, Object& object);
    void nested(const pugi::xml_node& node, Scope& scope, Component& component, const RecordType& type, void* record);
    void fill(Component& component, const Field& field, const ValueType& type, void* value, std::string text,
              Scope& scope, const Place* place);

    /// On all components as they stand now, also on those that others added.
    void callAll(Object& root, void (Component::*step)());
    void tieAll(Object& root);
    void tie(const Tie& tie, Object& root);
    void tieLink(const Tie& tie, Object& root);
    void tieBinding(const Tie& tie);
    Object* findNamed(Object& from, const std::string& name, const Scope* scope);

    const Place* at(const pugi::xml_node& node, const Scope& scope, const char* attribute = "");

    std::map<std::string, std::unique_ptr<const XmlFile>> files_;
    std::list<Scope> scopes_;
    std::list<Place> places_;
    std::vector<Tie> ties_;
    std::set<const void*> written_; ///< fields that the template itself ties
    std::map<const Object*, const Scope*> writtenIn_;
    struct Written {
        Scope* scope;
        const Place* place;
    };
    std::map<const Component*, Written> components_;
};

} // namespace engine
