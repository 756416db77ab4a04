#pragma once

#include "engine/fields/Found.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameRoutineUpdate.h"
#include "game/quests/BaseQuestHandler.h"

#include <array>

class AchievementHandler;
class BeginnerQuestHandler;
class CustomizeQuestHandler;
class EventQuestHandler;
class QuestHandler;
class TokenEventtHandler;
namespace Message {
struct MenuNoticeQuestComplete;
struct QuestStart;
} // namespace Message

/// Turns what the player does anywhere in the game into progress of every kind of quest.
class QuestController : public GameController<QuestController>, public IGameRoutineUpdate {
public:
    FIELDS(QuestController)

    void Init() override;
    void SyncData() override;
    void Execute(float fElapsed) override;

    /// Reports `nCount` units of progress; `nId` is 0 for terms without one.
    void UpdateQuest(DefsQuest::E_QuestTermType eQuestType, int nCount, int nId);
    void UpdateQuest(DefsQuest::E_QuestTermType eQuestType, int nId) { UpdateQuest(eQuestType, 1, nId); }

    // None before Init.
    Found<class QuestHandler> QuestHandler() const;
    Found<AchievementHandler> AchivementHandler() const;
    Found<class CustomizeQuestHandler> CustomizeQuestHandler() const;
    Found<class TokenEventtHandler> TokenEventtHandler() const;
    // Made when they are first asked for. Their owners call Init whenever their quests have changed.
    Found<class EventQuestHandler> EventQuestHandler();
    Found<class BeginnerQuestHandler> BeginnerQuestHandler();

private:
    /// In the order in which they hear of a report.
    enum E_HandlerType { Quest, Achievement, BaseCampQuest, EventQuest, DecoQuest, BeginnerQuest, TokenEvent, Max };

    void onStart() override;
    template <class Handler> Found<Handler> _Handler(E_HandlerType slot) const;
    void _OnQuestStart(const Message::QuestStart& started);
    void _OnQuestComplete(const Message::MenuNoticeQuestComplete& completed);

    std::array<std::unique_ptr<BaseQuestHandler>, Max> _listQuestHandler;
    bool _isCheckGamePlayTime = false;
    double _playTimeChecker = 0; ///< seconds since the last minute was reported
    MessageListeners _messages;
};
