/*
 * Tells the table tools which row types there are, in two lists of pointers to type descriptions.
 * PackTables goes through both to read and check the files. A design table's file is found by the
 * name in its type's record, while a plan of the server brings its path along. Once read, both
 * kinds go into one TableSet under the names of their records, so no two types in the two lists
 * may share a name. Only the design tables are then packed for the game. Nothing is read here, and
 * the lists are made anew at each call.
 */
#include "tools/tables/RowTypes.h"

#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/AccessoryEquipData.h"
#include "game/data/tables/AchievementData.h"
#include "game/data/tables/AttendanceNormalRewardData.h"
#include "game/data/tables/AttendanceSpecialRewardData.h"
#include "game/data/tables/BGMData.h"
#include "game/data/tables/BaseCampTalentData.h"
#include "game/data/tables/BaseCampTalentInfo.h"
#include "game/data/tables/BeginnerQuestData.h"
#include "game/data/tables/BeginnerQuestTipData.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/CostumeCraftRewardPoolData.h"
#include "game/data/tables/CostumeCraftSlotData.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/CostumeGradeData.h"
#include "game/data/tables/CraftData.h"
#include "game/data/tables/CraftGradeSelectData.h"
#include "game/data/tables/CraftSlotData.h"
#include "game/data/tables/CustomizeThemeData.h"
#include "game/data/tables/DecoGachaData.h"
#include "game/data/tables/DecoGachaPickUpBannerData.h"
#include "game/data/tables/DecoGahcaGradeSelectData.h"
#include "game/data/tables/DecoInviteSlotConditionData.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoObjectNavData.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/data/tables/DecoPresetData.h"
#include "game/data/tables/DecoQuestData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/DecoVIPInviteConditionData.h"
#include "game/data/tables/DreamPictureConstantData.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/DreamPictureEventStoryData.h"
#include "game/data/tables/DreamPictureSlotData.h"
#include "game/data/tables/EnvironmentLevelData.h"
#include "game/data/tables/EnvironmentLevelFeeData.h"
#include "game/data/tables/EventBingoProgressRewardData.h"
#include "game/data/tables/EventBingoQuestData.h"
#include "game/data/tables/EventBingoSlotData.h"
#include "game/data/tables/EventCapsuleRewardPoolData.h"
#include "game/data/tables/EventCapsuleStepData.h"
#include "game/data/tables/EventConstantData.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/EventExplorationData.h"
#include "game/data/tables/EventExplorationPlaceData.h"
#include "game/data/tables/EventExplorationRewardData.h"
#include "game/data/tables/EventFactoryConstantData.h"
#include "game/data/tables/EventFactoryLevelData.h"
#include "game/data/tables/EventFactorySlotStepData.h"
#include "game/data/tables/EventGameBoardBaseRewardData.h"
#include "game/data/tables/EventGameBoardData.h"
#include "game/data/tables/EventGameBoardGoalRewardData.h"
#include "game/data/tables/EventGameBoardRandomEventData.h"
#include "game/data/tables/EventGameBoardRandomRewardData.h"
#include "game/data/tables/EventGameBoardStageData.h"
#include "game/data/tables/EventGuideData.h"
#include "game/data/tables/EventLotteryBoxData.h"
#include "game/data/tables/EventLotteryBoxPoolData.h"
#include "game/data/tables/EventLotteryBoxTicketData.h"
#include "game/data/tables/EventMagicPotCraftData.h"
#include "game/data/tables/EventMagicPotRewardPoolData.h"
#include "game/data/tables/EventMatchCardRewardData.h"
#include "game/data/tables/EventMatchCardSpecialData.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/data/tables/EventMonopolyData.h"
#include "game/data/tables/EventMonopolyStageData.h"
#include "game/data/tables/EventPassRewardData.h"
#include "game/data/tables/EventPlayGetMaterialData.h"
#include "game/data/tables/EventProgressRewardData.h"
#include "game/data/tables/EventQuestData.h"
#include "game/data/tables/EventRandomRewardData.h"
#include "game/data/tables/EventRankingRewardData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/data/tables/EventShootingStarBalanceData.h"
#include "game/data/tables/EventShootingStarGameRewardData.h"
#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "game/data/tables/EventShopData.h"
#include "game/data/tables/EventStoryBookData.h"
#include "game/data/tables/EventTokenData.h"
#include "game/data/tables/EventTokenMissionData.h"
#include "game/data/tables/EventTokenShopData.h"
#include "game/data/tables/EventTokenShopRewardData.h"
#include "game/data/tables/GuidePopUpData.h"
#include "game/data/tables/GuidePopUpInfoData.h"
#include "game/data/tables/HappyLevelData.h"
#include "game/data/tables/HealingPointAchievementRewardData.h"
#include "game/data/tables/HeartObjectData.h"
#include "game/data/tables/HeartProductData.h"
#include "game/data/tables/ItemData.h"
#include "game/data/tables/LandmarkData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/MiniGameConstantData.h"
#include "game/data/tables/MiniGameData.h"
#include "game/data/tables/MiniGamePassRewardData.h"
#include "game/data/tables/NarrationData.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/PersonalEventBoxData.h"
#include "game/data/tables/PersonalEventBoxPoolData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/PersonalEventDecoData.h"
#include "game/data/tables/QuestData.h"
#include "game/data/tables/QuestDataInfo.h"
#include "game/data/tables/RandomBoxGradeSelectData.h"
#include "game/data/tables/RandomBoxPoolData.h"
#include "game/data/tables/ShopBannerData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopOneDayPackageData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/ShopProductPackData.h"
#include "game/data/tables/ShopRandomBoxPoolData.h"
#include "game/data/tables/ShopSpecialBoxPoolData.h"
#include "game/data/tables/SkillData.h"
#include "game/data/tables/SkillLevelData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelAreaRubyOpenData.h"
#include "game/data/tables/TravelPlaceData.h"
#include "game/data/tables/TravelerCanNotCallData.h"
#include "game/data/tables/TravelerConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/data/tables/TravelerPrivateData.h"
#include "game/data/tables/TravelerQuestConditionData.h"
#include "game/data/tables/TravelerQuestNPCPoolData.h"
#include "game/data/tables/TravelerQuestSlotData.h"
#include "game/data/tables/TravelerTagData.h"
#include "game/data/tables/TravelerTicketPackageData.h"
#include "game/data/tables/VipTravelerLevelData.h"
#include "server/Plans.h"

