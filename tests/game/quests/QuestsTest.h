#pragma once

#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"
#include "game/social/SocialController.h"
#include "game/travelers/TravelerInviteController.h"
#include "tests/game/data/GivenRows.h"
#include "tests/game/items/ItemsTest.h"

/// A player who is logged in, with the first area at level 20. Tests give their rows, then start the quests.
class QuestsTest : public ItemsTest {
protected:
    using Term = DefsQuest::E_QuestTermType;

    QuestsTest() {
        world->add<TravelerInviteController>();
        world->add<SocialController>();
        wait(2);
    }

    /// Also after a restart.
    void start() {
        wait(2);
        quests().Init();
        quests().SyncData();
    }
    static QuestController& quests() { return *QuestController::Instance(); }
    static QuestHandler& chain() { return *quests().QuestHandler(); }
    static void report(Term term, int count = 1, int id = 0) { quests().UpdateQuest(term, count, id); }
    static bool isAlarm(E_AlarmType type) { return GamePlayManager::Instance()->GameAlarmController().IsAlarm(type); }
};
