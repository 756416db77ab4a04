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

    // The same in steps, between which frames can pass
    /// False when there is no such template.
    bool begin(const std::string& path);
    /// Lets so many more components take what belongs to them alone, as a land its surface.
    void read(size_t count);
    size_t unread() const { return all_.size() - read_; }
    Object& finish();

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

    static bool isLeftOut(const pugi::xml_node& node, const Scope& scope);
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

    void call(const Ref<Component>& component, void (Component::*step)());
    void tieAll();
    void tie(const Tie& tie);
    void tieLink(const Tie& tie);
    void tieBinding(const Tie& tie);
    Object* findNamed(Object& from, const std::string& name, const Scope* scope);

    const Place* at(const pugi::xml_node& node, const Scope& scope, const char* attribute = "");

    Ref<Object> root_; ///< until it is finished
    std::vector<Ref<Component>> all_;
    size_t read_ = 0;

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
