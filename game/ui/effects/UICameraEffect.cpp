#include "game/ui/effects/UICameraEffect.h"

#include "engine/motion/Sequence.h"
#include "game/framework/messages/MoneyMessages.h"
#include "game/ui/effects/EffectLayer.h"
#include "game/ui/effects/EffectSlot.h"
#include "game/ui/effects/WorldEffectSlot.h"

COMPONENT(UICameraEffect)

void UICameraEffect::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    Listen(eMESSAGE_CODE::MoneyAcquireIconEffect, &UICameraEffect::OnMoneyAcquireIconEffect);
    Listen(eMESSAGE_CODE::ItemAcquireIconEffect, &UICameraEffect::OnItemAcquireIconEffect);
    Listen(eMESSAGE_CODE::UICameraEffect, &UICameraEffect::OnUICameraEffect);
    Listen(eMESSAGE_CODE::HeartTouchEffect, &UICameraEffect::OnHeartTouchEffect);
    Listen(eMESSAGE_CODE::TokenTouchEffect, &UICameraEffect::OnTokenTouchEffect);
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
    auto burst = [bursts, pixel] { bursts->GetObject<EffectSlot>().Play(pixel); };
    delay > 0 ? void(sequence().wait(delay).call(this, burst)) : burst();
}

void UICameraEffect::OnMoneyAcquireIconEffect(const IMessage& message) {
    const auto& won = message.as<Message::MoneyAcquireIconEffect>();
    if (won.value > 0) _Burst(_BurstsOf(won.moneyType), startOf(won, *this), 0);
}

void UICameraEffect::OnItemAcquireIconEffect(const IMessage& message) {
    const auto& won = message.as<Message::ItemAcquireIconEffect>();
    _Burst(_goldObject, startOf(won, *this), won.delay);
}

void UICameraEffect::OnUICameraEffect(const IMessage& message) {
    const auto& effect = message.as<Message::UICameraEffect>();
    _Burst(_BurstsOf(effect.colorType), startOf(effect, *this), effect.delay);
}

void UICameraEffect::OnHeartTouchEffect(const IMessage& message) {
    const auto& touched = message.as<Message::HeartTouchEffect>();
    (touched.scale > 1 ? _heartEffect02 : _heartEffect01)->GetObject<WorldEffectSlot>().Play(touched.vStartPosition);
}

void UICameraEffect::OnTokenTouchEffect(const IMessage& message) {
    const auto& touched = message.as<Message::TokenTouchEffect>();
    (touched.scale > 1 ? _tokenEffect02 : _tokenEffect01)->GetObject<WorldEffectSlot>().Play(touched.vStartPosition);
}
