/*
 * Adds the hash tags to the picture and name of the base panel, and hides their row when there are
 * none.
 */
#include "game/rewards/screens/CommonResultUI_Traveler.h"

#include "game/ui/params/CommonParams.h"
#include "game/ui/widgets/HashTagController.h"

COMPONENT(CommonResultUI_Traveler)

void CommonResultUI_Traveler::Init(const UI::UIParam& param) {
    CommonResultUI_Base::Init(param);
    const std::vector<Phrase>& tags = param.as<UI::UIParamCommonResultData>()->hashTagList;
    tagUIController->object().setShown(!tags.empty());
    // Handed over even when empty, so the controller hears of each new traveler.
    tagUIController->Init(tags);
}
