/*
 * Takes a minigame through its ready, play and result phases and pays out what the play earned.
 * Opening shows the ready panel; starting shows the game panel and calls _LeadIn, from which
 * _CountPlay spends a play and calls the game's own _StartPlay. The game ends its play through
 * _ShowResultPanel, which grants the rewards at once and reveals the result after a delay. From
 * then on rewardList holds only what is still to be celebrated, and the result buttons do nothing
 * once it is empty.
 */
#include "game/minigames/screens/MiniGameBaseUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/MiniGameData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventController.h"
#include "game/framework/Util.h"
#include "game/items/MaterialElement.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/minigames/MiniGameController.h"
#include "game/minigames/widgets/PlayResult.h"
#include "game/platform/LogManager.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/rewards/Ads.h"
#include "game/rewards/Grant.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/widgets/RewardRow.h"

COMPONENT(MiniGameBaseUI)

namespace {

using DefsValue::E_RewardType;
using Constants = CSVData::MiniGameConstantData;
constexpr int gameCoin = DefsValue::ConstantValue::MINIGAME_COIN_ID;

/// What differs from game to game.
struct GameTraits {
    const char *title, *icon, *started, *ended, *adWatched;
    // Pointers to members, so the reward is read from the rules at each call and not copied into
    // the static table.
    int Constants::*failId, Constants::*failAmount;
};

const GameTraits& traitsOf(MiniGame_Type type) {
    using namespace DefsValue::LogToken;
    // The rows must follow the order of MiniGame_Type from Fish on, because the index is the
    // distance from Fish. A type outside these rows makes at() throw.
    static constexpr auto all = std::to_array<GameTraits>(
        {{"local_minigame_fish_title", "lobby/icn_fishing", MINIGAME_FISH_START, MINIGAME_FISH_END,
          MINIGAME_FISH_REWARD_AD, &Constants::fishing_fail_reward_id, &Constants::fishing_fail_reward_amount},
         {"local_minigame_pudding_title", "lobby/icn_pudding", MINIGAME_PUDDING_START, MINIGAME_PUDDING_END,
          MINIGAME_PUDDING_REWARD_AD, &Constants::pudding_fail_reward_id, &Constants::pudding_fail_reward_amount},
         {"local_minigame_inthedark_title", "minigames/lens", MINIGAME_DARK_START, MINIGAME_DARK_END,
          MINIGAME_DARK_REWARD_AD, &Constants::dark_game_fail_reward_id, &Constants::dark_game_fail_reward_amount},
         {"local_minigame_matchcard_title", "minigames/joker", MINIGAME_CARD_START, MINIGAME_CARD_END,
          MINIGAME_CARD_REWARD_AD, &Constants::matchcard_fail_reward_id, &Constants::matchcard_fail_reward_amount},
         {"local_minigame_shootingstar_title", "lobby/star", MINIGAME_STAR_START, MINIGAME_STAR_END,
          MINIGAME_STAR_REWARD_AD, &Constants::shootingstar_fail_reward_id,
          &Constants::shootingstar_fail_reward_amount}});
    return all.at(size_t(type) - size_t(MiniGame_Type::Fish));
}

DefsValue::RewardInfo itemReward(int id, int count, E_RewardType type = E_RewardType::Item) {
    return {.RewardType = type, .RewardCount = count, .RewardId = id};
}

} // namespace

DefsValue::RewardInfo MiniGameBaseUI::ConsolationOf(MiniGame_Type game) {
    return itemReward(_Rules().*traitsOf(game).failId, _Rules().*traitsOf(game).failAmount);
}

const CSVData::MiniGameConstantData& MiniGameBaseUI::_Rules() {
    return CSVDataManager::Instance().MiniGameConstantData();
}

// gameType must have a row in the table, as the pointer is followed without a test.
const CSVData::MiniGameData& MiniGameBaseUI::_GameData() const {
    return *CSVDataManager::Instance().GetMiniGameData(gameType);
}

std::vector<const CSVData::TravelerData*> MiniGameBaseUI::_ShuffledTravelers() {
    const auto& rows = CSVDataManager::Instance().GetTravelers(DefsValue::E_TravelerGrade::Normal);
    // A copy of the pointers is shuffled, so the table keeps its own order.
    std::vector<const CSVData::TravelerData*> travelers(rows.begin(), rows.end());
    Pebblestone::Util::Shuffle(travelers);
    return travelers;
}

// Coming and going

void MiniGameBaseUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    keep(blockWorld());
    _gameState = MiniGameState::Ready;
    failReward->show({ConsolationOf(gameType)});
    _ShowOnly(readyPanel);
    play("ReadyShow");
}

// Does nothing while busy. OnClickGetReward gets past this test by calling UIBase::Close itself.
void MiniGameBaseUI::Close() {
    if (!IsBusy()) UIBase::Close();
}

void MiniGameBaseUI::OnCloseStart(bool bForceHide) {
    // Nothing is lost by clearing, since _Win grants each reward before it stores it.
    rewardList.clear();
    _gameState = MiniGameState::Ready;
    UIBase::OnCloseStart(bForceHide);
    if (!bForceHide) UIManager::Instance().Show(E_UIType::MiniGameManagerUI);
}

// What the key does depends on the state: Ready leaves it to the base class, Result collects the
// reward as the button would, and a running play asks before leaving.
bool MiniGameBaseUI::BackKey() {
    if (_gameState == MiniGameState::Ready) return UIBase::BackKey();
    if (_gameState == MiniGameState::Result)
        OnClickGetReward();
    else
        UIManager::Instance().AskToLeave(UI::UIOpenType::Popup);
    return true;
}

void MiniGameBaseUI::OnClickGuidePopUpUI(int guideId) {
    if (!IsBusy()) openGuide(guideId);
}

// A play

void MiniGameBaseUI::_ShowOnly(Ref<Object> panel) {
    for (auto& each : {readyPanel, gamePanel, resultPanel}) each->setShown(each == panel);
}

void MiniGameBaseUI::OnClickGameStart() {
    if (!IsBusy()) _ShowGamePanel();
}

void MiniGameBaseUI::_ShowGamePanel() {
    // A second call during a play or its result changes nothing and so cannot spend another play.
    // OnClickGameReStart sets Ready again before it comes here.
    if (_gameState != MiniGameState::Ready) return;
    _gameState = MiniGameState::Game;
    _ShowOnly(gamePanel);
    play("GameShow");
    _LeadIn();
}

// Called at the end of the lead-in, so a game with a countdown spends the play only after it. The
// number left over decides whether another play is offered.
void MiniGameBaseUI::_CountPlay() {
    int playsLeft = MiniGameController::SpendPlay(gameType);
    oneMorePlayBtnObj->setShown(playsLeft > 0);
    oneMorePlayCntTxt->show("local_event_need_craft_count", playsLeft);
    LogManager::SimpleEvent(traitsOf(gameType).started);
    _StartPlay();
}

bool MiniGameBaseUI::_IsPlaying() const {
    return _gameState == MiniGameState::Game && !UIManager::Instance().IsPopupOver(*this);
}

// Its result

MiniGameBaseUI::Grade MiniGameBaseUI::_GradeOf(int coins, int great, int perfect) {
    // With great at 5 and perfect at 8, 8 coins are Perfect, 5 to 7 Great, 1 to 4 Good and 0 a
    // Miss. The highest is tested first, so perfect must not be below great.
    return coins >= perfect ? Grade::Perfect : coins >= great ? Grade::Great : coins > 0 ? Grade::Good : Grade::Miss;
}

void MiniGameBaseUI::_ShowGrade(LocalFont& label, Grade grade) {
    // Both arrays are indexed by Grade and must keep its order, from Miss to Perfect.
    constexpr const char* words[] = {"local_minigame_miss", "local_minigame_good", "local_minigame_great",
                                     "local_minigame_perfect"};
    constexpr Color colors[] = {
        {0.82f, 0.84f, 0.9f, 1}, {0.66f, 0.92f, 0.62f, 1}, {0.6f, 0.86f, 1, 1}, {1, 0.85f, 0.36f, 1}};
    label.show(words[int(grade)]);
    label.get<Graphic>()->setColor(colors[int(grade)]);
}

