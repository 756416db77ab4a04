#include "game/economy/MoneyTimeReward_Offline.h"

#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"

void MoneyTimeReward_Offline::CheckOfflineReward() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (player.User.lastUpdate == 0 || !GameTimer::Instance().IsSyncTimeServer()) return;
    double away = std::nearbyint(GameTimer::Instance().CurrentTime() - player.User.lastUpdate);
    player.SaveOfflineReward(player.User.offlineReward + int(std::max(away, 0.0)));
}
