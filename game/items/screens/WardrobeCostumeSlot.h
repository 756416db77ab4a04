/*
 * Declares the component for one costume in the wardrobe's list: WardrobeUI calls Init on each
 * slot at every refresh, telling it whether its costume is the previewed one, and a tap arrives
 * through OnClickBtnPreview, which takes no argument.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

class CostumeGradeUI;
namespace CSVData {
struct CostumeData;
}

/// One costume on the rail of the wardrobe.
class WardrobeCostumeSlot : public Component {
public:
    FIELDS(WardrobeCostumeSlot, icon, nameText, gradeUI, notHaveObj, justHaveObj, saleMarkObj, testWearMarkObj,
           wearingObj, previewObj)
    OPERATIONS(WardrobeCostumeSlot, OnClickBtnPreview)

    void Init(const CSVData::CostumeData& costume, bool isPreviewed);
    void OnClickBtnPreview();

private:
    Ref<Image> icon;
    Ref<LocalFont> nameText;
    Ref<CostumeGradeUI> gradeUI;
    Ref<Object> notHaveObj, justHaveObj, saleMarkObj, testWearMarkObj, wearingObj, previewObj;
    int _costumeId = 0;
};
