/*
 * Hangs things on an actor's body and settles which of them show. Worn accessories, instant
 * accessories and action parts live in three maps that hold at most one part for a pivot; loose
 * attachments go into a list instead. Putting on a part looks up its pivot, attaches it there and
 * hides the worn accessories that it overlaps. Taking one off shows them again, and
 * _ShowOwnBelongings then works out anew which of the model's own things have room.
 */
#include "game/actors/BaseActor.h"

#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/models/ModelActor.h"
#include "game/actors/parts/AccessoryPart.h"
#include "game/actors/spots/BaseSpot.h"
#include "game/data/definitions/DefsAnimation.h"
#include "game/framework/sound/AmbientAudioController.h"

// A pivot without an entry gives null, and asking adds none, as operator[] would.
template <class Part> static Ref<Part> partAt(const std::map<AttachPivotType, Ref<Part>>& parts, AttachPivotType type) {
    auto found = parts.find(type);
    return found == parts.end() ? nullptr : found->second;
}

// The part leaves the map before the caller detaches it, so that the overlap check that follows no
// longer counts it.
template <class Part> static Ref<Part> takePart(std::map<AttachPivotType, Ref<Part>>& parts, AttachPivotType type) {
    Ref<Part> part = partAt(parts, type);
    parts.erase(type);
    return part;
}

Ref<Object> BaseActor::GetAttachPivot(AttachPivotType type) const {
    // Custom1 is an alias: with customPivot at Head it gives head, and with None it gives the
    // custom object.
    if (type == AttachPivotType::Custom1 && customPivot == AttachPivotType::None) return custom;
    switch (type == AttachPivotType::Custom1 ? customPivot : type) {
    case AttachPivotType::Head: return head;
    case AttachPivotType::Neck: return neck;
    case AttachPivotType::Back: return back;
    case AttachPivotType::Eye: return eye;
    case AttachPivotType::Mouth: return mouth;
    case AttachPivotType::LeftHand: return leftHand;
    case AttachPivotType::RightHand: return rightHand;
    default: return nullptr;
    }
}

/// The hat or the lantern that it came with makes room for whatever is put there.
void BaseActor::_ShowOwnBelongings() {
    for (int number = 0; number < int(AttachPivotType::Custom1); number++) {
        const auto type = AttachPivotType(number);
        auto covers = [&](auto& held) { return held.second && contains(held.second->overlapedParts, type); };
        // An action part takes up the pivots in its overlapedParts, not the one it hangs on. One
        // held at LeftHand that overlaps Head leaves no room at Head, while the left hand stays
        // free unless it is listed too.
        const bool isFree =
            !GetAccessoryPart(type) && std::ranges::none_of(_actionParts, covers) && !partAt(_instantAccParts, type);
        ModelActor::ShowOwnBelonging(GetAttachPivot(type), type, isFree);
    }
}

// Accessories

Ref<AccessoryPart> BaseActor::GetAccessoryPart(AttachPivotType type) const { return partAt(_accessoryParts, type); }

// Asks worn accessories only; instant accessories and action parts have no say here.
bool BaseActor::_CheckVisibleAccessory(AttachPivotType type) const {
    return std::ranges::none_of(_accessoryParts,
                                [&](auto& worn) { return worn.second && contains(worn.second->overlapedParts, type); });
}

// The part itself is passed over, since an accessory that lists its own pivot would otherwise be
// found there and hidden.
void BaseActor::_HideOverlapedAccessory(const AttachPart& part) {
    for (AttachPivotType type : part.overlapedParts)
        if (auto covered = GetAccessoryPart(type); covered && covered.get() != &part) covered->object().hide();
}

// Expects the part to have left its map. If two worn accessories overlap Neck, taking one off
// leaves what is worn at the neck hidden until the other goes too.
void BaseActor::_ReleaseOverlapedAccessory(const AttachPart& part) {
    for (AttachPivotType type : part.overlapedParts)
        if (auto covered = GetAccessoryPart(type); covered && _CheckVisibleAccessory(type)) covered->object().show();
    _ShowOwnBelongings();
}

void BaseActor::AttachAccesory(AccessoryPart& part, bool playAnimation, bool isInstant) {
    if (auto instant = partAt(_instantAccParts, part.pivot)) instant->object().hide();
    // A lasting part despawns the one before it, while an instant part leaves the worn one in its
    // map. The same part put on again is not despawned, only attached once more.
    if (!isInstant && GetAccessoryPart(part.pivot) != &part) DetachAccessory(part.pivot, true);
    (isInstant ? _instantAccParts : _accessoryParts)[part.pivot] = &part;
    part.Attach(GetAttachPivot(part.pivot));
    // What was there first wins: if something worn overlaps this pivot, the new part is hidden and
    // hides nothing itself.
    _CheckVisibleAccessory(part.pivot) ? _HideOverlapedAccessory(part) : part.object().hide();
    _ShowOwnBelongings();
    if (!playAnimation || !_isWandering) return;
    _PlayCustomAction(DefsAnimation::trigger_Attachaccessory);
    SetInt(DefsAnimation::param_AccessoryType, int(part.pivot));
}

