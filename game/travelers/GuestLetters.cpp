/*
 * Tells what a letter item is good for, by finding the traveler whose invitation costs that item
 * and looking at the player's roster and bag. useOf goes from the item to its guest, hasLetterTo
 * from the guest to its item.
 */
#include "game/travelers/GuestLetters.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/state/LocalUserInfo.h"

namespace GuestLetters {

using DefsValue::E_TravelerInviteFeeType;

Found<CSVData::TravelerData> guestOf(int item) {
    return CSVDataManager::Instance().GetTravelerData(E_TravelerInviteFeeType::Ticket, item);
}

static bool isInBag(int item) {
    auto held = LocalUserInfo::Instance()->GetInventoryItem(item);
    return held && held->cnt > 0;
}

std::optional<LetterUse> useOf(int item) {
    auto guest = guestOf(item);
    if (!guest) return std::nullopt;
    // This comes before the loan is looked at: with one letter in the bag, a second to a lent
    // guest is Nothing, not KeepsLent.
    if (isHereForGood(guest->id) || isInBag(item)) return LetterUse::Nothing;
    return LocalUserInfo::Instance()->IsLentTraveler(guest->id) ? LetterUse::KeepsLent : LetterUse::Invites;
}

bool isHereForGood(int travelerId) {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    return player.IsHaveTraveler(travelerId) && !player.IsLentTraveler(travelerId);
}

bool hasLetterTo(int travelerId) {
    auto guest = CSVDataManager::Instance().GetTravelerData(travelerId);
    return guest && guest->invite_fee_type == E_TravelerInviteFeeType::Ticket && isInBag(guest->invite_fee_value) &&
           !LocalUserInfo::Instance()->IsHaveTraveler(travelerId);
}

} // namespace GuestLetters
