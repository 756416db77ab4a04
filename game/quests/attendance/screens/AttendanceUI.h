#pragma once

#include "engine/ui/Image.h"
#include "game/ui/UIBase.h"

class AttendanceDailyRewardSlot;
class LocalFont;

/// The six rewards of the cycle. It takes today's by itself: opened with 0, as a greeting, after a moment, and with 1
/// at once.
class AttendanceUI : public UIBase {
public:
    FIELDS(AttendanceUI, cloverBack, travelerIcon, travelerTxt, dailyRewardList, remainRewardTxt)
    OPERATIONS(AttendanceUI, _OnClickGetReward, OnClickPreview)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnOpenEnd() override;
    void OnUpdateUI(const UI::UIData&) override;
    void OnCloseEnd() override;
    bool BackKey() override;

    /// Closes it when none is due.
    void _OnClickGetReward();
    void OnClickPreview();

private:
    void _SetData();
    void _Claim();

    Ref<Object> cloverBack; ///< tells of the traveler whose ticket is the last reward
    Ref<Image> travelerIcon;
    Ref<LocalFont> travelerTxt, remainRewardTxt;
    std::vector<Ref<AttendanceDailyRewardSlot>> dailyRewardList;
    bool _autoCloseOn = false;
};
