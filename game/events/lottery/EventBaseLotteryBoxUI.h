#pragma once

#include "game/events/lottery/EventLotteryUI.h"

class CapsuleBox;

/// The capsule stall, whose tickets come in capsules. These are only to look at: each that leaves is replaced.
class EventBaseLotteryBoxUI : public EventLotteryUI {
public:
    FIELDS(EventBaseLotteryBoxUI, capsuleBox, capsuleSprites)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;

protected:
    Routine _ShowPull(EventRewardInfo ticket, Asset<Sprite> coin) override;

private:
    void _LoadLocalCapsulePos();
    void _SaveLocalCapsulePos() const;
    void _AddNewCapsule();

    Ref<CapsuleBox> capsuleBox;
    std::vector<Asset<Template>> capsuleSprites; ///< the looks of capsules
};
