#pragma once

#include "game/events/boards/EventBaseBoardUI.h"

/// Seven bridges to the goal of each board, and a stage after some boards.
class EventBaseGameBoardUI : public EventBaseBoardUI {
public:
    FIELDS(EventBaseGameBoardUI, stageStartPanel, stageTxt, stageNameTxt)

private:
    void _SetBoardTitleText() override;
    void _ShowNewStagePanel() override;
    void _HideNewStagePanel() override;

    Ref<Object> stageStartPanel;
    Ref<LocalFont> stageTxt, stageNameTxt;
};
