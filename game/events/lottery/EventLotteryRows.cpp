/*
 * Fills the two kinds of rows on the lottery's sheets and passes their clicks on. Show reads the
 * tables, the inventory and the boxes left, and can be called again whenever these change. The
 * rows themselves give and take nothing: a click only hands the remembered grade or pool id to the
 * EventLotteryUI above, which checks it and acts.
 */
#include "game/events/lottery/EventLotteryRows.h"

#include "game/data/tables/EventLotteryBoxPoolData.h"
#include "game/data/tables/EventLotteryBoxTicketData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/lottery/EventLotteryUI.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/items/InventoryController.h"
#include "game/travelers/GuestLetters.h"

COMPONENT(EventLotteryReward)
COMPONENT(EventLotteryCharacter)

void EventLotteryReward::Show(int eventId, int grade) {
    constexpr int gradeOfOneReward = 2; // which its row shows instead of a list of chances
    _grade = grade;
    // The event's tables must hold a ticket for the grade, and for grade 2 at least one reward in
    // the pool.
    auto ticket = Events::tables().GetEventLotteryBoxTicketData(eventId, grade);
    int held = InventoryController::Instance()->GetItemCount(ticket->reward_id);
    auto left = LotteryBoxRules::GetBoxesLeft(eventId, grade);
    bool hasOne = grade == gradeOfOneReward;
    auto* reward = hasOne ? Events::tables().GetEventLotteryBoxPoolDatas(eventId, grade).front() : nullptr;
    // Grade 2 shows the icon and amount of its first pool reward in place of the ticket's, and its
    // button for the list of chances is switched off below.
    rewardIcon->setSprite(hasOne ? EventController::GetEventRewardItemIcon(reward->reward_type, reward->reward_id)
                                 : EventController::GetEventRewardItemIcon(ticket->reward_type, ticket->reward_id));
    rewardAmountTxt->showPhrase(hasOne ? Phrase::plain("×{0}", reward->reward_count) : "");
    rewardNameTxt->showPlain("{0}", EventController::GetEventRewardItemName(ticket->reward_type, ticket->reward_id));
    ticketCurrentCountTxt->showPlain("×{0}", held);
    // No value here means no limit: the row reads "∞" and is never over. With 3 of 10 left it
    // reads "3/10", and at 0 the end mark takes the button's place.
    if (left)
        getCountTxt->showPlain("{0}/{1}", left->left, left->most);
    else
        getCountTxt->showPlain("∞");
    bool isOver = left && left->left < 1;
    endObj->setShown(isOver);
    canGetBtn->object().setShown(!isOver);
    // Without a ticket the button stays in sight but can't be pressed.
    canGetBtn->setInteractable(held > 0);
    poolBtn->setInteractable(!hasOne);
    poolMark->setShown(!hasOne);
}

void EventLotteryReward::OnClickGetReward() { object().findAbove<EventLotteryUI>()->OnClickGetReward(_grade); }
void EventLotteryReward::OnClickShowItemPool() { object().findAbove<EventLotteryUI>()->ShowRates(_grade); }

/// Why the player can't choose that traveler; empty when nothing speaks against it.
static std::string hindranceOf(const CSVData::TravelerData& traveler) {
    // The first reason that holds is the one shown, so a traveler who is here for good is reported
    // as such even while a puzzle for them is running.
    if (GuestLetters::isHereForGood(traveler.id)) return "local_shop_overlap";
    if (InventoryController::Instance()->IsHaveItem(traveler.invite_fee_value)) return "local_traveler_can_invite";
    auto puzzle = PersonalEventController::Instance()->GetPersonalEventData();
    return puzzle && puzzle->target_id == traveler.id ? "local_common_progress" : "";
}

void EventLotteryCharacter::Show(const CSVData::EventLotteryBoxPoolData& reward) {
    _dataId = reward.id;
    // Null for any other reward, and the card then shows the item's own icon, name and amount.
    auto traveler = reward.reward_type == Event_Reward_Type::TravelerTicket
                        ? Events::tables().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, reward.reward_id)
                        : nullptr;
    // A reward without a traveler has no hindrance and can always be chosen. The button and the
    // reason never show together.
    std::string hindrance = traveler ? hindranceOf(*traveler) : "";
    characterImg->setSprite(traveler ? traveler->UiIcon()
                                     : EventController::GetEventRewardItemIcon(reward.reward_type, reward.reward_id));
    nameTxt->showPlain("{0}", traveler ? traveler->GetLocalName()
                                       : EventController::GetEventRewardItemName(reward.reward_type, reward.reward_id));
    amountTxt->object().setShown(!traveler);
    amountTxt->showPlain("×{0}", reward.reward_count);
    selectBtn->object().setShown(hindrance.empty());
    stateTxt->object().setShown(!hindrance.empty());
    if (!hindrance.empty()) stateTxt->show(hindrance);
    puzzleEventMark->setShown(traveler && Events::tables().GetPersonalEventDataByTargetTraveler(traveler->id));
}

void EventLotteryCharacter::OnClickSelectCharacter() {
    object().findAbove<EventLotteryUI>()->OnClickSelectCharacter(_dataId);
}
