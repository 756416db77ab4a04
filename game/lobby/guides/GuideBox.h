#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

namespace CSVData {
struct GuidePopUpData;
}

/// Explains one feature: with a picture, a sentence and a few lines.
class GuideBox : public Component {
public:
    FIELDS(GuideBox, titleTxt, guideImg, descTxt, originInfoBar)

    void Init(const CSVData::GuidePopUpData& guide);

private:
    Ref<LocalFont> titleTxt, descTxt;
    Ref<Image> guideImg;
    Ref<Object> originInfoBar; ///< the first of the lines
};
