/*
 * Shows one reward row of an event and lets the player claim it. Init keeps a pointer to the row,
 * and the other methods read everything from there, so a click needs an Init before it. The state
 * is not stored here but asked for anew each time. A click that can't claim tells what is missing;
 * one that can waits for the server, claims, and has the screen above refresh itself.
 */
#include "game/events/kit/EventZodiacStar.h"

#include "game/data/rules/Icons.h"
#include "game/data/tables/EventGameBoardStageData.h"
#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/travelers/GuestLetters.h"
#include "game/ui/Words.h"

COMPONENT(EventZodiacStar)

void EventZodiacStar::Init(const CSVData::EventShootingStarZodiacRewardData& star) {
    _zodiacStarData = &star;
    // This comes before Show, which then draws the star as claimed. The count of 0 keeps it from
    // being noted again at the next Init.
    if (GuestLetters::useOf(star.reward_id) == LetterUse::Nothing &&
        ZodiacStarRules::GetZodiacStarRewardCount(star.event_id, star.star_idx) == 0)
        ZodiacStarRules::NoteZodiacStar(star);
    rewardIcon->setSprite(DefsFunc::GetEventRewardInfo(star.reward_type, star.reward_id, star.event_id).icon);
    amountTxt->object().setShown(star.reward_count > 1);
    amountTxt->showPlain("×{0}", star.reward_count);
    if (auto stage = Events::tables().GetEventBoardStageData(star.event_id, star.condition_value))
        needPointTxt->showPlain("{0}-{1}", stage->stage_idx, star.condition_value - stage->step_min + 1);
    else if (Events::running(star.event_id)->isBoard())
        needPointTxt->show("local_board_round", star.condition_value);
    else
        needPointTxt->showPlain("{0}", star.condition_value);
    Show();
}

void EventZodiacStar::Show() {
    if (!_zodiacStarData) return;
    const auto& star = *_zodiacStarData;
    auto state = ZodiacStarRules::GetZodiacStarState(star.event_id, star.star_idx, star.can_get_count);
    notOpenStar->setShown(state == Event_Zodiac_Star_State::NotOpen);
    openedStar->setShown(ZodiacStarRules::CanClaimZodiacStar(star));
    endOpenStar->setShown(state == Event_Zodiac_Star_State::EndOpen);
    // A star to be claimed once needs no count. A limit of 3 reads "0/3" at first, and one below 1
    // reads "∞".
    getCountTxt->object().setShown(star.can_get_count != 1);
    getCountTxt->showPlain(star.can_get_count > 1 ? "{0}/{1}" : "∞",
                           ZodiacStarRules::GetZodiacStarRewardCount(star.event_id, star.star_idx), star.can_get_count);
}

void EventZodiacStar::_TellWhatItNeeds() const {
    const auto& star = *_zodiacStarData;
    auto state = ZodiacStarRules::GetZodiacStarState(star.event_id, star.star_idx, star.can_get_count);
    if (state == Event_Zodiac_Star_State::NotOpen) {
        auto before = Events::tables().GetShootingStarZodiacRewardData(star.event_id, star.need_prev_star_idx.at(0));
        toast("local_event_star_before",
              EventController::GetEventRewardItemName(before->reward_type, before->reward_id));
    } else if (state == Event_Zodiac_Star_State::Opened && !Events::running(star.event_id)->isBoard()) {
        toast("local_event_star_more", star.condition_value - Events::materialOf(star.event_id));
    }
}

Routine EventZodiacStar::_OnClickGetReward() {
    auto screen = object().findAbove<EventBaseUI>();
    const auto& star = *_zodiacStarData;
    if (!screen->_CheckCanButtonAction()) co_return;
    if (!ZodiacStarRules::CanClaimZodiacStar(star)) {
        _TellWhatItNeeds();
        co_return;
    }
    Hold busy = screen->blockInput();
    // Asked a second time, because the state may have changed during the wait.
    if (!co_await serverAnswers() || !ZodiacStarRules::CanClaimZodiacStar(star)) co_return;
    screen->ShowRewards({ZodiacStarRules::ClaimZodiacStar(star)});
    screen->UpdateZodiacStar();
    screen->SetEventSpecialDecoInfo();
}
