#pragma once

#include "game/data/RewardInfo.h"
#include "game/data/tables/MiniGameConstantData.h"
#include "game/ui/UIBase.h"
#include "game/ui/widgets/RewardRow.h"

class LocalFont;
namespace CSVData {
struct MiniGameData;
struct TravelerData;
} // namespace CSVData

/// What all five games share, around the template `mini-game`: ready, play and result, the rewards and the way back.
class MiniGameBaseUI : public UIBase {
public:
    enum class MiniGameState { Ready, Game, Pause, Result };
    enum class Grade { Miss, Good, Great, Perfect };

    FIELDS(MiniGameBaseUI, gameType, readyPanel, gamePanel, resultPanel, rewardInfos, oneMorePlayBtnObj,
           oneMorePlayCntTxt, adBtnObj, adBtnText, resultText, resultScoreTxt, resultRateBtn, failReward)
    OPERATIONS(MiniGameBaseUI, OnClickGameStart, OnClickGameReStart, OnClickGuidePopUpUI, OnClickGetReward,
               OnClickGetRewardAfterAds, OnClickRateInfo)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void Close() override;
    bool BackKey() override;
    bool LosesWork() const override { return _gameState != MiniGameState::Ready; }

    void OnClickGameStart();
    Routine OnClickGameReStart();
    void OnClickGuidePopUpUI(int guideId);
    Routine OnClickGetReward();
    Routine OnClickGetRewardAfterAds();
    void OnClickRateInfo();

    /// What a play gives that has earned no coins.
    static DefsValue::RewardInfo ConsolationOf(MiniGame_Type game);

    MiniGameState State() const { return _gameState; }
    const std::vector<DefsValue::RewardInfo>& Rewards() const { return rewardList; }

protected:
    /// Sets the table for a play: at the opening, and before each replay.
    virtual void _InfoInit() = 0;
    /// Called when its panel is shown. A game that counts down first counts the play afterwards.
    virtual void _LeadIn() { _CountPlay(); }
    void _CountPlay();
    /// The play has been counted.
    virtual void _StartPlay() = 0;
    virtual void _OnResultShown() {}
    /// The rewards fly, and then it closes.
    virtual void _OnLeaving() {}
    /// Ends the play and all its routines. No coins are the consolation. The panel comes after that many seconds.
    void _ShowResultPanel(int score, int coins, Grade grade, float delay);
    /// False also while something else wants the player's attention, such as finds after a while away.
    bool _IsPlaying() const;
    static Grade _GradeOf(int coins, int great, int perfect);
    static void _ShowGrade(LocalFont& label, Grade grade);

    static const CSVData::MiniGameConstantData& _Rules();
    const CSVData::MiniGameData& _GameData() const;
    static std::vector<const CSVData::TravelerData*> _ShuffledTravelers();

    MiniGameState _gameState = MiniGameState::Ready;
    Ref<Object> readyPanel, gamePanel;

private:
    void _ShowOnly(Ref<Object> panel);
    void _ShowGamePanel();
    Routine _RevealResult(float delay);
    void _SetResultPanel(bool adBtnOn);
    void _Win(DefsValue::RewardInfo reward);
    void _CelebrateRewards();

    MiniGame_Type gameType{};
    Ref<Object> resultPanel, oneMorePlayBtnObj, adBtnObj, resultRateBtn;
    Ref<RewardRow> rewardInfos, failReward;
    Ref<LocalFont> oneMorePlayCntTxt, adBtnText, resultText, resultScoreTxt;

    std::vector<DefsValue::RewardInfo> rewardList; ///< the player has them; they wait for the tap
    int _resultScore = 0;
};
