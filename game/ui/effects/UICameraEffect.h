#pragma once

#include "game/framework/messages/MoneyMessages.h"
#include "game/ui/UIBase.h"
#include "game/ui/effects/UIObjectPool.h"

/// The colour of what lights up where something was won.
ENUM(CameraEffectColorType, Yellow, Red, Purple, SkyBlue, Green)

/// The layer above all screens in which rewards light up where they were won, and taps on them are answered.
class UICameraEffect : public UIBase {
public:
    FIELDS(UICameraEffect, _goldObject, _heartObject, _ticketObject, _rubyObject, _diaObject, _heartEffect01,
           _heartEffect02, _tokenEffect01, _tokenEffect02)

    void Init() override { _pools = object().findAll<UIObjectPool>(); }
    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float fElapsed) override;

private:
    void OnMoneyAcquireIconEffect(const Message::MoneyAcquireIconEffect& won);
    void OnItemAcquireIconEffect(const Message::ItemAcquireIconEffect& won);
    void OnUICameraEffect(const Message::UICameraEffect& effect);
    void OnHeartTouchEffect(const Message::HeartTouchEffect& touched);
    void OnTokenTouchEffect(const Message::TokenTouchEffect& touched);

    /// These are none for what does not light up.
    Ref<UIObjectPool> _BurstsOf(DefsValue::E_MoneyType moneyType) const;
    Ref<UIObjectPool> _BurstsOf(CameraEffectColorType colorType) const;
    void _Burst(Ref<UIObjectPool> bursts, Vec3 pixel, float delay);

    Ref<UIObjectPool> _goldObject, _heartObject, _ticketObject, _rubyObject, _diaObject;
    Ref<UIObjectPool> _heartEffect01, _heartEffect02, _tokenEffect01,
        _tokenEffect02;                    ///< the second is for more than one
    std::vector<Ref<UIObjectPool>> _pools; ///< all of these
};
