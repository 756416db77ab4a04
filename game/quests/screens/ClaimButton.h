#pragma once

#include "engine/ui/Image.h"
#include "game/data/RewardInfo.h"
#include "game/framework/localization/LocalFont.h"

class DecoGradeUI;

/// A reward on the button that takes it, grey until it is earned: `claim-button`.
class ClaimButton : public Component {
public:
    FIELDS(ClaimButton, rewardIcon, countTxt, grade, readyMark)

    void show(const DefsValue::RewardInfo& reward);
    void show(Asset<Sprite> icon, int count); ///< for one that has yet to be drawn
    void setReady(bool isReady);

    /// Sparks at an element of a screen, and the reward pops up there with its name unless it flies as money.
    static void celebrate(const DefsValue::RewardInfo& reward, Vec3 position);

private:
    Ref<Image> rewardIcon;
    Ref<LocalFont> countTxt;
    Ref<DecoGradeUI> grade;
    Ref<Object> readyMark;
};
