#include "game/shop/boxes/BoxOpening.h"

#include "engine/time/Clocks.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "game/framework/sound/SoundManager.h"
#include "game/shop/boxes/GachaFlySlot.h"
#include "game/shop/boxes/GachaRewardSlot.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(BoxOpening)

void BoxOpening::Play(Asset<Sprite> box, const std::vector<GachaRewardSlot::Prize>& prizes) {
    for (auto& part : {boxImg, lidImg}) part->setSprite(box);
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
    _time += clocks().delta();
    for (const Leap& leap : _leaps) {
        leap.fly->Execute(_time);
        if (leap.reward->shown() || !leap.fly->HasLeft(_time)) continue;
        leap.reward->show();
        play(*leap.reward, "Pop");
        playSound(&leap == &_leaps.front() ? burstSound : popSound);
    }
}
