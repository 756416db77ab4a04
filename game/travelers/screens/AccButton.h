#pragma once

#include "engine/ui/Image.h"
#include "game/data/Enumerations.h"
#include "game/framework/localization/LocalFont.h"

namespace Pebblestone::Actor {
class BaseActor;
}

/// One place where a traveler wears something: what is there, or from which level on something can be.
class AccButton : public Component {
public:
    FIELDS(AccButton, icon, lockObj, unlockText, equipNotiIconObj, selectedObj, emptyIconColor)

    void Init(Pebblestone::Actor::BaseActor& traveler, AttachPivotType slot, bool isSelected, Callback<void()> onTap);

private:
    Ref<Image> icon;
    Ref<Object> lockObj, equipNotiIconObj, selectedObj;
    Ref<LocalFont> unlockText;
    Color emptyIconColor;
};
