#pragma once

#include "engine/math/BigInteger.h"
#include "game/quests/QuestElement.h"

/// A quest of an event. It can be switched off, and may ask for gold, hearts or a material: then it counts what the
/// player holds, and takes that with the reward.
class EventQuestElement : public QuestElement {
public:
    int eventId = 0;
    bool isOn = false;

    /// Called after Init, with a target of gold or hearts that was saved.
    void InitEventQuestElement(const BigInteger& bigIntMaxCount);
    using QuestElement::UpdateQuest;
    bool UpdateQuest(int nAddCount, int id, bool notiOn) override;
    bool IsClearQuest() const override;
    float GetQuestRate() const override;
    void GetRewardQuest() override;
    Asset<Sprite> GetQuestIcon() const override;

    /// Whether it is about gold or hearts, and so counts with the two below.
    bool IsBig() const;
    BigInteger BigIntCount() const { return std::min(_bigIntCount, BigIntMaxCount()); }
    /// Fixed by what is produced when it is first read.
    const BigInteger& BigIntMaxCount() const;

private:
    void _CheckCount() override;
    void _NotiQuestClear(int preCount) override;

    BigInteger _bigIntCount;
    mutable BigInteger _bigIntMaxCount = -1;
};
