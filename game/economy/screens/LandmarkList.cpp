/*
 * Shows owned and unowned landmarks as one list, and builds it again when a landmark opens or
 * levels up or a travel area opens. It also keeps the id of the row whose tooltip is out: a
 * message from a row changes that id and refreshes the list, so opening one tooltip closes the one
 * before.
 */
#include "game/economy/screens/LandmarkList.h"

#include "engine/ui/ListView.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/screens/Menu_LandMarkSlot.h"
#include "game/framework/messages/LandMarkMessages.h"

COMPONENT(LandmarkList)

void LandmarkList::onEnable() {
    if (!LandmarkController::Instance()) return;
    _selectLandMarkToolTip = 0;
    _UpdateList();
    using enum eMESSAGE_CODE;
    for (auto code : {LandMarkOpen, LandMarkLevelUp, TravelOpen})
        _messages.Listen(code, this, &LandmarkList::_UpdateList);
    _messages.Listen(this, &LandmarkList::_OnSelectToolTip);
}

void LandmarkList::_UpdateList() {
    const LandmarkController& landmarks = *LandmarkController::Instance();
    get<ListView>()->show(int(landmarks.GetAcquireLandmark().size() + landmarks.GetUnacquireLandmark().size()),
                          {this, &LandmarkList::_FillRow});
}

void LandmarkList::_FillRow(Object& row, int index) {
    const auto& owned = LandmarkController::Instance()->GetAcquireLandmark();
    const auto& others = LandmarkController::Instance()->GetUnacquireLandmark();
    // The index runs on from the owned landmarks into the others: with 3 owned, row 2 is owned[2]
    // and row 3 is others[0].
    const LandmarkElement& landmark =
        size_t(index) < owned.size() ? *owned[size_t(index)] : *others[size_t(index) - owned.size()];
    row.get<Menu_LandMarkSlot>()->SetData(landmark, landmark.Id() == _selectLandMarkToolTip);
}

void LandmarkList::_OnSelectToolTip(const Message::SelectLandMarkToolTip& selected) {
    // Zero means that no tooltip is out, which holds as long as no landmark has the id 0.
    _selectLandMarkToolTip = selected.Active ? selected.LandMarkId : 0;
    get<ListView>()->refresh();
}
