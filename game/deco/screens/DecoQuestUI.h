#pragma once

#include "game/ui/UIBase.h"

class DecoQuestElement;
class QuestGauge;
namespace engine {
class Button;
class ScrollView;
} // namespace engine

/// The quests of the island, one after another, below what there is for having done them all. Those after the next one
/// only promise something.
class DecoQuestUI : public UIBase {
public:
    FIELDS(DecoQuestUI, _originSlot, quests, totalGauge, _listReward, _laterReward, allRewardBtn, allDoneMark,
           _rewardUI, takenRewards)
    OPERATIONS(DecoQuestUI, OnClickQuestHelp, OnClickGetAllReward, OnClickCloseReward)

    void OnOpenStart(const UI::UIParam& param) override;
    bool BackKey() override;

    void OnClickQuestHelp();
    void OnClickGetAllReward();
    void OnClickCloseReward() { _rewardUI->hide(); }

private:
    void _Refresh();
    Vec2 _PlaceOfCurrent() const;
    void _FillSlot(Object& slot, const DecoQuestElement& quest);
    void OnClickGetReward(const Object& button);
    void OnClickShorucut();

    Ref<Object> _originSlot, _rewardUI, allDoneMark;
    Ref<ScrollView> quests;
    Ref<QuestGauge> totalGauge;
    Ref<Object> _listReward, _laterReward, takenRewards; ///< the first slot of each
    Ref<Button> allRewardBtn;
};
