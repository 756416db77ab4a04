/*
 * Writes two counts as text, ordinary travelers and special guests, each as present/possible.
 */
#include "game/travelers/screens/TravelerUI_TravelerCountInfo.h"

#include "game/data/CSVDataManager.h"
#include "game/travelers/TravelerController.h"

#include <fmt/format.h>

COMPONENT(TravelerUI_TravelerCountInfo)

void TravelerUI_TravelerCountInfo::DoShowInfo() {
    const TravelerController& travelers = *TravelerController::Instance();
    // One is added on both sides, so 4 of 9 reads 5/10; special guests are counted as they are.
    normalTravelerCntTxt->setText(
        fmt::format("{}/{}", travelers.NormalTravelerCount() + 1, travelers.NormalTravelerInviteMaxCount() + 1));
    vipTravelerCntTxt->setText(
        fmt::format("{}/{}", travelers.VipTravelerCount(), CSVDataManager::Instance().VipTravelerDataCount()));
}
