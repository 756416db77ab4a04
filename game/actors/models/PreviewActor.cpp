/*
 * Plays animations on a shown animal with sound and extra objects, and dresses it in copies of
 * accessories. The copies are kept by pivot, at most one each, and the model's own belonging there
 * is hidden while a copy is worn.
 */
#include "game/actors/models/PreviewActor.h"

#include "engine/motion/Sequence.h"
#include "game/actors/BaseActor.h"
#include "game/actors/parts/AccessoryPart.h"
#include "game/framework/PluginUtil.h"
#include "game/framework/sound/AudioEvent.h"

COMPONENT(PreviewActor)

void PreviewActor::PlayAnimation(Name animationName) {
    ModelActor::PlayAnimation(animationName);
    if (audioEvent) audioEvent->ForcePlay2D();
    _ShowExtras(true);
    // _ShowExtras has just killed the earlier countdown, so a replay gets the full time. With a
    // duration of 2, a second play at 1.5 hides the extras at 3.5, not at 2.
    _sequence = sequence().wait(hideObjectDuration).call(this, [this] { _ShowExtras(false); });
}

void PreviewActor::Close() {
    if (audioEvent) audioEvent->Stop();
    _ShowExtras(false);
}

void PreviewActor::_ShowExtras(bool isShown) {
    _sequence.kill();
    for (const auto& extra : hideObject) extra->setShown(isShown);
}

void PreviewActor::SetEquipedAcc(const BaseActor& actor) {
    for (auto& [pivot, part] : actor.GetAccessories()) AttachAccesory(part);
}

void PreviewActor::AttachAccesory(Ref<AccessoryPart> part) {
    // No part, or a model without that pivot, leaves everything as it was.
    Ref<Object> pivot = part ? GetAttachPivot(part->pivot) : nullptr;
    if (!pivot) return;
    // This must precede the hiding below, because detaching shows the model's own belonging again.
    DetachAccessory(part->pivot);
    Object& copy = Pebblestone::PluginUtil::Instantiate(part->object(), pivot);
    copy.show(); // the guest may have put it aside for a moment
    copy.setLayerOfAll(object().layer());
    _accessoryParts[part->pivot] = &copy;
    ShowOwnBelonging(pivot, part->pivot, false);
}

void PreviewActor::DetachAccessory(AttachPivotType type) {
    if (auto copy = std::exchange(_accessoryParts[type], nullptr)) copy->destroyNow();
    ShowOwnBelonging(GetAttachPivot(type), type, true);
}
