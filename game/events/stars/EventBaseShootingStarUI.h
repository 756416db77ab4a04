#pragma once

#include "game/events/kit/EventPlayUI.h"
#include "game/ui/widgets/RewardRow.h"

class EventStage;
class StarField;
enum class Event_ShootingStarType : int;

/// Wishes fall in Nova's glade, and she carries the basket. They buy the fixed rewards; each present that is
/// caught brings one more.
class EventBaseShootingStarUI : public EventPlayUI {
public:
    FIELDS(EventBaseShootingStarUI, stageView, starField, zodiac, skyLine, starPlaces, playerHeartImg, currentScoreTxt,
           currentItemTxt, pauseItemTxt, startRoundPanel, endTitleTxt, endGetPointTxt, endGetItemTxt, endRewards, adFee,
           adFeeTxt, freeStartMark)
    OPERATIONS(EventBaseShootingStarUI, OnClickStartByAd, OnClickForceGameEnd)

    void Init() override;
    void Execute(float elapsed) override;
    void UpdateZodiacStar() override;
    void SetStartButtons() override;

    Routine OnClickStartByAd();
    void OnClickForceGameEnd();

private:
    int _FreePlays() const override;
    bool _IsPlaying() const override;
    void _SetGameState(Event_GameState state) override;
    int _Score() const override;
    void _BeginPlay(bool hasAd) override;
    Routine _LeadIn() override;
    void _TakeUpPlay() override;
    void _GoOn() override {}
    void _RunPlay(float elapsed) override;

    void _ShowTallies();
    void _Catch(Event_ShootingStarType type);
    void _EndPlay();

    Ref<EventStage> stageView;
    Ref<StarField> starField;
    Ref<Object> zodiac, skyLine, playerHeartImg, startRoundPanel, adFee, freeStartMark;
    std::vector<Vec2> starPlaces; ///< of the fixed rewards, in the sky
    Ref<LocalFont> currentScoreTxt, currentItemTxt, pauseItemTxt, endTitleTxt, endGetPointTxt, endGetItemTxt, adFeeTxt;
    Ref<RewardRow> endRewards;

    float _saveGameTime = 0; ///< since the play was last saved
};
