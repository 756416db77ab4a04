#pragma once

#include "engine/ui/Image.h"
#include "game/data/RewardInfo.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/widgets/DecoGradeUI.h"

/// One reward: its picture, how many, and perhaps what it is called. `reward-slot` of the kit has it.
class RewardIcon : public Component {
public:
    FIELDS(RewardIcon, rewardIcon, rewardValueText, rewardNameText, _decoGradeUi)

    void show(const DefsValue::RewardInfo& reward);
    void RewardInit(DefsValue::E_RewardType rewardType, int id, int count) {
        show({.RewardType = rewardType, .RewardCount = count, .RewardId = id});
    }

private:
    Ref<Image> rewardIcon;
    Ref<LocalFont> rewardValueText;
    OptionalRef<LocalFont> rewardNameText;
    OptionalRef<DecoGradeUI> _decoGradeUi;
};
