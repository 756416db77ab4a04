#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

namespace Message {
struct SelectLandMarkToolTip;
}

/// Fills the list beside it with all landmarks, the player's first. At most one of them tells its story.
class LandmarkList : public Component {
public:
    FIELDS(LandmarkList)

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void _UpdateList();
    void _FillRow(Object& row, int index);
    void _OnSelectToolTip(const Message::SelectLandMarkToolTip& selected);

    int _selectLandMarkToolTip = 0; ///< the id of that one
    MessageListeners _messages;
};
