#pragma once

#include "game/Engine.h"
#include "game/state/records/PlayRecords.h"

/// How often mini games were played, and the rewards that their coins open.
class SavedMiniGames {
public:
    static constexpr const char* MINIGAME = "MiniGame";

    DataObject::LocalMiniGame MiniGame;

    void SaveMiniGameData();
    DataObject::LocalMiniGameData& GetMiniGameData(int miniGameId);
    int PlayMiniGame(int miniGameId); ///< gives how often it can be played again today

    /// A new period begins. All rewards can be claimed again.
    void ResetMiniGameRewardData(bool pointReset);
    bool IsGotMiniGameReward(int slotIdx) const;
    void GetMiniGameReward(int slotIdx);
};
