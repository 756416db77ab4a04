#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"

class LocalFont;
class QuestGauge;
namespace CSVData {
struct DreamPictureData;
struct DreamPictureEventStoryData;
} // namespace CSVData

/// A book of the album: a dream picture, or the story of an event.
class DreamPicture_PictureBook : public Component {
public:
    FIELDS(DreamPicture_PictureBook, notOpenObj, openBookImg, wholeImg, titleTxt, catNameTxt, gauge)
    OPERATIONS(DreamPicture_PictureBook, OnClickBook)

    void Init(const CSVData::DreamPictureData& row);
    void Init(const CSVData::DreamPictureEventStoryData& row);
    void OnClickBook();

private:
    Ref<Object> notOpenObj;
    Ref<Image> openBookImg, wholeImg;
    Ref<LocalFont> titleTxt, catNameTxt;
    Ref<QuestGauge> gauge;
    int _dataId = 0;
    bool _isStory = false;
};
