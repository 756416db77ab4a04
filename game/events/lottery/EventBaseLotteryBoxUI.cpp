/*
 * Fills the stall's box with capsules of random looks, one for each ticket that remains at
 * opening, and plays a pull as a capsule let out by the machine. Where the capsules lie is written
 * to the settings on closing and read back on the next opening, after the new ones have been laid.
 * The looks have no bearing on what a ticket is.
 */
#include "game/events/lottery/EventBaseLotteryBoxUI.h"

#include "engine/store/Store.h"
#include "game/events/EventWords.h"
#include "game/events/capsules/CapsuleBox.h"
#include "game/events/capsules/CapsuleMachine.h"
#include "game/events/kit/EventSheet.h"

#include <fmt/ranges.h>

COMPONENT(EventBaseLotteryBoxUI)

void EventBaseLotteryBoxUI::OnOpenStart(const UI::UIParam& param) {
    EventLotteryUI::OnOpenStart(param);
    capsuleBox->clicked = {this, [this](EventCapsule&) { ShowRates(0); }};
    std::vector<CapsuleBox::Content> contents;
    for (int i = 0; i < LotteryBoxRules::GetRemainRewardTicket(uiEventId); i++) {
        int look = dice().below(int(capsuleSprites.size()));
        contents.push_back({look, capsuleSprites[size_t(look)]});
    }
    capsuleBox->Lay(contents);
    _LoadLocalCapsulePos();
}

void EventBaseLotteryBoxUI::OnCloseStart(bool bForceHide) {
    _SaveLocalCapsulePos();
    EventLotteryUI::OnCloseStart(bForceHide);
}

void EventBaseLotteryBoxUI::_SaveLocalCapsulePos() const {
    // One entry for each capsule: x 120.7, y -45.2 and look 2 become "120_-45_2", as the casts
    // drop the fraction. Entries are joined with ";".
    std::vector<std::string> entries;
    for (auto& capsule : capsuleBox->All())
        entries.push_back(fmt::format("{}_{}_{}", int(capsule->Place().x), int(capsule->Place().y), capsule->numIdx));
    settings().set(GachaPongRules::capsuleEventLocalPosKey, fmt::format("{}", fmt::join(entries, ";")));
}

/// All of them, or none: another machine keeps its own places under the same name.
void EventBaseLotteryBoxUI::_LoadLocalCapsulePos() {
    auto entries = Events::entriesOf(settings().text(GachaPongRules::capsuleEventLocalPosKey));
    // Read once, then emptied: if the game ends without OnCloseStart, the next opening keeps its
    // freshly laid places.
    settings().set(GachaPongRules::capsuleEventLocalPosKey, "");
    std::vector<std::vector<int>> places;
    for (const std::string& entry : entries)
        if (auto saved = Events::numbersOf(entry, 3); !saved.empty() &&
                                                      capsuleBox->IsInside({float(saved[0]), float(saved[1])}) &&
                                                      saved[2] >= 0 && saved[2] < int(capsuleSprites.size()))
            places.push_back(saved);
    const auto& capsules = capsuleBox->All();
    // An entry that is malformed, outside the box or of an unknown look is missing from places, so
    // a single one of them drops the whole set. So does a different number of capsules.
    if (places.size() != entries.size() || places.size() != capsules.size()) return;
    for (size_t i = 0; i < places.size(); i++) {
        capsules[i]->transform().setAnchoredPosition({float(places[i][0]), float(places[i][1])});
        // The number and the look must change together, since saving writes only the number.
        capsules[i]->numIdx = places[i][2];
        capsules[i]->look = capsuleSprites[size_t(places[i][2])];
    }
}

void EventBaseLotteryBoxUI::_AddNewCapsule() {
    int look = dice().below(int(capsuleSprites.size()));
    capsuleBox->Add({look, capsuleSprites[size_t(look)]});
}

Routine EventBaseLotteryBoxUI::_ShowPull(EventRewardInfo ticket, Asset<Sprite> coin) {
    constexpr float fall = 0.6f;
    Ref<CapsuleMachine> machine = capsuleBox->get<CapsuleMachine>();
    co_await machine->TakeCoin(coin);
    capsuleBox->Shake();
    // Time for the shaken capsules to fall before the lowest is picked.
    co_await gameSeconds(fall);
    Asset<Sprite> content = EventController::GetEventRewardItemIcon(ticket.rewardType, ticket.rewardId);
    Ref<EventCapsule> lowest = capsuleBox->Lowest();
    // Added after the lowest has been picked, so the new one can't be the one that leaves.
    _AddNewCapsule();
    co_await machine->LetOut(lowest, content);
    machine->PutAway();
    std::vector<EventRewardInfo> rewards{ticket};
    ShowRewards(rewards);
}
