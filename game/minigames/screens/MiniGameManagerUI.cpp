/*
 * Shows the lobby with two pages, the game cards and the steps of the coin pass, and opens the
 * chosen game. Opening renews the pass, fills the reward slots and starts on the games page. From
 * then on Execute keeps both up to date: a message about materials only sets _coinsChanged, and
 * the recount follows in the next Execute. OpenGame closes the lobby before it shows the game's
 * screen.
 */
#include "game/minigames/screens/MiniGameManagerUI.h"

#include "engine/ui/Layout.h"
#include "game/data/CSVDataManager.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/minigames/MiniGameController.h"
#include "game/minigames/screens/MiniGameInfoSlot.h"
#include "game/minigames/screens/MiniGameRewardSlot.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(MiniGameManagerUI)

void MiniGameManagerUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    CoinPass::renew(); // before the last coins are counted
    MiniGameController::Instance()->Init();
    RewardSlotInit();
    _CountDown();
    gamesTab->setOn(true);
    OnClickBottomBtn(0);
    Listen(eMESSAGE_CODE::MaterialChange, &MiniGameManagerUI::_OnMaterialChange);
}

/// Counting coins takes them out of the bag, which must not happen while the bag still tells of them.
void MiniGameManagerUI::_OnMaterialChange() { _coinsChanged = true; }

void MiniGameManagerUI::Execute(float fElapsed) {
    // The flag is cleared before the recount, so a change reported while RewardSlotInit runs is
    // kept for the next frame.
    if (std::exchange(_coinsChanged, false)) RewardSlotInit();
    if ((_fTimer += fElapsed) < 0.5f) return;
    _fTimer = 0;
    if (CoinPass::renew()) RewardSlotInit();
    if (gameListPanel->shown()) _ShowGames(); // plays may have come back
}

// Counts to the start of today plus one day and hands itself over as the handler, so that the next
// day gets a countdown of its own.
void MiniGameManagerUI::_CountDown() {
    totalResetRemainTimeTxt->countDownTo(
        GameTimer::Instance().StartCurrentDayTime() + GameTimer::ONE_DAY,
        {TimeStyle::Clock, "local_minigame_coin_reset_remain_time", {this, &MiniGameManagerUI::_CountDown}});
}

void MiniGameManagerUI::OnClickBottomBtn(int idx) {
    bool isList = idx == 0;
    topTitleTxt->show(isList ? "tutorial_total_minigame_title" : "local_minigame_reward_title");
    gameListPanel->setShown(isList);
    guideBtn->setShown(isList);
    passRewardPanel->setShown(!isList);
    isList ? _ShowGames() : _ScrollToUnclaimed();
    play(isList ? "ListShow" : "SelectShow");
}

void MiniGameManagerUI::OnClickGuidePopUpUI(int guideId) { openGuide(guideId); }

void MiniGameManagerUI::_ShowGames() {
    for (auto& card : gameListPanel->findAll<MiniGameInfoSlot>()) card->Init();
}

// The array follows the order of MiniGame_Type from Fish on: Fish gives index 0 and
// MiniGameFishUI, the next value index 1 and MiniGamePuddingUI. Input stays blocked through the
// wait, and without an answer the lobby stays open.
Routine MiniGameManagerUI::OpenGame(MiniGame_Type gameType) {
    constexpr std::array screens{E_UIType::MiniGameFishUI, E_UIType::MiniGamePuddingUI, E_UIType::MiniGameDarkUI,
                                 E_UIType::MiniGameCardMatchUI, E_UIType::MiniGameShootingStarUI};
    Hold busy = blockInput();
    if (!co_await serverAnswers()) co_return;
    // Somebody who is decorating by now has no pond and no pier to play at.
    if (GamePlayManager::Instance()->PlayMode() != GamePlayMode::Normal) co_return Close();
    Close();
    UIManager::Instance().Show(screens.at(size_t(gameType) - size_t(MiniGame_Type::Fish)));
}

void MiniGameManagerUI::RewardSlotInit() {
    // The last step has a slot of its own: with 10 rows steps is 9, the list shows indices 0 to 8
    // and lastPassRewardSlot gets 9.
    int steps = int(CSVDataManager::Instance().MiniGamePassRewardDatas().size()) - 1, total = CoinPass::total();
    lastPassRewardSlot->Init(steps);
    showSlots(*originPassRewardSlot, steps,
              [](Object& slot, int index) { slot.get<MiniGameRewardSlot>()->Init(index); });
    miniGameCoinTxt->setText(Phrase::count(total).text());
    totalSaleInfoTxt->show("local_minigame_total", total);
    remainRewardTimeTxt->countDownTo(LocalUserInfo::Instance()->MiniGame.endTime,
                                     {.key = "local_minigame_pass_remain_time"});
    // The bar hangs from the top: 3 of 9 steps put its lower anchor at 0.67. With all 10 rows
    // reached the value would be below 0, hence the max.
    passLineBarGaugeRectTr->transform().setAnchors(
        {0, std::max(0.f, 1 - float(CoinPass::reachedCount()) / float(steps))}, {1, 1});
    CoinPass::showAlarm();
}

void MiniGameManagerUI::_ScrollToUnclaimed() {
    const auto& steps = CSVDataManager::Instance().MiniGamePassRewardDatas();
    auto first = std::ranges::find_if(steps, [](const CoinPass::Step* step) { return !CoinPass::isClaimed(*step); });
    Layout::arrangeChanged();
    // Position 1 is the top: the sixth of 10 steps as the first unclaimed gives 0.5. If all are
    // claimed, the search ends at steps.end() and this gives 0, the bottom.
    passRewardScrollRect->setPosition({0, 1 - float(first - steps.begin()) / float(steps.size())});
}
