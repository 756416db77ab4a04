/*
 * Fills the card of one game from its table row and from what MiniGameController says about it,
 * and passes a tap on start up to the MiniGameManagerUI above.
 */
#include "game/minigames/screens/MiniGameInfoSlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/MiniGameData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/minigames/MiniGameController.h"
#include "game/minigames/screens/MiniGameManagerUI.h"
#include "game/ui/Words.h"

COMPONENT(MiniGameInfoSlot)

void MiniGameInfoSlot::Init() {
    CSVDataManager& tables = CSVDataManager::Instance();
    const CSVData::MiniGameData& game = *tables.GetMiniGameData(gameType);
    bool isOpen = MiniGameController::Instance()->IsMiniGameOpen(gameType);
    int plays = MiniGameController::Instance()->GetMiniGameRemainPlayCount(gameType);
    notOpenObj->setShown(!isOpen);
    openObj->setShown(isOpen);
    gameStartBtnObj->setShown(plays > 0);
    gameNotStartObj->setShown(plays <= 0);
    // Just one text is written: an open game with 2 of 3 plays left reads "2 / 3", a locked one
    // names the traveler or area it waits for. With another kind of condition, conditionTxt keeps
    // what it had.
    if (isOpen)
        remainCountTxt->showPlain("{0} / {1}", plays, game.oneday_play_limit);
    else if (game.open_condition == UnlockCondition::Traveler)
        conditionTxt->show("local_minigame_lock_traveler_detail",
                           tables.GetTravelerData(game.open_condition_value)->GetLocalName());
    else if (game.open_condition == UnlockCondition::Area_Open)
        conditionTxt->show("local_minigame_lock_area_detail",
                           tables.GetTravelAreaData(game.open_condition_value)->GetLocalName());
}

void MiniGameInfoSlot::OnClickMiniGameStart() { object().findAbove<MiniGameManagerUI>()->OpenGame(gameType); }
