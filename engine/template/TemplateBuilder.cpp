/*
 * Turns a template's XML into a tree of objects in three phases. begin() expands the file and the
 * templates it uses: objects and components are made and plain values set at once, while links and
 * bindings are only noted as ties. read() then calls onRead on the components in portions.
 * finish() resolves the ties against the whole tree, calls onFieldsSet and hands the root over.
 * Scopes carry parameters and tell which file wrote an object, and places give errors their
 * position; both last as long as the builder, since ties point to them.
 */
#include "engine/template/TemplateBuilder.h"

#include "engine/content/Content.h"
#include "engine/content/XmlFile.h"
#include "engine/fields/Text.h"
#include "engine/object/Link.h"

namespace engine {

/// What is built: the document's element, or the one inside <template …>.
static pugi::xml_node builtElement(const XmlFile& file) {
    pugi::xml_node top = file.root();
    // A template element with nothing inside gives an empty node here, which open() turns into an
    // error.
    return top.name() == std::string_view("template") ? top.first_child() : top;
}

/// One use of a template file: its parameters, and what its user wrote between the tags.
struct TemplateBuilder::Scope {
    const XmlFile* file;
    // Values for the {name} marks in this file's text. The transparent less<> lets filled() look
    // names up as string_views.
    std::map<std::string, std::string, std::less<>> parameters;
    // The scope in which the use was written. It is null for the outermost file, where the walk in
    // expand() ends.
    Scope* user = nullptr;
    pugi::xml_node use = {};
    // Set by the first placeContent(), so that what the user wrote is built once, whether the
    // template has several content elements or none.
    bool contentPlaced = false;
};

struct TemplateBuilder::Place {
    const XmlFile* file;
    pugi::xml_node element;
    std::string attribute;

