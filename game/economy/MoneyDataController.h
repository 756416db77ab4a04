#pragma once

#include "engine/content/Asset.h"
#include "engine/math/BigInteger.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/economy/HeartBoostingHandler.h"
#include "game/economy/MoneyTimeReward_GiftGold.h"
#include "game/economy/MoneyTimeReward_Offline.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/messages/MoneyMessages.h"

/// Every currency of the player, and the one place where it changes.
///
/// Gold and hearts have a second amount: what the displays have counted up to. Whatever asks whether the player can pay
/// reads that one, so that nobody spends what still flies to its counter.
class MoneyDataController : public GameController<MoneyDataController> {
public:
    FIELDS(MoneyDataController)

    void Init() override;
    void InitTimeReward() { CheckOfflineReward(); } ///< what is earned by time alone
    void CheckOfflineReward() { offlineReward.CheckOfflineReward(); }

    const BigInteger& GetTotalGold() const { return _displayGold; }
    const BigInteger& GetTotalHeart() const { return _displayHeart; }
    const BigInteger& GetTotalLocalGold() const { return _gold; }
    const BigInteger& GetTotalLocalHeart() const { return _heart; }
    const BigInteger& GetToken() const { return _token; }
    int GetTotalRuby() const { return _inappRuby + _freeRuby; }
    int GetTotalDia() const { return _inappDia + _freeDia; }
    int GetRainbowCoin() const { return _rainbowCoin; }
    int GetTotalTicket() const { return _ticket; }
    int GetVipTicketCount(int id) const;
    /// What the player has of a kind of money, to compare with a price.
    BigInteger GetTotal(DefsValue::E_MoneyType moneyType) const;
    int GetPrice(DefsValue::E_MoneyType moneyType) const { return GetTotal(moneyType).toInt(); }

    // With `bImmediateUpdate` the displays follow at once. What is spent beyond what is there is forgiven.
    void AddGold(const BigInteger& amount, bool bImmediateUpdate);
    void UseGold(const BigInteger& amount, bool bImmediateUpdate);
    void AddHeart(const BigInteger& amount, bool bImmediateUpdate);
    void UseHeart(const BigInteger& amount, bool bImmediateUpdate);
    void AddToken(const BigInteger& amount, bool bImmediateUpdate);
    void UseToken(const BigInteger& amount, bool bImmediateUpdate);
    void ResetToken();

    // Rubies and dias are free ones or paid ones. The free ones are spent first.
    void AddFreeRuby(int amount, bool bImmediateUpdate);
    void AddInappRuby(int amount, bool bImmediateUpdate);
    void UseRuby(int amount, bool bImmediateUpdate);
    void AddFreeDia(int amount, bool bImmediateUpdate);
    void AddInappDia(int amount, bool bImmediateUpdate);
    void UseDia(int amount, bool bImmediateUpdate);

    void AddRainbowCoin(int amount, bool bImmediateUpdate);
    void UseRainbowCoin(int amount, bool bImmediateUpdate);
    void AddTicket(int amount, bool bImmediateUpdate);
    void UseTicket(int amount, bool bImmediateUpdate);
    void AddVipTicket(int id);
    void UseVipTicket(int id);

    // The displays say how far they have counted.
    void SetDisplayGold(const BigInteger& amount);
    void SetDisplayHeart(const BigInteger& amount);
    /// Lets the displays go to what is really there.
    void ForceUpdateRealMoney();

    /// Of the token event that runs.
    Asset<Sprite> GetTokenIcon() const { return {}; } // unbuilt

    const BigInteger& GetGoldPerSecond() const { return _goldPerSecond; }
    const BigInteger& GetBaseHeartProduct() const { return _baseHeartProduct; }

    MoneyTimeReward_GiftGold giftGold;
    MoneyTimeReward_Offline offlineReward;
    HeartBoostingHandler HeartBoosting;

    Event<> onUpdateGold, onUpdateHeart, onUpdateToken; ///< production changed

private:
    void OnMoneyAcquireIconEffect(const Message::MoneyAcquireIconEffect& effect);
    void saveAmounts();
    void rubyChanged(bool bImmediateUpdate);
    void diaChanged(bool bImmediateUpdate);
    void rainbowCoinChanged(bool bImmediateUpdate);
    void ticketChanged(bool bImmediateUpdate);

    BigInteger _gold, _displayGold, _heart, _displayHeart, _token;
    int _freeRuby = 0, _inappRuby = 0, _ticket = 0, _freeDia = 0, _inappDia = 0, _rainbowCoin = 0;
    BigInteger _goldPerSecond, _baseHeartProduct;
    MessageListeners _messages;
};
