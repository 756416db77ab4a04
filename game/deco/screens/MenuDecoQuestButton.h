#pragma once

#include "game/deco/screens/MenuDecoButton.h"

namespace engine {
class Slider;
}

/// Leads to the quests of the island and shows how far the current one is, until the last reward is taken.
class MenuDecoQuestButton : public MenuDecoButton {
public:
    FIELDS(MenuDecoQuestButton, _questGage)

    void CheckActiveButton() { _ChangeNetworkState(); }

private:
    void _InitEvent() override;
    void _ChangeNetworkState() override;

    Ref<Slider> _questGage;
};