using namespace engine;

// Expands to one `&valueType<Row>()` for each type in the argument list, in the same order:
// `typesOf<ItemData, ShopData>()` gives a vector of two pointers, that of ItemData first. The
// vector owns nothing. Callers go on using the pointers after this has returned, and TableRows
// even keeps a reference to the record behind one, so valueType has to return a reference to
// something that lives as long as the tables are in use.
template <class... Row> static std::vector<const ValueType*> typesOf() { return {&valueType<Row>()...}; }

// A new design table needs its header above and its type in this list. Without the type,
// PackTables finds a .csv in `tables` that it doesn't know and reports that the game has no such
// table. The other way round, a type whose file is missing is reported as well, so a table's type
// and its file have to come and go together. Either fault keeps anything from being packed.
std::vector<const ValueType*> rowTypes() {
    using namespace CSVData;
    // What counts outside is the name in the type's record, not its place here: a record named
    // ItemData is read from `tables/ItemData.csv`, stands in the TableSet as ItemData and is
    // packed into a file ItemData. The order only settles which faults of reading are printed
    // first and which file is written first, as the set sorts by name. A type listed twice would
    // be read twice, but the second reading would be dropped, since emplace keeps the entry that
    // is there.
    return typesOf<
        AccessoryData, AccessoryEquipData, AchievementData, AttendanceNormalRewardData, AttendanceSpecialRewardData,
        BGMData, BaseCampTalentData, BaseCampTalentInfo, BeginnerQuestData, BeginnerQuestTipData, ConstantData,
        CostumeCraftRewardPoolData, CostumeCraftSlotData, CostumeData, CostumeGradeData, CraftData,
        CraftGradeSelectData, CraftSlotData, CustomizeThemeData, DecoGachaData, DecoGachaPickUpBannerData,
        DecoGahcaGradeSelectData, DecoInviteSlotConditionData, DecoMakingData, DecoObjectData, DecoObjectNavData,
        DecoPlaceData, DecoPresetData, DecoQuestData, DecoRecipeData, DecoVIPInviteConditionData,
        DreamPictureConstantData, DreamPictureData, DreamPictureEventStoryData, DreamPictureSlotData,
        EnvironmentLevelData, EnvironmentLevelFeeData, EventBingoProgressRewardData, EventBingoQuestData,
        EventBingoSlotData, EventCapsuleRewardPoolData, EventCapsuleStepData, EventConstantData, EventData,
        EventExplorationData, EventExplorationPlaceData, EventExplorationRewardData, EventFactoryConstantData,
        EventFactoryLevelData, EventFactorySlotStepData, EventGameBoardBaseRewardData, EventGameBoardData,
        EventGameBoardGoalRewardData, EventGameBoardRandomEventData, EventGameBoardRandomRewardData,
        EventGameBoardStageData, EventGuideData, EventLotteryBoxData, EventLotteryBoxPoolData,
        EventLotteryBoxTicketData, EventMagicPotCraftData, EventMagicPotRewardPoolData, EventMatchCardRewardData,
        EventMatchCardSpecialData, EventMaterialData, EventMonopolyData, EventMonopolyStageData, EventPassRewardData,
        EventPlayGetMaterialData, EventProgressRewardData, EventQuestData, EventRandomRewardData,
        EventRankingRewardData, EventSeasonData, EventShootingStarBalanceData, EventShootingStarGameRewardData,
        EventShootingStarZodiacRewardData, EventShopData, EventStoryBookData, EventTokenData, EventTokenMissionData,
        EventTokenShopData, EventTokenShopRewardData, GuidePopUpData, GuidePopUpInfoData, HappyLevelData,
        HealingPointAchievementRewardData, HeartObjectData, HeartProductData, ItemData, LandmarkData, MaterialData,
        MiniGameConstantData, MiniGameData, MiniGamePassRewardData, NarrationData, PackageUnlockData,
        PersonalEventBoxData, PersonalEventBoxPoolData, PersonalEventData, PersonalEventDecoData, QuestData,
        QuestDataInfo, RandomBoxGradeSelectData, RandomBoxPoolData, ShopBannerData, ShopData, ShopOneDayPackageData,
        ShopProductData, ShopProductPackData, ShopRandomBoxPoolData, ShopSpecialBoxPoolData, SkillData, SkillLevelData,
        TravelAreaData, TravelAreaRubyOpenData, TravelPlaceData, TravelerCanNotCallData, TravelerConstantData,
        TravelerData, TravelerPrivateData, TravelerQuestConditionData, TravelerQuestNPCPoolData, TravelerQuestSlotData,
        TravelerTagData, TravelerTicketPackageData, VipTravelerLevelData>();
}

// These go through the same reading and the same rules as the design tables, and a rule calls them
// by the name in their record, not by their path. They are not in rowTypes, which is what keeps
// them out of the packed files. A type moved from here to rowTypes would be looked for in `tables`
// and packed for the game.
std::vector<PlanFile> planFiles() {
    using namespace server;
    // The paths are relative to the content folder, and faults in a plan begin with them. Each of
    // these files has to be there: a missing one is a fault like a missing design table and stops
    // the packing. An unlisted file in `server` gets no such notice, because PackTables compares
    // only the folder `tables` with what it knows; a new plan stays unchecked until it has a line
    // here.
    return {{"server/events.csv", &valueType<PlannedEvent>()},
            {"server/sales.csv", &valueType<PlannedSale>()},
            {"server/mails.csv", &valueType<PlannedMail>()},
            {"server/presents.csv", &valueType<PlannedPresent>()},
            {"server/neighbours.csv", &valueType<PlannedNeighbour>()},
            {"server/versions.csv", &valueType<PlannedVersions>()}};
}