    // Callers rely on this not returning: after a failed check they go straight on to use what was
    // checked.
    [[noreturn]] void fail(const std::string& what) const { file->fail(element, attribute, what); }
};

TemplateBuilder::TemplateBuilder() = default;
TemplateBuilder::~TemplateBuilder() {
    // Still set only when building stopped before finish() gave the tree away, as after an error.
    if (root_) root_->destroyNow();
}

const TemplateBuilder::Place* TemplateBuilder::at(const pugi::xml_node& node, const Scope& scope,
                                                  const char* attribute) {
    // A list never moves its elements, so the pointer stays good while more places are added.
    return &places_.emplace_back(Place{scope.file, node, attribute});
}

const XmlFile* TemplateBuilder::open(const std::string& name) {
    // The key is in lower case, so different spellings share one file. A miss stays as a null
    // entry, so the name of a plain object is looked for only once.
    auto [entry, isNew] = files_.try_emplace(lowerCase(name));
    if (!isNew) return entry->second.get();
    std::string path = "templates/" + name + ".xml";
    if (!content().has(path)) {
        // A bare name is searched for below templates; one with a slash is taken as a path and
        // must fit as it is.
        auto found =
            name.find('/') == std::string::npos ? content().findBelow("templates", name + ".xml") : std::nullopt;
        if (!found) return nullptr;
        path = *found;
    }
    auto file = XmlFile::open(path);
    if (file && !builtElement(*file)) file->fail(file->root(), "", "there is no element");
    return (entry->second = std::move(file)).get();
}

Object* TemplateBuilder::build(const std::string& path) {
    if (!begin(path)) return nullptr;
    read(unread());
    return &finish();
}

bool TemplateBuilder::begin(const std::string& path) {
    const XmlFile* file = open(path);
    if (!file) return false;
    // The scope made here only fills the place of a user. expand() makes the file's real one,
    // which has no user because the use is empty.
    expand(*file, {}, scopes_.emplace_back(Scope{file}), nullptr);
    all_ = root_->findAll<Component>();
    return true;
}

void TemplateBuilder::read(size_t count) {
    // The end is worked out before the loop, as unread() shrinks with every turn. Asked for 8 when
    // 5 are left, it reads 5.
    for (size_t end = read_ + std::min(count, unread()); read_ < end; read_++) call(all_[read_], &Component::onRead);
}

Object& TemplateBuilder::finish() {
    // Ties come first, so that onFieldsSet finds links and bindings already in place.
    tieAll();
    // Searched for anew instead of taken from all_, so that components added during onRead get
    // their call too.
    for (const Ref<Component>& component : root_->findAll<Component>()) call(component, &Component::onFieldsSet);
    // Emptying root_ keeps the destructor from destroying the tree, which belongs to the caller
    // from here on.
    return *std::exchange(root_, nullptr);
}

// Text

static std::string filled(std::string_view text, const std::map<std::string, std::string, std::less<>>& parameters) {
    // Replaces each {name} that is a parameter and leaves an unknown one as it stands, braces
    // included. With size = 12, "w{size} {x}" becomes "w12 {x}".
    std::string result;
    while (!text.empty()) {
        size_t open = text.find('{'), close = text.find('}', open);
        // One check serves two cases: without an opening brace the second search starts at npos
        // and finds nothing either. The rest is then appended as it is.
        if (close == std::string_view::npos) break;
        auto parameter = parameters.find(text.substr(open + 1, close - open - 1));
        bool known = parameter != parameters.end();
        result += text.substr(0, known ? open : close + 1);
        if (known) result += parameter->second;
        // Only the source text is walked through, so braces within an inserted value are not
        // filled in again.
        text.remove_prefix(close + 1);
    }
    return result += text;
}

// Anything but an empty text, "false" and "0" is a yes, even "no" or a {mark} that no parameter
// has replaced.
static bool isYes(const std::string& text) { return !text.empty() && text != "false" && text != "0"; }
// The name of a text node is empty, so its first character is the terminator and it counts as no
// component.
static bool isComponent(const pugi::xml_node& node) { return node.name()[0] >= 'A' && node.name()[0] <= 'Z'; }

/// "scroll-view" -> "ScrollView"
static std::string className(std::string_view element) {
    // Each word must begin with a small ASCII letter, whose capital has a code smaller by 32.
    // Empty words, as between two dashes, are passed over.
    std::string name;
    for (std::string_view word : split(element, '-'))
        if (!word.empty()) name += char(word[0] - 32) + std::string(word.substr(1));
    return name;
}

// Elements

bool TemplateBuilder::isLeftOut(const pugi::xml_node& node, const Scope& scope) {
    auto condition = node.attribute("if");
    return condition && !isYes(filled(condition.value(), scope.parameters));
}

void TemplateBuilder::element(const pugi::xml_node& node, Scope& scope, Object& parent) {
    if (node.type() != pugi::node_element) at(node.parent(), scope)->fail("text belongs into an attribute");
    // Decided once, before any repeating, so an if cannot depend on the index that the same
    // element's count hands out.
    if (isLeftOut(node, scope)) return;
    if (node.name() == std::string_view("content")) return placeContent(scope, parent);
    auto count = node.attribute("count");
    if (!count) {
        object(node, scope, &parent);
        return;
    }
    int64_t times = 0;
    try {
        times = parseInteger(filled(count.value(), scope.parameters));
    } catch (const Error& error) {
        at(node, scope, "count")->fail(error.what());
    }
    // A count of 3 makes objects whose attributes see {index} as 0, 1 and 2. A count of 0 or less
    // makes none.
    for (int64_t i = 0; i < times; i++) {
        scope.parameters["index"] = engine::toText(i);
        object(node, scope, &parent);
    }
    scope.parameters.erase("index");
}

Object& TemplateBuilder::object(const pugi::xml_node& node, Scope& scope, Object* parent) {
    if (isComponent(node)) at(node, scope)->fail("a component stands inside an object");
    // Template files go first; only a name without one is taken for a component or a plain object.
    // The top element of a template passes through here too, so it may itself be the use of
    // another template.
    if (const XmlFile* file = open(node.name())) return expand(*file, node, scope, parent);

    Object& made = Object::makeDetached(node.name(), parent);
    // Set before anything below can throw, so that the destructor can clear away a half-built
    // tree.
    if (!parent) root_ = &made;
    // Done before the attributes are read, so that a layer written on the element itself wins.
    if (parent) made.setLayer(parent->layer());
    writtenIn_[&made] = &scope;
    // The element object gives "Object", the one name that needs neither a template nor a
    // component.
    std::string type = className(node.name());
    if (const RecordType* known = findComponentType(type))
        add(*known, node, scope, made);
    else if (type != "Object")
        at(node, scope)->fail("there is neither a template nor a component of that name");
    // The component must have been added by now, because an attribute may set one of its fields.
    for (const pugi::xml_attribute& attribute : node.attributes()) this->attribute(node, attribute, scope, made);
    children(node, scope, made);
    return made;
}

Object& TemplateBuilder::expand(const XmlFile& file, const pugi::xml_node& use, Scope& user, Object* parent) {
    // Walks outwards through the files being expanded; open() gives one XmlFile per name, so
    // comparing pointers will do. What stands between a use's tags is expanded in the user's
    // scope, so a panel written inside another panel is not taken for a loop.
    for (const Scope* outer = &user; use && outer; outer = outer->user)
        if (outer->file == &file) at(use, user)->fail("a template can't contain itself");
    Scope& scope = scopes_.emplace_back(Scope{&file, {}, use ? &user : nullptr, use});
    pugi::xml_node top = file.root();
    // The two differ only when the file begins with a template element, whose attributes are then
    // the parameters with their defaults.
    bool declares = top != builtElement(file);
    for (const pugi::xml_attribute& parameter : declares ? top.attributes() : pugi::xml_node().attributes()) {
        auto given = use.attribute(parameter.name());
        // A given value is filled in from the user's parameters, a default from those declared
        // before it. With width 10 and height {width} as defaults, a user who gives only width 20
        // gets height 20 as well.
        scope.parameters[parameter.name()] =
            given ? filled(given.value(), user.parameters) : filled(parameter.value(), scope.parameters);
    }

    Object& made = object(builtElement(file), scope, parent);
    if (!use) return made;
    // An object bears its element's name until something sets another, so a difference means that
    // the template chose the name. Otherwise it takes that of the use: a button built by
    // ok-button.xml is called ok-button.
    const bool hasNameOfItsOwn = made.name() != builtElement(file).name();
    if (!hasNameOfItsOwn) made.setName(use.name()); // the template may have links to it
    // What is no declared parameter is set on the finished object, after the template's own
    // attributes, so the user's value wins.
    for (const pugi::xml_attribute& attribute : use.attributes())
        if (!scope.parameters.contains(attribute.name())) this->attribute(use, attribute, user, made);
    for (const pugi::xml_node& child : use.children())
        if (isComponent(child)) component(child, user, made);
    placeContent(scope, made);
    // Children with an into wait until the template and its content stand, as they name an object
    // among those.
    for (const pugi::xml_node& child : use.children()) {
        auto into = child.attribute("into");
        if (!into) continue;
        Object* place = findNamed(made, filled(into.value(), user.parameters), &scope);
        if (!place) at(child, user, "into")->fail("nothing there is called '" + std::string(into.value()) + "'");
        element(child, user, *place);
    }
    return made;
}

void TemplateBuilder::children(const pugi::xml_node& node, Scope& scope, Object& object) {
    for (const pugi::xml_node& child : node.children()) {
        if (isComponent(child))
            component(child, scope, object);
        else
            element(child, scope, object);
    }
}

/// What the user of a template wrote between its tags goes where the template says <content/>, else to its end.
void TemplateBuilder::placeContent(Scope& scope, Object& object) {
    if (std::exchange(scope.contentPlaced, true) || !scope.user) return;
    // Built in the user's scope, so {marks} and names mean what they mean in the user's file, not
    // in the template's.
    for (const pugi::xml_node& child : scope.use.children())
        if (!isComponent(child) && !child.attribute("into")) element(child, *scope.user, object);
}

void TemplateBuilder::component(const pugi::xml_node& node, Scope& scope, Object& object) {
    const RecordType* type = findComponentType(node.name());
    // Checked before the condition, so a misspelt component is an error even when it would be left
    // out.
    if (!type) at(node, scope)->fail("there is no such component");
    if (isLeftOut(node, scope)) return;
    add(*type, node, scope, object);
    // Relies on add() having put the new component last.
    Component& made = *object.components().back();
    // Fields are found from the start of the complete object, which a Component pointer need not
    // be when a class has several bases.
    void* record = dynamic_cast<void*>(&made);
    for (const pugi::xml_attribute& attribute : node.attributes()) {
        if (attribute.name() == std::string_view("if")) continue;
        const Place* place = at(node, scope, attribute.name());
        auto found = type->find(record, attribute.name());
        if (!found) place->fail(type->name + " has no such field");
        fill(made, *found.field, found.field->type(), found.value, filled(attribute.value(), scope.parameters), scope,
             place);
    }
    nested(node, scope, made, *type, record);
}

void TemplateBuilder::add(const RecordType& type, const pugi::xml_node& node, Scope& scope, Object& object) {
    if (!type.makeComponent) at(node, scope)->fail(type.name + " can't stand by itself");
    // Only components written in XML are noted here. For others, tieAll() ties nothing by field
    // name and call() passes errors on without a place.
    components_[&object.add(type)] = {&scope, at(node, scope)};
}

// Values

static void setAnchors(Transform& transform, Vec4 v) { transform.setAnchors({v.x, v.y}, {v.z, v.w}); }
static void stretch(Transform& transform, Vec4 v) { transform.stretch(v.x, v.y, v.z, v.w); }

/// Attributes that every object has. False when `name` is none of them.
static bool setOwn(Object& object, std::string_view name, const std::string& text) {
    Transform& transform = object.transform();
    // Since C++17 this call is evaluated before the arguments beside it, so when x is set, the y
    // that it keeps is read from a transform that is already a rectangle.
    auto rect = [&]() -> Transform& {
        transform.makeRect();
        return transform;
    };
    // These names go before fields: a component's field called width can't be reached by an
    // attribute of the object, only from the component's own element. The names if, count and into
    // are accepted without effect, as they steer the building elsewhere.
    if (name == "name")
        object.setName(text);
    else if (name == "tag")
        object.setTag(text);
    else if (name == "layer")
        object.setLayerOfAll(layerFromText(text));
    else if (name == "shown")
        object.setShown(parsed<bool>(text));
    else if (name == "position")
        transform.setLocalPosition(parsed<Vec3>(text));
    else if (name == "rotation")
        transform.setLocalAngles(parsed<Vec3>(text));
    else if (name == "scale")
        transform.setLocalScale(parsed<Vec3>(text));
    else if (name == "x")
        rect().setAnchoredPosition({parsed<float>(text), transform.anchoredPosition().y});
    else if (name == "y")
        rect().setAnchoredPosition({transform.anchoredPosition().x, parsed<float>(text)});
    else if (name == "width")
        rect().setSizeDelta({parsed<float>(text), transform.sizeDelta().y});
    else if (name == "height")
        rect().setSizeDelta({transform.sizeDelta().x, parsed<float>(text)});
    else if (name == "pivot")
        rect().setPivot(parsed<Vec2>(text));
    else if (name == "anchor")
        rect().setAnchors(parsed<Vec2>(text), parsed<Vec2>(text));
    else if (name == "anchors")
        setAnchors(rect(), parsed<Vec4>(text));
    else if (name == "stretch")
        stretch(rect(), parsed<Vec4>(text));
    else
        return name == "if" || name == "count" || name == "into";
    return true;
}

void TemplateBuilder::attribute(const pugi::xml_node& node, const pugi::xml_attribute& attribute, Scope& scope,
                                Object& object) {
    const Place* place = at(node, scope, attribute.name());
    std::string text = filled(attribute.value(), scope.parameters);
    try {
        if (setOwn(object, attribute.name(), text)) return;
    } catch (const Error& error) {
        place->fail(error.what());
    }
    // The first component that has a field of this name takes it, and later ones are not asked.
    for (Component* component : object.components())
        if (auto found = component->type().find(dynamic_cast<void*>(component), attribute.name()))
            return fill(*component, *found.field, found.field->type(), found.value, text, scope, place);
    place->fail("there is no such field");
}

/// Elements inside a component's are its records; several of one name make a list.
void TemplateBuilder::nested(const pugi::xml_node& node, Scope& scope, Component& component, const RecordType& type,
                             void* record) {
    std::map<std::string_view, size_t> counts, next;
    // An element left out adds 0, so lists have no gaps: of three entries with one left out, two
    // are made.
    for (const pugi::xml_node& child : node.children()) counts[child.name()] += !isLeftOut(child, scope);
    for (const pugi::xml_node& child : node.children()) {
        if (isLeftOut(child, scope)) continue;
        const Place* place = at(child, scope);
        auto found = type.find(record, child.name());
        if (!found) place->fail(type.name + " has no such field");
        const ValueType* valueType = &found.field->type();
        void* value = found.value;
        if (valueType->kind == Kind::List) {
            // Keeps tieAll() from filling a list of links by the field's own name when its entries
            // were written one by one.
            written_.insert(value);
            size_t i = next[child.name()]++;
            if (i == 0) valueType->resize(value, counts[child.name()]); // once, as growing would move the values
            value = valueType->at(value, i);
            valueType = &valueType->element();
        }
        // Whatever is not a record takes its text from the child's value attribute; without one,
        // fill() gets an empty text.
        if (valueType->kind != Kind::Record) {
            fill(component, *found.field, *valueType, value, filled(child.attribute("value").value(), scope.parameters),
                 scope, place);
            continue;
        }
        const RecordType& inner = valueType->record();
        for (const pugi::xml_attribute& attribute : child.attributes()) {
            if (attribute.name() == std::string_view("if")) continue;
            const Place* where = at(child, scope, attribute.name());
            auto part = inner.find(value, attribute.name());
            if (!part) where->fail(inner.name + " has no such field");
            fill(component, *part.field, part.field->type(), part.value, filled(attribute.value(), scope.parameters),
                 scope, where);
        }
        // The component stays the same at every depth, because links inside a record are still
        // looked for from its object.
        nested(child, scope, component, inner, value);
    }
}

static bool isLinks(const ValueType& type) { return type.kind == Kind::List && type.element().kind == Kind::Link; }

void TemplateBuilder::fill(Component& component, const Field& field, const ValueType& type, void* value,
                           std::string text, Scope& scope, const Place* place) {
    if (type.kind == Kind::Link || type.kind == Kind::Trigger || isLinks(type)) {
        // The object or operation named may not stand yet, so the text waits for tieAll(). The
        // value must keep its address until then.
        ties_.push_back({&component, &field, &type, value, std::move(text), &scope, place});
        // Noted even for an empty text, so that a link left empty stays so, instead of being tied
        // by its field's name.
        written_.insert(value);
        return;
    }
    try {
        valueFromText(type, value, text);
    } catch (const Error& error) {
        place->fail(error.what());
    }
}

// Links and bindings

void TemplateBuilder::call(const Ref<Component>& component, void (Component::*step)()) {
    if (!component) return; // another one removed it
    try {
        (component.get()->*step)();
    } catch (const std::exception& error) {
        auto written = components_.find(component.get());
        if (written == components_.end()) throw;
        written->second.place->fail(error.what());
    }
}

void TemplateBuilder::tieAll() {
    for (const Ref<Component>& component : root_->findAll<Component>()) {
        auto written = components_.find(component.get());
        if (written == components_.end()) continue;
        component->type().each(dynamic_cast<void*>(component.get()), [&](const Field& field, void* value) {
            const ValueType& type = field.type();
            bool links = type.kind == Kind::Link || isLinks(type);
            // A link that the XML does not mention is tied by its field's name: a field called
            // title finds an object called title. Triggers are not added, so an unwritten one
            // stays unbound.
            if (links && !written_.contains(value))
                ties_.push_back({component.get(), &field, &type, value, std::nullopt, written->second.scope,
                                 written->second.place});
        });
    }
    for (const Tie& tie : ties_) this->tie(tie);
}

void TemplateBuilder::tie(const Tie& tie) {
    if (tie.type->kind == Kind::Trigger)
        tieBinding(tie);
    else
        tieLink(tie);
}

/// A name means first what the same file wrote, so that a template's insides never catch its user's links.
Object* TemplateBuilder::findNamed(Object& from, const std::string& name, const Scope* scope) {
    Object* other = nullptr;
    Object* own = nullptr;
    from.search(Hidden::Include, [&](Object& object) {
        if (object.name() != name) return false;
        // An object that no element made gets a null entry here, which matches no scope, so it
        // counts as another's. The first such match is kept while the search goes on, since an own
        // one may follow.
        if (writtenIn_[&object] == scope)
            own = &object;
        else if (!other)
            other = &object;
        return own != nullptr;
    });
    return own ? own : other;
}

void TemplateBuilder::tieLink(const Tie& tie) {
    std::string name(tie.text ? *tie.text : std::string(tie.field->name));
    if (name.empty()) return; // left out on purpose
    Object* found = findNamed(tie.component->object(), name, tie.scope);
    // Only a name that was written is looked for in the whole tree as well. One taken from the
    // field must be found from the component's own object.
    if (!found && tie.text) found = findNamed(*root_, name, tie.scope);

    bool filled = false;
    if (found && tie.type->kind == Kind::Link) {
        filled = static_cast<const detail::AnyLink*>(tie.type)->fill(tie.value, *found);
    } else if (found) { // a list takes the children, those that have the component
        auto& element = static_cast<const detail::AnyLink&>(tie.type->element());
        size_t count = 0;
        // Sized for all children first, then cut. A child without the component adds 0, so the
        // next one takes its slot: of four children with one unfit, three remain. A list that ends
        // up empty still counts as filled.
        tie.type->resize(tie.value, found->children().size());
        for (Object* child : found->children()) count += element.fill(tie.type->at(tie.value, count), *child);
        tie.type->resize(tie.value, count);
        filled = true;
    }
    // A written name must lead to something, even for an optional field. Only a name taken from
    // the field may fail, and only if the field is optional.
    if (!filled && (tie.text || !tie.field->optional))
        tie.place->fail(
            tie.component->type().name + "." + std::string(tie.field->name) +
            (found ? ": '" + name + "' has not the component it needs" : ": nothing is called '" + name + "'"));
}

/// An operation is looked for on the control itself, then on whoever is around it.
void TemplateBuilder::tieBinding(const Tie& tie) {
    auto& trigger = static_cast<const detail::AnyTrigger&>(*tie.type);
    // There is a text here, because ties for triggers come from fill() alone.
    std::string name(operationName(*tie.text));
    if (name.empty()) return;
    // Goes outwards from the control, so the nearest component with the operation gets the
    // binding. If the binding can't be made, that is an error, and nobody further out is tried.
    for (Object* object = &tie.component->object(); object; object = object->parentOrScene()) {
        for (Component* component : object->components()) {
            if (!component->type().findOperation(name)) continue;
            try {
                trigger.bindings(tie.value).push_back(makeBinding(*component, *tie.text, trigger.carries));
                return;
            } catch (const Error& error) {
                tie.place->fail(error.what());
            }
        }
    }
    tie.place->fail("no component around it has an operation " + name);
}

} // namespace engine
