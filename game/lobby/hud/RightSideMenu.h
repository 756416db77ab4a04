#pragma once

#include "game/Engine.h"

class MenuGroupQuest;

/// The buttons along the right edge.
class RightSideMenu : public Component {
public:
    FIELDS(RightSideMenu, questGroup)

    /// Shows the quest again, unless that was done in the last minutes.
    void ShowUpdateTopMenu();

private:
    Ref<MenuGroupQuest> questGroup;
    double _lastOpenQuestInfo = 0;
};
