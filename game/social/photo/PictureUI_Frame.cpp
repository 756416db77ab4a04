/*
 * Keeps one frame chosen or none, and makes the frames, their buttons and the reset button agree
 * with that index.
 */
#include "game/social/photo/PictureUI_Frame.h"

#include "game/social/photo/PictureFilterBase.h"

COMPONENT(PictureUI_Frame)

void PictureUI_Frame::ShowOrHide() {
    object().setShown(!object().shown());
    if (object().shown() && _selectedIdx == none) OnClickSelectFrame(0);
}

void PictureUI_Frame::Close() {
    object().hide();
    OnClickResetFrame();
}

void PictureUI_Frame::OnClickSelectFrame(int index) {
    // Set first, as ShowState at the end asks for it through the filter's IsOn.
    _selectedIdx = index;
    for (size_t frame = 0; frame < frameObjs.size(); frame++) {
        frameObjs[frame]->setShown(int(frame) == index);
        frameBtns[frame]->find("onObj")->setShown(int(frame) == index);
    }
    resetBtn->find("onObj")->setShown(index == none);
    frameFilter->ShowState();
}
