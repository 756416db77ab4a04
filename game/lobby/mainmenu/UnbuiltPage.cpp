#include "game/lobby/mainmenu/BaseMenu.h"

/// Keeps the place of a page.
class UnbuiltPage : public BaseMenu { // unbuilt
public:
    FIELDS(UnbuiltPage, type)
    E_MainMenuType MenuType() const override { return type; }

private:
    E_MainMenuType type{};
};
COMPONENT(UnbuiltPage)
