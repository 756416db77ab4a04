/*
 * Gathers the records of the other headers into the two copies that travel as JSON: the whole save
 * and the decorations by themselves. The text goes through Read, which may give nothing; a copy
 * from another player then needs Distrust before it is shown. Progress of running events is in
 * neither.
 */
#pragma once

#include "game/state/records/DailyRecords.h"
#include "game/state/records/DecoRecords.h"
#include "game/state/records/ItemRecords.h"
#include "game/state/records/LedgerRecords.h"
#include "game/state/records/PlayRecords.h"
#include "game/state/records/QuestRecords.h"
#include "game/state/records/ShopRecords.h"
#include "game/state/records/TokenRecords.h"
#include "game/state/records/TravelerRecords.h"
#include "game/state/records/UserRecords.h"
#include "game/state/records/WorldRecords.h"

#include <optional>

// The copies that the server keeps. Other players who visit get them, too.

namespace DataObject {

// One member for each area of the game, held by value, so copying this record copies the whole
// island.
struct CloudDataHelper {
    // The type needs its namespace here, as the member of the same name hides it within the
    // struct.
    DataObject::User User;
    LocalBaseCampData BaseCamp;
    LocalTravelDataList Travel;
    LocalHappyProductObjectList HappyProductObject;
    LocalQuestData Quest;
    LocalAchievementDataList Achievement;
    LocalTravelerDataList Traveler;
    LocalLandmark Landmark;
    LocalTutorialList Tutorial;
    LocalInventroyList Inventory;
    LocalShop Shop;
    LocalShopRandomBox ShopRandomBox;
    LocalAttendance Attendance;
    LocalBGMData Bgm;
    LocalHealingPointData HealingPoint;
    LocalCraftInfoList Craft;
    LocalCostumeCraftList CostumeCraft;
    LocalMiniGame MiniGame;
    LocalBeginnerQuestInfo BeginnerQuestInfo;
    LocalDreamPicture DreamPicture;
    LocalDecoObjectInventory DecoObjectInventory; ///< of earlier versions; a copy of their own has taken these over
    LocalDecoMakingInfoList DecoMaking;
    LocalDecoInviteTravelerInfoList DecoInviteTraveler;
    LocalTokenEventMissionDataList TokenEventMission;
    LocalTokenRewardDataList TokenRewardDataList;
    LocalExplorationDataList ExplorationDataList;
    LocalTravelerExplorationDataList TravelerExplorationDataList;
    LocalLedger Ledger;

    // The members stand here a second time, for the conversion from and to JSON. One that is added
    // above has to be added here as well.
    FIELDS(CloudDataHelper, User, BaseCamp, Travel, HappyProductObject, Quest, Achievement, Traveler, Landmark,
           Tutorial, Inventory, Shop, ShopRandomBox, Attendance, Bgm, HealingPoint, Craft, CostumeCraft, MiniGame,
           BeginnerQuestInfo, DreamPicture, DecoObjectInventory, DecoMaking, DecoInviteTraveler, TokenEventMission,
           TokenRewardDataList, ExplorationDataList, TravelerExplorationDataList, Ledger)

    /// None when the text holds no save, as "{}" does.
    static std::optional<CloudDataHelper> Read(const std::string& text);
    /// Leaves of what another player has sent only what this game can show.
    void Distrust();
};

// Its three members have the names and types of those in CloudDataHelper, so code that handles one
// of these lists works for either copy.
struct CloudDecoDataHelper {
    LocalDecoObjectInventory DecoObjectInventory;
    LocalDecoMakingInfoList DecoMaking;
    LocalDecoInviteTravelerInfoList DecoInviteTraveler;

    FIELDS(CloudDecoDataHelper, DecoObjectInventory, DecoMaking, DecoInviteTraveler)

    static std::optional<CloudDecoDataHelper> Read(const std::string& text);
    // Checks the decorations and the invited travelers in place, by the same limits as in the
    // whole save. DecoMaking stays as it was read.
    void Distrust();
};

} // namespace DataObject
