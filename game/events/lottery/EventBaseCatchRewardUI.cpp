/*
 * Plays out a lottery pull as a catch from the water. The base class has already given the ticket
 * when _ShowPull starts, so everything here is only show, timed by waits that match the movements.
 * The figures are looked up by name on the stage, which must be up for _Thing to work.
 */
#include "game/events/lottery/EventBaseCatchRewardUI.h"

#include "engine/math/Random.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Motion.h"
#include "engine/particles/Emitter.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventSheet.h"
#include "game/events/kit/EventStage.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(EventBaseCatchRewardUI)

static constexpr float underWater = 6, above = 2.3f; ///< how deep the net hangs

Ref<Object> EventBaseCatchRewardUI::_Thing(std::string_view name) const {
    return object().find<EventStage>()->stage()->find(name);
}

void EventBaseCatchRewardUI::_SetCatchCatAni(std::string_view action) {
    _Thing("host")->find<Animator>()->fire(Name(action));
}

void EventBaseCatchRewardUI::_SetCatchCatIdle() { _SetCatchCatAni(_CanPull() ? "LookingOut" : "NidNod"); }

void EventBaseCatchRewardUI::_HangNet(float depth) {
    constexpr float netHeight = 0.95f;
    if (!object().find<EventStage>()->stage()) return; // the screen has closed meanwhile
    Transform& rope = _Thing("rope")->transform();
    // The net's own height is left out of the rope: at a depth of 6 the rope is scaled to 5.05,
    // and the net hangs 6 below the rope's origin.
    rope.setLocalScale({1, depth - netHeight, 1});
    _Thing("net")->transform().setLocalPosition(rope.localPosition() - Vec3{0, depth, 0});
}

void EventBaseCatchRewardUI::OnOpenEnd() {
    EventLotteryUI::OnOpenEnd();
    _HangNet(underWater);
    auto& company = _Thing("idlePenguins")->children();
    company[size_t(dice().below(int(company.size())))]->show();
    _SetCatchCatIdle();
}

Routine EventBaseCatchRewardUI::_ShowPull(EventRewardInfo ticket, Asset<Sprite>) {
    constexpr float turn = 0.5f, rise = 0.7f, show = 0.35f, look = 0.9f, turns = 720;
    Ref<Object> net = _Thing("net");
    // Made as a child of the net, so that it comes up with it.
    Object& caught = Asset<Template>::find(Events::tables().GetEventMaterialData(ticket.rewardId)->icon)->make(net);
    caught.setLayerOfAll(uiLayer);

    playSound(fishRodLiftingSound);
    _SetCatchCatAni("Cat_WaterPumping");
    // Two full turns in 1.2 s. The net starts after 0.25 s and rises for 0.7 s, so the lever still
    // turns for 0.25 s once the net is up.
    spin(_Thing("lever"), {0, 0, -turns}, turn + rise).ease(Ease::InOutSine);
    co_await gameSeconds(turn / 2);
    playSound(catchSound);
    animate(underWater, above, rise, this, &EventBaseCatchRewardUI::_HangNet).ease(Ease::OutBack);
    co_await gameSeconds(rise);

    _SetCatchCatAni("Surprise");
    Vec3 place = _Thing("shown")->transform().position();
    // Out of the net before it flies to its place, or the net's movements would go on carrying it.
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
    animate(above, underWater, show, this, &EventBaseCatchRewardUI::_HangNet);
    // Chosen anew, as the pull may have used up the last ad or the material for another.
    _SetCatchCatIdle();
}
