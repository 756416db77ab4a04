/*
 * Hands the rewards to the common box opening screen and calls back when that has closed.
 */
#include "game/events/puzzles/screens/PuzzleOpening.h"

#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"

void showPuzzleOpening(int puzzleId, PuzzleBoxPicture box, std::vector<DefsValue::EventRewardInfo> rewards,
                       Callback<void()> closed) {
    UI::UIParamGachaOpenData opened;
    // The enum's values are passed on as they are, so they must stay as that screen knows them.
    opened.shopBoxTypeId = int(box);
    opened.eventId = puzzleId;
    opened.eventRewardInfoList = std::move(rewards);
    UIManager::Instance().Show({.uiType = E_UIType::GachaOpenUI,
                                .uiDataParamObject = opened,
                                .callBackCloseEnd = [closed](UIBase&) { closed(); }});
}
