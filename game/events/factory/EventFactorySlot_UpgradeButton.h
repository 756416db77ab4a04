#pragma once

#include "engine/ui/Panel.h"
#include "engine/ui/Text.h"
#include "game/rewards/screens/UpgradeButton_Press.h"

class EventBaseFactoryUI;

/// Buys levels of one line for as long as it is held: `factory-level-button`.
class EventFactorySlot_UpgradeButton : public UpgradeButton_Press {
public:
    FIELDS(EventFactorySlot_UpgradeButton, backPanel, needPriceTxt)

    void Show(EventBaseFactoryUI& ui, int slotIdx);
    void CheckUpgrade(); ///< whether the next level can be paid

private:
    Ref<Panel> backPanel;
    Ref<LocalFont> needPriceTxt;
    Ref<EventBaseFactoryUI> _ui;
    int _slotIdx = -1;
};
