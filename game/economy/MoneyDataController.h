#pragma once

#include "engine/math/BigInteger.h"
#include "game/framework/Singleton.h"

/// All currencies of the player. Only here do their amounts change; none falls below zero. With `bImmediateUpdate` the
/// displays follow at once.
class MoneyDataController : public Pebblestone::SingletonMB<MoneyDataController> {
public:
    FIELDS(MoneyDataController)

    void InitTimeReward() {}     ///< what is earned by time alone
    void CheckOfflineReward() {} ///< what was earned while the player was away

    BigInteger _gold, _heart, _token;
    int _freeRuby = 0, _inappRuby = 0;

    void AddGold(const BigInteger& amount, bool bImmediateUpdate);
    void UseGold(const BigInteger& amount, bool bImmediateUpdate);
    void AddHeart(const BigInteger& amount, bool bImmediateUpdate);
    void UseHeart(const BigInteger& amount, bool bImmediateUpdate);
    void AddToken(const BigInteger& amount, bool bImmediateUpdate);
    void UseToken(const BigInteger& amount, bool bImmediateUpdate);

    void AddFreeRuby(int amount, bool bImmediateUpdate);
    /// What was given comes before what was paid for.
    void UseRuby(int amount, bool bImmediateUpdate);
};
