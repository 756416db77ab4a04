#include "game/framework/developer/HeadStart.h"

#include "game/data/CSVDataManager.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/state/LocalUserInfo.h"

namespace {

/// About as far as the balance tool's player comes.
struct Progress {
    int areas, levelOfFirstArea, campLevel, talentLevel, heartObjects, rubies;
};
constexpr Progress progressAt[]{
    {3, 23, 1, 0, 0, 10}, {14, 161, 9, 2, 0, 60}, {18, 221, 15, 5, 4, 200}, {23, 310, 22, 9, 18, 600}};

/// Straight into the save, as each would have a cut-scene to sit through. The next level of each costs the same.
void openAreas(const Progress& progress) {
    TravelAreaController& areas = *TravelAreaController::Instance();
    for (int id = 1; id <= progress.areas; id++) {
        TravelElement& area = *areas.GetTravelElement(id);
        int level = progress.levelOfFirstArea + 1 - area.GetTravelTableData().unlock_level;
        auto& saved = LocalUserInfo::Instance()->SaveLocalTravelData(id, level);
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
    LocalUserInfo::Instance()
        ->DoImmediatelyUpdateUserData(); // as after any opening, or the next start asks which save counts
}
