#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/TravelerParams.h"

namespace CSVData {
struct AccessoryData;
}

class CommonShowHideUI;

/// The workshop of the traveler who crafts, whom the camera shows above it.
class CraftUI : public UIBase {
public:
    FIELDS(CraftUI, benches, basicSlot, completeCraftPop, accessoryImg, accessoryNameTxt, privateNameTxt, madeSound)
    OPERATIONS(CraftUI, ShowGuidePopUp)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void Close() override; ///< what was made first

    Routine ShowCompleteCraftPop(const CSVData::AccessoryData& accessory);
    /// Lets no touch through for a moment: another button is under the finger, and a double tap is not for it.
    Routine Settle();
    void ShowGuidePopUp();
    /// The slot of the tutorial takes the place of all others.
    void ShowTutorialSlot();
    void CloseTutorialSlot();

private:
    void _SetData();

    Ref<ScrollView> benches;
    Ref<Object> basicSlot;
    Ref<CommonShowHideUI> completeCraftPop;
    Ref<Image> accessoryImg;
    Ref<LocalFont> accessoryNameTxt, privateNameTxt;
    Asset<Template> madeSound;

    UI::UIParamCraftData _uIParamCraftData;
    bool _isTutorial = false;
};
