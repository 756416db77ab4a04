/*
 * Moves one falling object down step by step until it is caught or arrives, then fades it out.
 * `Init` undoes that fading and scaling, so the object can be used again.
 */
#include "game/minigames/widgets/EventShootingStar.h"

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "game/framework/Util.h"

COMPONENT(EventShootingStar)

static float screenTallness() { return std::max(Pebblestone::Util::ScreenScale, 1.0f); }

void EventShootingStar::Init(Event_ShootingStarType type, Vec2 start, float endY, float speed) {
    _type = type;
    _endY = endY;
    _moveSpeed = std::max(0.1f * speed, 4.0f);
    _speed = speed / screenTallness();
    transform().setAnchoredPosition(start);
    transform().setLocalScale(1 - 0.1f * float(dice().below(3)));
    get<CanvasGroup>()->setAlpha(1);
    normalStar->setShown(type == Event_ShootingStarType::Normal);
    trashStar->setShown(type == Event_ShootingStarType::Trash);
    itemStar->setShown(type == Event_ShootingStarType::Item);
    object().show();
}

// With a speed of 60 and a `ScreenScale` of 1, `_moveSpeed` starts at 6 and a sixtieth of a second
// gives a share of 1: 6 units down. The fall then quickens by `dt` each step.
bool EventShootingStar::DoMove(float dt) {
    Vec2 place = transform().anchoredPosition();
    if (place.y <= _endY + 1) return true;
    transform().setAnchoredPosition({place.x, place.y - _moveSpeed * clamp01(_speed * dt)});
    _moveSpeed += dt / screenTallness();
    return false;
}

void EventShootingStar::Remove(Callback<void()> gone) {
    scale(this, 1.5f, 0.3f);
    fade(get<CanvasGroup>(), 0, 0.3f).then(std::move(gone));
}
