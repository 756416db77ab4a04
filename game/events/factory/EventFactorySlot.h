#pragma once

#include "game/events/factory/FactoryStage.h"
#include "game/framework/localization/LocalFont.h"

class EventBaseFactoryUI;
class EventFactorySlot_UpgradeButton;

/// One line of the factory: when its next product is done, and what is written over its workshop.
class EventFactorySlot : public Component {
public:
    FIELDS(EventFactorySlot, openBoxObj, lockBoxObj, lockTxt, currentLevelTxt, levelUpBtn, cheerEndTxt, helpMark)
    OPERATIONS(EventFactorySlot, OnClickDoDetailPop)

    /// Shows what the record says. With `isFirst`, when the shop is entered, an open line has a product ready.
    void Init(int slotIdx, bool isFirst);
    void SetState(Event_Factory_Slot_State state);
    void CheckUpgrade();
    void Execute(float dt);
    bool IsOpenSlot() const { return openBoxObj->shown(); }

private:
    void OnClickDoDetailPop();
    FactoryWorkshop& _Workshop() const;
    /// How many times its usual time a product takes now.
    float _Pace();

    Ref<Object> openBoxObj, lockBoxObj, helpMark;
    Ref<LocalFont> lockTxt, currentLevelTxt, cheerEndTxt;
    Ref<EventFactorySlot_UpgradeButton> levelUpBtn;

    Ref<EventBaseFactoryUI> _ui;
    int _slotIdx = 0;
    Event_Factory_Slot_State _currentState = Event_Factory_Slot_State::Normal;
    float _passedTime = 0;
};
