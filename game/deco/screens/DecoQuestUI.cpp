/*
 * Shows the chain of decorating quests: a gauge over all of them, rows for those done, current and
 * next, and the rewards of the later ones. The CustomizeQuestHandler holds the state, and _Refresh
 * redraws from it on opening, on quest messages and after a claim. Rewards are claimed from the
 * row of the current quest, or for the whole chain at the end, which opens a panel of its own. A
 * shortcut closes the screen and may first have to leave the decorating mode.
 */
#include "game/deco/screens/DecoQuestUI.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScrollView.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/QuestData.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/screens/DecoObjectPreviewerButton.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/items/InventoryController.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/quests/CustomizeQuestHandler.h"
#include "game/quests/DefsShortcut.h"
#include "game/quests/QuestController.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/quests/screens/QuestGauge.h"
#include "game/rewards/Rewards.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/widgets/RewardIcon.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DecoQuestUI)

static CustomizeQuestHandler& islandQuests() { return *QuestController::Instance()->CustomizeQuestHandler(); }

static DefsValue::RewardInfo rewardOfQuest(const DecoQuestElement& quest) {
    const CSVData::QuestData& row = quest.QuestData();
    return DefsFunc::CreateRewardInfo(row.reward_type, row.reward_id, row.reward_count);
}

static void fillRewardSlot(Object& slot, const DefsValue::RewardInfo& reward) {
    slot.get<RewardIcon>()->show(reward);
    // The preview button gets the same reward, so that its lens hides when no decoration belongs
    // to it.
    slot.find<DecoObjectPreviewerButton>()->SetReward(reward);
}

/// With its name, and with how happy a material makes or what a recipe that is known already pays.
static void fillTakenSlot(Object& slot, const DefsValue::RewardInfo& reward) {
    using enum DefsValue::E_RewardType;
    fillRewardSlot(slot.find<RewardIcon>()->object(), reward);
    const bool isItem = reward.RewardType == Item;
    const int id = reward.RewardId;
    // Names appear only for items and decorations; other types leave the text blank.
    slot.find("_nameText")
        ->get<LocalFont>()
        ->showPhrase(isItem || reward.RewardType == Deco ? DefsFunc::GetRewardName(reward.RewardType, id) : "");

    auto material = isItem ? CSVDataManager::Instance().GetMaterialData(id) : nullptr;
    auto recipe = isItem ? CSVDataManager::Instance().GetDecoRecipeData(id) : nullptr;
    const bool isKnown = recipe && InventoryController::Instance()->IsHaveItem(id);
    // The worth is shown for a material, or for a recipe the player already has. A recipe that is
    // new shows none.
    slot.find("worth")->setShown(material || isKnown);
    slot.find("worthIcon")
        ->get<Image>()
        ->setSprite(Asset<Sprite>::find(material ? "lobby/Icn_Short_happy" : "lobby/Money_gold"));
    LocalFont& worth = *slot.find("worthText")->get<LocalFont>();
    if (material) worth.showPlain("{0}", material->gain_happy_point);
    // The gold follows the player's current income: at 20 gold per second and a scale of 30 it
    // shows 600.
    if (isKnown)
        worth.showPlain("{0}", MoneyDataController::Instance()->GetGoldPerSecond() * recipe->duplicate_gold_scale);
}

// Both lists of the chain's rewards use this, and differ only in how a slot is filled.
static void showChainRewards(Object& first, void (&fill)(Object&, const DefsValue::RewardInfo&)) {
    const auto& rewards = islandQuests().GetRewardInfoList();
    showSlots(first, int(rewards.size()), [&](Object& slot, int index) { fill(slot, rewards[size_t(index)]); });
}

void DecoQuestUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _rewardUI->hide();
    showChainRewards(*_listReward, fillRewardSlot);
    using enum eMESSAGE_CODE;
    for (auto code : {DecoQuestClear, DecoQuestRewardComplete, DecoQuestAllClear, DecoQuestAllClearRewardComplete})
        Listen(code, &DecoQuestUI::_Refresh);
    // The order matters: the place of the current quest depends on the slot's height and the reach
    // of the scroll view, which are settled only once the rows are filled and arranged.
    _Refresh();
    Layout::arrangeChanged();
    quests->setOffset(_PlaceOfCurrent());
}

static bool isNext(const DecoQuestElement& quest) {
    const Ref<DecoQuestElement> current = islandQuests().CurrentQuestElement();
    // The next quest is found by its id alone, so the chain counts on consecutive ids: after 7
    // comes 8. Without a current quest there is no next one.
    return current && quest.QuestId() == current->QuestId() + 1;
}

Vec2 DecoQuestUI::_PlaceOfCurrent() const {
    // Each completed quest counts as one row height. With 3 done and rows of 120 this gives 360,
    // but if the list scrolls only to 300, it stops there.
    const float done = float(islandQuests().CompleteQuestCount()) * _originSlot->transform().size().y;
    return {0, std::min(done, quests->reach().y)};
}

