#include "game/events/games/MatchCardRules.h"

#include "game/data/tables/EventMatchCardRewardData.h"
#include "game/events/EventWords.h"

static Found<DataObject::EventTypeMatchCardData> cardGame(int eventId) {
    return Events::recordOf<DataObject::EventTypeMatchCardData>(eventId, Event_Game_Type::MatchCard);
}

int MatchCardRules::GetCanRestartMatchCardGameCount(int eventId) {
    auto game = cardGame(eventId);
    return game ? Events::numberOf(game->oneDayLimit) : -1;
}

bool MatchCardRules::_IsCanFreeMatchCardGame(const CurrentEventInfo& eventInfo) {
    return GetCanRestartMatchCardGameCount(eventInfo.id()) > 0 && eventInfo.constantData->limited_free_play_count > 0;
}

void MatchCardRules::DoStartMatchCardGame(int eventId) {
    auto game = cardGame(eventId);
    if (!game) return;
    ResetMatchCardInfo(eventId);
    game->currentGameState = Event_GameState::Playing;
    Events::addTo(game->cardGameCount, 1);
    if (Events::numberOf(game->oneDayLimit) > 0) Events::addTo(game->oneDayLimit, -1);
}

void MatchCardRules::DoEndMatchCardGame(int eventId) {
    auto game = cardGame(eventId);
    if (!game) return;
    ResetMatchCardInfo(eventId);
    game->currentGameState = Event_GameState::End;
    game->cardGameCurrentScore = "0";
}

void MatchCardRules::ResetMatchCardInfo(int eventId) {
    if (auto game = cardGame(eventId)) game->currentRoundCardSetList = game->currentRoundCardDeleteList = {};
}
void MatchCardRules::AddOpenedMatchCard(int eventId, const Card& cardInfo) {
    if (auto game = cardGame(eventId)) game->currentRoundCardSetList.push_back(cardInfo);
}
void MatchCardRules::AddDeletedMatchCard(int eventId, const Card& cardInfo) {
    if (auto game = cardGame(eventId)) game->currentRoundCardDeleteList.push_back(cardInfo);
}
void MatchCardRules::UpdateMatchCardGameState(int eventId, Event_GameState gameState) {
    if (auto game = cardGame(eventId)) game->currentGameState = gameState;
}
void MatchCardRules::UpdateMatchCardCurrentGameScore(int eventId, const std::string& currentCardGameScore) {
    if (auto game = cardGame(eventId)) game->cardGameCurrentScore = currentCardGameScore;
}
void MatchCardRules::UpdateMatchCardGamePoint(int eventId, int materialId, int addValentinePoint) {
    if (cardGame(eventId)) Events::changeItem(materialId, addValentinePoint);
}
void MatchCardRules::UpdateMatchCardGameMaxPlayTime(int eventId, float maxTime) {
    if (auto game = cardGame(eventId)) game->cardGameMaxTime = maxTime;
}
void MatchCardRules::UpdateMatchCardGameRemainTime(int eventId, float remainTime) {
    if (auto game = cardGame(eventId)) game->cardGameRemainTime = remainTime;
}

std::vector<DefsValue::EventRewardInfo> MatchCardRules::SelectMatchCardEventReward(int eventId) {
    EventController& events = Events::controller();
    auto game = cardGame(eventId);
    auto pool = Events::tables().GetEventMatchCardRewardData(eventId);
    if (!game || pool.empty()) return {};
    Events::addTo(game->boxOpenCount, 1);

    std::vector<DefsValue::EventRewardInfo> rewards;
    for (int left = events.GetEventConstantData(eventId)->matchcard_reward_count; left > 0; left--) {
        std::erase_if(pool, [&](auto* row) {
            return row->select_max >= 1 &&
                   events.GetEventRewardDuplicateCheckCount(eventId, row->reward_id) >= row->select_max;
        });
        auto* row = Events::draw(pool);
        if (!row) break;
        if (row->select_max >= 1) events.UpdateEventRewardDuplicateCheck(eventId, row->reward_id, 1);
        rewards.push_back(Events::rewardOf(row));
        events.GetEventReward(eventId, rewards.back(), E_GetItemPrice::Event, eventId, false, true);
    }
    events.UpdateUdataInfo();
    return rewards;
}
