#include "game/minigames/widgets/StarField.h"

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
    gamePlayer->Init(0, playerY, -maxPlayerMoveX, maxPlayerMoveX);
    _ShowDirection(true);
}

void StarField::Run(float dt) {
    constexpr float step = 1.0f / 60, longestFrame = 0.25f;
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
        if (_isOver) return false;
        if (!star->DoMove(dt)) {
            if (!gamePlayer->CheckBasketOverlap(star->transform())) return false;
            if (star->GetStarType() == Event_ShootingStarType::Trash) gamePlayer->DoHitAction();
            caught(star->GetStarType());
        }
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
        float x = dice().range(0.0f, 1.0f) < aimedShare ? gamePlayer->transform().anchoredPosition().x
                                                        : dice().range(-maxStarX, maxStarX);
        if (_shootingStarPool.empty())
            _shootingStarPool.push_back(&originShootingStar->make<EventShootingStar>(playGamePanel));
        _currentShootingStarList.push_back(_shootingStarPool.back());
        _shootingStarPool.pop_back();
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
