#pragma once

#include "engine/math/BigInteger.h"
#include "engine/object/Event.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"
#include "game/state/records/DailyRecords.h"
#include "game/state/records/ItemRecords.h"

namespace CSVData {
struct TravelerQuestConditionData;
}

/// One thing that a traveler asks for. It follows what the player has of it.
class DailyRequestQuestElement : public Mortal {
public:
    /// Makes it of a row's cells: a random decoration is drawn, gold and hearts are reckoned from production.
    DailyRequestQuestElement(int slotId, E_TravelerQuestType type, int id, int amount);
    /// Takes it up as it was saved.
    DailyRequestQuestElement(int slotId, const CSVData::TravelerQuestConditionData& row,
                             const DataObject::LocalDailyRequestQuestCondtionData& saved);

    Event<> onUpdate; ///< what the player has of it may have changed

    int SlotId() const { return _slotId; }
    E_TravelerQuestType QuestType() const { return _questType; }
    bool IsDeco() const;
    bool IsMoney() const;
    int NeedItemId() const { return _need_item_id; }
    int NeedItemAmount() const { return _need_item_amount; }
    const BigInteger& NeedMoneyAmount() const { return _need_money_amount; }

    int CurrentItemCount() const;
    BigInteger CurrentMoney() const; ///< as the counters show it
    bool IsFillQuestCount() const;

    DataObject::LocalDailyRequestQuestCondtionData Saved() const;
    DataObject::LogUseItemData GetQuestConditionItemInfo() const;
    /// Takes it from the player. It asks for nothing after that.
    void RemoveQuestConditionItem();
    void Remove();

private:
    BigInteger _Production() const;
    void _Listen();
    void _OnCountChange(int id);

    int _slotId;
    E_TravelerQuestType _questType;
    int _need_item_id, _need_item_amount = 0;
    BigInteger _need_money_amount;
    int _count = 0; ///< that the player had when it last changed
    MessageListeners _messages;
};
