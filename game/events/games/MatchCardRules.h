#pragma once

#include "engine/fields/Found.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

struct CurrentEventInfo;
enum class Event_GameState : int;
namespace DataObject {
struct LocalEventMatchCardInfo;
}

/// What is kept of the game of pairs, so that it can be taken up again, and its boxes. The screen saves after its
/// steps.
class MatchCardRules {
public:
    using Card = DataObject::LocalEventMatchCardInfo;

    static int GetCanRestartMatchCardGameCount(int eventId); ///< free plays that are left today
    static bool _IsCanFreeMatchCardGame(const CurrentEventInfo& eventInfo);

    static void DoStartMatchCardGame(int eventId);
    static void DoEndMatchCardGame(int eventId);
    /// Pays for the play that is under way, and so only once: then it is over.
    static void PayMatchCardGame(int eventId, int points);

    static void ResetMatchCardInfo(int eventId);
    static void AddOpenedMatchCard(int eventId, const Card& cardInfo);
    static void AddDeletedMatchCard(int eventId, const Card& cardInfo);
    static void UpdateMatchCardGameState(int eventId, Event_GameState gameState);
    static void UpdateMatchCardCurrentGameScore(int eventId, const std::string& currentCardGameScore);
    static void UpdateMatchCardGamePoint(int eventId, int materialId, int addValentinePoint);
    static void UpdateMatchCardGameMaxPlayTime(int eventId, float maxTime);
    static void UpdateMatchCardGameRemainTime(int eventId, float remainTime);

    /// Opens a box, and grants what it holds: less when the pool runs dry.
    static std::vector<DefsValue::EventRewardInfo> SelectMatchCardEventReward(int eventId);
};
