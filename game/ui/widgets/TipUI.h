#pragma once

#include "game/data/Enumerations.h"
#include "game/framework/messages/PictureMessages.h"

/// Points at the way to a screen until the player has been there.
class TipUI : public Component {
public:
    FIELDS(TipUI, checkUI, isFromQuest, pictureUIType)

protected:
    void onEnable() override;

private:
    bool _WasSeen() const;

    E_UIType checkUI{};
    bool isFromQuest = false;         ///< of the guide: it is that of the quests
    PictureStateType pictureUIType{}; ///< of the photo screen: which of its parts
};