void MiniGameBaseUI::_ShowResultPanel(int score, int coins, Grade grade, float delay) {
    // Only the first call in a play gets through, so its rewards are granted once.
    if (_gameState == MiniGameState::Result) return;
    _gameState = MiniGameState::Result;
    // Has to come before _RevealResult, which could otherwise be among the routines stopped.
    routines().stopAll(*this);
    _Win(coins > 0 ? itemReward(gameCoin, coins) : ConsolationOf(gameType));
    // Event materials come on top of the coins and in the same number: 4 coins also bring 4 of
    // each listed material. The consolation brings none.
    if (auto events = EventController::Instance(); events && coins > 0)
        for (const auto& material : events->GetEventPlayRewardMaterial(Event_Play_Reward_Type::MinigameReward))
            _Win(itemReward(material.Id(), coins, E_RewardType::EventMaterial));
    _resultScore = score;
    resultScoreTxt->showPlain("{0}", score);
    _ShowGrade(*resultText, grade);
    // Offered only after a play without coins, and only for games up to InTheDark in the enum's
    // order.
    resultRateBtn->setShown(coins == 0 && gameType <= MiniGame_Type::InTheDark);
    _SetResultPanel(true);
    LogManager::SimpleEvent(traitsOf(gameType).ended);
    _RevealResult(delay);
}

// Input stays blocked through the delay, so nothing can be tapped between the end of the play and
// its result. _OnResultShown runs when the panel is already shown, before the reveal starts.
Routine MiniGameBaseUI::_RevealResult(float delay) {
    Hold busy = blockInput();
    co_await gameSeconds(delay);
    _ShowOnly(resultPanel);
    _OnResultShown();
    revealResult(*this, "RewardShow");
}

// Called a second time after an ad, to show the added coins in the row and take the ad button
// away.
void MiniGameBaseUI::_SetResultPanel(bool adBtnOn) {
    rewardInfos->show(rewardList);
    adBtnObj->setShown(adBtnOn);
    adBtnText->showPlain("{0} +{1}", DefsFunc::GetRewardName(E_RewardType::Item, gameCoin), _GameData().ad_reward_rate);
}

/// The play is spent by now, so the player has the reward even if the game ends before the tap that collects it.
void MiniGameBaseUI::_Win(DefsValue::RewardInfo reward) {
    // Must come before the push, which moves the contents out of reward.
    grant(reward, {});
    rewardList.push_back(std::move(reward));
}

void MiniGameBaseUI::_CelebrateRewards() {
    // The icons are matched to rewardList by index, so the row must still show the list as
    // _SetResultPanel last gave it, with one child for each entry.
    const auto& icons = rewardInfos->object().children();
    for (size_t i = 0; i < rewardList.size(); i++)
        ClaimButton::celebrate(rewardList[i], icons[i]->transform().position());
    rewardList.clear();
}

Routine MiniGameBaseUI::OnClickGetReward() {
    if (IsBusy() || rewardList.empty()) co_return;
    Hold busy = blockInput();
    _CelebrateRewards();
    _OnLeaving();
    co_await gameSeconds(0.8);
    UIBase::Close();
}

Routine MiniGameBaseUI::OnClickGetRewardAfterAds() {
    if (IsBusy() || rewardList.empty()) co_return;
    Hold busy = blockInput();
    // Without a watched ad nothing is added and the button stays, so the player can try again or
    // simply collect.
    if (!co_await watchAd()) co_return;
    LogManager::SimpleEvent(traitsOf(gameType).adWatched);
    // The bonus is a fixed number from the game's row, whatever the play earned, and becomes an
    // entry of its own beside the first reward.
    _Win(itemReward(gameCoin, _GameData().ad_reward_rate));
    _SetResultPanel(false);
}

Routine MiniGameBaseUI::OnClickGameReStart() {
    if (IsBusy() || rewardList.empty()) co_return;
    Hold busy = blockInput();
    _CelebrateRewards();
    // Without this _ShowGamePanel would return at once. The new table is laid out while the result
    // panel is still to be hidden, but the play is not spent until the lead-in.
    _gameState = MiniGameState::Ready;
    _InfoInit();
    co_await play("RewardHide");
    co_await gameSeconds(1);
    _ShowGamePanel();
}

void MiniGameBaseUI::OnClickRateInfo() {
    if (IsBusy()) return;
    const GameTraits& game = traitsOf(gameType);
    // Fish has a fixed description, while the other games put the score of the last play into
    // theirs.
    UIManager::Instance().Show(
        E_UIType::GachaDropProbabilityUI,
        UI::UIParamGachaDropProbabilityData{.dataType = GachaDropProbabilityDataType::MiniGame,
                                            .title = Phrase("local_event_box_rate_title", Phrase(game.title)),
                                            .desc = gameType == MiniGame_Type::Fish
                                                        ? Phrase("local_event_box_rate_desc")
                                                        : Phrase("local_minigame_pudding_rate_desc", _resultScore),
                                            .itemIcon = Asset<Sprite>::find(game.icon),
                                            .itemGroupId = _GameData().id,
                                            .eventId = int(gameType)});
}
