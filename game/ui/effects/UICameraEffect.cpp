/*
 * Answers messages by taking effects from pools and playing them. Rewards go through _BurstsOf,
 * which picks the pool, and _Burst, which plays at a pixel at once or after a delay; touches play
 * at a point of the world instead. Execute passes the tick on to the pools, without which a
 * WorldEffectSlot would never notice that it is over and return.
 */
#include "game/ui/effects/UICameraEffect.h"

#include "engine/motion/Sequence.h"
#include "game/ui/effects/EffectLayer.h"
#include "game/ui/effects/EffectSlot.h"
#include "game/ui/effects/WorldEffectSlot.h"

COMPONENT(UICameraEffect)

void UICameraEffect::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    Listen(&UICameraEffect::OnMoneyAcquireIconEffect);
    Listen(&UICameraEffect::OnItemAcquireIconEffect);
    Listen(&UICameraEffect::OnUICameraEffect);
    Listen(&UICameraEffect::OnHeartTouchEffect);
    Listen(&UICameraEffect::OnTokenTouchEffect);
}

void UICameraEffect::Execute(float fElapsed) {
    for (const Ref<UIObjectPool>& pool : _pools) pool->Execute(fElapsed);
}

Ref<UIObjectPool> UICameraEffect::_BurstsOf(DefsValue::E_MoneyType moneyType) const {
    switch (moneyType) {
        using enum DefsValue::E_MoneyType;
    case Gold:
    case EventMaterial: return _goldObject;
    case Heart: return _heartObject;
    case Ruby: return _rubyObject;
    case Ticket: return _ticketObject;
    case Dia: return _diaObject;
    default: return nullptr;
    }
}

Ref<UIObjectPool> UICameraEffect::_BurstsOf(CameraEffectColorType colorType) const {
    switch (colorType) {
        using enum CameraEffectColorType;
    case Yellow: return _goldObject;
    case Red: return _heartObject;
    case Purple: return _rubyObject;
    case SkyBlue: return _diaObject;
    case Green: return _ticketObject;
    default: return nullptr;
    }
}

void UICameraEffect::_Burst(Ref<UIObjectPool> bursts, Vec3 pixel, float delay) {
    if (!bursts) return;
    // The slot is taken when the burst begins, so a waiting one holds none. The pixel is captured
    // by value: it was worked out when the message came and does not move during the delay.
    auto burst = [bursts, pixel] { bursts->GetObject<EffectSlot>().Play(pixel); };
    delay > 0 ? void(sequence().wait(delay).call(this, burst)) : burst();
}

void UICameraEffect::OnMoneyAcquireIconEffect(const Message::MoneyAcquireIconEffect& won) {
    // A value of 0 or less lights nothing up.
    if (won.value > 0) _Burst(_BurstsOf(won.moneyType), startOf(won, *this), 0);
}

void UICameraEffect::OnItemAcquireIconEffect(const Message::ItemAcquireIconEffect& won) {
    // Items have no pool of their own and share the gold one.
    _Burst(_goldObject, startOf(won, *this), won.delay);
}

void UICameraEffect::OnUICameraEffect(const Message::UICameraEffect& effect) {
    _Burst(_BurstsOf(effect.colorType), startOf(effect, *this), effect.delay);
}

// A scale of exactly 1 still takes the first pool.
void UICameraEffect::OnHeartTouchEffect(const Message::HeartTouchEffect& touched) {
    (touched.scale > 1 ? _heartEffect02 : _heartEffect01)->GetObject<WorldEffectSlot>().Play(touched.vStartPosition);
}

void UICameraEffect::OnTokenTouchEffect(const Message::TokenTouchEffect& touched) {
    (touched.scale > 1 ? _tokenEffect02 : _tokenEffect01)->GetObject<WorldEffectSlot>().Play(touched.vStartPosition);
}
