#include "game/ui/words/Playing.h"

#include "engine/fields/Error.h"

Playing play(const Object& object, std::string_view id) {
    TweenGroup tweens(object, id);
    if (tweens.all().empty()) throw Error(object.name() + " has no tween " + std::string(id));
    tweens.restart();
    return Playing(std::move(tweens));
}
