/*
 * Runs the opening of an area as one routine that waits for each part before the next: night for
 * one area, the appearance, the story if there is one, and the result window. Each helper that has
 * to be waited for returns an Answer, and passes its giver to the window or animation that ends
 * it. The lobby and the top bar are held in locals, so the holds last across all the waits until
 * the routine ends.
 */
#include "game/scenery/AreaOpening.h"

#include "game/account/screens/PlatformLoginPopUpUI.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/platform/LogManager.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/TravelPlace.h"
#include "game/scenery/motion/SplinePathChanger.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/tutorial/NarrationDialogueInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/TravelerParams.h"

// The row is dereferenced unchecked, so the area's id must be in the table.
static const CSVData::TravelAreaData& rowOf(const TravelArea& area) {
    return *CSVDataManager::Instance().GetTravelAreaData(area.areaId);
}

static Answer<bool> told(int narrationId) {
    auto story = std::make_shared<DefsCustomDics::NarrationDialogueInfo>();
    story->narrationId = narrationId;
    story->fontSize = 28;
    story->color = Color::fromText("#807f8a");
    Answer<bool> read;
    // The giver goes along with the window's parameters, and the answer returned here is what the
    // caller awaits.
    UIManager::Instance().Show(E_UIType::NarrationUI, UI::UIParamNarrationInfo{story, read.giver(true)});
    return read;
}

static Answer<bool> appeared(TravelArea& area) {
    // The place is opened before the animation starts, since that needs the result.
    const bool alreadyOpen = TravelAreaController::Instance()->_OpenTravelPlace(rowOf(area).place_id, true);
    Answer<bool> stands;
    area.DoStartAni(alreadyOpen, stands.giver(true));
    return stands;
}

static void showResultOf(TravelArea& area) {
    MessageSender::Instance().MenuNoticeQuestActive(true);
    MessageSender::Instance().TravelObjectAppear(area.areaId, true);
    UI::UIParamCommonResultData result;
    result.targetType = TargetViewTargetType::Travel;
    result.targetTr = area.targetViewPivot;
    result.icon = rowOf(area).GetIcon();
    TravelElement& element = *TravelAreaController::Instance()->GetTravelElement(area.areaId);
    result.name = element.LocalName();
    result.description = element.LocalManagerName();
    // Name, manager and rewards come from the element of the controller, the icon from the table.
    result.rewardList = element.GetRewardInfos();
    UIManager::Instance().Show({.uiType = E_UIType::CommonResultUI,
                                .uiDataParamObject = result,
                                .callBackCloseEnd = [](UIBase&) { PlatformLoginPopUpUI::DoOpenGoogleLoginPopUp(); }});
}

/// The last place is one for the night, and all the islands are seen as that falls.
static Answer<bool> nightFallen() {
    constexpr int lightTheLamps = 60;
    WeatherController::Instance()->LetNightFall();
    CameraManager::Instance()->DoAutoCamMoveNotReturn({92, 25, -78}, {15, 0, 0}, 80, 1.5f);
    return told(lightTheLamps);
}

Routine presentOpening(TravelAreaController&, Ref<TravelArea> area) {
    constexpr int nightArea = 24;
    using DefsValue::LogToken::AREA_OPEN;
    Hold lobby = hideLobby(), topBar = hideTopBar();
    SplinePathChanger::OnAreaOpen(area->areaId);
    // Ids begin at 1 and the tokens at 0. An id of 0 gives -1, which as size_t is huge, so the one
    // comparison rejects it as well as ids past the end.
    if (size_t index = size_t(area->areaId - 1); index < AREA_OPEN.size()) LogManager::SimpleEvent(AREA_OPEN[index]);
    if (area->areaId == nightArea) co_await nightFallen();
    co_await appeared(*area);
    CameraManager::Instance()->SetHome(area->travelPlace()->placeCameraData->cameraBaseData);
    // An id of 0 means no story. The quest notice is switched off only for the story, and
    // showResultOf() switches it on again.
    if (const int story = rowOf(*area).narration_id; story > 0) {
        MessageSender::Instance().MenuNoticeQuestActive(false);
        co_await told(story);
    }
    showResultOf(*area);
}
