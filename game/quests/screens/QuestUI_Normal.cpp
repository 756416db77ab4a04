/*
 * Follows the current main quest and redraws its card on the element's updates and on two
 * messages. InitQuestInfo and RemoveQuestInfo form a pair around that, and _Refresh chooses what
 * the card shows: that all is done, a quest to claim, or one under way with its offer to skip.
 * Claiming and skipping both celebrate first and then hand over to the QuestHandler.
 */
#include "game/quests/screens/QuestUI_Normal.h"

#include "game/data/tables/QuestData.h"
#include "game/quests/DefsShortcut.h"
#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/quests/screens/QuestGauge.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/Words.h"
#include "game/ui/popups/CommonShowHideUI.h"
#include "game/ui/widgets/RewardIcon.h"

COMPONENT(QuestUI_Normal)

static QuestHandler& mainQuests() { return *QuestController::Instance()->QuestHandler(); }
// Worked out on each use, so confirming checks the amount due then, not the one last drawn.
static Price skipPrice() { return {DefsValue::E_MoneyType::Dia, mainQuests().NeedDia()}; }

void QuestUI_Normal::InitQuestInfo() {
    // Without this, a second call with no close between would subscribe twice.
    RemoveQuestInfo();
    _questElement = mainQuests().GetQuest();
    if (_questElement) _questElement->onUpdate.add(this, &QuestUI_Normal::_Refresh);
    _messages.Listen(eMESSAGE_CODE::MenuNoticeQuestRewardComplete, this, &QuestUI_Normal::_Refresh);
    _messages.Listen(eMESSAGE_CODE::PhotoMissionActive, this, &QuestUI_Normal::_Refresh);
    _Refresh();
}

void QuestUI_Normal::RemoveQuestInfo() {
    if (_questElement) _questElement->onUpdate.remove(this, &QuestUI_Normal::_Refresh);
    _questElement = nullptr;
    _messages.StopListening();
    skipPopup->object().hide();
}

void QuestUI_Normal::_Refresh() {
    // _questElement may be null only while IsAllDone is true, since the second test is then not
    // reached.
    bool isAllDone = mainQuests().IsAllDone() || _questElement->IsMaxLevel;
    allDone->setShown(isAllDone);
    progress->setShown(!isAllDone);
    if (isAllDone) return;

    const QuestElement& quest = *_questElement;
    bool isClear = quest.IsClearQuest();
    questIcon->setSprite(quest.GetQuestIcon());
    numberTxt->show("local_quest_number", quest.QuestId());
    descTxt->showPhrase(quest.QuestDesc());
    gauge->show(quest);
    rewardBtn->show(mainQuests().QuestData()->Reward());
    rewardBtn->setReady(isClear);
    helpBtn->setShown(quest.QuestLinkedGuideId() > 0);
    shortcutBtn->setShown(!isClear && DefsShortcut::IsShortCutQuest(quest.QuestType(), quest.QuestConditionId()));
    hurry->setShown(!isClear);
    // A quest cleared while the question is open leaves nothing to skip, so the question goes
    // away.
    isClear ? skipPopup->object().hide() : _ShowSkip();
}

void QuestUI_Normal::_ShowSkip() {
    skipBtn->object().setShown(mainQuests().IsAbleDiaClear());
    unskippableTxt->setShown(!mainQuests().IsAbleDiaClear());
    skipBtn->show(skipPrice());
    confirmSkipBtn->show(skipPrice());
    skipReward->show(mainQuests().QuestData()->Reward());
}

void QuestUI_Normal::TakeReward() {
    if (!_questElement || !_questElement->IsRewardWaiting()) return;
    // The reward comes from the current QuestData, so it is read before GetQuestReward can change
    // which quest that is.
    ClaimButton::celebrate(mainQuests().QuestData()->Reward(), rewardBtn->transform().position());
    mainQuests().GetQuestReward(false);
    play(*progress, "Next");
}

// Skipping

void QuestUI_Normal::OnClickSkip() {
    if (mainQuests().IsAbleDiaClear()) skipPopup->Open();
}

bool QuestUI_Normal::CloseSkip() { return skipPopup->Close(); }

void QuestUI_Normal::OnClickForceDiaClear() {
    // Close is false when the question is not open, so a second tap does not pay again. The
    // question also goes when the money is short.
    if (!skipPopup->Close() || !canPayOrTell(skipPrice())) return;
    ClaimButton::celebrate(mainQuests().QuestData()->Reward(), rewardBtn->transform().position());
    mainQuests().ForceDiaClear();
}
