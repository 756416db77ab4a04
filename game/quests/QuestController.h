#pragma once

#include "game/data/Enumerations.h"
#include "game/framework/loop/GameController.h"

/// Turns what the player does anywhere in the game into progress of every kind of quest.
class QuestController : public GameController<QuestController> {
public:
    FIELDS(QuestController)

    /// Reports `nCount` units of progress; `nId` is 0 for terms without one.
    void UpdateQuest(DefsQuest::E_QuestTermType eQuestType, int nCount, int nId);
    void UpdateQuest(DefsQuest::E_QuestTermType eQuestType, int nId) { UpdateQuest(eQuestType, 1, nId); }
    /// The token event has been set up: its missions begin to count.
    void InitTokenEventHandler() {} // unbuilt
};
