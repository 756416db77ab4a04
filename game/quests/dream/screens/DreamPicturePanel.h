#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"

class LocalFont;
class QuestGauge;

/// One picture, under a cover for each piece that is missing. A whole one tells its story.
class DreamPicturePanel : public Component {
public:
    FIELDS(DreamPicturePanel, pictureImg, covers, iconImg, titleTxt, progressObj, descTxt, gauge, endObj, endDescTxt,
           catNameTxt)

    void Show(int pictureId);
    /// The cover of a piece that was just found floats away.
    Routine Reveal(int piece);

private:
    Routine _Muse(std::string key);

    Ref<Image> pictureImg, iconImg;
    std::vector<Ref<Object>> covers;
    Ref<Object> progressObj, endObj;
    Ref<LocalFont> titleTxt, descTxt, endDescTxt, catNameTxt;
    Ref<QuestGauge> gauge;
    Routine _musing;
};
