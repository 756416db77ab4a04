/*
 * Keeps the state of a falling-star play in the event's record and turns the caught items into
 * rewards. Score, items and lives share one text, which the private change function reads, alters
 * and writes back; the small getters and setters in the class all go through it. A play runs from
 * DoStartShootingStarGame to DoEndShootingStarGame, and both reset that text, so the rewards have
 * to be drawn before the end. shootingStarGame gives the shared event code its set-up, daily
 * refill and prize pool.
 */
#include "game/events/games/ShootingStarRules.h"

#include "game/data/tables/EventShootingStarGameRewardData.h"
#include "game/events/EventWords.h"

static Found<DataObject::EventTypeShootingStarData> starGame(int eventId) {
    return Events::recordOf<DataObject::EventTypeShootingStarData>(eventId, Event_Game_Type::ShootingStar);
}

static const struct ShootingStarGame : EventGame {
    ShootingStarGame()
        : EventGame(Event_Game_Type::ShootingStar) {}

    void begin(CurrentEventInfo& event) const override {
        EventGame::begin(event);
        auto& game = event.record<DataObject::EventTypeShootingStarData>();
        // "-1" marks a record that has not begun. Later calls stop here, so a play under way keeps
        // its tallies and its free plays.
        if (game.gamePlayCount != "-1") return;
        refillDay(event);
        game.currentGameState = Event_GameState::Ready;
        game.gamePlayCount = "0";
        // The order is score, items, lives: nothing scored, nothing caught, two lives.
        game.gamePlayInfo = "0_0_2";
    }
    void refillDay(CurrentEventInfo& event) const override {
        event.record<DataObject::EventTypeShootingStarData>().oneDayLimit =
            std::to_string(event.constantData->limited_free_play_count);
    }
    bool isWaiting(const CurrentEventInfo& event) const override {
        // Unlike the card game, a star in the row of fixed rewards that can be claimed now also
        // counts as waiting.
        return ShootingStarRules::_IsCanFreeShootingStarGame(event) ||
               ZodiacStarRules::_IsCanGetEventZodiacStarReward(event);
    }
    EventPool poolOf(int eventId, int) const override {
        // No list of given prizes goes in, so the pool does not shrink as rewards are granted and
        // can serve many draws.
        return Events::poolOf(Events::tables().GetEventShootingStarGameRewardDatas(eventId));
    }
} shootingStarGame;

int ShootingStarRules::GetCanRestartShootingStarGameCount(int eventId) {
    auto game = starGame(eventId);
    return game ? Events::numberOf(game->oneDayLimit) : -1;
}

bool ShootingStarRules::_IsCanFreeShootingStarGame(const CurrentEventInfo& eventInfo) {
    return GetCanRestartShootingStarGameCount(eventInfo.id()) > 0 &&
           eventInfo.constantData->limited_free_play_count > 0;
}

void ShootingStarRules::DoStartShootingStarGame(int eventId, bool adStart) {
    auto game = starGame(eventId);
    if (!game) return;
    game->currentGameState = Event_GameState::Playing;
    game->getAdHeart = adStart;
    // The third number is the lives: three after an ad, otherwise two.
    game->gamePlayInfo = adStart ? "0_0_3" : "0_0_2";
    game->gamePassedTime = 0;
    Events::addTo(game->gamePlayCount, 1);
    // Stops at zero: with "0" left the play still starts and is counted in gamePlayCount, but
    // nothing is taken.
    if (Events::numberOf(game->oneDayLimit) > 0) Events::addTo(game->oneDayLimit, -1);
}

void ShootingStarRules::DoEndShootingStarGame(int eventId) {
    auto game = starGame(eventId);
    if (!game) return;
    game->currentGameState = Event_GameState::End;
    // Wipes the caught items too. SelectShootingStarEventReward called after this finds a count of
    // 0 and grants nothing.
    game->gamePlayInfo = "0_0_2";
    game->gamePassedTime = 0;
}

void ShootingStarRules::UpdateShootingStarGameState(int eventId, Event_GameState gameState) {
    if (auto game = starGame(eventId)) game->currentGameState = gameState;
}

void ShootingStarRules::UpdateShootingStarGamePoint(int eventId, int materialCount) {
    if (Events::running(eventId))
        Events::changeItem(Events::controller().GetEventMainMaterialId(eventId), materialCount);
}

int ShootingStarRules::change(int eventId, Tally tally, int by) {
    auto game = starGame(eventId);
    if (!game) return 0;
    // The numbers stand in the order of the Tally enum, which is used as the index, so reordering
    // the enum would misread stored texts. resize fills up a short text with zeros and keeps the
    // index inside the list.
    auto tallies = Events::numbersOf(game->gamePlayInfo, 3);
    tallies.resize(3);
    tallies[tally] += by;
    // With "4_2_2", a change of Lives by -1 writes "4_2_1" and answers 1. The getters pass 0,
    // which writes the same numbers back.
    game->gamePlayInfo = fmt::format("{}_{}_{}", tallies[Score], tallies[Items], tallies[Lives]);
    return tallies[tally];
}

void ShootingStarRules::UpdateShootingStarPassedTime(int eventId, float dt) {
    if (auto game = starGame(eventId)) game->gamePassedTime += dt;
}

bool ShootingStarRules::IsGetAdHeart(int eventId) {
    auto game = starGame(eventId);
    return game && game->getAdHeart;
}

float ShootingStarRules::GetShootingStarPassedTime(int eventId) {
    auto game = starGame(eventId);
    return game ? game->gamePassedTime : 0;
}

std::vector<DefsValue::EventRewardInfo> ShootingStarRules::SelectShootingStarEventReward(int eventId) {
    // One pool serves all draws of the loop, as it does not depend on what was given before.
    const EventPool pool = shootingStarGame.poolOf(eventId, 0);
    if (!starGame(eventId) || pool.prizes.empty()) return {};
    std::vector<DefsValue::EventRewardInfo> rewards;
    for (int left = GetShootingStarItemCount(eventId); left > 0; left--) {
        auto drawn = Events::controller().GetEventReward(eventId, Events::take(eventId, pool), E_GetItemPrice::Event,
                                                         eventId, false, false);
        // Equal means the same type, the same id and the same type of replacement, so a reward
        // that was exchanged for something else stays apart from one given as itself. Two equal
        // draws of 5 become one entry of 10.
        auto same = std::ranges::find_if(rewards, [&](auto& reward) {
            return reward.rewardType == drawn.rewardType && reward.rewardId == drawn.rewardId &&
                   reward.instead.RewardType == drawn.instead.RewardType;
        });
        if (same == rewards.end())
            rewards.push_back(drawn);
        else
            same->rewardAmount += drawn.rewardAmount;
    }
    Events::controller().UpdateUdataInfo();
    return rewards;
}