void DecoQuestUI::_Refresh() {
    CustomizeQuestHandler& chain = islandQuests();
    const int done = chain.CompleteQuestCount(), all = chain.AllQuestCount();
    totalGauge->show(Phrase::plain("{0}/{1}", done, all), float(done) / float(all), chain.IsAllClear());
    const bool isTaken = chain.IsGetAllCompleteReward();
    // The button is visible but disabled until all quests are clear. Once the reward is taken, the
    // mark replaces it.
    allRewardBtn->setInteractable(chain.IsAllClear() && !isTaken);
    allRewardBtn->object().setShown(!isTaken);
    allDoneMark->setShown(isTaken);

    std::vector<const DecoQuestElement*> near, later;
    // With ids 1 to 10, the first three completed and 4 in progress, rows 1 to 5 are near, and 6
    // to 10 show only their rewards below.
    for (const auto& [id, quest] : chain.GetDicQuestElement())
        (quest.IsRewardComplete() || quest.IsProgress() || isNext(quest) ? near : later).push_back(&quest);
    showSlots(*_originSlot, int(near.size()), [&](Object& slot, int i) { _FillSlot(slot, *near[size_t(i)]); });
    // The whole block around the later rewards goes when there are none, not just its slots.
    _laterReward->parent()->parent()->setShown(!later.empty());
    showSlots(*_laterReward, int(later.size()),
              [&](Object& slot, int i) { fillRewardSlot(slot, rewardOfQuest(*later[size_t(i)])); });
}

void DecoQuestUI::_FillSlot(Object& slot, const DecoQuestElement& quest) {
    // The three states exclude each other, and a completed quest never counts as current even if
    // it still reports progress.
    const bool isDone = quest.IsRewardComplete(), isCurrent = !isDone && quest.IsProgress(),
               isLocked = !isDone && !isCurrent;
    slot.setName(isCurrent ? "current" : "quest");
    slot.get<Panel>()->setStyle(isCurrent ? "field-on" : "row");
    LocalFont& text = *slot.find("_tfQuestDesc")->get<LocalFont>();
    // A locked row can only be the one after the current quest, since _Refresh lists no other
    // unfinished ones. So there is a current quest here to name.
    if (isLocked)
        text.show("local_deco_quest_after", islandQuests().CurrentQuestElement()->QuestDesc());
    else
        text.showPhrase(quest.QuestDesc());
    slot.find("doneMark")->setShown(isDone);
    slot.find("lockMark")->setShown(isLocked);
    slot.find<QuestGauge>()->object().setShown(isCurrent);
    slot.find<QuestGauge>()->show(quest);

    Object &claim = *slot.find("rewardBtn"), &shortcut = *slot.find("shortcutBtn"), &promised = *slot.find("promised");
    // Only one of the claim button and the promised reward is visible, and neither once the quest
    // is done. The shortcut needs a current quest that isn't cleared and a type that has a
    // shortcut.
    const bool isEarned = isCurrent && quest.IsClearQuest();
    claim.setShown(isEarned);
    claim.get<ClaimButton>()->show(rewardOfQuest(quest));
    claim.get<ClaimButton>()->setReady(true);
    claim.get<Button>()->click.set({this, [this, &claim] { OnClickGetReward(claim); }});
    promised.setShown(!isDone && !isEarned);
    fillRewardSlot(promised, rewardOfQuest(quest));
    shortcut.setShown(isCurrent && !isEarned &&
                      DefsShortcut::IsShortCutQuest(quest.QuestType(), quest.QuestConditionId()));
    shortcut.get<Button>()->click.set({this, &DecoQuestUI::OnClickShorucut});
}

void DecoQuestUI::OnClickGetReward(const Object& button) {
    auto quest = islandQuests().CurrentQuestElement();
    // A tap that comes when no reward is waiting does nothing, such as one after the claim has
    // gone through.
    if (!quest || !quest->IsRewardWaiting()) return;
    // The celebration takes its place from the button before _Refresh fills the rows anew and may
    // hide it.
    ClaimButton::celebrate(rewardOfQuest(*quest), button.transform().position());
    islandQuests().GetQuestReward(false);
    _Refresh();
    // The claim can raise the number of completed quests, so the list glides on to the new place.
    quests->glideTo(_PlaceOfCurrent());
}

/// What is not done while decorating is done among the travelers.
void DecoQuestUI::OnClickShorucut() {
    using enum DefsQuest::E_QuestTermType;
    const DecoQuestElement& quest = *islandQuests().CurrentQuestElement();
    const auto term = quest.QuestType();
    // Type and condition are copied into the callback, so it needs neither this screen nor the
    // quest when it runs.
    Callback<void()> go = [term, condition = quest.QuestConditionId()] { DefsShortcut::ShorcutQuest(term, condition); };
    Close();
    const bool isDecorating = term == DecoPlacement || term == DecoMaking || term == GetDecoMakingCount ||
                              term == ApplyNewTheme || term == AssignDecoObject;
    // Decorating tasks go on directly, as does everything when the player isn't in the decorating
    // mode. Otherwise the shortcut is handed to ExitDecoMode.
    if (isDecorating || GamePlayManager::Instance()->PlayMode() != GamePlayMode::DecoObject) return go();
    DecoModeController::Instance()->ExitDecoMode(go);
}

void DecoQuestUI::OnClickGetAllReward() {
    // The reward of the chain needs all quests clear and can't be taken a second time.
    if (!islandQuests().IsAllClear() || islandQuests().IsGetAllCompleteReward()) return;
    showChainRewards(*takenRewards, fillTakenSlot); // before a new recipe counts as one that is known
    islandQuests().GetAllCompleteReward();
    _rewardUI->show();
    play(*_rewardUI, "CompleteShow");
}

bool DecoQuestUI::BackKey() {
    // While the panel of taken rewards is open, the back key closes only that, and the screen
    // stays.
    if (!_rewardUI->shown()) return UIBase::BackKey();
    OnClickCloseReward();
    return false;
}

void DecoQuestUI::OnClickQuestHelp() {
    constexpr int questGuide = 20;
    openGuide(questGuide);
}
