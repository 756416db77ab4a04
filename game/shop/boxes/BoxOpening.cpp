/*
 * Plays the opening of a box. Play prepares a flying picture and a hidden reward place for each
 * prize, and onFrame puts the box on the stage and drives all leaps by one running time. The first
 * prize to leave makes the box burst.
 */
#include "game/shop/boxes/BoxOpening.h"

#include "engine/particles/Emitter.h"
#include "engine/time/Clocks.h"
#include "engine/ui/ScrollView.h"
#include "game/events/kit/EventStage.h"
#include "game/framework/sound/SoundManager.h"
#include "game/shop/boxes/GachaFlySlot.h"
#include "game/shop/boxes/GachaRewardSlot.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(BoxOpening)

void BoxOpening::Play(Asset<Template> box, const std::vector<GachaRewardSlot::Prize>& prizes) {
    if (_box) _box->destroyNow();
    _model = box;
    _time = 0;
    _leaps.assign(prizes.size(), {});
    showSlots(*flySlot, int(prizes.size()), [&](Object& slot, int i) {
        _leaps[size_t(i)].fly = slot.get<GachaFlySlot>();
        _leaps[size_t(i)].fly->AniStart(prizes[size_t(i)].look.icon, flyDelay + intervalDelay * float(i));
    });
    showSlots(*rewardSlot, int(prizes.size()), [&](Object& slot, int i) {
        Ref<GachaRewardSlot> reward = slot.find<GachaRewardSlot>();
        reward->Init(prizes[size_t(i)]);
        reward->object().hide();
        _leaps[size_t(i)].reward = &reward->object();
    });
    scrollRect->setOffset({});
    play(object(), "Shake");
}

void BoxOpening::onFrame() {
    if (!_box) {
        _box = &_model->make(stage->stage()->find("gift"));
        _box->setLayerOfAll(stage->stage()->layer());
        // A box made anew after the burst has to stand open at once, so its tween is finished;
        // before the burst the shaking starts over.
        HasBurst() ? TweenGroup(*_box, "Open").finish() : TweenGroup(*stage->stage(), "Shake").restart();
    }
    _time += clocks().delta();
    for (const Leap& leap : _leaps) {
        leap.fly->Execute(_time);
        // A shown reward marks its leap as done, so sound and pop come once. With the default
        // delays the first three prizes leave at 2.5, 2.6 and 2.7 seconds.
        if (leap.reward->shown() || !leap.fly->HasLeft(_time)) continue;
        leap.reward->show();
        play(*leap.reward, "Pop");
        const bool isFirst = &leap == &_leaps.front();
        playSound(isFirst ? burstSound : popSound);
        if (!isFirst) continue;
        play(*_box, "Open");
        stage->stage()->find("confetti")->get<Emitter>()->play();
    }
}
