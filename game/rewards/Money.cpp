/*
 * Maps a kind of money to its counter in MoneyDataController, once to compare the total with an
 * amount and once to spend it. The two are separate calls: spending doesn't check, so a caller
 * asks first, as pay does in Price.cpp.
 */
#include "game/rewards/Money.h"

#include "game/economy/MoneyDataController.h"

using DefsValue::E_MoneyType;

bool DefsFunc::IsMoneyValue(E_MoneyType moneyType, const BigInteger& amount) {
    const MoneyDataController& money = *MoneyDataController::Instance();
    switch (moneyType) {
    case E_MoneyType::Gold: return money.GetTotalGold() >= amount;
    case E_MoneyType::Heart: return money.GetTotalHeart() >= amount;
    case E_MoneyType::Ruby: return money.GetTotalRuby() >= amount;
    case E_MoneyType::Ticket: return money.GetTotalTicket() >= amount;
    case E_MoneyType::Dia: return money.GetTotalDia() >= amount;
    case E_MoneyType::RainbowCoin: return money.GetRainbowCoin() >= amount;
    case E_MoneyType::Token: return money.GetToken() >= amount;
    // Free ends here too, so a price that takes no money must skip this question, as hasMoneyFor
    // does.
    default: return false;
    }
}

void DefsFunc::UseMoneyValue(E_MoneyType moneyType, const BigInteger& amount) {
    MoneyDataController& money = *MoneyDataController::Instance();
    switch (moneyType) {
    case E_MoneyType::Gold: money.UseGold(amount, true); break;
    case E_MoneyType::Heart: money.UseHeart(amount, true); break;
    case E_MoneyType::Token: money.UseToken(amount, true); break;
    // From here on the counters take an int, so these amounts must fit one; Gold, Heart and Token
    // pass whole.
    case E_MoneyType::Ruby: money.UseRuby(amount.toInt(), true); break;
    case E_MoneyType::Dia: money.UseDia(amount.toInt(), true); break;
    case E_MoneyType::Ticket: money.UseTicket(amount.toInt(), true); break;
    case E_MoneyType::RainbowCoin: money.UseRainbowCoin(amount.toInt(), true); break;
    default: break;
    }
}
