#include "game/events/boards/EventBaseGameBoardUI.h"

#include "game/data/tables/EventGameBoardStageData.h"
#include "game/events/EventWords.h"
#include "game/events/boards/GameBoard.h"
#include "game/ui/Words.h"

COMPONENT(EventBaseGameBoardUI)

/// The last stage has no end, and so no number of boards.
void EventBaseGameBoardUI::_SetBoardTitleText() {
    const auto& stage = static_cast<GameBoard&>(*_board).Stage();
    int number = _board->Step() - stage.step_min + 1, count = stage.step_max - stage.step_min + 1;
    bool isLast = stage.stage_idx >= int(Events::tables().GetEventBoardStageDatas(uiEventId).size());
    const Phrase name(stage.stage_local);
    isLast ? boardTitleTxt->showPlain("{0}-{1}", name, number)
           : boardTitleTxt->showPlain("{0}-{1}/{2}", name, number, count);
    stageTxt->showPlain("STAGE {0}", stage.stage_idx);
    stageNameTxt->showPlain("{0} - {1}", name, number);
}

/// It stands where the die comes to rest, which therefore waits for its end.
Routine EventBaseGameBoardUI::_ShowNewStagePanel() {
    Hold busy = blockInput();
    co_await play(*stageStartPanel, "StageShow");
}
