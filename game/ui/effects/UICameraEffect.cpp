#include "game/ui/effects/UICameraEffect.h"

#include "engine/motion/Sequence.h"
#include "game/framework/messages/MoneyMessages.h"
#include "game/ui/effects/EffectSlot.h"
#include "game/ui/effects/WorldPositionFollow.h"

COMPONENT(UICameraEffect)

void UICameraEffect::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    Listen(eMESSAGE_CODE::MoneyAcquireIconEffect, &UICameraEffect::OnMoneyAcquireIconEffect);
    Listen(eMESSAGE_CODE::ItemAcquireIconEffect, &UICameraEffect::OnItemAcquireIconEffect);
    Listen(eMESSAGE_CODE::UICameraEffect, &UICameraEffect::OnUICameraEffect);
    Listen(eMESSAGE_CODE::HeartTouchEffect, &UICameraEffect::OnHeartTouchEffect);
    Listen(eMESSAGE_CODE::TokenTouchEffect, &UICameraEffect::OnTokenTouchEffect);
}

static std::optional<CameraEffectColorType> colorOf(DefsValue::E_MoneyType moneyType) {
    switch (moneyType) {
        using enum DefsValue::E_MoneyType;
    case Gold:
    case EventMaterial: return CameraEffectColorType::Yellow;
    case Heart: return CameraEffectColorType::Red;
    case Ruby: return CameraEffectColorType::Purple;
    case Ticket: return CameraEffectColorType::Green;
    case Dia: return CameraEffectColorType::SkyBlue;
    default: return std::nullopt;
    }
}

void UICameraEffect::OnMoneyAcquireIconEffect(const IMessage& message) {
    const auto& won = message.as<Message::MoneyAcquireIconEffect>();
    auto color = colorOf(won.moneyType);
    if (color && won.value > 0) _Burst(*color, won.vStartPosition, won.isNotConvertStartPosition, 0);
}

void UICameraEffect::OnItemAcquireIconEffect(const IMessage& message) {
    const auto& won = message.as<Message::ItemAcquireIconEffect>();
    _Burst(CameraEffectColorType::Yellow, won.vStartPosition, won.isNotConvertStartPosition, won.delay);
}

void UICameraEffect::OnUICameraEffect(const IMessage& message) {
    const auto& effect = message.as<Message::UICameraEffect>();
    _Burst(effect.colorType, effect.vStartPosition, effect.isNotConvertStartPosition, effect.delay);
}

void UICameraEffect::_Burst(CameraEffectColorType color, Vec3 start, bool isLocal, float delay) {
    Vec3 pixel = isLocal ? transform().toWorld(start) : start;
    sequence().wait(delay).call(this, [this, color, pixel] {
        bursts.at(size_t(color))->GetObject<EffectSlot>().transform().setPosition(pixel);
    });
}

void UICameraEffect::OnHeartTouchEffect(const IMessage& message) {
    const auto& touched = message.as<Message::HeartTouchEffect>();
    _Touch(*heartEffect, touched.vStartPosition, touched.scale);
}

void UICameraEffect::OnTokenTouchEffect(const IMessage& message) {
    const auto& touched = message.as<Message::TokenTouchEffect>();
    _Touch(*tokenEffect, touched.vStartPosition, touched.scale);
}

void UICameraEffect::_Touch(UIObjectPool& effects, Vec3 worldPosition, int scale) {
    auto& effect = effects.GetObject<EffectSlot>();
    effect.transform().setLocalScale(scale > 1 ? 1.6f : 1);
    effect.get<WorldPositionFollow>()->SetTargetPosition(worldPosition);
}
