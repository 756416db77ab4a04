/*
 * Keeps the walker's place, direction and blinking, and tests whether its basket meets a star.
 */
#include "game/minigames/widgets/EventShootingStarPlayer.h"

#include "engine/ui/CanvasGroup.h"

COMPONENT(EventShootingStarPlayer)

void EventShootingStarPlayer::Init(float x, float y, float minX, float maxX) {
    _minX = minX;
    _maxX = maxX;
    _moveDir = moveSpeed * 0.5f;
    _hitSeconds = 0;
    get<CanvasGroup>()->setAlpha(1);
    transform().setAnchoredPosition({x, y});
}

float EventShootingStarPlayer::ChangeDir() { return _moveDir = -_moveDir; }

void EventShootingStarPlayer::DoMove(float dt) {
    if (_hitSeconds > 0) {
        _hitSeconds -= dt;
        // The tenths of a second left decide: 0.95 gives 9, odd and unseen; 0.85 gives 8 and is
        // seen.
        return get<CanvasGroup>()->setAlpha(_hitSeconds > 0 && int(_hitSeconds * 10) % 2 ? 0 : 1);
    }
    Vec2 place = transform().anchoredPosition();
    // Looks a whole `_moveDir` ahead, further than a step goes. At the edge the walker stands
    // still until `ChangeDir` turns it.
    if (float goal = place.x - _moveDir; goal <= _minX || goal >= _maxX) return;
    transform().setAnchoredPosition({place.x - _moveDir * clamp01(moveSpeed * dt), place.y});
}

bool EventShootingStarPlayer::CheckBasketOverlap(const Transform& star) const {
    Area a = star.screenArea(), b = basketRectTr->transform().screenArea();
    // Areas that only touch at an edge don't overlap.
    return _hitSeconds <= 0 && a.min.x < b.max().x && b.min.x < a.max().x && a.min.y < b.max().y && b.min.y < a.max().y;
}

void EventShootingStarPlayer::EndGame() { get<CanvasGroup>()->setAlpha(1); }
