#include "game/ui/widgets/AutoDisableObj.h"

#include "engine/motion/Sequence.h"

COMPONENT(AutoDisableObj)

void AutoDisableObj::onEnable() {
    _seq.kill();
    _seq = sequence().wait(_delay).call(&object(), &Object::hide);
}

/// It stays hidden when only something around it was hidden, too.
void AutoDisableObj::onDisable() {
    _seq.kill();
    object().hide();
}
