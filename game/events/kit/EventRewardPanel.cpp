/*
 * Lays out rewards in lines of four, lets them pop up one after another, and offers an invitation
 * when a traveler's ticket is among them. It grants nothing itself. Show keeps the guest and the
 * callback for later, and both ways out, closing and inviting, go through Close, which runs the
 * callback.
 */
#include "game/events/kit/EventRewardPanel.h"

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/events/kit/EventInvitation.h"
#include "game/framework/localization/LocalFont.h"
#include "game/travelers/GuestLetters.h"
#include "game/ui/popups/CommonShowHideUI.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(EventRewardPanel)

void EventRewardPanel::Show(const std::vector<DefsValue::EventRewardInfo>& rewards, Callback<void()> closed) {
    _closed = std::move(closed);
    _guestId = 0;
    // With tickets for several travelers, the last one in the list is the one offered.
    for (auto& reward : rewards)
        if (auto guest = Events::tables().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, reward.rewardId);
            guest && GuestLetters::hasLetterTo(guest->id))
            _guestId = guest->id;
    for (const Ref<Object>& button : {inviteBtn, laterBtn}) button->setShown(_guestId != 0);
    rewardOkBtn->setShown(_guestId == 0);
    object().moveToFront();
    get<CanvasGroup>()->setTouchable(true);
    get<CommonShowHideUI>()->Open();
    const int count = int(rewards.size());
    // One or two rewards are drawn at 1.6, three at 1.35, and four or more at their own size.
    const float size = count < 3 ? 1.6f : count == 3 ? 1.35f : 1; // few of them are all the larger
    rewardBox->transform().setWidth(count < 3 ? 500 : 640);
    auto fill = [&](Object& slot, int index) {
        const DefsValue::EventRewardInfo& reward = rewards[size_t(index)];
        const DefsFunc::IconAndName look = Events::lookOf(reward);
        slot.find("icon")->get<Image>()->setSprite(look.icon);
        slot.find("countTxt")->get<Text>()->setText(Phrase::plain("×{0}", Events::amountOf(reward)).text());
        slot.find("nameTxt")->get<LocalFont>()->showPlain("{0}", look.name);
        Ref<Object> whole = slot.find("rewardCard");
        // The slot takes the enlarged size itself, so that its neighbours make room for the scaled
        // card.
        slot.transform().setSize(whole->transform().size() * size);
        killMotions(whole);
        whole->transform().setLocalScale({0, 0, 0});
        // Each card starts 0.07 seconds after the one before: the first at 0.15, the fourth at
        // 0.36. The reward is captured by value, as the caller's list may be gone by the time the
        // motion ends.
        scale(whole, size, 0.25f).delay(0.15f + 0.07f * float(index)).ease(Ease::OutBack).then([reward, whole] {
            EventController::TellOf(reward, whole);
        });
    };
    constexpr int perLine = 4;
    // Rounds up to whole lines: 9 rewards give 3 lines, and the last starts at index 8 and holds
    // just one.
    showSlots(*rewardLine, (count + perLine - 1) / perLine, [&](Object& line, int number) {
        int first = number * perLine;
        showSlots(*line.children().front(), std::min(count - first, perLine),
                  [&](Object& slot, int index) { fill(slot, first + index); });
    });
}

void EventRewardPanel::OnClickGetInviteReward() {
    if (!object().findAbove<EventBaseUI>()->_CheckCanButtonAction()) return;
    Close();
    inviteFromEvent(*Events::tables().GetTravelerData(_guestId));
}

bool EventRewardPanel::Close() {
    // A second call stops here, so the callback does not run twice.
    if (!get<CommonShowHideUI>()->Close()) return false;
    get<CanvasGroup>()->setTouchable(false); // a quick tap is for what comes to light
    // The callback is taken out before it runs, so it can call Show with a new one without that
    // being wiped.
    std::exchange(_closed, nullptr)();
    return true;
}
