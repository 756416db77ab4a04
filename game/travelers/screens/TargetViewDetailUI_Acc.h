#pragma once

#include "game/travelers/screens/AccButton.h"

/// A tab for each place where a traveler wears something: `accessory-slots`. Its screen shows what belongs to them.
class TargetViewDetailUI_Acc : public Component {
public:
    FIELDS(TargetViewDetailUI_Acc, accButton)

    Callback<void(AttachPivotType)> onOpened;
    Callback<void(AttachPivotType, int unlockLevel)> onLocked;

    /// It is hidden for a traveler who can't be dressed.
    void Init(Pebblestone::Actor::BaseActor& traveler);
    /// Something was put on or taken off.
    void InfoUpdate();
    void Select(AttachPivotType slot);
    /// The first that is unlocked, or else the first.
    void SelectFirst();

private:
    std::vector<AttachPivotType> _Slots() const;

    Ref<Object> accButton; ///< the first, of which the others are copies
    Ref<Pebblestone::Actor::BaseActor> _baseActor;
    std::optional<AttachPivotType> _selected;
};
