/*
 * Decides which stars in a row of fixed rewards are open, notes claims and hands out what they
 * bring. A claim is stored as the star's index, added once per claim to the event's
 * rewardGetInfoList, and the states are worked out from that list each time. CanClaimZodiacStar
 * comes first; ClaimZodiacStar then takes the price, notes the star and gives its reward without
 * asking again.
 */
#include "game/events/games/ZodiacStarRules.h"

#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "game/events/EventWords.h"
#include "game/travelers/GuestLetters.h"

#include <cmath>

Event_Zodiac_Star_State ZodiacStarRules::GetZodiacStarState(int eventId, int starIdx, int canGetCount) {
    using enum Event_Zodiac_Star_State;
    auto star = Events::tables().GetShootingStarZodiacRewardData(eventId, starIdx);
    if (!star || !Events::running(eventId)) return NotOpen;
    // A limit below 1 means no limit, so such a star does not reach EndOpen. This comes before the
    // exceptions below: with a limit of 2, the second claim ends the star whatever else holds.
    if (canGetCount >= 1 && GetZodiacStarRewardCount(eventId, starIdx) >= canGetCount) return EndOpen;
    // Whoever is here already may stay without waiting for the stars before.
    if (GuestLetters::useOf(star->reward_id) == LetterUse::KeepsLent) return Opened;
    auto& before = star->need_prev_star_idx;
    // Only the first index listed counts. None, or a negative one, means that no star has to come
    // before; otherwise one claim of that star is enough.
    return before.empty() || before[0] < 0 || GetZodiacStarRewardCount(eventId, before[0]) > 0 ? Opened : NotOpen;
}

int ZodiacStarRules::GetZodiacStarRewardCount(int eventId, int starIdx) {
    auto event = Events::running(eventId);
    // The list may hold an index several times: two entries "4" mean that star 4 was claimed
    // twice.
    return event ? int(std::ranges::count(event->rewardGetInfoList, std::to_string(starIdx))) : 0;
}

void ZodiacStarRules::GetZodiacStarReward(int eventId, int starIdx) {
    if (auto event = Events::running(eventId)) event->rewardGetInfoList.push_back(std::to_string(starIdx));
}

void ZodiacStarRules::NoteZodiacStar(const Star& star) {
    auto event = Events::running(star.event_id);
    if (!event) return;
    // Noted before it is counted, so a count of 1 below means that this is the first claim. Later
    // claims of the same star add no decoration points.
    GetZodiacStarReward(star.event_id, star.star_idx);
    if (event->type() != Event_Game_Type::ExchangeReward &&
        GetZodiacStarRewardCount(star.event_id, star.star_idx) == 1) {
        auto stars = float(Events::tables().GetShootingStarZodiacRewardDatas(star.event_id).size());
        // Rounded up so that all stars together reach the goal: 100 points over 8 stars give 13
        // each, 104 in all, while 12 each would stop at 96.
        Events::addTo(event->localEventData->eventDecoPoint,
                      int(std::ceil(event->constantData->max_deco_point / stars)));
    }
    Events::save(star.event_id);
}

DefsValue::EventRewardInfo ZodiacStarRules::ClaimZodiacStar(const Star& star) {
    // The event must be running, as it is read here without a test; CanClaimZodiacStar makes sure
    // of that. On a board condition_value is a stage and not a price, so nothing is taken.
    if (!Events::running(star.event_id)->isBoard())
        Events::changeItem(Events::controller().GetEventMainMaterialId(star.event_id), -star.condition_value);
    NoteZodiacStar(star);
    return Events::controller().GiveDrawn(star.event_id, Events::rewardOf(&star), E_GetItemPrice::Event,
                                          star.condition_value);
}

bool ZodiacStarRules::CanClaimZodiacStar(const Star& star) {
    // Opened also proves that the event is running, so the pointer below can be used.
    if (GetZodiacStarState(star.event_id, star.star_idx, star.can_get_count) != Event_Zodiac_Star_State::Opened)
        return false;
    auto event = Events::running(star.event_id);
    if (event->isBoard())
        return star.condition_value <
               Events::numberOf(event->record<DataObject::EventTypeAdvantureData>().currentBoardStageStep);
    // In other games that are no board, a star can be open and still not be claimed this way.
    bool isBought = event->type() == Event_Game_Type::ShootingStar || event->type() == Event_Game_Type::ExchangeReward;
    return isBought && Events::materialOf(star.event_id) >= star.condition_value;
}

bool ZodiacStarRules::_IsCanGetEventZodiacStarReward(const CurrentEventInfo& eventInfo) {
    return std::ranges::any_of(Events::tables().GetShootingStarZodiacRewardDatas(eventInfo.id()),
                               [](auto* star) { return CanClaimZodiacStar(*star); });
}
