#pragma once

#include "game/Engine.h"
#include "game/lobby/quickmenu/QuickMenuButtonHelper.h"

class QuickMenuButtonContainer;
class QuickMenu_AreaLevelUp;
class QuickMenu_InviteTraveler;
class QuickMenu_TravelerBook;
namespace Message {
struct TravelObjectAppear;
}

/// What is used most, within reach of a thumb: the next level, invitations, the travelers, and a row of shortcuts.
class QuickMenuUI : public Component {
public:
    FIELDS(QuickMenuUI, _quickInviteTraveler, _quickAreaLevelUp, _quickMenu, _quickTravelerBook)

    void Init();
    void UpdateMenu();
    void UpdateTravelerBookMenu();

private:
    void _OnChangeRuby();
    void _OnTravelObjectAppear(const Message::TravelObjectAppear& message);

    Ref<QuickMenu_InviteTraveler> _quickInviteTraveler;
    Ref<QuickMenu_AreaLevelUp> _quickAreaLevelUp;
    Ref<QuickMenuButtonContainer> _quickMenu;
    Ref<QuickMenu_TravelerBook> _quickTravelerBook;

    QuickMenuButtonHelper _quickHelper;
    MessageListeners _messages;
};
