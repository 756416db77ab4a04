#pragma once

#include "game/Engine.h"

/// What comes up over the game of an event, such as its quests, until the player closes it: `event-sheet`.
class EventSheet : public Component {
public:
    FIELDS(EventSheet)
    OPERATIONS(EventSheet, Open, OnClickClose)

    void Open();
    void Close();

private:
    void OnClickClose() { Close(); }
};

/// `event-sheet-button`
class EventSheetButton : public Component {
public:
    FIELDS(EventSheetButton, sheet)
    OPERATIONS(EventSheetButton, OnClickOpenSheet)

private:
    void OnClickOpenSheet();

    Ref<EventSheet> sheet;
};
