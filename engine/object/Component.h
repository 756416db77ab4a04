#pragma once

#include "engine/fields/Fields.h"
#include "engine/object/Event.h"
#include "engine/object/Operation.h"
#include "engine/object/Ref.h"

namespace engine {

class Object;
class Transform;
class Frames;

/// A behaviour of an object. A class of your own needs FIELDS in its header, perhaps with no fields, and
/// COMPONENT(Class) in its .cpp.
class Component : public Mortal {
public:
    Object& object() const { return *object_; }
    Transform& transform() const;
    const std::string& name() const; ///< the object's

    bool enabled() const { return enabled_; }
    /// A component that is switched off is created and started with the others, but has no frames.
    void setEnabled(bool enabled);
    /// Switched on, and its object shown with all above it.
    bool running() const { return running_; }

    /// Another component of the same object, or none.
    template <class T> Ref<T> get() const;

    const RecordType& type() const { return *type_; }

protected:
    // The steps of its life, in this order. Each is called by the engine alone; override those you need.

    /// Once, the first time the object is really active, inside the call that made or showed it. All components of a
    /// new subtree are created before any of them is enabled.
    virtual void onCreate() {}
    /// Each time it starts to run, inside the call that caused it.
    virtual void onEnable() {}
    /// Once, before its first frame, never inside the call that made it.
    virtual void onStart() {}
    virtual void onFrame() {}
    /// After all of these and the routines and tweens of the frame: animators move what they play.
    virtual void onAnimate() {}
    /// After everything else of the frame.
    virtual void onLateFrame() {}
    /// Fifty times a second of engine time, before onFrame.
    virtual void onFixedStep() {}
    virtual void onDisable() {}
    /// Only when it was created.
    virtual void onDestroy() {}

    /// While its template is read, before links are tied. What it removes or adds here is so in every copy.
    virtual void onRead() {}
    /// After a template or a copy has filled the fields.
    virtual void onFieldsSet() {}
    /// The application goes to the background and returns.
    virtual void onPause(bool) {}
    virtual void onFocus(bool) {}
    virtual void onQuit() {}

private:
    friend class Object;
    friend class Frames;
    friend class Routines;
    friend class TemplateBuilder;

    Object* object_ = nullptr;
    const RecordType* type_ = nullptr;
    bool enabled_ = true, running_ = false, created_ = false, started_ = false;
    bool inFrames_ = false, inAnimated_ = false, inLate_ = false, inFixed_ = false; ///< listed for those steps
    uint32_t routines_ = 0;                                                         ///< how many run on it

public:
    FIELDS(Component, enabled_)
};

/// Component types by class name. Throws when none or several have the name.
const RecordType& componentType(std::string_view name);
const RecordType* findComponentType(std::string_view name); ///< none when no component has that name
const RecordType& componentType(const std::type_info& type);

namespace detail {
struct Registration {
    Registration(const char* name, const std::type_info& type, const RecordType& (*fields)());
};
} // namespace detail

} // namespace engine

/// Lets objects and templates have the component. Stands in its .cpp, where the types of all its fields are known.
#define COMPONENT(Class)                                                                                               \
    static_assert(std::is_same_v<Class::FieldsOwner, Class>, "FIELDS(" #Class ") is missing");                         \
    static const ::engine::detail::Registration ENGINE_JOINED(registration, __COUNTER__)(#Class, typeid(Class),        \
                                                                                         &Class::fields<>);
#define ENGINE_JOINED(a, b) ENGINE_JOINED_NOW(a, b)
#define ENGINE_JOINED_NOW(a, b) a##b
