#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Found.h"
#include "engine/object/Event.h"
#include "engine/render/Sprite.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/framework/localization/Phrase.h"

namespace CSVData {
struct QuestDataInfo;
}

/// How far one quest has come. Handlers set the same element up again for the next quest, so that whoever listens to
/// it goes on doing so.
class QuestElement : public Mortal {
public:
    using E_QuestTermType = DefsQuest::E_QuestTermType;

    Event<> onUpdate;        ///< a report was accepted
    Event<> onClearQuest;    ///< and the target is reached
    bool IsMaxLevel = false; ///< it is about an area beyond the last one

    void Init(int questId, int count, int maxCount, E_QuestTermType questType, int conditionId, bool bRewardComplete);
    /// Whether the report was accepted. `notiOn` tells the lobby.
    virtual bool UpdateQuest(int nAddCount, int id, bool notiOn);
    /// Takes a report that may be of another term, and shows notices.
    bool UpdateQuest(E_QuestTermType questType, int nAddCount, int id) {
        return questType == _questType && UpdateQuest(nAddCount, id, true);
    }
    /// Only marks the reward as given: whoever owns the quest gives it.
    virtual void GetRewardQuest() { _isRewardComplete = true; }

    int QuestId() const { return _questId; }
    E_QuestTermType QuestType() const { return _questType; }
    int QuestConditionId() const { return _conditionId; }
    int Count() const { return std::min(_count, _maxCount); }
    int MaxCount() const { return _maxCount; }
    virtual float GetQuestRate() const; ///< the part that is still missing
    virtual bool IsClearQuest() const { return _count >= _maxCount; }
    bool IsRewardComplete() const { return _isRewardComplete; }
    bool IsRewardWaiting() const { return IsClearQuest() && !_isRewardComplete; }
    bool AwaitsPlayTime() const { return _questType == E_QuestTermType::OnGamePlay && !IsClearQuest(); }

    Phrase QuestName() const;
    Phrase QuestDesc() const;
    /// Cut to the length of a notice.
    Phrase ShortDesc() const;
    virtual Asset<Sprite> GetQuestIcon() const;
    int QuestLinkedGuideId() const; ///< 0 or less: none

protected:
    /// Reads a state term back from the game.
    virtual void _CheckCount();
    virtual void _NotiQuestClear(int preCount);
    virtual void _NotiQuestComplete();
    /// What follows on a report that was accepted.
    void _Tell(bool isNews);

    int _count = 0; ///< may pass the target

private:
    Phrase _Text(const std::string& key, bool isCondition) const;

    int _questId = 0, _maxCount = 0;
    E_QuestTermType _questType{};
    int _conditionId = 0;
    bool _isRewardComplete = false;
    Found<CSVData::QuestDataInfo> _infoData;
};
