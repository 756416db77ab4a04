/*
 * Fills the landmark page each time it is enabled: the owned out of all, such as 3/12, the draw
 * button if a draw is owed, and a hint.
 */
#include "game/economy/screens/Menu_LandMark.h"

#include "game/economy/BaseCampController.h"
#include "game/economy/LandmarkController.h"

COMPONENT(Menu_LandMark)

void Menu_LandMark::onEnable() {
    auto landmarks = LandmarkController::Instance();
    if (!landmarks) return;
    size_t owned = landmarks->GetAcquireLandmark().size();
    countTxt->showPlain("{0}/{1}", owned, owned + landmarks->GetUnacquireLandmark().size());
    gatchaBtn->setShown(landmarks->IsDrawOwed());
    hintTxt->show(gatchaBtn->shown() ? "local_landmark_draw_waits" : "local_landmark_page_hint");
    // The hint disappears only when no draw is owed and the camp is at its top level.
    hintTxt->object().setShown(gatchaBtn->shown() || !BaseCampController::Instance()->IsMaxEnvLevel());
}

void Menu_LandMark::OnClickGatcha() {
    if (LandmarkController::Instance()->IsDrawOwed()) LandmarkController::Instance()->GatchaLandmark();
}
