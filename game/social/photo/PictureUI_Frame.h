#pragma once

#include "game/Engine.h"

class PictureFilterBase;

/// The choice of a frame, which lies over the world while the player aims.
class PictureUI_Frame : public Component {
public:
    FIELDS(PictureUI_Frame, frameFilter, frameObjs, frameBtns, resetBtn)
    OPERATIONS(PictureUI_Frame, OnClickSelectFrame, OnClickResetFrame)

    static constexpr int none = -1;

    int selected() const { return _selectedIdx; }
    /// Shows or hides the frames. The first one is taken, unless one is chosen.
    void ShowOrHide();
    void Close();
    void OnClickSelectFrame(int index);
    void OnClickResetFrame() { OnClickSelectFrame(none); }

private:
    Ref<PictureFilterBase> frameFilter;
    std::vector<Ref<Object>> frameObjs, frameBtns;
    Ref<Object> resetBtn;
    int _selectedIdx = none;
};
