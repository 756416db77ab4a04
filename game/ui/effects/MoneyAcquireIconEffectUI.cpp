/*
 * Books won money at once and lets the counters catch up as icons land. The icon message is split
 * into shares, one per icon, and each arrival announces its share through updateDisplay. A second
 * message shows only a floating text and moves no money.
 */
#include "game/ui/effects/MoneyAcquireIconEffectUI.h"

#include "game/data/rules/Icons.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/ui/UIManager.h"
#include "game/ui/effects/AcquireIconSlot.h"
#include "game/ui/effects/MoneyAcquireTextSlot.h"
#include "game/ui/widgets/MoneyDisplay.h"

COMPONENT(MoneyAcquireIconEffectUI)

using DefsValue::E_MoneyType;

/// The counters follow when the icons arrive.
static void credit(E_MoneyType moneyType, const BigInteger& value) {
    MoneyDataController& money = *MoneyDataController::Instance();
    // A kind that is not listed changes no balance here.
    switch (moneyType) {
    case E_MoneyType::Gold: return money.AddGold(value, false);
    case E_MoneyType::Heart: return money.AddHeart(value, false);
    case E_MoneyType::Ruby: return money.AddFreeRuby(value.toInt(), false);
    case E_MoneyType::Ticket: return money.AddTicket(value.toInt(), false);
    case E_MoneyType::Dia: return money.AddFreeDia(value.toInt(), false);
    case E_MoneyType::Token: return money.AddToken(value, false);
    default: break;
    }
}

// Runs once for each icon that arrives. Gold, Heart, Token and EventMaterial pass on the share, so
// their messages add up to the whole value; those for Ruby, Ticket and Dia carry no amount.
static void updateDisplay(E_MoneyType moneyType, const BigInteger& share, int materialId) {
    MessageSender& sender = MessageSender::Instance();
    switch (moneyType) {
    case E_MoneyType::Gold: return sender.UpdateGold(share);
    case E_MoneyType::Heart: return sender.UpdateHeart(share);
    case E_MoneyType::Ruby: return sender.UpdateRuby();
    case E_MoneyType::Ticket: return sender.UpdateTicket();
    case E_MoneyType::Dia: return sender.UpdateDia();
    case E_MoneyType::Token: return sender.UpdateToken(share);
    case E_MoneyType::EventMaterial: return sender.MaterialBigIntChange(materialId, share);
    default: break;
    }
}

void MoneyAcquireIconEffectUI::onCreate() {
    _messages.Listen(eMESSAGE_CODE::MoneyAcquireIconEffect, this, &MoneyAcquireIconEffectUI::OnMoneyAcquireIconEffect);
    _messages.Listen(eMESSAGE_CODE::MoneyAcquireTextEffect, this, &MoneyAcquireIconEffectUI::OnMoneyAcquireTextEffect);
}

std::vector<BigInteger> MoneyAcquireIconEffectUI::SharesOf(const BigInteger& value, int effectCount) {
    if (value <= 0) return {};
    // There is at least one share and never more than there are units: value 3 with effectCount 5
    // gives 3 shares, effectCount 0 gives 1. The minimum is taken as BigInteger, so a huge value
    // is cut down to the count before it becomes an int.
    int count = std::min(BigInteger(std::max(effectCount, 1)), value).toInt();
    std::vector<BigInteger> shares(size_t(count), value / count);
    // The last share takes the remainder, so that nothing is lost in the division: 10 in 3 shares
    // is 3, 3 and 4.
    shares.back() += value % count;
    return shares;
}

/// The middle of the screen's upper edge when no counter of that money is seen.
Vec3 MoneyAcquireIconEffectUI::_TargetOf(E_MoneyType moneyType) const {
    const Canvas& canvas = *UIManager::Instance().uiCanvas;
    // Only counters that are not hidden are considered, and the first of the right kind is taken.
    for (const Ref<MoneyDisplay>& counter : canvas.object().findAll<MoneyDisplay>(Hidden::Skip))
        if (counter->MoneyType() == moneyType) return counter->IconPosition();
    Area screen = canvas.transform().screenArea();
    return {screen.center().x, screen.max().y, 0};
}

void MoneyAcquireIconEffectUI::OnMoneyAcquireIconEffect(const IMessage& message) {
    const auto& effect = message.as<Message::MoneyAcquireIconEffect>();
    auto shares = SharesOf(effect.value, effect.effectCount);
    // A value of zero or less ends here, before any balance, icon or text is touched.
    if (shares.empty()) return;
    // The whole value is booked once, before the icons leave, so the balance does not depend on
    // their landing. Without isUpdateMoney only the display messages go out.
    if (effect.isUpdateMoney) credit(effect.moneyType, effect.value);

    // With the flag set, the position is a place in this layer and is turned into a pixel;
    // otherwise it is taken as a pixel already.
    Vec3 start = effect.isNotConvertStartPosition ? transform().toWorld(effect.vStartPosition) : effect.vStartPosition;
    Vec3 end = _TargetOf(effect.moneyType);
    auto icon = DefsFunc::GetMoneyIcon(effect.moneyType, effect.param);
    // Each callback copies its share, kind and material, since it is called on arrival, when this
    // handler's shares are gone.
    for (size_t i = 0; i < shares.size(); i++)
        _objectPool->GetObject<AcquireIconSlot>().Init(
            icon, start, end, int(i), [type = effect.moneyType, share = shares[i], material = effect.param] {
                updateDisplay(type, share, material);
            });
    if (effect.isEmptyText) return;
    auto& text = _objectTextPool->GetObject<MoneyAcquireTextSlot>();
    text.Init(effect.moneyType, effect.value, white, effect.param);
    text.transform().setPosition(start);
}

void MoneyAcquireIconEffectUI::OnMoneyAcquireTextEffect(const IMessage& message) {
    // The position is used as it comes, without the conversion that the icon message may ask for.
    const auto& effect = message.as<Message::MoneyAcquireTextEffect>();
    auto& text = _objectTextPool->GetObject<MoneyAcquireTextSlot>();
    text.Init(effect.moneyType, effect.value);
    text.transform().setPosition(effect.vStartPosition);
}
