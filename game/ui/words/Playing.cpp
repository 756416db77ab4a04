#include "game/ui/words/Playing.h"

#include "engine/fields/Error.h"
#include "game/ui/UIBase.h"

Playing play(const Object& object, std::string_view id) { return play(object, id, object.findAbove<UIBase>().get()); }

Playing play(const Object& object, std::string_view id, UIBase* screen) {
    TweenGroup tweens(object, id);
    if (tweens.all().empty()) throw Error(object.name() + " has no tween " + std::string(id));
    tweens.restart();
    return Playing(std::move(tweens), screen ? screen->stayOnTop() : Hold());
}
