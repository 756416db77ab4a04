#pragma once

#include "engine/template/Template.h"
#include "game/Engine.h"
#include "game/minigames/StarWave.h"
#include "game/minigames/widgets/EventShootingStar.h"

class EventShootingStarPlayer;
class EventStage;

/// Where stars fall and a walker catches them, turned by a tap: `star-field`. What a catch means is its owner's.
class StarField : public Component {
public:
    FIELDS(StarField, gamePlayer, playGamePanel, originShootingStar, maxStarX, maxPlayerMoveX, leftMarkAniObj,
           rightMarkAniObj)
    OPERATIONS(StarField, OnClickChangePlayerDir)

    Callback<void(Event_ShootingStarType)> caught;
    Callback<void(StarWave&)> nextWave; ///< is asked to fill it in

    Ref<EventShootingStarPlayer> gamePlayer;

    void Reset(); ///< without stars, and about to begin
    /// Goes on in steps of a sixtieth of a second, so that no display makes it faster.
    void Run(float dt);
    void End(); ///< the walker stops for good; the stars stay where they are
    void OnClickChangePlayerDir();
    /// Puts the figure `walker` where it plays, or else in the middle; on its way it turns aside, else to the player.
    void ShowWalker(const EventStage& stage, bool isPlaying, bool isOnItsWay) const;

private:
    void _Step(float dt);
    void _MakeWave();
    void _ShowDirection(bool isLeft);

    Ref<Object> playGamePanel, leftMarkAniObj, rightMarkAniObj;
    Asset<Template> originShootingStar;
    float maxStarX = 270, maxPlayerMoveX = 264; ///< to either side

    bool _isOver = false;
    float _unsteppedTime = 0, _untilWave = 0;
    std::vector<Ref<EventShootingStar>> _currentShootingStarList, _shootingStarPool;
};
