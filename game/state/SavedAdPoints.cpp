/*
 * Changes the balance of ad points and tells the rest of the game about it. Earning and spending
 * both end in change(), which stores the new total, asks for a save, sends the update message and
 * refreshes the alarm.
 */
#include "game/state/SavedAdPoints.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/items/screens/TreasureGetUI.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

void SavedAdPoints::AddPoint(int point) {
    constexpr float untilTheAdIsGone = 0.6f;
    if (auto game = GamePlayManager::Instance())
        game->CallAfterDelay(untilTheAdIsGone, [] {
            // Looked up when the delay is over, since the screen may not be there by then. The
            // points themselves are added at once, without waiting.
            if (auto treasures = UIManager::Instance().GetUI<TreasureGetUI>(E_UIType::TreasureGetUI))
                treasures->FlyAdPoint();
        });
    change(point);
}

void SavedAdPoints::UseAdPoint(int point) {
    if (auto quests = QuestController::Instance())
        quests->UpdateQuest(DefsQuest::E_QuestTermType::UsingAdPoint, point, 0);
    change(-point);
}

void SavedAdPoints::change(int points) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Added as BigInteger because an int sum could overflow. The total never falls below zero: 30
    // points less 50 leave 0.
    BigInteger total = BigInteger(player.User.newAdPoint()) + points;
    player.User.setNewAdPoint(std::max(total.toInt(), 0));
    player.SaveLocalUserData();
    MessageSender::Instance().AdPointUpdate();
    player.UpdateAdPointAlarm();
}

void SavedAdPoints::UpdateAdPointAlarm() const {
    auto game = GamePlayManager::Instance();
    if (!game) return;
    int points = LocalUserInfo::Instance()->User.newAdPoint();
    // Having exactly the needed number is already enough.
    bool isEnough = points >= CSVDataManager::Instance().constantData().point_reward_need_point;
    game->GameAlarmController().UpdateAlarm(E_AlarmType::AdPointReward, isEnough, E_AlarmActiveInfo::Red);
}
