#pragma once

#include "engine/ui/Image.h"
#include "game/data/RewardInfo.h"
#include "game/framework/localization/LocalFont.h"

class CostumeGradeUI;

/// What came out of a box of costumes: `costume-reward`.
class CostumeRewardInfo : public Component {
public:
    FIELDS(CostumeRewardInfo, itemImg, itemNameTxt, noteTxt, gradeUI, refundObj, refundItemImg, refundItemCountTxt)

    void Init(Asset<Sprite> icon, const Phrase& text, int count = 1);
    /// A costume that the player had already is shown with what it has turned into.
    void Init(const DefsValue::RewardInfo& reward);

private:
    void _ShowCostume(int costumeId);

    Ref<Image> itemImg, refundItemImg;
    Ref<LocalFont> itemNameTxt, refundItemCountTxt;
    Ref<LocalFont> noteTxt; ///< how many, or whose costume
    Ref<CostumeGradeUI> gradeUI;
    Ref<Object> refundObj;
};
