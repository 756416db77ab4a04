#pragma once

#include "engine/motion/Animator.h"
#include "game/actors/InteractiveObject.h"

namespace Pebblestone::Interaction {

/// Base of all spots and groups of spots. They form trees, of which the world knows only the tops.
class BaseSpot : public InteractiveObject {
public:
    FIELDS(BaseSpot, navGroupId, spotAnimator, favoriteTag, interactionRange, interactionInterval)

    int navGroupId = 1;
    OptionalRef<Animator> spotAnimator;
    int favoriteTag = 0; ///< who likes that comes back sooner
    float interactionRange = 10;
    float interactionInterval = 120;

    int CurNavGroupId() const override { return navGroupId; }
    float IntractionRange() const override { return interactionRange; }
    float InteractionInterval() const override { return interactionInterval; }
    bool IsInteractable() const override { return _bInteractable; }
    void SetInteractable(bool interactable) { _bInteractable = interactable; }
    /// Whether it keeps a place for the actor.
    virtual bool Expects(const BaseActor&) const { return false; }

    bool IsChildSpot() const { return _isChild; }
    virtual void SetParent(BaseSpot& parent);
    virtual void UpdateChild() {}
    virtual void UpdateNavGroupIdRecursive(int groupId) { navGroupId = groupId; }
    /// A spot below is done with the actor.
    virtual void ReleaseActorUpward(BaseActor& actor, bool) { ReleaseActor(actor); }

    virtual void Init() {} ///< it has just been opened
    using InteractiveObject::Resume;
    /// Seats some of them at once, and takes those out of the list.
    virtual void Resume(std::vector<Ref<BaseActor>>&) {}
    virtual void RecvSpotEvent(SpotEventType type);
    void Switch(bool isOn) { RecvSpotEvent(isOn ? SpotEventType::Enable : SpotEventType::Disable); }
    void SetActivate(bool activation);
    void TriggerSpotAnimator(Name trigger);
    virtual void ClearInteraction() {} ///< it is free, and its actor is not told
    virtual void ReleaseAll() {}

protected:
    void onEnable() override;
    void onDisable() override;
    /// The spots below it that no other spot is above.
    std::vector<Ref<ActionSpot>> _SpotsBelow() const;

private:
    bool _isChild = false, _bInteractable = true;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::BaseSpot;
