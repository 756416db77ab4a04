#pragma once

#include "engine/math/BigInteger.h"
#include "game/economy/MoneyTimeReward_GiftGold.h"
#include "game/economy/MoneyTimeReward_Offline.h"
#include "game/economy/production/HeartBoostingHandler.h"
#include "game/economy/production/HeartProductFactory.h"
#include "game/economy/production/TokenBoostingHandler.h"
#include "game/economy/production/TokenProductFactory.h"
#include "game/events/seasons/ExplorationFactory.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameRoutineUpdate.h"

namespace Message {
struct MoneyAcquireIconEffect;
struct UpdateGold;
struct UpdateHeart;
} // namespace Message

/// Every currency of the player, and the one place where it changes. It also keeps the productions, boosts and rewards
/// of time going.
///
/// Gold and hearts have a second amount: what has arrived at the displays. Whatever asks whether the player can pay
/// reads that one, so that nobody spends what still flies to its counter.
class MoneyDataController : public GameController<MoneyDataController>, public IGameRoutineUpdate {
public:
    FIELDS(MoneyDataController)

    void Init() override;
    void SyncData() override;
    void Release() override;
    void Execute(float elapsed) override;
    void InitTimeReward(); ///< what is earned by time alone, once the game is played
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
    BigInteger GetPrice(DefsValue::E_MoneyType moneyType) const;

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

    // They follow the messages UpdateGold and UpdateHeart by themselves, and never pass what is really there.
    void SetDisplayGold(const BigInteger& amount);
    void SetDisplayHeart(const BigInteger& amount);
    /// Lets the displays go to what is really there.
    void ForceUpdateRealMoney();

    // Production

    const BigInteger& GetGoldPerSecond() const { return _goldPerSecond; }
    const BigInteger& GetBaseHeartProduct() const { return _baseHeartProduct; } ///< of one heart
    void CalcGoldPerSecond();
    void CalcBaseHeartProduct();

    // Collects what appeared over a target with that scale.
    void AcquireHeart(int productId, Ref<Object> target, int nAcquireScale);
    void AcquireToken(int actorKey, Ref<Object> target, int nAcquireScale);
    Asset<Sprite> GetTokenIcon() const { return TokenFactory.currTokenIcon; }

    /// No hearts but one, which comes back whenever it was collected.
    void SetTutorialOn();
    void SetTutorialOff() { HeartFactory.SetTutorial(false); }

    MoneyTimeReward_GiftGold giftGold;
    MoneyTimeReward_Offline offlineReward;
    HeartProductFactory HeartFactory;
    HeartBoostingHandler HeartBoosting;
    TokenProductFactory TokenFactory;
    TokenBoostingHandler TokenBoosting;
    class ExplorationFactory ExplorationFactory;

    Event<> onUpdateGold; ///< production changed

private:
    void onCreate() override;
    void OnMoneyAcquireIconEffect(const Message::MoneyAcquireIconEffect& effect);
    void OnGoldArrived(const Message::UpdateGold& arrived);
    void OnHeartsArrived(const Message::UpdateHeart& arrived);
    void saveAmounts();
    void rubyChanged(bool bImmediateUpdate);
    void diaChanged(bool bImmediateUpdate);
    void rainbowCoinChanged(bool bImmediateUpdate);
    void ticketChanged(bool bImmediateUpdate);

    BigInteger _gold, _displayGold, _heart, _displayHeart, _token;
    int _freeRuby = 0, _inappRuby = 0, _ticket = 0, _freeDia = 0, _inappDia = 0, _rainbowCoin = 0;
    BigInteger _goldPerSecond, _baseHeartProduct;
    bool _isProducing = false;
    MessageListeners _messages;
};
