/*
 * Shows the points gathered towards the next free choice, and how many choices are ready.
 */
#include "game/events/puzzles/screens/PuzzlePoints.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(PuzzlePoints)

void PuzzlePoints::refresh() {
    int needed = CSVDataManager::Instance().constantData().personal_event_max_openboxpoint;
    // Full rounds count as choices, so only the rest is shown: 25 points with 10 needed give
    // "5/10" and a bar at 0.5.
    int points = LocalUserInfo::Instance()->GetLocalPersonalOpenBoxPoint() % needed;
    canUseBoxPointTxt->show("local_puzzle_choices", PersonalEventController::PieceChoices());
    openBoxPointTxt->showPlain("{0}/{1}", points, needed);
    openBoxPointBar->setValue(float(points) / float(needed));
}
