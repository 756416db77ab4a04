#pragma once

#include "game/ui/UIBase.h"
#include "game/ui/effects/UIObjectPool.h"

/// The colour of what lights up where something was won.
ENUM(CameraEffectColorType, Yellow, Red, Purple, SkyBlue, Green)

/// The layer above all screens in which rewards light up, and fly to where they are kept.
class UICameraEffect : public UIBase {
public:
    FIELDS(UICameraEffect, bursts, heartEffect, tokenEffect)

    void OnOpenStart(const UI::UIParam& param) override;

private:
    void OnMoneyAcquireIconEffect(const IMessage& message);
    void OnItemAcquireIconEffect(const IMessage& message);
    void OnUICameraEffect(const IMessage& message);
    void OnHeartTouchEffect(const IMessage& message);
    void OnTokenTouchEffect(const IMessage& message);

    /// After a delay, at a pixel or, when `isLocal`, at a place in this layer.
    void _Burst(CameraEffectColorType color, Vec3 start, bool isLocal, float delay);
    static void _Touch(UIObjectPool& effects, Vec3 worldPosition, int scale);

    std::vector<Ref<UIObjectPool>> bursts; ///< by colour
    Ref<UIObjectPool> heartEffect, tokenEffect;
};
