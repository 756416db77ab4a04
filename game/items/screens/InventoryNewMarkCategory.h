#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// Marks a tab while there is something new behind it.
class InventoryNewMarkCategory : public Component {
public:
    FIELDS(InventoryNewMarkCategory, _category_index, _newMark)

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void Refresh();

    int _category_index = 0;
    Ref<Object> _newMark;
    MessageListeners _messages;
};
