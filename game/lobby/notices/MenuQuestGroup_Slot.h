#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// A panel about a quest that opens with its tweens "OpenQuestInfo", stays for a while, and closes with those called
/// "CloseQuestInfo".
class MenuQuestGroup_Slot : public Component {
public:
    FIELDS(MenuQuestGroup_Slot, _fPlayTime)

    bool bOpen = false;

    virtual void SetData() {}
    /// While it is open its time begins anew.
    virtual void ShowInfo();
    virtual void HideInfo();

protected:
    void onDisable() override;

    float _fPlayTime = 2;
    Motion _sequence;
};
