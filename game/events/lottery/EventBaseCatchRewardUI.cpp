#include "game/events/lottery/EventBaseCatchRewardUI.h"

#include "engine/motion/Animator.h"
#include "engine/motion/Motion.h"
#include "engine/particles/Emitter.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventRewardPanel.h"
#include "game/events/kit/EventSheet.h"
#include "game/events/kit/EventStage.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(EventBaseCatchRewardUI)

Ref<Object> EventBaseCatchRewardUI::_Thing(std::string_view name) const {
    return object().find<EventStage>()->stage()->find(name);
}

void EventBaseCatchRewardUI::_SetCatchCatAni(std::string_view action) {
    _Thing("host")->find<Animator>()->fire(Name(action));
}

void EventBaseCatchRewardUI::OnOpenEnd() {
    EventLotteryUI::OnOpenEnd();
    _SetCatchCatAni("LookingOut");
}

Routine EventBaseCatchRewardUI::_ShowPull(EventRewardInfo ticket, Asset<Sprite>) {
    constexpr float turn = 1.1f, rise = 1.3f, show = 0.5f, look = 0.6f, height = 3.6f, turns = 720;
    auto play = [](const Asset<Template>& sound) {
        if (auto sounds = SoundManager::Instance()) sounds->PlayEvent(sound);
    };
    Ref<Object> net = _Thing("net");
    Vec3 home = net->transform().localPosition();
    Object& caught = Asset<Template>::find(Events::tables().GetEventMaterialData(ticket.rewardId)->icon)->make(net);
    caught.setLayerOfAll(uiLayer);

    play(fishRodLiftingSound);
    _SetCatchCatAni("Cat_WaterPumping");
    spin(_Thing("lever"), {0, 0, -turns}, turn + rise).ease(Ease::InOutSine);
    co_await gameSeconds(turn / 2);
    play(catchSound);
    moveLocal(net, home + Vec3{0, height, 0}, rise).ease(Ease::OutBack);
    co_await gameSeconds(rise);

    _SetCatchCatAni("Surprise");
    Vec3 place = _Thing("shown")->transform().position();
    caught.setParent(net->parent());
    moveWorld(&caught, place, show).ease(Ease::OutBack);
    spin(&caught, {0, 360, 0}, show);
    co_await gameSeconds(show);
    _Thing("confetti")->transform().setPosition(place);
    _Thing("confetti")->get<Emitter>()->play();
    co_await gameSeconds(look);

    std::vector<EventRewardInfo> rewards{ticket};
    ShowRewards(rewards);
    caught.destroyNow();
    moveLocal(net, home, show);
    _SetCatchCatAni("LookingOut");
}
