#pragma once

#include "engine/template/Template.h"
#include "game/events/lottery/EventLotteryUI.h"

/// The pier, where a net brings up whatever hides a reward.
class EventBaseCatchRewardUI : public EventLotteryUI {
public:
    FIELDS(EventBaseCatchRewardUI, fishRodLiftingSound, catchSound)

    void OnOpenEnd() override;

protected:
    Routine _ShowPull(EventRewardInfo ticket, Asset<Sprite> coin) override;

private:
    Ref<Object> _Thing(std::string_view name) const;
    void _HangNet(float depth); ///< below the pulley
    void _SetCatchCatAni(std::string_view action);
    void _SetCatchCatIdle(); ///< looks out for what may come, or nods off without bait

    Asset<Template> fishRodLiftingSound, catchSound;
};
