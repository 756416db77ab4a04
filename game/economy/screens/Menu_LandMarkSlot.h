#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

class LandmarkElement;

/// The row of a landmark: the player's with its level, one that can be won, or one whose area is still closed.
class Menu_LandMarkSlot : public Component {
public:
    FIELDS(Menu_LandMarkSlot, landmarkIcon, lockIcon, levelTag, levelTxt, nameTxt, descTxt, increaseTxt, conditionTxt,
           maxLevel, storyBtn, toolTip, storyNameTxt, storyTxt)
    OPERATIONS(Menu_LandMarkSlot, OnSelectLandmark, OnClickToolTip)

    void SetData(const LandmarkElement& landmark, bool showsToolTip);
    void OnSelectLandmark();
    void OnClickToolTip(bool active);

private:
    void _ShowAcquired(const LandmarkElement& landmark);

    Ref<Image> landmarkIcon;
    Ref<Object> lockIcon, levelTag, maxLevel, storyBtn, toolTip;
    Ref<LocalFont> levelTxt, nameTxt, descTxt, increaseTxt, conditionTxt, storyNameTxt, storyTxt;
    int _landmarkId = 0;
};
