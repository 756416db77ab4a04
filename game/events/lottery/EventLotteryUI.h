#pragma once

#include "engine/ui/Button.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/screens/PayButton.h"

class EventSheet;

/// A lottery: each pull gives a ticket, and tickets are opened on a sheet of their own. Its screens differ only in how
/// a ticket comes.
class EventLotteryUI : public EventBaseUI {
public:
    FIELDS(EventLotteryUI, gachaBtn, gachaAdBtn, canAdOpenCountTxt, rateTitle, lotteryReward, rewardListPanel,
           lotteryCharacter, selectCharacterPanel, curtain)
    OPERATIONS(EventLotteryUI, OnClickDoGacha, OnClickGachaRateInfo, OnClickShowRewardList)

    void OnOpenStart(const UI::UIParam& param) override;
    void SetStartButtons() override;

    // What the rows of its sheets ask for
    Routine OnClickGetReward(int grade);
    Routine OnClickSelectCharacter(int poolId);
    void ShowRates(int grade); ///< 0 for the tickets themselves

protected:
    using EventRewardInfo = DefsValue::EventRewardInfo;
    /// Tells how the ticket came, which the player has by then.
    virtual Routine _ShowPull(EventRewardInfo ticket, Asset<Sprite> coin) = 0;
    bool _CanPull() const; ///< for material or for an ad

private:
    void OnClickDoGacha(bool useMaterial);
    Routine _PullForMaterial();
    Routine _PullForAd();
    Routine _Show(EventRewardInfo ticket, Asset<Sprite> coin);
    void OnClickGachaRateInfo() { ShowRates(0); }
    void OnClickShowRewardList();
    void _SetRewardList();
    /// Takes the ticket, and answers what it has given.
    EventRewardInfo _OpenBox(int grade, EventRewardInfo reward);

    Ref<PayButton> gachaBtn;
    Ref<Button> gachaAdBtn;
    Ref<LocalFont> canAdOpenCountTxt;
    std::string rateTitle;
    Ref<Object> lotteryReward, lotteryCharacter; ///< the first of each
    Ref<EventSheet> rewardListPanel, selectCharacterPanel;
    Ref<Object> curtain;
};
