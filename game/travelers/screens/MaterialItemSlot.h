#pragma once

#include "engine/fields/Found.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"
#include "game/Engine.h"

namespace CSVData {
struct MaterialData;
}
namespace Pebblestone::Actor {
class BaseActor;
}

/// Gives one material when it is pressed, and again and again, ever faster, while it is held.
class MaterialItemSlot : public Component, public PressHandler, public HoverHandler {
public:
    FIELDS(MaterialItemSlot, maxSpeed, minSpeed, icon, cooltimeIcon, amountText, pointText, ownObj, notAniObj)

    /// Also whenever the amount has changed; a hold goes on through that.
    void Init(int id, Pebblestone::Actor::BaseActor& traveler);

    void onPointerDown(const Pointer& pointer) override;
    void onPointerUp(const Pointer& pointer) override;
    void onPointerExit(const Pointer&) override { OnPointRelease(); }

private:
    void onFrame() override;
    void onPause(bool) override { OnPointRelease(); }

    int _Owned() const;
    int _MaterialCount() const;
    void _TellWait() const;
    Routine _Hold();
    void _OnGiftMaterial(int count);
    void _CountPress();
    void OnPointRelease();

    float maxSpeed = 0.1f, minSpeed = 0.04f; ///< seconds that it is down, and up again: at first, and at the least
    Ref<Image> icon, cooltimeIcon;
    Ref<Text> amountText, pointText;
    Ref<Object> ownObj, notAniObj;

    Found<CSVData::MaterialData> materialData;
    Ref<Pebblestone::Actor::BaseActor> _baseActor;
    Routine _holding;
    int _clickCount = 0;
};
