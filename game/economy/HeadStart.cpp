#include "game/framework/developer/HeadStart.h"

#include "game/data/CSVDataManager.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/HappyObjectController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/state/LocalUserInfo.h"

namespace {

/// About as far as the balance tool's player comes.
struct Progress {
    int areas, levelOfLastArea, campLevel, talentLevel, heartObjects, rubies;
};
constexpr Progress progressAt[]{
    {3, 5, 1, 0, 0, 10}, {9, 12, 6, 2, 0, 60}, {16, 20, 12, 5, 2, 200}, {22, 30, 20, 9, 15, 600}};

/// Straight into the save, as each would have a cut-scene to sit through. The older an area, the higher it is.
void openAreas(const Progress& progress) {
    TravelAreaController& areas = *TravelAreaController::Instance();
    for (int id = 1; id <= progress.areas; id++) {
        int level = progress.levelOfLastArea + 5 * (progress.areas - id);
        auto& saved = LocalUserInfo::Instance()->SaveLocalTravelData(id, level);
        TravelElement& area = *areas.GetTravelElement(id);
        area.SetData(area.GetTravelTableData(), &saved);
    }
    areas._lastOpenId = progress.areas;
    areas.UpdateTravelAreaCalcInfo();
}

void raiseCamp(const Progress& progress) {
    BaseCampController& camp = *BaseCampController::Instance();
    while (camp.EnvLevel() < progress.campLevel) {
        MoneyDataController::Instance()->AddHeart(camp.NeedHeart(), true);
        camp.LevelUpEnvLevel();
    }
    for (TalentElement& talent : camp.GetTalentElements())
        while (talent.Level() < progress.talentLevel && talent.IsUpgradeAbleWithLevel() && !talent.IsMaxLevel()) {
            MoneyDataController::Instance()->AddFreeRuby(talent.NeedMoneyValue(), true);
            int level = talent.Level();
            talent.LevelUp();
            if (talent.Level() == level) break; // it takes something else
        }
}

/// One for each level of the camp; when all are there, their levels rise in turn.
void winLandmarks(const Progress& progress) {
    auto unlocked = CSVDataManager::Instance().GetLandmarkDataConditionArea(progress.areas);
    LocalUserInfo& player = *LocalUserInfo::Instance();
    for (size_t won = 0; won < size_t(progress.campLevel); won++) {
        int id = unlocked[won % unlocked.size()]->id;
        player.OpenLandMark(id, 1);
        player.LevelUpLandMark(id, int(won / unlocked.size()) + 1);
        player.UseSkillLandMark(id, player.User.firstLoginTime);
    }
}

} // namespace

void HeadStart::economy(Stage stage) {
    const Progress& progress = progressAt[int(stage)];
    openAreas(progress);
    raiseCamp(progress);
    winLandmarks(progress);
    for (int id = 1; id <= progress.heartObjects; id++) LocalUserInfo::Instance()->OpenHappyProductObject(id);

    MoneyDataController& money = *MoneyDataController::Instance();
    money.AddGold(TravelAreaController::Instance()->GetTravelElement(progress.areas + 1)->GetOpenFee() / 2, true);
    money.AddHeart(BaseCampController::Instance()->NeedHeart() / 2, true);
    money.AddFreeRuby(progress.rubies, true);
}
