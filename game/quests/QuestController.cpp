/*
 * Fans each progress report out to the quest handlers, in the order of their slots. Init creates
 * four handlers, SyncData lets those present load their quests, and the event and beginner
 * handlers join when first asked for. It also makes reports of its own: while a quest waits for
 * play time, Execute adds up seconds and sends an OnGamePlay report per minute, which the quest
 * start and complete messages switch on and off.
 */
#include "game/quests/QuestController.h"

#include "game/framework/messages/MenuMessages.h"
#include "game/quests/AchievementHandler.h"
#include "game/quests/CustomizeQuestHandler.h"
#include "game/quests/EventQuestHandler.h"
#include "game/quests/QuestHandler.h"
#include "game/quests/TokenEventtHandler.h"
#include "game/quests/beginner/BeginnerQuestHandler.h"

COMPONENT(QuestController)

using DefsQuest::E_QuestTermType;

void QuestController::onStart() {
    GameController::onStart();
    _messages.Listen(this, &QuestController::_OnQuestStart);
    _messages.Listen(this, &QuestController::_OnQuestComplete);
}

void QuestController::Init() {
    // EventQuest and BeginnerQuest are made on demand and BaseCampQuest is not filled here, so
    // loops over the slots must skip null.
    _listQuestHandler[Quest] = std::make_unique<::QuestHandler>();
    _listQuestHandler[Achievement] = std::make_unique<AchievementHandler>();
    _listQuestHandler[DecoQuest] = std::make_unique<::CustomizeQuestHandler>();
    _listQuestHandler[TokenEvent] = std::make_unique<::TokenEventtHandler>();
}

void QuestController::SyncData() {
    for (auto& handler : _listQuestHandler)
        if (handler) handler->Init();
}

void QuestController::UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) {
    for (auto& handler : _listQuestHandler)
        if (handler) handler->UpdateQuest(eQuestType, nCount, nId);
}

// The handlers

template <class Handler> Found<Handler> QuestController::_Handler(E_HandlerType slot) const {
    // The cast is unchecked: the slot must hold exactly the type asked for.
    return static_cast<Handler*>(_listQuestHandler[slot].get());
}

// The leading :: names the class, because inside QuestController the plain name means this method.
Found<QuestHandler> QuestController::QuestHandler() const { return _Handler<::QuestHandler>(Quest); }
Found<AchievementHandler> QuestController::AchivementHandler() const {
    return _Handler<AchievementHandler>(Achievement);
}
Found<CustomizeQuestHandler> QuestController::CustomizeQuestHandler() const {
    return _Handler<::CustomizeQuestHandler>(DecoQuest);
}
Found<TokenEventtHandler> QuestController::TokenEventtHandler() const {
    return _Handler<::TokenEventtHandler>(TokenEvent);
}

Found<EventQuestHandler> QuestController::EventQuestHandler() {
    if (!_listQuestHandler[EventQuest]) _listQuestHandler[EventQuest] = std::make_unique<::EventQuestHandler>();
    return _Handler<::EventQuestHandler>(EventQuest);
}
Found<BeginnerQuestHandler> QuestController::BeginnerQuestHandler() {
    if (!_listQuestHandler[BeginnerQuest])
        _listQuestHandler[BeginnerQuest] = std::make_unique<::BeginnerQuestHandler>();
    return _Handler<::BeginnerQuestHandler>(BeginnerQuest);
}

// Time that is played

void QuestController::_OnQuestStart(const Message::QuestStart& started) {
    if (started.questType != E_QuestTermType::OnGamePlay) return;
    // A newly started quest resets the clock, so seconds already gathered towards the next minute
    // are dropped.
    _isCheckGamePlayTime = true;
    _playTimeChecker = 0;
}

/// The handlers are asked: a clear quest says so again with each further minute, and some kinds never do.
void QuestController::_OnQuestComplete(const Message::MenuNoticeQuestComplete& completed) {
    if (completed.questType != E_QuestTermType::OnGamePlay) return;
    _isCheckGamePlayTime =
        std::ranges::any_of(_listQuestHandler, [](auto& handler) { return handler && handler->AwaitsPlayTime(); });
}

void QuestController::Execute(float fElapsed) {
    constexpr double minute = 60;
    // Time is added only while the flag is set. At 59.9 seconds a frame of 0.2 gives 60.1: one
    // minute is reported and the extra 0.1 is dropped.
    if (!_isCheckGamePlayTime || (_playTimeChecker += fElapsed) < minute) return;
    _playTimeChecker = 0;
    UpdateQuest(E_QuestTermType::OnGamePlay, 1, 0);
}
