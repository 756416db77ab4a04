/*
 * Shows the series twice, as a list of rows and as a way of stones with a character on it.
 * OnOpenStart builds both from the controller's list and listens to its onUpdate until
 * OnCloseStart. An update refills the rows, and when the number of rewarded steps has changed, the
 * character hops and both views follow. That number, _reached, ties them together: stone 0 is the
 * start, and stone n belongs to row n - 1.
 */
#include "game/quests/beginner/screens/BeginnerQuestUI.h"

#include "engine/motion/Motion.h"
#include "engine/ui/Layout.h"
#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/BeginnerQuestTipData.h"
#include "game/framework/sound/SoundManager.h"
#include "game/lobby/TopUI.h"
#include "game/quests/beginner/BeginnerQuestController.h"
#include "game/quests/beginner/screens/BeginnerQuestRewardStep.h"
#include "game/quests/beginner/screens/BeginnerQuestSlot.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(BeginnerQuestUI)

/// Empty for a player who has left it behind.
static std::deque<BeginnerQuestElement>& series() {
    static std::deque<BeginnerQuestElement> none;
    auto controller = BeginnerQuestController::Instance();
    return controller ? controller->beginnerQuestList : none;
}
// Steps are claimed in order, so this count is also the index of the first row still to be
// claimed.
static int stepsTaken() { return int(std::ranges::count_if(series(), &QuestElement::IsRewardComplete)); }

static void showMoneyBar(bool show) {
    if (auto bar = UIManager::Instance().topUI) bar->SetOnlyMoneyEffect(show);
}

void BeginnerQuestUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    showMoneyBar(false);
    tipMessageTxt->show(drawEvenly(CSVDataManager::Instance().BeginnerQuestTipDatas())->local_key);
    _reached = stepsTaken();
    _ShowSteps();
    quests->show(int(series().size()), {this, &BeginnerQuestUI::_FillRow});
    // When all are claimed, _reached equals the number of rows and there is none to go to.
    if (_reached < quests->count()) quests->goTo(_reached, true);
    if (auto controller = BeginnerQuestController::Instance()) {
        // Removed before it is added, so that opening twice without a close does not leave two
        // listeners.
        controller->onUpdate.remove(this, &BeginnerQuestUI::UpdateBeginnerQuest);
        controller->onUpdate.add(this, &BeginnerQuestUI::UpdateBeginnerQuest);
    }
}

void BeginnerQuestUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    showMoneyBar(true);
    if (auto controller = BeginnerQuestController::Instance())
        controller->onUpdate.remove(this, &BeginnerQuestUI::UpdateBeginnerQuest);
}

void BeginnerQuestUI::_FillRow(Object& row, int index) {
    if (index < int(series().size())) row.get<BeginnerQuestSlot>()->Init(series()[size_t(index)], index + 1);
}

void BeginnerQuestUI::_ShowSteps() {
    // One stone more than there are quests: ten quests make stones 0 to 10. Stone 0 has no reward
    // and counts as reached from the start.
    showSlots(*step, int(series().size()) + 1, [this](Object& stone, int number) {
        DefsValue::RewardInfo reward = number > 0 ? series()[size_t(number - 1)].Reward() : DefsValue::RewardInfo();
        stone.get<BeginnerQuestRewardStep>()->Init(number <= _reached, number,
                                                   DefsFunc::GetRewardIcon(reward.RewardType, reward.RewardId),
                                                   reward.RewardType == DefsValue::E_RewardType::Recipe);
    });
    // The stones need their places before the offset and the character's position are read from
    // them.
    Layout::arrangeChanged();
    way->setOffset(_OffsetOf(_reached));
    // A hop still under way would carry the character off the stone it is set on.
    killMotions(rewardCharacter);
    rewardCharacter->transform().setPosition(_Step(_reached).transform().position());
}

Object& BeginnerQuestUI::_Step(int number) const { return *step->parent()->children().at(size_t(number)); }

/// One step that lies behind stays in view.
Vec2 BeginnerQuestUI::_OffsetOf(int number) const {
    // With stones 100 wide, a character on stone 3 gives an offset of 200, so stone 2 is the first
    // in view. Stones 0 and 1 both give 0, and the end of the way is the limit.
    return {std::min(float(std::max(number - 1, 0)) * step->transform().size().x, way->reach().x), 0};
}

void BeginnerQuestUI::UpdateBeginnerQuest() {
    quests->refresh();
    // onUpdate also comes for mere counts, which leave the number as it was and move nobody.
    const int before = std::exchange(_reached, stepsTaken());
    if (_reached != before) _MoveCharacter();
}

Routine BeginnerQuestUI::_MoveCharacter() {
    Hold busy = blockInput();
    // _reached is the new number already, so this is the stone on which the character lands.
    _Step(_reached).get<BeginnerQuestRewardStep>()->ShowGetRewardAni();
    playSound(boardCharacterMoveSound);
    Vec2 from = rewardCharacter->transform().anchoredPosition();
    jump(rewardCharacter, {from.x + step->transform().size().x, from.y, 0}, oneMoveJumpH, oneMoveTime);
    way->glideTo(_OffsetOf(_reached));
    if (_reached < quests->count())
        quests->goTo(_reached);
    else
        toast("local_beginner_quest_all_clear");
    // Input stays blocked until the routine ends, 0.7 seconds with the default times.
    co_await gameSeconds(oneMoveTime + oneMoveWaitTime);
}
