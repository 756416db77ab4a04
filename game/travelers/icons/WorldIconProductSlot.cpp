/*
 * Animates an icon and hands over its product, after a tap or half a second. Both ways end in
 * _Collect, which leaves the actual gain to the subclass.
 */
#include "game/travelers/icons/WorldIconProductSlot.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"

static bool tutorialWantsATap() {
    const UIManager& screens = UIManager::Instance();
    return screens.TutorialId() == DefsValue::TutorialValue::TUTORIAL_GET_HEART_ID &&
           screens.tutorialUI->blockAutoProduce;
}

void WorldIconProductSlot::_Show(const WorldIcon::WorldIconInfo& info, Frames frames, int scale, bool autoCollect) {
    _currentSequences = std::move(frames);
    _scale = scale;
    // Decided once per showing: while the tutorial wants a tap, the icon waits for one.
    _autoCollect = autoCollect && !tutorialWantsATap();
    _fAutoCollectTimer = 0;
    _ticks = 0;
    _icon->setSprite(_currentSequences.front());
    _icon->transform().setLocalScale(scale == 2 ? 1 : 0.7f);
    Init(info);
}

void WorldIconProductSlot::Execute(float fElapsed) {
    constexpr int ticksOfAFrame = 20;
    constexpr float autoCollectTime = 0.5f;
    WorldIconSlot::Execute(fElapsed);
    // The base call may just have returned the slot to the pool.
    if (!Target()) return;
    // Counts calls, not seconds: with 3 frames, calls 1 to 19 show the first, 20 to 39 the second,
    // 40 to 59 the third, and 60 the first again.
    _icon->setSprite(_currentSequences[size_t(++_ticks / ticksOfAFrame) % _currentSequences.size()]);
    if (_autoCollect && (_fAutoCollectTimer += fElapsed) >= autoCollectTime) _Collect();
}

void WorldIconProductSlot::OnClickIcon() {
    if (_autoCollect || !Target()) return;
    // Place and scale are read before _Collect, which clears the target.
    const Vec3 above = Target()->transform().position() + Vec3{0, 2.5f, 0};
    const int scale = _scale;
    _Collect();
    _ShowTouch(above, scale);
}

/// It goes first, for collecting may bring the next one.
void WorldIconProductSlot::_Collect() {
    Object& target = *Target();
    Remove();
    ReturnToPool();
    _Acquire(target, _scale);
}
