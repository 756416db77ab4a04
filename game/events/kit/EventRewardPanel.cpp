#include "game/events/kit/EventRewardPanel.h"

#include "engine/motion/Motion.h"
#include "engine/ui/Image.h"
#include "game/data/rules/Icons.h"
#include "game/events/EventController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

#include <fmt/format.h>

COMPONENT(EventRewardPanel)

struct EventRewardPanel::Card {
    DefsFunc::IconAndName look;
    int count;
};

void EventRewardPanel::Show(const std::vector<DefsValue::EventRewardInfo>& rewards, Callback<void()> closed) {
    std::vector<Card> cards;
    for (auto& reward : rewards)
        cards.push_back({{EventController::GetEventRewardItemIcon(reward.rewardType, reward.rewardId),
                          EventController::GetEventRewardItemName(reward.rewardType, reward.rewardId)},
                         reward.rewardAmount});
    showCards(cards);
    _closed = std::move(closed);
}

void EventRewardPanel::showCards(const std::vector<Card>& cards) {
    _closing.stop();
    object().show();
    object().moveToFront();
    play(object(), "Open");
    const int count = int(cards.size());
    const float size = count < 3 ? 1.6f : count == 3 ? 1.35f : 1; // few of them are all the larger
    rewardBox->transform().setWidth(count < 3 ? 500 : 640);
    auto fill = [&](Object& slot, int index) {
        const Card& card = cards[size_t(index)];
        slot.find("icon")->get<Image>()->setSprite(card.look.icon);
        slot.find("countTxt")->get<Text>()->setText(fmt::format("x{}", card.count));
        slot.find("nameTxt")->get<LocalFont>()->showPlain("{0}", card.look.name);
        Ref<Object> whole = slot.find("rewardCard");
        slot.transform().setSize(whole->transform().size() * size);
        killMotions(whole);
        whole->transform().setLocalScale({0, 0, 0});
        scale(whole, size, 0.25f).delay(0.15f + 0.07f * float(index)).ease(Ease::OutBack);
    };
    constexpr int perLine = 4;
    showSlots(*rewardLine, (count + perLine - 1) / perLine, [&](Object& line, int number) {
        int first = number * perLine;
        showSlots(*line.children().front(), std::min(count - first, perLine),
                  [&](Object& slot, int index) { fill(slot, first + index); });
    });
}

bool EventRewardPanel::Close() {
    if (!object().shown() || _closing.running()) return false;
    _closing = _Hide();
    std::exchange(_closed, nullptr)();
    return true;
}

Routine EventRewardPanel::_Hide() {
    co_await play(object(), "Close");
    object().hide();
}
