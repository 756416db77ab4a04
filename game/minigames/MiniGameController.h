#pragma once

#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameNewDay.h"

#include <set>

namespace CSVData {
struct MiniGameData;
}
namespace Message {
struct TravelObjectAppear;
struct TravelerInvite;
} // namespace Message

/// The mini games that can be played, and how often today.
class MiniGameController : public GameController<MiniGameController>, public IGameNewDay {
public:
    FIELDS(MiniGameController)

    void Init() override;
    void BeginDay() override;

    bool IsMiniGameOpen(MiniGame_Type gameType) const { return _openGames.contains(gameType); }
    int GetMiniGameRemainPlayCount(MiniGame_Type gameType) const; ///< -1 while it is locked
    bool IsAnyMiniGameCanPlay() const;
    /// Counts a play, also for the quests, and answers how many are left.
    static int SpendPlay(MiniGame_Type gameType);

protected:
    void onStart() override;

private:
    void _SetMiniGame(const CSVData::MiniGameData& gameData);
    void _OnTravelObjectAppear(const Message::TravelObjectAppear& area);
    void _OnTravelerInvite(const Message::TravelerInvite& traveler);

    std::set<MiniGame_Type> _openGames;
    MessageListeners _messages;
};
