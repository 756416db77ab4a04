/*
 * Plays the falling stars in fixed steps and draws the walker on a stage. `Run` cuts frame time
 * into steps; each may ask the owner for a wave, moves the walker, then moves every star and tells
 * the owner of catches. Stars go from the pool to the current list and return once they have
 * faded. `Reset` comes before a play, and `End`, which `caught` may call, halts it even in the
 * middle of a step.
 */
#include "game/minigames/widgets/StarField.h"

#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "game/events/kit/EventStage.h"
#include "game/framework/Util.h"
#include "game/minigames/widgets/EventShootingStarPlayer.h"

COMPONENT(StarField)

void StarField::Reset() {
    _isOver = false;
    _unsteppedTime = _untilWave = 0;
    for (auto& star : std::exchange(_currentShootingStarList, {})) {
        star->object().hide();
        _shootingStarPool.push_back(star);
    }
    constexpr float ground = -455;
    gamePlayer->Init(0, ground, -maxPlayerMoveX, maxPlayerMoveX);
    _ShowDirection(true);
}

void StarField::Run(float dt) {
    constexpr float step = 1.0f / 60, longestFrame = 0.25f;
    // Stopping at half a step leaves a rest of up to half a step either way, so small wavers in
    // frame time don't skip or double steps. A frame of 0.04 seconds takes two steps and leaves
    // about 0.0067. The cap allows some 15 steps after a long pause.
    for (_unsteppedTime += std::min(dt, longestFrame); !_isOver && _unsteppedTime > step / 2; _unsteppedTime -= step)
        _Step(step);
}

void StarField::End() {
    _isOver = true;
    gamePlayer->EndGame();
}

void StarField::_Step(float dt) {
    if ((_untilWave -= dt) <= 0) _MakeWave();
    gamePlayer->DoMove(dt);
    std::erase_if(_currentShootingStarList, [&](Ref<EventShootingStar> star) {
        // `caught` may have ended the game for an earlier star, and the rest then stay where they
        // are. It must not call `Reset`, which would empty the list while it is being walked.
        if (_isOver) return false;
        if (!star->DoMove(dt)) {
            if (!gamePlayer->CheckBasketOverlap(star->transform())) return false;
            if (star->GetStarType() == Event_ShootingStarType::Trash) gamePlayer->DoHitAction();
            caught(star->GetStarType());
        }
        // A star that fades is in neither list. It enters the pool only when it is gone, so no
        // wave can take it too early.
        star->Remove({this, [this, star] {
                          star->object().hide();
                          _shootingStarPool.push_back(star);
                      }});
        return true;
    });
}

void StarField::_MakeWave() {
    constexpr float aimedShare = 0.3f;
    StarWave wave;
    nextWave(wave);
    _untilWave = wave.interval;
    float extraHeight = Pebblestone::Util::fullScreenAdj.y;
    for (int i = 0; i < wave.count; i++) {
        // About three stars in ten fall right where the walker is now, so standing still is no way
        // to avoid rocks.
        float x = dice().range(0.0f, 1.0f) < aimedShare ? gamePlayer->transform().anchoredPosition().x
                                                        : dice().range(-maxStarX, maxStarX);
        if (_shootingStarPool.empty())
            _shootingStarPool.push_back(&originShootingStar->make<EventShootingStar>(playGamePanel));
        _currentShootingStarList.push_back(_shootingStarPool.back());
        _shootingStarPool.pop_back();
        // With no extra height a star falls from 200 to -1280; with 100 it falls from 300 to
        // -1480.
        _currentShootingStarList.back()->Init(wave.drawType(), {x, extraHeight + 200}, -(2 * extraHeight + 1280),
                                              wave.speed * dice().range(0.5f, 1.5f));
    }
}

void StarField::OnClickChangePlayerDir() {
    if (!_isOver) _ShowDirection(gamePlayer->ChangeDir() > 0);
}

void StarField::_ShowDirection(bool isLeft) {
    leftMarkAniObj->setShown(isLeft);
    rightMarkAniObj->setShown(!isLeft);
}

/// Whoever was hit shines through for a moment.
void StarField::ShowWalker(const EventStage& stage, bool isPlaying, bool isOnItsWay) const {
    constexpr float size = 1.1f, turnedAway = 52, walking = 3;
    if (!stage.stage()) return;
    Object& figure = *stage.stage()->find("walker");
    Transform& walker = figure.transform();
    const Vec3 place = walker.localPosition();
    // How far one unit of the stage's x reaches on the playfield at the walker's depth. If that is
    // 100, a player at 264 stands at 2.64 on the stage.
    const float unit = stage.Seen({1, place.y, place.z}).x - stage.Seen({0, place.y, place.z}).x;
    const float x = isPlaying ? gamePlayer->transform().anchoredPosition().x / unit : 0;
    // Compared with the place from the last call, so a walker that is held at the edge or was hit
    // stands still.
    const bool walks = std::abs(x - place.x) > 0.0001f;
    const float side = !isOnItsWay ? 0.f : gamePlayer->IsGoingLeft() ? turnedAway : -turnedAway;
    walker.setLocalPosition({x, place.y, place.z});
    walker.setLocalScale(gamePlayer->get<CanvasGroup>()->alpha() > 0 ? size : 0.f);
    walker.setLocalAngles({0, 180 + side, 0});
    auto animator = figure.get<Animator>();
    animator->set("State", walks ? walking : 0);
    animator->set("Speed", walks ? 1.6f : 0);
}
