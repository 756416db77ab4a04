/*
 * Shows a row for each talent of the camp and refreshes the rows when the camp or a talent levels
 * up or the server state changes.
 */
#include "game/economy/screens/Menu_Talent.h"

#include "game/economy/BaseCampController.h"
#include "game/economy/screens/TalentSlot.h"

COMPONENT(Menu_Talent)

void Menu_Talent::onEnable() {
    auto camp = BaseCampController::Instance();
    // Without a controller the list gets no rows, so _FillRow isn't asked for one and can use the
    // controller directly.
    talents->show(camp ? int(camp->GetTalentElements().size()) : 0, {this, &Menu_Talent::_FillRow});
    using enum eMESSAGE_CODE;
    for (auto code : {BaseCampEnvLevelUp, BaseCampTalentLevelUp, ServerStateChange})
        _messages.Listen(code, this, &Menu_Talent::_Refresh);
}

void Menu_Talent::_FillRow(Object& row, int index) {
    row.get<TalentSlot>()->Init(BaseCampController::Instance()->GetTalentElements()[size_t(index)]);
}
