#include "game/economy/MoneyDataController.h"

#include "game/framework/MessageSender.h"

#include <limits>

COMPONENT(MoneyDataController)

static MessageSender& sender() { return MessageSender::Instance(); }

static void spend(BigInteger& held, const BigInteger& amount) {
    held -= amount;
    if (held < 0) held = 0;
}

void MoneyDataController::AddGold(const BigInteger& amount, bool bImmediateUpdate) {
    _gold += amount;
    if (bImmediateUpdate) sender().UpdateGold(amount);
}

void MoneyDataController::UseGold(const BigInteger& amount, bool bImmediateUpdate) {
    spend(_gold, amount);
    if (bImmediateUpdate) sender().UpdateGold(-amount);
}

void MoneyDataController::AddHeart(const BigInteger& amount, bool bImmediateUpdate) {
    _heart += amount;
    if (bImmediateUpdate) sender().UpdateHeart(amount);
}

void MoneyDataController::UseHeart(const BigInteger& amount, bool bImmediateUpdate) {
    spend(_heart, amount);
    if (bImmediateUpdate) sender().UpdateHeart(-amount);
}

void MoneyDataController::AddToken(const BigInteger& amount, bool bImmediateUpdate) {
    _token += amount;
    if (bImmediateUpdate) sender().UpdateToken(amount);
}

void MoneyDataController::UseToken(const BigInteger& amount, bool bImmediateUpdate) {
    spend(_token, amount);
    if (bImmediateUpdate) sender().UpdateToken(-amount);
}

void MoneyDataController::AddFreeRuby(int amount, bool bImmediateUpdate) {
    int64_t sum = int64_t(_freeRuby) + amount;
    _freeRuby = int(std::min<int64_t>(sum, std::numeric_limits<int>::max()));
    sender().ChangeRuby();
    if (bImmediateUpdate) sender().UpdateRuby();
}

void MoneyDataController::UseRuby(int amount, bool bImmediateUpdate) {
    int given = std::min(amount, _freeRuby);
    _freeRuby -= given;
    _inappRuby = std::max(_inappRuby - (amount - given), 0);
    sender().ChangeRuby();
    if (bImmediateUpdate) sender().UpdateRuby();
}
