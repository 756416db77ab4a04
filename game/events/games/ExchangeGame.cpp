#include "game/data/tables/EventRandomRewardData.h"
#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "game/events/EventWords.h"
#include "game/travelers/GuestLetters.h"

static bool keepsGuest(const ZodiacStarRules::Star& star) {
    return GuestLetters::useOf(star.reward_id) == LetterUse::KeepsLent && ZodiacStarRules::CanClaimZodiacStar(star);
}

/// The wheel of goods: fixed rewards for stamps, of which ads bring more.
static const struct ExchangeGame : EventGame {
    ExchangeGame()
        : EventGame(Event_Game_Type::ExchangeReward) {}

    void begin(CurrentEventInfo& event) const override {
        EventGame::begin(event);
        if (event.localEventData->adRemainCount < 0) refillDay(event);
    }
    void refillDay(CurrentEventInfo& event) const override {
        event.localEventData->adRemainCount = event.constantData->special_fee1;
    }
    bool isWaiting(const CurrentEventInfo& event) const override {
        return ZodiacStarRules::_IsCanGetEventZodiacStarReward(event);
    }
    /// What to buy is the player's choice, but nobody sends away a guest who could stay.
    Rewards takeNext(CurrentEventInfo& event) const override {
        if (Rewards next = EventGame::takeNext(event); !next.empty()) return next;
        return takeFirst(Events::tables().GetShootingStarZodiacRewardDatas(event.id()), keepsGuest,
                         ZodiacStarRules::ClaimZodiacStar);
    }
    EventPool poolOf(int, int box) const override {
        return Events::poolOf(Events::tables().GetEventRandomRewardDatas(box));
    }
} exchangeGame;
