/*
 * Gives event quests that ask for gold, hearts or a material a count of what the player holds,
 * read afresh by _CheckCount, while other terms keep the counting of QuestElement. Gold and hearts
 * use a second pair of numbers, held as BigInteger, so methods that compare or report progress
 * branch on IsBig first. GetRewardQuest ends the path by taking what was asked for.
 */
#include "game/quests/EventQuestElement.h"

#include "game/data/rules/Icons.h"
#include "game/economy/MoneyDataController.h"
#include "game/items/InventoryController.h"

bool EventQuestElement::IsBig() const {
    return QuestType() == E_QuestTermType::NeedGoldScale || QuestType() == E_QuestTermType::NeedHeartScale;
}

void EventQuestElement::InitEventQuestElement(const BigInteger& bigIntMaxCount) {
    _CheckCount();
    // A saved target of 0 or less counts as not set, and BigIntMaxCount then works it out on first
    // read.
    _bigIntMaxCount = bigIntMaxCount;
}

void EventQuestElement::_CheckCount() {
    switch (QuestType()) {
    case E_QuestTermType::NeedGoldScale: _bigIntCount = MoneyDataController::Instance()->GetTotalGold(); break;
    case E_QuestTermType::NeedHeartScale: _bigIntCount = MoneyDataController::Instance()->GetTotalHeart(); break;
    case E_QuestTermType::NeedMaterial:
        _count = InventoryController::Instance()->GetItemCount(QuestConditionId());
        break;
    default: QuestElement::_CheckCount();
    }
}

const BigInteger& EventQuestElement::BigIntMaxCount() const {
    if (IsBig() && _bigIntMaxCount <= 0) {
        const MoneyDataController& money = *MoneyDataController::Instance();
        bool isGold = QuestType() == E_QuestTermType::NeedGoldScale;
        // MaxCount acts as a multiplier of production: 50 gold per second and a MaxCount of 600
        // make a target of 30000. Once positive it is kept, so later growth in production does not
        // move the target.
        _bigIntMaxCount = (isGold ? money.GetGoldPerSecond() : money.GetBaseHeartProduct()) * MaxCount();
    }
    return _bigIntMaxCount;
}

bool EventQuestElement::IsClearQuest() const {
    return IsBig() ? _bigIntCount >= BigIntMaxCount() : QuestElement::IsClearQuest();
}

float EventQuestElement::GetQuestRate() const {
    if (!IsBig()) return QuestElement::GetQuestRate();
    return 1 - float(BigIntCount().toDouble() / std::max(BigIntMaxCount().toDouble(), 1.));
}

bool EventQuestElement::UpdateQuest(int nAddCount, int id, bool notiOn) {
    if (!IsBig()) return QuestElement::UpdateQuest(nAddCount, id, notiOn);
    if (IsClearQuest() && IsRewardComplete()) return false;
    BigInteger before = _bigIntCount;
    // The reported amount is ignored for gold and hearts; the held total is read again instead,
    // and true is returned even if it did not change.
    _CheckCount();
    _Tell(notiOn && _bigIntCount != before);
    return true;
}

void EventQuestElement::_NotiQuestClear(int preCount) {
    if (!IsBig() || _bigIntCount <= BigIntMaxCount()) QuestElement::_NotiQuestClear(preCount);
}

void EventQuestElement::GetRewardQuest() {
    QuestElement::GetRewardQuest();
    switch (QuestType()) {
    // BigIntCount is capped at the target, so with 800 counted against a target of 500 only 500 is
    // taken.
    case E_QuestTermType::NeedGoldScale: return MoneyDataController::Instance()->UseGold(BigIntCount(), true);
    case E_QuestTermType::NeedHeartScale: return MoneyDataController::Instance()->UseHeart(BigIntCount(), true);
    case E_QuestTermType::NeedMaterial:
        return InventoryController::Instance()->RemoveMaterialItem(QuestConditionId(), MaxCount());
    default: return;
    }
}

Asset<Sprite> EventQuestElement::GetQuestIcon() const {
    switch (QuestType()) {
    case E_QuestTermType::NeedGoldScale: return DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Gold, 0);
    case E_QuestTermType::NeedHeartScale: return DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Heart, 0);
    case E_QuestTermType::NeedMaterial: {
        auto material = InventoryController::Instance()->GetMaterialItem(QuestConditionId());
        return material ? material->GetIcon() : Asset<Sprite>();
    }
    default: return QuestElement::GetQuestIcon();
    }
}
