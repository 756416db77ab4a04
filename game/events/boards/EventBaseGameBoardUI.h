#pragma once

#include "game/events/boards/EventBaseBoardUI.h"

/// Seven bridges to the goal of each board, and a stage after some boards.
class EventBaseGameBoardUI : public EventBaseBoardUI {
public:
    FIELDS(EventBaseGameBoardUI, stageStartPanel, stageTxt, stageNameTxt)

private:
    void _SetBoardTitleText() override;
    Routine _ShowNewStagePanel() override;

    Ref<Object> stageStartPanel;
    Ref<LocalFont> stageTxt, stageNameTxt;
};
