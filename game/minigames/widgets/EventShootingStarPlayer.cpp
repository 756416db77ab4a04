#include "game/minigames/widgets/EventShootingStarPlayer.h"

#include "engine/ui/CanvasGroup.h"

COMPONENT(EventShootingStarPlayer)

void EventShootingStarPlayer::Init(float x, float y, float minX, float maxX) {
    _minX = minX;
    _maxX = maxX;
    _moveDir = moveSpeed * 0.5f;
    _walkedSeconds = _hitSeconds = 0;
    get<CanvasGroup>()->setAlpha(1);
    transform().setAnchoredPosition({x, y});
    walkRectTr->transform().setLocalScale(1);
    endGamePlayerRectTr->hide();
    _ShowFrame(0);
}

float EventShootingStarPlayer::ChangeDir() {
    _moveDir = -_moveDir;
    walkRectTr->transform().setLocalScale({_moveDir > 0 ? 1.0f : -1.0f, 1, 1});
    return _moveDir;
}

void EventShootingStarPlayer::DoMove(float dt) {
    if (endGamePlayerRectTr->shown()) return;
    if (_hitSeconds > 0) {
        _hitSeconds -= dt;
        return get<CanvasGroup>()->setAlpha(_hitSeconds > 0 && int(_hitSeconds * 10) % 2 ? 0 : 1);
    }
    Vec2 place = transform().anchoredPosition();
    if (float goal = place.x - _moveDir; goal <= _minX || goal >= _maxX) return;
    transform().setAnchoredPosition({place.x - _moveDir * clamp01(moveSpeed * dt), place.y});

    int frames = int(walkImgObj.size()), beat = int((_walkedSeconds += dt) / walkAniMoveTime) % (2 * frames);
    _ShowFrame(beat < frames ? beat : 2 * frames - 1 - beat);
}

bool EventShootingStarPlayer::CheckBasketOverlap(const Transform& star) const {
    Area a = star.screenArea(), b = basketRectTr->transform().screenArea();
    return _hitSeconds <= 0 && a.min.x < b.max().x && b.min.x < a.max().x && a.min.y < b.max().y && b.min.y < a.max().y;
}

void EventShootingStarPlayer::EndGame() {
    get<CanvasGroup>()->setAlpha(1);
    _ShowFrame(-1);
    endGamePlayerRectTr->show();
}

void EventShootingStarPlayer::_ShowFrame(int frame) {
    for (size_t i = 0; i < walkImgObj.size(); i++) walkImgObj[i]->setShown(int(i) == frame);
}
