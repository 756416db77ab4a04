#pragma once

#include "engine/ui/Image.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"

class DecoGradeUI;

/// One card out of the magic pot: `pot-card`. The best ones tell how much of them their recipe still needs.
class EventRewardCard : public Component {
public:
    FIELDS(EventRewardCard, gradeColor, nameTxt, countTxt, limitTxt, iconImg, normalBg, goodBg, bestBg, decoGradeUI,
           front, back, limitBox)

    void SetData(const DefsValue::EventRewardInfo& rewardInfo);
    /// Keeps its count right while it lies on the table.
    void Execute();
    const DefsValue::EventRewardInfo& GetRewardInfo() const { return _rewardInfo; }
    /// Deals the card from there to its place, face down, and then turns it over.
    void Deal(Vec3 from, Vec3 to, float delay);
    void DoLoopAni(bool start);
    static constexpr float dealSeconds = 0.7f;

private:
    void _ShowFace(bool isUp);

    std::vector<Color> gradeColor;
    Ref<LocalFont> nameTxt, countTxt, limitTxt;
    Ref<Image> iconImg;
    Ref<Object> normalBg, goodBg, bestBg, front, back, limitBox;
    Ref<DecoGradeUI> decoGradeUI;
    DefsValue::EventRewardInfo _rewardInfo;
    Found<CSVData::EventMagicPotCraftData> _craftData; ///< the special recipe that needs it
    int _shownCount = -1;
};
