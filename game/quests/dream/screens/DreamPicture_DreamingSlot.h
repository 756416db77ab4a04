/*
 * Declares one slot of the dream screen, which Init draws and ties to its DreamPictureUI. The
 * click handlers use that screen unchecked, so Init has to run before them.
 */
#pragma once

#include "engine/ui/Button.h"
#include "game/Engine.h"

class DreamPictureUI;
class LocalFont;
class PayButton;

/// A bed in which somebody dreams.
class DreamPicture_DreamingSlot : public Component {
public:
    FIELDS(DreamPicture_DreamingSlot, slotIdx, lockObj, dreamingObj, readyDreamObj, stateTxt, remainTimeTxt,
           startDreamBtn, adGroup, adReduceBtn, adRemainOpenCountTxt, getDreamPieceBtn)
    OPERATIONS(DreamPicture_DreamingSlot, OnClickStartDream, OnClickAdReduceRemainTime, OnClickGetDreamPiece)

    void Init(DreamPictureUI& screen);
    Routine OnClickStartDream();
    Routine OnClickAdReduceRemainTime();
    Routine OnClickGetDreamPiece();

private:
    void _ShowState();

    // Finds both the table row and the saved data of this slot.
    int slotIdx = 0;
    Ref<Object> lockObj, dreamingObj, readyDreamObj, adGroup, getDreamPieceBtn;
    Ref<LocalFont> stateTxt, remainTimeTxt, adRemainOpenCountTxt;
    Ref<PayButton> startDreamBtn;
    Ref<Button> adReduceBtn;
    Ref<DreamPictureUI> _dreamPictureUI;
};
