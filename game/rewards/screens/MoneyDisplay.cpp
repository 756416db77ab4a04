#include "game/rewards/screens/MoneyDisplay.h"

#include "game/economy/MoneyDataController.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/messages/MoneyMessages.h"

COMPONENT(MoneyDisplay)

using DefsValue::E_MoneyType;

/// Tells that the display should follow.
static eMESSAGE_CODE updateOf(E_MoneyType type) {
    switch (type) {
    case E_MoneyType::Gold: return eMESSAGE_CODE::UpdateGold;
    case E_MoneyType::Heart: return eMESSAGE_CODE::UpdateHeart;
    case E_MoneyType::Ruby: return eMESSAGE_CODE::UpdateRuby;
    case E_MoneyType::Ticket: return eMESSAGE_CODE::UpdateTicket;
    case E_MoneyType::Dia: return eMESSAGE_CODE::UpdateDia;
    case E_MoneyType::RainbowCoin: return eMESSAGE_CODE::UpdateRainbowCoin;
    case E_MoneyType::Token: return eMESSAGE_CODE::UpdateToken;
    default: throw std::runtime_error("no counter for this money: " + enumName(type));
    }
}

void MoneyDisplay::onCreate() {
    _messages.Listen(updateOf(_moneyType), {this, &MoneyDisplay::_Arrived});
    _goal = MoneyDataController::Instance()->GetTotal(_moneyType);
    _Show(_goal);
}

void MoneyDisplay::onDisable() { _Show(_goal); }

/// Gold and hearts come in parts, each with a message of its own.
BigInteger MoneyDisplay::_GoalAfter(const IMessage& message) const {
    switch (_moneyType) {
    case E_MoneyType::Gold: return _goal + message.as<Message::UpdateGold>().value;
    case E_MoneyType::Heart: return _goal + message.as<Message::UpdateHeart>().value;
    default: return MoneyDataController::Instance()->GetTotal(_moneyType);
    }
}

void MoneyDisplay::_Arrived(const IMessage& message) {
    _goal = _GoalAfter(message);
    if (_moneyType == E_MoneyType::Gold) MoneyDataController::Instance()->SetDisplayGold(_goal);
    if (_moneyType == E_MoneyType::Heart) MoneyDataController::Instance()->SetDisplayHeart(_goal);
    _counting.stop();
    running() ? void(_counting = _CoUpdate()) : _Show(_goal);
}

Routine MoneyDisplay::_CoUpdate() {
    constexpr int steps = 10;
    BigInteger step = (_goal - _current) / steps;
    for (int i = 0; i < steps; i++) {
        _Show(_current + step);
        co_await nextFrame();
    }
    _Show(_goal);
}

void MoneyDisplay::_Show(const BigInteger& amount) {
    _current = amount;
    bool isCounted = _moneyType == E_MoneyType::Ruby || _moneyType == E_MoneyType::Dia;
    _moneyValue->setText(isCounted ? Pebblestone::NumericalFormatter::Grouped(amount.toText())
                                   : Pebblestone::NumericalFormatter::Format(amount));
}
