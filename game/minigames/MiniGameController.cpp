/*
 * Keeps the set of unlocked mini games and, in the player's saved data, the plays left today for
 * each. Init rebuilds the set from the table, and messages about areas and travelers add to it in
 * between. A negative count means that the day's limit has not been filled in yet: BeginDay sets
 * it and _SetMiniGame replaces it.
 */
#include "game/minigames/MiniGameController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/MiniGameData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/minigames/CoinPass.h"
#include "game/net/DailyResetDataController.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(MiniGameController)

static bool isUnlocked(const CSVData::MiniGameData& game) {
    switch (game.open_condition) {
    case UnlockCondition::None: return true;
    case UnlockCondition::Area_Open:
        return TravelAreaController::Instance()->IsOpenedTravelArea(game.open_condition_value);
    case UnlockCondition::Traveler: return LocalUserInfo::Instance()->IsHaveTraveler(game.open_condition_value);
    // A condition that is not handled here keeps its game locked.
    default: return false;
    }
}

void MiniGameController::onStart() {
    GameController::onStart();
    _messages.Listen(this, &MiniGameController::_OnTravelObjectAppear);
    _messages.Listen(this, &MiniGameController::_OnTravelerInvite);
}

void MiniGameController::Init() {
    // Init runs again with each new day, so the set starts empty.
    _openGames.clear();
    for (const CSVData::MiniGameData* game : CSVDataManager::Instance().MiniGameDatas())
        if (isUnlocked(*game)) _SetMiniGame(*game);
    CoinPass::showAlarm();
}

void MiniGameController::BeginDay() {
    // Going on without a new day would hand back plays that are already used.
    if (!DailyResetDataController::Begin(DailyResetDataType::MiniGamePlayLimit)) return;
    // Init fills the counts of unlocked games again right away; a locked game keeps -1 until it
    // opens.
    for (auto& game : LocalUserInfo::Instance()->MiniGame.dataList) game.playLimit = -1;
    Init();
}

void MiniGameController::_SetMiniGame(const CSVData::MiniGameData& gameData) {
    _openGames.insert(gameData.gametype);
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // A reference into the saved data, so the assignment below changes the record that is then
    // saved.
    int& plays = player.GetMiniGameData(gameData.id).playLimit;
    // A count of 0 is a day used up and must stay. With a limit of 3, -1 becomes 3, while 0 and 2
    // are kept.
    if (plays >= 0) return;
    plays = gameData.oneday_play_limit;
    player.SaveMiniGameData();
}

void MiniGameController::_OnTravelObjectAppear(const Message::TravelObjectAppear& area) {
    // Games of an area that appears without the motion come in through Init instead.
    if (!area.appearMotion) return;
    // Ends at the first match, so an area adds one game at most here, while _OnTravelerInvite goes
    // through the whole table.
    for (const CSVData::MiniGameData* game : CSVDataManager::Instance().MiniGameDatas())
        if (game->open_condition == UnlockCondition::Area_Open && game->open_condition_value == area.id)
            return _SetMiniGame(*game);
}

void MiniGameController::_OnTravelerInvite(const Message::TravelerInvite& traveler) {
    for (const CSVData::MiniGameData* game : CSVDataManager::Instance().MiniGameDatas())
        if (game->open_condition == UnlockCondition::Traveler && game->open_condition_value == traveler.travelerId)
            _SetMiniGame(*game);
}

int MiniGameController::GetMiniGameRemainPlayCount(MiniGame_Type gameType) const {
    // Tested before the saved count is read, so a locked game answers -1 whatever its record
    // holds.
    if (!IsMiniGameOpen(gameType)) return -1;
    int id = CSVDataManager::Instance().GetMiniGameData(gameType)->id;
    return LocalUserInfo::Instance()->GetMiniGameData(id).playLimit;
}

bool MiniGameController::IsAnyMiniGameCanPlay() const {
    return std::ranges::any_of(_openGames, [this](MiniGame_Type game) { return GetMiniGameRemainPlayCount(game) > 0; });
}

int MiniGameController::SpendPlay(MiniGame_Type gameType) {
    // Neither the lock nor the plays left are tested here; GetMiniGameRemainPlayCount tells both
    // beforehand.
    int left = LocalUserInfo::Instance()->PlayMiniGame(CSVDataManager::Instance().GetMiniGameData(gameType)->id);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::MiniGamePlayCount, 0);
    return left;
}
