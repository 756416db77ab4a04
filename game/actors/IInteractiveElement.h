#pragma once

#include "game/actors/ActorTypes.h"

/// What an actor can walk to and do something with: a spot, another actor, or the world itself when it strolls.
class IInteractiveElement {
public:
    virtual ~IInteractiveElement() = default;

    virtual bool IsInteractable() const = 0;
    /// Game seconds before who has used it may do so again.
    virtual float InteractionInterval() const = 0;
    virtual int CurNavGroupId() const = 0;
    virtual InteractionType InteractionObejctType() const = 0;

    // One use, in this order
    virtual void RequestMovement(BaseActor& actor) = 0;    ///< it is near, and may be given a move
    virtual bool ReserveInteraction(BaseActor& actor) = 0; ///< it has arrived; whether it may begin
    virtual void RequestAction(BaseActor& actor) = 0;      ///< it is given its actions
    virtual void ReleaseActor(BaseActor& actor) = 0;       ///< it has played them all
    virtual void ForceReleaseActor(BaseActor& actor) = 0;  ///< in place of that: it is being reset
};

/// Refers to an element of any kind, and reads as none once that has ended.
class ElementRef {
public:
    ElementRef() = default;
    ElementRef(std::nullptr_t) {}
    template <std::derived_from<IInteractiveElement> T> ElementRef(T* element)
        : _component(element)
        , _element(element) {}

    explicit operator bool() const { return bool(_component); }
    IInteractiveElement* operator->() const {
        (void)*_component; // throws when it is none
        return _element;
    }
    template <class T> Ref<T> as() const { return _component.as<T>(); }
    bool operator==(const ElementRef& other) const { return _component == other._component; }
    bool HasEnded() const { return _element && !_component; }
    bool IsOn(const Object& object) const { return _component && &_component->object() == &object; }

private:
    Ref<Component> _component;
    IInteractiveElement* _element = nullptr;
};
