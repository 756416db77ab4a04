#pragma once

#include "engine/object/Component.h"
#include "engine/object/Layers.h"
#include "engine/object/Transform.h"

namespace engine {

/// Whether a search sees objects that are hidden.
enum class Hidden { Skip, Include };

/// A thing in the world or on a screen: a place in a tree, and the components that make it what it is.
class Object final : public Mortal {
public:
    /// A new, empty object; without a parent it stands at the top of the active scene. Below a rect it is one.
    static Object& make(std::string name, Ref<Object> parent = {});
    /// Makes an object outside of all scenes, perhaps below such a one: never active until it is copied into a scene.
    static Object& makeDetached(std::string name, Object* parent = nullptr);
    /// A copy with all below it: fields copied, links inside it pointing into the copy. Without a parent at the top of
    /// the active scene.
    Object& copy(Ref<Object> parent = {}) const;

    const std::string& name() const { return name_; }
    void setName(std::string name) { name_ = std::move(name); }
    const std::string& tag() const { return tag_; }
    void setTag(std::string tag) { tag_ = std::move(tag); }
    /// See Layers.h for their names.
    int layer() const { return layer_; }
    void setLayer(int layer) { layer_ = layer; }
    void setLayerOfAll(int layer); ///< and of all below

    Transform& transform() { return transform_; }
    const Transform& transform() const { return transform_; }

    // Activity
    bool shown() const { return shown_; }   ///< its own flag
    bool active() const { return active_; } ///< shown, with all above it
    void setShown(bool shown);
    void show() { setShown(true); }
    void hide() { setShown(false); }

    // The tree
    Ref<Object> parent() const; ///< none at the top of a scene
    Object* parentOrScene() const { return parent_; }
    const std::vector<Object*>& children() const { return children_; }
    enum class Pose { KeepWorld, KeepLocal };
    void setParent(Ref<Object> parent, Pose pose = Pose::KeepWorld);
    int siblingIndex() const;
    void setSiblingIndex(int index); ///< beyond the end is the end
    void moveToFront() { setSiblingIndex(0x7fffffff); }
    bool isBelow(const Object& other) const; ///< or the same

    // Components
    template <class T> T& add() {
        T* component = new T;
        attach(component, componentType(typeid(T)));
        return *component;
    }
    Component& add(const RecordType& type);
    Component& add(const Component& original); ///< a copy of it
    void remove(Ref<Component> component);     ///< at once
    const std::vector<Component*>& components() const { return components_; }

    // Searches, all depth first in child order. The first component of type T:
    template <class T> Ref<T> get() const;                                 ///< of this object
    template <class T> Ref<T> find(Hidden hidden = Hidden::Include) const; ///< of this and all below
    template <class T> Ref<T> findAbove() const; ///< of this, its parent, its parent's parent …
    template <class T> std::vector<Ref<T>> findAll(Hidden hidden = Hidden::Include) const;
    Ref<Object> find(std::string_view name, Hidden hidden = Hidden::Include) const; ///< not itself
    Ref<Object> findTag(std::string_view tag, Hidden hidden = Hidden::Include) const;
    Ref<Object> child(std::string_view name) const;
    /// Calls visit(Object&) for this and all below, until it returns true.
    template <class Visit> bool search(Hidden hidden, Visit&& visit) const;

    // The end. Either may be called twice.
    void destroy();         ///< at the end of the frame
    void destroyNow();      ///< gone from its parent on the next line
    void destroyChildren(); ///< now

    /// "Game/Island/Fire", for messages to people.
    std::string path() const;

private:
    friend class Transform;
    friend class Scenes;
    friend class Frames;
    friend class Component;

    explicit Object(std::string name);
    ~Object() override;
    void attach(Component* component, const RecordType& type, const Component* original = nullptr);
    void addChild(Object* child);
    void removeFromParent();
    void updateActive();
    void markActive(bool active, std::vector<Ref<Component>>& changed);
    static void wake(const std::vector<Ref<Component>>& components);
    static void sleep(const std::vector<Ref<Component>>& components);
    void end();
    Object* copyTree() const;
    void linkCopies() const;

    std::string name_, tag_;
    Transform transform_;
    Object* parent_ = nullptr;
    std::vector<Object*> children_;
    std::vector<Component*> components_;
    int layer_ = 0;
    bool shown_ = true, active_ = false, isScene_ = false, ending_ = false;
};

template <class T> Ref<T> Object::get() const {
    for (Component* component : components_)
        if (auto* found = dynamic_cast<T*>(component)) return found;
    return nullptr;
}

template <class Visit> bool Object::search(Hidden hidden, Visit&& visit) const {
    if (hidden == Hidden::Skip && !active_) return false;
    if (visit(const_cast<Object&>(*this))) return true;
    for (Object* child : children_)
        if (child->search(hidden, visit)) return true;
    return false;
}

template <class T> Ref<T> Object::find(Hidden hidden) const {
    Ref<T> found;
    search(hidden, [&](Object& object) { return bool(found = object.get<T>()); });
    return found;
}

template <class T> Ref<T> Object::findAbove() const {
    for (const Object* object = this; object; object = object->parent_)
        if (Ref<T> found = object->get<T>()) return found;
    return nullptr;
}

template <class T> std::vector<Ref<T>> Object::findAll(Hidden hidden) const {
    std::vector<Ref<T>> all;
    search(hidden, [&](Object& object) {
        for (Component* component : object.components_)
            if (auto* found = dynamic_cast<T*>(component)) all.push_back(found);
        return false;
    });
    return all;
}

template <class T> Ref<T> Component::get() const { return object_->get<T>(); }

} // namespace engine
