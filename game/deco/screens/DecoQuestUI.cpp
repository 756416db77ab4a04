#include "game/deco/screens/DecoQuestUI.h"

#include "engine/ui/Button.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScrollView.h"
#include "game/data/tables/QuestData.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/screens/DecoObjectPreviewerButton.h"
#include "game/framework/localization/LocalFont.h"
#include "game/quests/CustomizeQuestHandler.h"
#include "game/quests/DefsShortcut.h"
#include "game/quests/QuestController.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/quests/screens/QuestGauge.h"
#include "game/rewards/Rewards.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/widgets/RewardIcon.h"
#include "game/ui/widgets/RewardRow.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DecoQuestUI)

static CustomizeQuestHandler& islandQuests() { return *QuestController::Instance()->CustomizeQuestHandler(); }

static DefsValue::RewardInfo rewardOfQuest(const DecoQuestElement& quest) {
    const CSVData::QuestData& row = quest.QuestData();
    return DefsFunc::CreateRewardInfo(row.reward_type, row.reward_id, row.reward_count);
}

void DecoQuestUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _rewardUI->hide();
    _listReward->show(islandQuests().GetRewardInfoList());
    using enum eMESSAGE_CODE;
    for (auto code : {DecoQuestClear, DecoQuestRewardComplete, DecoQuestAllClear, DecoQuestAllClearRewardComplete})
        Listen(code, &DecoQuestUI::_Refresh);
    _Refresh();
    Layout::arrangeChanged();
    const float done = float(islandQuests().CompleteQuestCount()) * _originSlot->transform().size().y;
    quests->setOffset({0, std::min(done, quests->reach().y)});
}

void DecoQuestUI::_Refresh() {
    CustomizeQuestHandler& chain = islandQuests();
    const int done = chain.CompleteQuestCount(), all = chain.AllQuestCount();
    totalGauge->show(Phrase::plain("{0}/{1}", done, all), float(done) / float(all), chain.IsAllClear());
    allRewardBtn->setInteractable(chain.IsAllClear() && !chain.IsGetAllCompleteReward());
    auto next = chain.GetDicQuestElement().begin();
    showSlots(*_originSlot, all, [&](Object& slot, int) { _FillSlot(slot, next++->second); });
}

void DecoQuestUI::_FillSlot(Object& slot, const DecoQuestElement& quest) {
    const Ref<DecoQuestElement> current = islandQuests().CurrentQuestElement();
    const bool isDone = quest.IsRewardComplete(), isCurrent = !isDone && quest.IsProgress(),
               isLocked = !isDone && !isCurrent;
    slot.setName(isCurrent ? "current" : "quest");
    slot.get<Panel>()->setStyle(isCurrent ? "field-on" : "row");
    LocalFont& text = *slot.find("_tfQuestDesc")->get<LocalFont>();
    if (!isLocked)
        text.showPlain(quest.QuestDesc());
    else if (current && quest.QuestId() == current->QuestId() + 1)
        text.show("local_deco_quest_after", current->QuestDesc());
    else
        text.showPlain("???");
    slot.find("doneMark")->setShown(isDone);
    slot.find("lockMark")->setShown(isLocked);
    slot.find<QuestGauge>()->object().setShown(isCurrent);
    slot.find<QuestGauge>()->show(quest);

    Object &claim = *slot.find("rewardBtn"), &shortcut = *slot.find("shortcutBtn"), &promised = *slot.find("promised");
    const bool isEarned = isCurrent && quest.IsClearQuest();
    claim.setShown(isEarned);
    claim.get<ClaimButton>()->show(rewardOfQuest(quest));
    claim.get<ClaimButton>()->setReady(true);
    claim.get<Button>()->click.set({this, [this, &claim] { OnClickGetReward(claim); }});
    promised.setShown(!isDone && !isEarned);
    promised.get<RewardIcon>()->show(rewardOfQuest(quest));
    promised.find<DecoObjectPreviewerButton>()->SetReward(rewardOfQuest(quest));
    shortcut.setShown(isCurrent && !isEarned &&
                      DefsShortcut::IsShortCutQuest(quest.QuestType(), quest.QuestConditionId()));
    shortcut.get<Button>()->click.set({this, &DecoQuestUI::OnClickShorucut});
}

void DecoQuestUI::OnClickGetReward(const Object& button) {
    auto quest = islandQuests().CurrentQuestElement();
    if (!quest || !quest->IsRewardWaiting()) return;
    ClaimButton::celebrate(rewardOfQuest(*quest), button.transform().position());
    islandQuests().GetQuestReward(false);
    _Refresh();
}

/// What is not done while decorating is done among the travelers.
void DecoQuestUI::OnClickShorucut() {
    using enum DefsQuest::E_QuestTermType;
    const DecoQuestElement& quest = *islandQuests().CurrentQuestElement();
    const auto term = quest.QuestType();
    Callback<void()> go = [term, condition = quest.QuestConditionId()] { DefsShortcut::ShorcutQuest(term, condition); };
    Close();
    const bool isDecorating = term == DecoPlacement || term == DecoMaking || term == GetDecoMakingCount ||
                              term == ApplyNewTheme || term == AssignDecoObject;
    if (isDecorating || GamePlayManager::Instance()->PlayMode() != GamePlayMode::DecoObject) return go();
    DecoModeController::Instance()->ExitDecoMode(go);
}

void DecoQuestUI::OnClickGetAllReward() {
    if (!islandQuests().IsAllClear() || islandQuests().IsGetAllCompleteReward()) return;
    islandQuests().GetAllCompleteReward();
    _rewardUI->show();
    takenRewards->show(islandQuests().GetRewardInfoList());
    play(*_rewardUI, "CompleteShow");
}

bool DecoQuestUI::BackKey() {
    if (!_rewardUI->shown()) return UIBase::BackKey();
    OnClickCloseReward();
    return false;
}

void DecoQuestUI::OnClickQuestHelp() {
    constexpr int questGuide = 20, lessonWithoutHelp = 13;
    const UIManager& screens = UIManager::Instance();
    if (screens.IsTutorialOn && screens.tutorialUI->GetCurrrentTutorialId() == lessonWithoutHelp) return;
    UIManager::Instance().Show(E_UIType::GuidePopUpUI, UI::UIParamGuideData{.guideId = questGuide});
}
