#pragma once

#include "engine/fields/Found.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

struct CurrentEventInfo;
enum class Event_GameState : int;

/// What is kept of the game of falling stars, and what the caught ones bring. The screen saves after its steps.
class ShootingStarRules {
public:
    static int GetCanRestartShootingStarGameCount(int eventId); ///< free plays that are left today
    static bool _IsCanFreeShootingStarGame(const CurrentEventInfo& eventInfo);

    /// An ad brings one more life.
    static void DoStartShootingStarGame(int eventId, bool adStart);
    static void DoEndShootingStarGame(int eventId);
    static void UpdateShootingStarGameState(int eventId, Event_GameState gameState);

    /// Gives or takes the main material, in an event of any game.
    static void UpdateShootingStarGamePoint(int eventId, int materialCount);
    static void UpdateShootingStarGameScore(int eventId, int addScore) { change(eventId, Score, addScore); }
    static void UpdateShootingStarItemCount(int eventId, int addItemCnt) { change(eventId, Items, addItemCnt); }
    static int UpdateShootingStarLife(int eventId, int addLife) { return change(eventId, Lives, addLife); }
    static int GetShootingStarGameScore(int eventId) { return change(eventId, Score, 0); }
    static int GetShootingStarItemCount(int eventId) { return change(eventId, Items, 0); }
    static int GetShootingStarLife(int eventId) { return change(eventId, Lives, 0); }
    static bool IsGetAdHeart(int eventId); ///< whether the play began with that life
    static void UpdateShootingStarPassedTime(int eventId, float dt);
    static float GetShootingStarPassedTime(int eventId);

    /// Grants a reward for each item that was caught, and lists them with equal ones together.
    static std::vector<DefsValue::EventRewardInfo> SelectShootingStarEventReward(int eventId);

private:
    enum Tally { Score, Items, Lives };
    /// Answers what it is then.
    static int change(int eventId, Tally tally, int by);
};
