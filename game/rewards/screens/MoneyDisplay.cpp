/*
 * Keeps a money counter in step with the controller's amount by counting towards it over several
 * frames. An update message stops the count under way and starts another from the number on show;
 * while the display isn't running it jumps to the goal.
 */
#include "game/rewards/screens/MoneyDisplay.h"

#include "engine/motion/TweenGroup.h"
#include "game/economy/MoneyDataController.h"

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
    // A kind without an update message fails as soon as its display is created.
    default: throw std::runtime_error("no counter for this money: " + enumName(type));
    }
}

void MoneyDisplay::onCreate() {
    _messages.Listen(updateOf(_moneyType), this, &MoneyDisplay::_Arrived);
    UpdateImmediateMoney();
}

BigInteger MoneyDisplay::_Goal() const { return MoneyDataController::Instance()->GetPrice(_moneyType); }

void MoneyDisplay::onDisable() {
    // A count can't go on while hidden, so it is settled now, unless the controller is already
    // gone.
    if (MoneyDataController::CheckInstance()) UpdateImmediateMoney();
}

void MoneyDisplay::_Arrived() {
    // The number reached so far stays in _current, and the next count starts from there.
    _counting.stop();
    running() ? void(_counting = _CoUpdate()) : UpdateImmediateMoney();
}

/// Of money that comes piece by piece, each of a few pieces is counted, and what is spent is gone at once.
int MoneyDisplay::_StepsFor(const BigInteger& change) const {
    using enum E_MoneyType;
    // Of the other kinds, a gain of 3 takes 3 steps and one of 12 takes 5. A loss is negative, so
    // the loop in _CoUpdate doesn't run and the goal is shown at once.
    return _moneyType == Gold || _moneyType == Heart || _moneyType == Token ? 10 : std::min(change.toInt(), 5);
}

Routine MoneyDisplay::_CoUpdate() {
    const BigInteger goal = _Goal(), change = goal - _current; // what comes meanwhile tells of itself
    if (change > 0) TweenGroup(object(), "Arrived").restart();
    for (int i = 0, steps = _StepsFor(change); i < steps; i++) {
        // From 100 to 205 gold, each of 10 steps adds 10, as the division drops the remainder.
        // Zero steps never get here, so nothing is divided by zero.
        _Show(_current + change / steps);
        co_await nextFrame();
    }
    // Makes up for the remainder: 200 becomes 205.
    _Show(goal);
}

void MoneyDisplay::_Show(const BigInteger& amount) {
    _current = amount;
    bool isCounted = _moneyType == E_MoneyType::Ruby || _moneyType == E_MoneyType::Dia;
    _moneyValue->showPhrase(isCounted ? Phrase::count(amount) : Phrase::amount(amount));
}