void BaseActor::DetachAccessory(AttachPivotType type, bool despawn) {
    Ref<AccessoryPart> part = takePart(_accessoryParts, type);
    if (!part) return;
    despawn ? part->Despawn() : part->Detach();
    // The overlap list is read after Despawn, so the part has to outlive that call.
    _ReleaseOverlapedAccessory(*part);
}

void BaseActor::DetachAccessoryAll() {
    while (!_accessoryParts.empty()) DetachAccessory(_accessoryParts.begin()->first, true);
    // Instant ones are only forgotten here, neither detached nor despawned.
    _instantAccParts.clear();
}

void BaseActor::DetachInstantAccessory(AccessoryPart& part) {
    for (AttachPivotType type : part.overlapedParts)
        if (auto covered = GetAccessoryPart(type)) covered->object().show();
    // Erased only if it is still this part, so the end of an earlier instant part doesn't drop a
    // later one at the same pivot. It must be gone before the own belongings are checked, as an
    // entry counts as taking up the pivot.
    if (partAt(_instantAccParts, part.pivot) == &part) _instantAccParts.erase(part.pivot);
    _ShowOwnBelongings();
}

// What it holds for an action

Ref<AttachPart> BaseActor::GetActionPart(AttachPivotType type) const { return partAt(_actionParts, type); }

void BaseActor::AttachActionPart(AttachPart& part) {
    if (GetActionPart(part.pivot) != &part) DetachActionPart(part.pivot, true);
    _actionParts[part.pivot] = &part;
    part.Attach(GetAttachPivot(part.pivot));
    // Unlike an accessory, an action part isn't hidden when something worn covers its pivot.
    _HideOverlapedAccessory(part);
    _ShowOwnBelongings();
}

void BaseActor::DetachActionPart(AttachPivotType type, bool despawn) {
    Ref<AttachPart> part = takePart(_actionParts, type);
    if (!part) return;
    despawn ? part->Despawn() : part->Detach();
    _ReleaseOverlapedAccessory(*part);
}

void BaseActor::DetachActionPartAll() {
    while (!_actionParts.empty()) DetachActionPart(_actionParts.begin()->first, true);
}

void BaseActor::PlayAttachmentAnimation(AttachPivotType type, Name hashId) const {
    if (auto part = GetActionPart(type)) part->SetTrigger(hashId);
}

// Other things

/// One that went back to its pool may be somebody else's by now.
static bool hangsOn(const Ref<AttachObject>& attachment, const Object& actor) {
    return attachment && attachment->object().shown() && attachment->object().isBelow(actor);
}

void BaseActor::AttachObject(::AttachObject& attachment, AttachPivotType type) {
    attachment.Attach(GetAttachPivot(type));
    // Sweeping here keeps the list from growing with each effect. The new one is added afterwards,
    // so it stays even if it isn't shown yet.
    std::erase_if(_attachments, [&](auto& other) { return !hangsOn(other, object()); });
    addOnce(_attachments, &attachment);
}

void BaseActor::DespawnAttachedAll() {
    // The list is emptied before the first Despawn, so nothing that this sets off can change the
    // list being walked.
    for (const auto& attachment : std::exchange(_attachments, {}))
        if (hangsOn(attachment, object())) attachment->Despawn();
}

void BaseActor::AttachSpotObject(const Asset<Template>& prefab) {
    // The spot is checked before Take, so nothing is fetched that would have nowhere to hang. It
    // isn't put into _attachments, so DespawnAttachedAll doesn't reach it.
    if (auto thing = _interactedSpot ? ::AttachObject::Take(prefab) : nullptr)
        thing->Attach(&_interactedSpot->object());
}

void BaseActor::TriggerSpotAnimator(Name trigger) {
    if (_interactedSpot) _interactedSpot->TriggerSpotAnimator(trigger);
}

// Effects

void BaseActor::ShowDoubleHeartEffect() {
    if (auto hearts = InteractiveObjectManager::Instance().GetEmotionObject(EmotionType::DoubleHeart))
        AttachObject(*hearts, AttachPivotType::Head);
}

void BaseActor::PlayFootStepEffect() {
    auto step = IsViewed() ? ::AttachObject::Take(footstepPrefab) : nullptr;
    if (!step) return;
    // Let go before it is placed, so that it stays where the foot was instead of moving along with
    // the actor.
    step->Detach();
    step->transform().setPosition(transform().position());
    if (auto sound = step->get<Sound::AmbientAudioController>()) sound->Play();
}
