#pragma once

#include "engine/template/Template.h"
#include "engine/ui/ScrollView.h"
#include "game/Engine.h"
#include "game/shop/boxes/GachaRewardSlot.h"

class EventStage;
class GachaFlySlot;

/// A box that shakes and bursts, and the list that fills with what leaps out of it: `box-opening`. It only shows.
class BoxOpening : public Component {
public:
    FIELDS(BoxOpening, stage, flySlot, rewardSlot, scrollRect, flyDelay, intervalDelay, burstSound, popSound)
    void Play(Asset<Template> box, const std::vector<GachaRewardSlot::Prize>& prizes);
    bool HasBurst() const { return !_leaps.empty() && _leaps.front().reward->shown(); }

private:
    void onFrame() override;

    struct Leap {
        Ref<GachaFlySlot> fly;
        Ref<Object> reward;
    };
    Ref<EventStage> stage;
    Asset<Template> _model;
    Ref<Object> _box; ///< none until it stands on the stage, which is made anew after a popup lay over it
    Ref<Object> flySlot;
    Ref<Object> rewardSlot; ///< a place that waits for what leaps there, so that nothing else moves
    Ref<ScrollView> scrollRect;
    float flyDelay = 2.5f, intervalDelay = 0.1f; ///< seconds to the first leap, and between two
    Asset<Template> burstSound, popSound;
    std::vector<Leap> _leaps;
    float _time = 0;
};
