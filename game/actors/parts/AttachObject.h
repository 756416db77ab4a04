#pragma once

#include "engine/motion/Animator.h"
#include "engine/template/Template.h"
#include "game/framework/pool/BaseObject.h"

/// Something from a pool that is hung on an actor or a spot for a while.
class AttachObject : public BaseObject {
public:
    FIELDS(AttachObject)

    /// Makes its pool, unless there is one or no template.
    static void Prepare(const Asset<Template>& prefab, int count, int growth = 1);
    /// Takes one from its pool; none without a template.
    static Ref<AttachObject> Take(const Asset<Template>& prefab);

    void Attach(Ref<Object> attachPivot); ///< without one it stays where it is
    // What moves of itself hears of its owner.
    void SetTrigger(Name hashId) const;
    void SetFloat(Name hashId, float value) const;
    /// Takes it off whatever it hangs on. It stays in the world.
    virtual void Detach() { object().setParent(nullptr); }

private:
    Ref<Animator> animationController;
};
