#include "game/scenery/AreaOpening.h"

#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/platform/LogManager.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/motion/SplinePathChanger.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/tutorial/NarrationDialogueInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/TravelerParams.h"

static const CSVData::TravelAreaData& rowOf(const TravelArea& area) {
    return *CSVDataManager::Instance().GetTravelAreaData(area.areaId);
}

static void narrate(int narrationId, Callback<void()> end) {
    auto story = std::make_shared<DefsCustomDics::NarrationDialogueInfo>();
    story->narrationId = narrationId;
    story->fontSize = 28;
    story->color = Color::fromText("#807f8a");
    UIManager::Instance().Show(E_UIType::NarrationUI, UI::UIParamNarrationInfo{story, std::move(end)});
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
    result.rewardList = element.GetRewardInfos();
    UIManager::Instance().Show({.uiType = E_UIType::CommonResultUI,
                                .uiDataParamObject = result,
                                .callBackCloseEnd = [](UIBase&) { UIManager::Instance().DoOpenGoogleLoginPopUp(); }});
}

static void tellStoryOf(TravelArea& area) {
    if (rowOf(area).narration_id < 1) return showResultOf(area);
    MessageSender::Instance().MenuNoticeQuestActive(false);
    narrate(rowOf(area).narration_id, {&area, [&area] { showResultOf(area); }});
}

static void letAppear(TravelArea& area) {
    const bool alreadyOpen = TravelAreaController::Instance()->_OpenTravelPlace(rowOf(area).place_id, true);
    area.DoStartAni(alreadyOpen, {&area, [&area] { tellStoryOf(area); }});
}

/// The last place is one for the night, and all the islands are seen as that falls.
static void letAppearAtNight(TravelArea& area) {
    constexpr int lightTheLamps = 60;
    WeatherController::Instance()->LetNightFall();
    CameraManager::Instance()->DoAutoCamMoveNotReturn({92, 25, -78}, {15, 0, 0}, 80, 1.5f);
    narrate(lightTheLamps, {&area, [&area] { letAppear(area); }});
}

void presentOpening(TravelArea& area) {
    constexpr int nightArea = 24;
    using DefsValue::LogToken::AREA_OPEN;
    SplinePathChanger::OnAreaOpen(area.areaId);
    if (size_t index = size_t(area.areaId - 1); index < AREA_OPEN.size()) LogManager::SimpleEvent(AREA_OPEN[index]);
    area.areaId == nightArea ? letAppearAtNight(area) : letAppear(area);
}
