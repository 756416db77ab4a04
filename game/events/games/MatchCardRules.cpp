/*
 * Runs the stored side of a card game: its plays, score, times and card lists live in the event's
 * record, and its boxes draw from a shrinking pool. The functions find that record through
 * cardGame each time they are called, and without one they do nothing or answer -1, false or an
 * empty list. matchCardGame ties the same record to the shared event code, which calls it to set
 * up, refill and write the record. Counts are kept as text and changed with Events::addTo, and
 * "-1" marks a record that has not begun.
 */
#include "game/events/games/MatchCardRules.h"

#include "game/data/tables/EventMatchCardRewardData.h"
#include "game/events/EventWords.h"
#include "game/travelers/GuestLetters.h"

static Found<DataObject::EventTypeMatchCardData> cardGame(int eventId) {
    return Events::recordOf<DataObject::EventTypeMatchCardData>(eventId, Event_Game_Type::MatchCard);
}

// Holds no fields of its own: what changes lies in the event that is passed in, so one constant
// object serves all calls.
static const struct MatchCardGame : EventGame {
    MatchCardGame()
        : EventGame(Event_Game_Type::MatchCard) {}

    void begin(CurrentEventInfo& event) const override {
        auto& game = event.record<DataObject::EventTypeMatchCardData>();
        // Stands before the check below, so the given rewards are read for a game that is already
        // under way too. writeRecord is the way back.
        readGiven(event, game.rewardGetInfo);
        // A begun record holds "0" or more here, so a second begin leaves its counts, score and
        // daily plays as they were.
        if (game.cardGameCount != "-1") return;
        refillDay(event);
        game.cardGameCurrentScore = game.boxOpenCount = game.cardGameCount = "0";
        game.currentGameState = Event_GameState::Ready;
    }
    void refillDay(CurrentEventInfo& event) const override {
        event.record<DataObject::EventTypeMatchCardData>().oneDayLimit =
            std::to_string(event.constantData->limited_free_play_count);
    }
    void writeRecord(CurrentEventInfo& event) const override { writeGiven(event, event.localEventData->rewardGetInfo); }
    bool canPay(const CurrentEventInfo& event) const override {
        return Events::canAfford(event, event.constantData->matchcard_need_point_for_openbox);
    }
    bool isWaiting(const CurrentEventInfo& event) const override {
        // Either reason is enough: a free play is left, or there is a letter to the traveler in
        // preview_id1.
        return MatchCardRules::_IsCanFreeMatchCardGame(event) ||
               GuestLetters::hasLetterTo(event.eventData->preview_id1);
    }
    EventPool poolOf(int eventId, int) const override {
        // What the event has already given goes in beside the table rows, so a pool holds good
        // only until the next prize is given.
        return Events::poolOf(Events::tables().GetEventMatchCardRewardData(eventId), Events::givenBy(eventId));
    }
} matchCardGame;

int MatchCardRules::GetCanRestartMatchCardGameCount(int eventId) {
    auto game = cardGame(eventId);
    // -1 tells a missing record from "0", which means that the plays are used up. Tests for more
    // than 0 refuse both.
    return game ? Events::numberOf(game->oneDayLimit) : -1;
}

bool MatchCardRules::_IsCanFreeMatchCardGame(const CurrentEventInfo& eventInfo) {
    // Both numbers must be above 0. A record that still holds "2" gives no free play once the
    // table's limit is 0.
    return GetCanRestartMatchCardGameCount(eventInfo.id()) > 0 && eventInfo.constantData->limited_free_play_count > 0;
}

void MatchCardRules::DoStartMatchCardGame(int eventId) {
    auto game = cardGame(eventId);
    if (!game) return;
    // Empties both card lists, so that a new play does not begin with the cards of the last one.
    // The score is not touched here; DoEndMatchCardGame sets it back.
    ResetMatchCardInfo(eventId);
    game->currentGameState = Event_GameState::Playing;
    Events::addTo(game->cardGameCount, 1);
    // The test keeps the count from falling below zero: "1" becomes "0", and a further start
    // leaves "0" but still adds to cardGameCount. A start is therefore not refused for want of
    // free plays.
    if (Events::numberOf(game->oneDayLimit) > 0) Events::addTo(game->oneDayLimit, -1);
}

void MatchCardRules::DoEndMatchCardGame(int eventId) {
    auto game = cardGame(eventId);
    if (!game) return;
    ResetMatchCardInfo(eventId);
    game->currentGameState = Event_GameState::End;
    game->cardGameCurrentScore = "0";
}

void MatchCardRules::PayMatchCardGame(int eventId, int points) {
    auto game = cardGame(eventId);
    // DoEndMatchCardGame moves the state to End, so a second call for the same play stops here and
    // brings no points.
    if (!game || game->currentGameState != Event_GameState::Playing) return;
    // This sets the stored score to "0", so the points have to come in as an argument and cannot
    // be read from the record afterwards.
    DoEndMatchCardGame(eventId);
    Events::changeItem(Events::controller().GetEventMainMaterialId(eventId), points);
    // The same points count twice: as material to spend, and towards the decoration, where
    // spending does not lower them.
    Events::addTo(game->eventDecoPoint, points);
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
    // The record serves as a gate here and is not changed: without a match card game in this event
    // no material moves.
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
    // Leaves before the count below, so an empty pool does not count as an opened box.
    if (!game || matchCardGame.poolOf(eventId, 0).prizes.empty()) return {};
    Events::addTo(game->boxOpenCount, 1);

    std::vector<DefsValue::EventRewardInfo> rewards;
    for (int left = events.GetEventConstantData(eventId)->matchcard_reward_count; left > 0; left--) {
        // The pool is built anew for each draw, because the prize granted in the last round must
        // be missing from the next one. With matchcard_reward_count at 3 and two prizes left, the
        // third draw answers None and the box brings two rewards.
        auto drawn = Events::take(eventId, matchCardGame.poolOf(eventId, 0));
        if (drawn.rewardType == Event_Reward_Type::None) break;
        rewards.push_back(events.GetEventReward(eventId, drawn, E_GetItemPrice::Event, eventId, false, true));
    }
    // Called once for the whole box, after its last reward.
    events.UpdateUdataInfo();
    return rewards;
}
