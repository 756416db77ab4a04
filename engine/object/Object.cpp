/*
 * Keeps the object tree and runs the hooks of the components in it. Whether an object is active
 * follows from its own flags and its parent, so setShown, setParent, copy and destroyNow all pass
 * through updateActive, which first marks the whole branch and then calls wake or sleep on the
 * components it collected. Hooks can change the tree while such a list is being worked through, so
 * the lists hold Refs, which read as none after an end. An end only marks and detaches; the memory
 * is left to the lists in frames().
 */
#include "engine/object/Object.h"

#include "engine/object/Frames.h"
#include "engine/object/Routines.h"
#include "engine/object/Scenes.h"

#include <algorithm>

namespace engine {

// The transform gets a reference to an object whose later members, such as parent_ and children_,
// aren't initialised yet, so its constructor must not read them.
Object::Object(std::string name)
    : name_(std::move(name))
    , transform_(*this) {}

// Owns its components and children, so a child must be out of its parent's list before it is
// deleted by itself, or the parent would delete it again.
Object::~Object() {
    for (Component* component : components_) delete component;
    for (Object* child : children_) delete child;
}

Object& Object::make(std::string name, Ref<Object> parent) {
    // A parent that has ended reads as none as well, so the new object then lands in the active
    // scene.
    return makeDetached(std::move(name), parent ? parent.get() : &scenes().active());
}

Object& Object::makeDetached(std::string name, Object* parent) {
    auto* object = new Object(std::move(name));
    if (parent) parent->addChild(object);
    // Without a parent this changes nothing: the object is no scene, so it stays inactive.
    object->updateActive();
    return *object;
}

void Object::setLayerOfAll(int layer) {
    layer_ = layer;
    for (Object* child : children_) child->setLayerOfAll(layer);
}

// Activity

void Object::setShown(bool shown) {
    if (shown == shown_) return;
    shown_ = shown;
    transform_.resized();
    updateActive();
}

void Object::updateActive() {
    // A scene needs no parent to be active. Hiding something below an already hidden parent gives
    // false both before and after, so no hook runs.
    bool active = shown_ && !ending_ && (isScene_ || (parent_ && parent_->active_));
    if (active == active_) return;
    std::vector<Ref<Component>> changed;
    markActive(active, changed);
    active ? wake(changed) : sleep(changed);
}

// Flips the flags of the whole branch before the first hook runs, so that hooks see the final
// state. A child hidden by itself is inactive either way and is left out with all below it: with A
// over a hidden B over C, showing A changes only A.
void Object::markActive(bool active, std::vector<Ref<Component>>& changed) {
    active_ = active;
    changed.insert(changed.end(), components_.begin(), components_.end());
    for (Object* child : children_)
        if (child->shown_ && !child->ending_) child->markActive(active, changed);
}

/// Hooks may hide, destroy or add anything, so each step asks anew whether it still applies.
void Object::wake(const std::vector<Ref<Component>>& components) {
    for (const Ref<Component>& ref : components) {
        Component* component = ref.get();
        // Doesn't ask for enabled_, so a disabled component gets its onCreate too.
        if (!component || component->created_ || !component->object().active_) continue;
        // Set before the hook, since a hook that hides and shows its object again gets back here
        // and must not create the component twice.
        component->created_ = true;
        guarded(*component, "onCreate", [&] { component->onCreate(); });
    }
    // A second loop, so that onEnable can rely on the onCreate of its neighbours in this list
    // having had its turn.
    for (const Ref<Component>& ref : components) {
        Component* component = ref.get();
        if (!component || component->running_ || !component->enabled_ || !component->object().active_) continue;
        component->running_ = true;
        frames().join(*component);
        guarded(*component, "onEnable", [&] { component->onEnable(); });
    }
}

void Object::sleep(const std::vector<Ref<Component>>& components) {
    for (const Ref<Component>& ref : components) {
        Component* component = ref.get();
        // An earlier hook may have shown the object again; its components then keep running.
        if (!component || component->object().active_) continue;
        if (component->running_) {
            component->running_ = false;
            guarded(*component, "onDisable", [&] { component->onDisable(); });
        }
        // Stands outside the test of running_, because a disabled component can own routines too:
        // starting one asks only whether the object is active.
        if (component->routines_) routines().stopHidden(*component);
    }
}

// The tree

Ref<Object> Object::parent() const { return parent_ && !parent_->isScene_ ? parent_ : nullptr; }

// Touches neither the old parent's list nor the activity. The child must have left its former
// parent before, and updateActive has to follow once the tree is complete.
void Object::addChild(Object* child) {
    child->parent_ = this;
    children_.push_back(child);
    if (transform_.isRect()) child->transform_.makeRect();
    child->transform_.changed();
    child->transform_.resized();
}

// Leaves the activity as it is: setParent updates it afterwards, and destroyNow has done so
// before.
void Object::removeFromParent() {
    transform_.resized();
    if (!parent_) return;
    parent_->transform_.stirred();
    std::erase(parent_->children_, this);
    parent_ = nullptr;
}

void Object::setParent(Ref<Object> parent, Pose pose) {
    Object& to = parent ? *parent : scenes().active();
    if (&to == parent_ || ending_) return;
    // isBelow also holds for the object itself. A loop in the tree would make path() and isBelow()
    // recurse without end.
    if (to.isBelow(*this)) throw Error(path() + " can't become a child of " + to.path());
    // Read before the move, since afterwards these calls would answer for the new place.
    Vec3 position = transform_.position();
    Quat rotation = transform_.rotation();
    Vec3 scale = transform_.scale();
    removeFromParent();
    to.addChild(this);
    if (pose == Pose::KeepWorld) {
        transform_.setPose(position, rotation);
        Vec3 own = transform_.localScale(), around = to.transform().scale();
        // Takes the size from the wanted scale and the sign from the local one: local -1, wanted 6
        // and outer 2 give -3. An outer scale of 0 can't be divided by, so the local value stays.
        auto fit = [](float local, float wanted, float outer) {
            return outer > 0 ? std::copysign(wanted / outer, local) : local;
        };
        transform_.setLocalScale(
            {fit(own.x, scale.x, around.x), fit(own.y, scale.y, around.y), fit(own.z, scale.z, around.z)});
    }
    // Comes last, so that hooks meet the object in its new place and pose.
    updateActive();
}

int Object::siblingIndex() const {
    if (!parent_) return 0;
    auto& all = parent_->children_;
    return int(std::find(all.begin(), all.end(), this) - all.begin());
}

void Object::setSiblingIndex(int index) {
    if (!parent_) return;
    auto& all = parent_->children_;
    std::erase(all, this);
    // The size is taken after the erase, so the greatest index allowed is the new end: for a, b,
    // c, moving a to 5 clamps to 2 and gives b, c, a.
    all.insert(all.begin() + clamp(index, 0, int(all.size())), this);
    transform_.changed();
    transform_.resized();
}

bool Object::isBelow(const Object& other) const { return this == &other || (parent_ && parent_->isBelow(other)); }

Ref<Object> Object::find(std::string_view name, Hidden hidden) const {
    Ref<Object> found;
    search(hidden, [&](Object& object) {
        if (&object == this || object.name_ != name) return false;
        found = &object;
        return true;
    });
    return found;
}

// Unlike the search by name, this can return the object itself.
Ref<Object> Object::findTag(std::string_view tag, Hidden hidden) const {
    Ref<Object> found;
    search(hidden, [&](Object& object) {
        if (object.tag_ != tag) return false;
        found = &object;
        return true;
    });
    return found;
}

// Looks only at direct children, hidden ones included; the first of several with the same name
// wins.
Ref<Object> Object::child(std::string_view name) const {
    for (Object* child : children_)
        if (child->name_ == name) return child;
    return nullptr;
}

// Follows parent_ rather than parent(), so the scene's name is part of the path.
std::string Object::path() const { return parent_ ? parent_->path() + "/" + name_ : name_; }

// Components

Component& Object::add(const RecordType& type) {
    if (!type.makeComponent) throw Error(type.name + " can't be made by itself");
    Component* component = type.makeComponent();
    attach(component, type);
    return *component;
}

Component& Object::add(const Component& original) {
    Component* component = original.type().makeComponent();
    attach(component, original.type(), &original);
    return *component;
}

// Both components must be of the same type, since the layout of the one is used to find the fields
// in the other. The cast to void gives the start of the complete object, whatever base the
// reference names.
static void copyFields(const Component& original, Component& copy) {
    const char* from = static_cast<const char*>(dynamic_cast<const void*>(&original));
    char* to = static_cast<char*>(dynamic_cast<void*>(&copy));
    original.type().each(static_cast<const void*>(from), [&](const Field& field, const void* value) {
        const ValueType& type = field.type();
        // A value 40 bytes into the original goes 40 bytes into the copy.
        void* place = to + (static_cast<const char*>(value) - from);
        type.copy(place, value);
        type.relink(place);
    });
}

// For a copy, onFieldsSet runs before onCreate. On an inactive object onCreate waits until
// updateActive wakes the branch.
void Object::attach(Component* component, const RecordType& type, const Component* original) {
    component->object_ = this;
    component->type_ = &type;
    components_.push_back(component);
    if (original) {
        copyFields(*original, *component);
        guarded(*component, "onFieldsSet", [&] { component->onFieldsSet(); });
    }
    if (active_) wake({component});
}

void Object::remove(Ref<Component> removed) {
    Component* component = removed.get();
    // Erasing doubles as the test of ownership: a component of another object, or one whose
    // removal is already under way, isn't in the list and nothing happens.
    if (!component || std::erase(components_, component) == 0) return;
    component->setEnabled(false);
    if (component->routines_) routines().stopAll(*component);
    if (std::exchange(component->created_, false)) guarded(*component, "onDestroy", [&] { component->onDestroy(); });
    // Not deleted here, because a component may remove itself from within its own method.
    frames().removed_.push_back(component);
    component->die();
}

// Copies

Object& Object::copy(Ref<Object> parent) const {
    // The copy gets its fields and its onFieldsSet while still outside the tree; only updateActive
    // at the end can bring onCreate and onEnable.
    Object* made = copyTree();
    linkCopies();
    Object& to = parent ? *parent : scenes().active();
    to.addChild(made);
    made->updateActive();
    return *made;
}

Object* Object::copyTree() const {
    auto* made = new Object(name_);
    // The original remembers its twin until linkCopies clears this, so the two calls belong
    // together with nothing in between.
    copy_ = made;
    made->tag_ = tag_;
    made->layer_ = layer_;
    made->shown_ = shown_;
    made->transform_.copyFrom(transform_);
    made->components_.reserve(components_.size());
    for (Component* component : components_) {
        Component* twin = component->type().makeComponent();
        component->copy_ = twin;
        twin->object_ = made;
        twin->type_ = component->type_;
        made->components_.push_back(twin);
    }
    made->children_.reserve(children_.size());
    for (Object* child : children_) made->addChild(child->copyTree());
    return made;
}

/// Fields are copied when all copies exist, since a link may point to any of them.
void Object::linkCopies() const {
    std::vector<Component*> filled;
    search(Hidden::Include, [&](Object& original) {
        for (Component* component : original.components_) {
            auto* twin = static_cast<Component*>(component->copy_);
            copyFields(*component, *twin);
            filled.push_back(twin);
        }
        return false;
    });
    // Cleared before the hooks below, since one of them may start a copy of its own and must not
    // meet these links.
    search(Hidden::Include, [](Object& original) {
        original.copy_ = nullptr;
        for (Component* component : original.components_) component->copy_ = nullptr;
        return false;
    });
    for (Component* component : filled) guarded(*component, "onFieldsSet", [&] { component->onFieldsSet(); });
}

// The end

void Object::destroy() { frames().ending_.push_back(this); }

void Object::destroyNow() {
    // Also stops a hook that calls this again for the same object.
    if (std::exchange(ending_, true)) return;
    updateActive();
    // What ends may bring others below it, even some that are only being hidden. They end too.
    std::vector<Ref<Component>> created;
    // Repeats until a round finds nothing created. If an onDestroy moves an object with one
    // created component below this one, the second round ends that and the third finds none.
    do {
        created.clear();
        search(Hidden::Include, [&](Object& object) {
            object.ending_ = true;
            for (Component* component : object.components_)
                if (component->created_) created.push_back(component);
            return false;
        });
        sleep(created);
        for (const Ref<Component>& component : created)
            if (component && std::exchange(component->created_, false))
                guarded(*component, "onDestroy", [&] { component->onDestroy(); });
    } while (!created.empty());
    // Only after the hooks, which can thus still ask for the parent and the path.
    removeFromParent();
    end();
    // Just the top is listed, as its destructor deletes all that is still below.
    frames().ended_.push_back(this);
}

// Makes all Refs into the branch read as none, but keeps the branch linked for the destructor.
void Object::end() {
    die();
    for (Component* component : components_) component->die();
    for (Object* child : children_) child->end();
}

void Object::destroyChildren() {
    while (!children_.empty()) children_.back()->destroyNow();
}

} // namespace engine
