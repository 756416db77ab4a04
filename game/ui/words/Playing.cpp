/*
 * Restarts tweens by id and counts down time during which a screen is in view, both as waits for a
 * routine.
 */
#include "game/ui/words/Playing.h"

#include "engine/fields/Error.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIManager.h"

Playing play(const Object& object, std::string_view id) { return play(object, id, object.findAbove<UIBase>().get()); }

Playing play(const Object& object, std::string_view id, UIBase* screen) {
    TweenGroup tweens(object, id);
    if (tweens.all().empty()) throw Error(object.name() + " has no tween " + std::string(id));
    tweens.restart();
    // The hold lives in the Playing, so the screen stays on top until that is destroyed.
    return Playing(std::move(tweens), screen ? screen->stayOnTop() : Hold());
}

bool SeenTime::over() {
    // Each call takes off a whole frame, so ask once a frame: asked twice, 2 seconds pass in 1.
    if (!_screen || !UIManager::Instance().IsPopupOver(*_screen)) _left -= clocks().gameDelta();
    return _left <= 0;
}

SeenTime seenSeconds(const Object& object, double seconds) { return {object.findAbove<UIBase>(), seconds}; }
