/*
 * Gives the exchange event its daily ads, its check for a waiting reward and a pool for each box,
 * through one static object that registers itself.
 */
#include "game/data/tables/EventRandomRewardData.h"
#include "game/events/EventWords.h"

/// The wheel of goods: fixed rewards for stamps, of which ads bring more.
static const struct ExchangeGame : EventGame {
    ExchangeGame()
        : EventGame(Event_Game_Type::ExchangeReward) {}

    void begin(CurrentEventInfo& event) const override {
        EventGame::begin(event);
        // Only a count never filled is below 0; a 0 means the ads are used up, and starting again
        // must not refill them.
        if (event.localEventData->adRemainCount < 0) refillDay(event);
    }
    void refillDay(CurrentEventInfo& event) const override {
        event.localEventData->adRemainCount = event.constantData->special_fee1;
    }
    bool isWaiting(const CurrentEventInfo& event) const override {
        return ZodiacStarRules::_IsCanGetEventZodiacStarReward(event);
    }
    EventPool poolOf(int, int box) const override {
        return Events::poolOf(Events::tables().GetEventRandomRewardDatas(box));
    }
} exchangeGame;
