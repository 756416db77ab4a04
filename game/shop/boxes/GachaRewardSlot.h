/*
 * Declares the slot for one drawn reward and the Prize that feeds it. PrizeOf gathers the data and
 * Init displays it, so the two steps can happen at different times.
 */
#pragma once

#include "engine/math/BigInteger.h"
#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/rules/Icons.h"

class DecoGradeUI;
class LocalFont;

/// One thing out of a box: `box-reward`.
class GachaRewardSlot : public Component {
public:
    FIELDS(GachaRewardSlot, normalIcon, normalCountText, normalNameText, decoGradeUI, infoObj, infoIcon, infoText)

    struct Prize {
        DefsFunc::IconAndName look;
        // A grade of 0 means none, and hides the grade badge.
        int count = 0, grade = 0;
        // Displayed only when there is no refundGold, as both share infoText.
        int happyPoints = 0;
        BigInteger refundGold; ///< for what the player had no use for
    };
    static Prize PrizeOf(DefsValue::E_RewardType type, int id, int count);
    static Prize PrizeOf(int eventId, const DefsValue::EventRewardInfo& reward);
    void Init(const Prize& prize);

private:
    Ref<Image> normalIcon, infoIcon;
    Ref<LocalFont> normalCountText, normalNameText, infoText;
    Ref<DecoGradeUI> decoGradeUI;
    Ref<Object> infoObj;
};
