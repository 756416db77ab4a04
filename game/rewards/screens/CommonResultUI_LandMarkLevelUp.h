#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/rewards/screens/CommonResultUI_Base.h"
#include "game/ui/params/CommonParams.h"

/// A landmark with its level, its skill and what the next level adds. It takes a run-up with the tweens called "Start",
/// then shows the landmark as it is by then with those called "End".
class CommonResultUI_LandMarkLevelUp : public CommonResultUI_Base {
public:
    FIELDS(CommonResultUI_LandMarkLevelUp, _level, _desc, _objIncreaseValue, _tfIncreaseValue, _startDelayTime,
           _delayTime)

    void Init(const UI::UIParam& param) override;
    void SetLandmarkData(const LandmarkElement& landmark);

    /// What stands in brackets goes on a line of its own, or is left out when there is more than one.
    static std::string SkillLines(const std::string& description);

private:
    void onCreate() override;
    void onEnable() override;
    Routine _CoLevelUp();

    Ref<LocalFont> _level, _tfIncreaseValue, _desc;
    Ref<Object> _objIncreaseValue;
    float _startDelayTime = 0.5f, _delayTime = 0.5f; ///< until the run-up, and how long that takes
    TweenGroup _startAnims, _endAnims;
    UI::Given<UI::UIParamCommonResultLandmarkLevelUp> _data;
    Routine _seq;
};
