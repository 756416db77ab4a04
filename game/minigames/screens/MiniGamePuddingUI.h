#pragma once

#include "game/minigames/screens/MiniGameBaseUI.h"

class GameClock;
class MiniGameActor;
class MiniGamePudding_FoodRail;
class MiniGamePuddingSpot;

/// Guests at a stall order one thing from each of three rails, and as many as can be are served in time.
class MiniGamePuddingUI : public MiniGameBaseUI {
public:
    FIELDS(MiniGamePuddingUI, stallObj, aniFoodObj, foodRail, waitFoodPop, waitFoods, waitFoodPopX, missCoverImg,
           scoreImgObj, clock, bgmId, curtainL, curtainR)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void Execute(float dt) override;

    /// A rail has delivered.
    void DoGetFood();
    Routine ShowMissMark();

private:
    void _InfoInit() override;
    void _StartPlay() override;
    void _OnLeaving() override { _DrawCurtains(false); }
    void _DrawCurtains(bool open);
    void _RemoveActors();
    MiniGameActor& _AddActor(const CSVData::TravelerData& traveler, Ref<Object> place);
    void _ChangeWaitFoodPop();
    Routine _Serve();
    Routine _MoveUp(size_t served);
    void _Finish();

    Asset<Template> stallObj, aniFoodObj;
    std::vector<Ref<MiniGamePudding_FoodRail>> foodRail;
    Ref<Object> waitFoodPop, missCoverImg, curtainL, curtainR;
    std::vector<Ref<Object>> waitFoods, scoreImgObj; ///< one for each rail; as many as can be scored
    float waitFoodPopX = 130;                        ///< to either side
    Ref<GameClock> clock;
    int bgmId = 0;

    Ref<MiniGamePuddingSpot> _puddingSpot;
    Ref<Object> _stall;
    std::vector<Ref<MiniGameActor>> _tempActors; ///< in the order in which they are served
    size_t _actorIdx = 0;
    Hold _music;
};
