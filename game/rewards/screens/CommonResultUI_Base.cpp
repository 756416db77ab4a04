/*
 * Fills in the picture and the name of a result; without an icon the picture stays as it was.
 */
#include "game/rewards/screens/CommonResultUI_Base.h"

#include "game/ui/params/CommonParams.h"

COMPONENT(CommonResultUI_Base)
COMPONENT(CommonResultUI_Travel)
COMPONENT(CommonResultUI_LandMark)

void CommonResultUI_Base::Init(const UI::UIParam& param) {
    // Needs this very kind of param; the panel for landmark levels gets another and replaces Init
    // entirely.
    auto result = param.as<UI::UIParamCommonResultData>();
    if (result->icon) _icon->setSprite(result->icon);
    _nameText->showPhrase(result->name);
}
