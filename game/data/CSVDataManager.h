/*
 * Gives the game one typed entry point to its design tables, with the return type telling how to
 * handle the answer. A const reference is a whole table or a single record, a Rows by value is a
 * selection made for the call, and a Found is one row that may be missing and has to be tested
 * before use. The function bodies are spread over source files by family of tables, and code that
 * reads columns includes the header of the row type as well, as those files do. Methods that draw
 * at random or depend on progress can answer differently from call to call.
 */
#pragma once

#include "engine/fields/Found.h"
#include "engine/math/BigInteger.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/Rows.h"
#include "game/framework/Singleton.h"

/// The design tables: the one place where the rest of the game reads them. A property named after a table gives its
/// rows in table order; Get… finds the first row of that key, or none. Each table is read when something first asks
/// for it. Rows belong to all: nobody changes them.
class CSVDataManager : public Pebblestone::Singleton<CSVDataManager> {
public:
    FIELDS(CSVDataManager)

    template <class Row> using Rows = CSVData::Rows<Row>;
    // Row types are written with CSVData:: below because many accessors bear the name of their row
    // type, and inside the class that plain name means the function.
    template <class Row> using RowsById = CSVData::RowsById<Row>;

    // Constants
    const CSVData::ConstantData& constantData();
    // A list of rows, unlike constantData(), which gives a single record; the caller has to pick
    // the row it needs and allow for an empty list.
    const Rows<CSVData::TravelerConstantData>& TravelerConstantData();
    /// Seconds away from the game that still earn something.
    double GetOffLineRewardMaxTime();

    // World
    const RowsById<CSVData::TravelPlaceData>& TravelPlaceDataDic();
    // Areas by id without the switched-off ones; an id that is missing here may still be in
    // TravelAreaAllDataDic().
    const RowsById<CSVData::TravelAreaData>& TravelAreaDataDic();
    const RowsById<CSVData::TravelAreaData>& TravelAreaAllDataDic(); ///< with those that are switched off
    Found<CSVData::TravelAreaData> GetTravelAreaData(int id);
    Found<CSVData::TravelAreaData> GetTravelAreaDataInAll(int id);
    // Expects the id of an area; none can mean that the area has no row in this table, though the
    // area itself exists.
    Found<CSVData::TravelAreaRubyOpenData> GetTravelAreaRubyOpenData(int areaId);
    const Rows<CSVData::EnvironmentLevelData>& EnvironmentLevelData();
    // An exact match on the level column, without rounding to the nearest level: if the table ends
    // at 5, level 6 gives none.
    Found<CSVData::EnvironmentLevelData> GetEnvironmentLevelData(int nLevel);
    const Rows<CSVData::BaseCampTalentData>& BaseCampTalentData();
    const Rows<CSVData::BaseCampTalentInfo>& BaseCampTalentInfo();
    // Makes a new list at each call, so a caller that loops over it does better to keep the result
    // than to ask again at each step.
    Rows<CSVData::BaseCampTalentData> GetBaseCampTalentDataList(DefsValue::E_BaseCampTalentType type);
    Found<CSVData::BaseCampTalentData> GetBaseCampTalentData(DefsValue::E_BaseCampTalentType type, int nLevel);
    bool IsExistTalentData(DefsValue::E_BaseCampTalentType type);
    // 0 means that the type has no rows; otherwise it is the level of the last row of that type,
    // so the order of the rows matters.
    int GetBaseCampMaxLevel(DefsValue::E_BaseCampTalentType type);
    const Rows<CSVData::LandmarkData>& LandmarkDatas();
    Found<CSVData::LandmarkData> GetLandmarkData(int nId);
    Rows<CSVData::LandmarkData> GetLandmarkDataConditionArea(int lastOpenAreaId); ///< that may be had by now
    const Rows<CSVData::HeartProductData>& HeartProductData();
    // Gives all products up to the count and not just the newest, so the list can grow as
    // travelers are added.
    Rows<CSVData::HeartProductData> GetHeartProductDataList(int travelerCount);
    const Rows<CSVData::HeartObjectData>& HeartObjectData();
    Found<CSVData::HeartObjectData> GetHeartObjectData(int id);
    // Takes an area id where GetHeartObjectData() takes an object id; both are plain ints, so a
    // mix-up compiles and quietly finds other rows.
    Rows<CSVData::HeartObjectData> GetHeartObjectDatas(int areaId);
    const Rows<CSVData::HappyLevelData>& HappyLevelData();
    Found<CSVData::HappyLevelData> GetHappyLevelData(int level);
    const Rows<CSVData::SkillData>& SkillData();
    Found<CSVData::SkillData> GetSkillData(int id);
    const Rows<CSVData::SkillLevelData>& SkillLevelData();
    // The pair is the key: group_id alone can fit several rows, which differ by level.
    Found<CSVData::SkillLevelData> GetSkillLevelData(int group_id, int level);
    const RowsById<CSVData::BGMData>& BGMDataDic();
    Found<CSVData::BGMData> GetBGMData(int id);

    // Travelers
    const Rows<CSVData::TravelerData>& TravelerData();
    Rows<CSVData::TravelerData> GetTravelers(DefsValue::E_TravelerGrade grade); ///< in the order of their lists
    int VipTravelerDataCount();
    // The overload with one int goes by traveler id; the one with a fee type goes by what the
    // ticket is worth, so the arguments decide which key is searched.
    Found<CSVData::TravelerData> GetTravelerData(int id);
    /// The traveler that a ticket invites.
    Found<CSVData::TravelerData> GetTravelerData(DefsValue::E_TravelerInviteFeeType feeType, int feeValue);
    Found<CSVData::TravelerData> GetTravelerDataInAll(int id);
    const Rows<CSVData::TravelerPrivateData>& TravelerPrivateData();
    Found<CSVData::TravelerPrivateData> GetTravelerPrivateData(int id);
    const Rows<CSVData::VipTravelerLevelData>& VipTravelerLevelData();
    // The id comes first, the level second; with both as int the compiler does not notice them
    // swapped.
    Found<CSVData::VipTravelerLevelData> GetVipTravelerLevelData(int vipId, int vipLevel);
    const Rows<CSVData::TravelerTagData>& TravelerTagData();
    const Rows<CSVData::TravelerTicketPackageData>& TravelerTicketPackageData();
    // Test for -1 before using the number as an id; 0 is not the sign of failure here, unlike in
    // GetRandomAccessoryId().
    int GetTravelerTicketPackageId(int feeValue); ///< the shop package that sells a ticket, or -1
    const Rows<CSVData::TravelerCanNotCallData>& TravelerCanNotCallData();
    /// By how much inviting one more traveler costs more than the first.
    BigInteger GetInviteFeeScale();

    // Quests, guides and narration
    const Rows<CSVData::QuestData>& QuestData();
    Found<CSVData::QuestData> GetQuestData(int nId);
    const Rows<CSVData::AchievementData>& AchievementData();
    Found<CSVData::AchievementData> GetAchievementData(int nId);
    const Rows<CSVData::QuestDataInfo>& QuestDataInfo();
    Found<CSVData::QuestDataInfo> GetQuestDataInfo(DefsQuest::E_QuestTermType quest_type);
    const Rows<CSVData::GuidePopUpData>& GuidePopUpData();
    Found<CSVData::GuidePopUpData> GetGuidePopUpData(int id);
    const Rows<CSVData::GuidePopUpInfoData>& GuidePopUpInfoData();
    // Can give several rows for one infoId, where GetGuidePopUpData() gives one at most; an
    // unknown id shows as an empty list.
    Rows<CSVData::GuidePopUpInfoData> GetGuidePopUpInfoData(int infoId);
    const Rows<CSVData::NarrationData>& NarrationData();
    Found<CSVData::NarrationData> GetNarrationData(int id);

    // Items
    /// Whatever an item id names.
    Found<CSVData::BaseItemData> GetItemData(int id);
    const Rows<CSVData::ItemData>& ItemData();
    // The way to columns that belong to ItemData itself: GetItemData() answers for items of
    // different kinds, but with the common type BaseItemData.
    Found<CSVData::ItemData> GetEtcData(int id);
    const Rows<CSVData::MaterialData>& MaterialData();
    Found<CSVData::MaterialData> GetMaterialData(int id);
    // dataId picks a source and is no material id. Any value but 1 means the second source, so a
    // stray number such as 0 still selects that one.
    Rows<CSVData::MaterialData> GetRandomMaterialList(int dataId); ///< 1: what boxes hold, else what rare ones do
    Found<CSVData::MaterialData> GetRandomMaterialData(bool online);
    int GetMaterialIdInList(bool online, const std::vector<int>& idList);
    const Rows<CSVData::AccessoryData>& AccessoryShowData();
    Found<CSVData::AccessoryData> GetAccessoryData(int id);
    Rows<CSVData::AccessoryData> GetAccessoryDataList(int grade);
    Rows<CSVData::AccessoryData> GetAccessoryRandomBoxDataList();
    Rows<CSVData::AccessoryData> GetAccessoryRandomBoxDataList(int grade);
    Rows<CSVData::AccessoryData> GetAccessoryMustGachaOnRandomBoxDataList();
    // An id rather than a row: 0 must be caught before the id goes to GetAccessoryData() or into a
    // reward.
    int GetRandomAccessoryId(); ///< 0 when there is none
    int GetRandomAccessoryId(int grade);
    // Can be empty in two ways: none when there is no list to give, or a found list that holds no
    // ids. The list is const, so a caller that wants to change it makes a copy.
    Found<const std::vector<int>> GetAccessoryEquipTarget(int id);
    const Rows<CSVData::CraftData>& CraftData();
    Found<CSVData::CraftData> GetCraftDataById(int id);
    Found<CSVData::CraftData> GetRandomCraftData(int slotIdx);
    const Rows<CSVData::CraftGradeSelectData>& CraftGradeSelectData();
    const Rows<CSVData::CraftSlotData>& CraftSlotData();
    Found<CSVData::CraftSlotData> GetCraftSlotData(int slotIdx);
    bool CanOpenCraftSlot(int slotIdx);
    /// What a craft makes that has no accessory of its own.
    Found<CSVData::AccessoryData> GetCraftAccessory(CraftType craftType, int selectId);
    const Rows<CSVData::CostumeData>& CostumeData();
    Found<CSVData::CostumeData> GetCostumeData(int id);
    Rows<CSVData::CostumeData> GetCostumeDataByTravelerId(int travelerId);
    const Rows<CSVData::CostumeGradeData>& CostumeGradeData();
    Found<CSVData::CostumeGradeData> GetCostumeGradeData(CostumeGradeType grade);
    const Rows<CSVData::CostumeCraftSlotData>& CostumeCraftSlotData();

    // Events
    const Rows<CSVData::EventData>& EventData();
    Found<CSVData::EventData> GetEventData(int id);
    Found<CSVData::EventConstantData> GetEventConstantData(int eventId);
    Found<CSVData::EventQuestData> GetEventQuestData(int id);
    // Depends on the moment of the call: ask again after progress instead of keeping the list, or
    // newly unlocked quests are missed.
    Rows<CSVData::EventQuestData> GetAllPossibleEventQuestDatas(int eventId); ///< whose unlock condition holds now
    Found<CSVData::EventGuideData> GetEventGuideData(int eventId);
    Rows<CSVData::EventProgressRewardData> GetEventProgressRewardDataByEventId(int eventId);
    Found<CSVData::EventProgressRewardData> GetEventProgressRewardData(int id);
    const Rows<CSVData::EventMaterialData>& EventMaterialDatas();
    Found<CSVData::EventMaterialData> GetEventMaterialData(int id);
    // -1 has to be caught before the id is looked up with GetEventMaterialData().
    int GetEventMainMaterialId(int eventId);            ///< -1 when the event has none
    std::string GetEventMaterialDataAtlas(int eventId); ///< of its main material
    Rows<CSVData::EventMagicPotCraftData> GetEventCraftDatas(int eventId);
    /// The recipe of a traveler, a costume or a special decoration that needs the item.
    Found<CSVData::EventMagicPotCraftData> GetEventCraftDataForSpecial(int needId);
    const Rows<CSVData::EventShopData>& EventShopData();
    // connectValue comes before eventId, while many other event lookups take the event first; both
    // are ints, so check the order at each call.
    Found<CSVData::EventShopData> GetEventShopData(int connectValue, int eventId);
    Rows<CSVData::EventRandomRewardData> GetEventRandomRewardDatas(int groupId);
    Found<CSVData::EventPlayGetMaterialData> GetEventPlayGetMaterialData(int eventId,
                                                                         Event_Play_Reward_Type categoryType);
    const Rows<CSVData::EventPassRewardData>& EventPassRewardData();
    Rows<CSVData::EventPassRewardData> GetEventPassRewardDatas(int eventId);
    const Rows<CSVData::EventSeasonData>& EventSeasonData();
    Found<CSVData::EventSeasonData> GetEventSeasonData(int eventID);
    const Rows<CSVData::EventRankingRewardData>& EventRankingRewardData();

    // Board games of events
    Found<CSVData::EventGameBoardData> GetEventGameBoard(int id);
    Rows<CSVData::EventGameBoardStageData> GetEventBoardStageDatas(int eventId);
    /// The stage of the player's board; the last one when no stage is meant for it.
    Found<CSVData::EventGameBoardStageData> GetEventBoardStageData(int eventId, int step);
    Rows<CSVData::EventGameBoardRandomEventData> GetEventPoolRandomEventDatas(int eventId, Event_Grade_Type grade);
    // Turns the id of a row back into the row itself; the plural form needs the event and the
    // grade instead.
    Found<CSVData::EventGameBoardRandomEventData> GetEventPoolRandomEventData(int id);
    Rows<CSVData::EventGameBoardBaseRewardData> GetEventPoolBaseRewardDatas(int eventId, Event_Grade_Type grade);
    Found<CSVData::EventGameBoardBaseRewardData> GetEventPoolBaseRewardData(int id);
    Rows<CSVData::EventGameBoardRandomRewardData> GetEventPoolRandomRewardDatas(int eventId, Event_Grade_Type grade);
    Found<CSVData::EventGameBoardRandomRewardData> GetEventPoolRandomRewardData(int id);
    Rows<CSVData::EventGameBoardGoalRewardData> GetEventPoolGoalRewardDatas(int eventId);
    // Narrows the list of the overload above to one rewardId; it is still a list, as several rows
    // may share that id.
    Rows<CSVData::EventGameBoardGoalRewardData> GetEventPoolGoalRewardDatas(int eventId, int rewardId);
    Found<CSVData::EventMonopolyData> GetEventMonopolyData(int eventId);
    Rows<CSVData::EventMonopolyStageData> GetEventMonopolyStageDatas(int eventId);
    // Unlike GetEventBoardStageData(), no last stage is promised for a step that fits none, so
    // callers test the result.
    Found<CSVData::EventMonopolyStageData> GetEventMonopolyStageData(int eventId, int step);

    // Factory and bingo
    const Rows<CSVData::EventFactoryConstantData>& EventFactoryConstantData();
    Found<CSVData::EventFactoryConstantData> GetEventFactoryConstantData(int eventId);
    const Rows<CSVData::EventFactorySlotStepData>& EventFactorySlotStepData();
    Rows<CSVData::EventFactorySlotStepData> GetEventFactorySlotStepDatas(int eventId);
    // The slot number needs its event beside it: the same slotId may occur in more than one event.
    Found<CSVData::EventBingoSlotData> GetEventBingoSlotData(int eventId, int slotId);
    Rows<CSVData::EventBingoProgressRewardData> GetEventBingoProgressRewardDatas(int eventId);
    Found<CSVData::EventBingoQuestData> GetEventBingoQuestData(int id);
    Rows<CSVData::EventBingoQuestData> GetAllPossibleEventBingoQuestDatas(int eventId, Event_Grade_Type grade);

    // Cards, capsules, stars, lottery and magic pot
    Rows<CSVData::EventMatchCardSpecialData> GetEventMatchCardSpecialData(int eventId);
    Rows<CSVData::EventMatchCardRewardData> GetEventMatchCardRewardData(int eventId);
    Found<CSVData::EventCapsuleStepData> GetEventCapsuleStepData(int eventId, int step);
    Rows<CSVData::EventCapsuleStepData> GetEventCapsuleStepDatas(int eventId);
    Found<CSVData::EventCapsuleRewardPoolData> GetEventCapsuleRewardPoolData(int id);
    Rows<CSVData::EventCapsuleRewardPoolData> GetEventCapsuleRewardPoolDatas(int eventId, Event_Grade_Type grade);
    Rows<CSVData::EventShootingStarZodiacRewardData> GetShootingStarZodiacRewardDatas(int eventId);
    Found<CSVData::EventShootingStarZodiacRewardData> GetShootingStarZodiacRewardData(int eventId, int starIdx);
    Rows<CSVData::EventShootingStarGameRewardData> GetEventShootingStarGameRewardDatas(int eventId);
    // A single record, so it takes no event id and there is no missing row to test for.
    const CSVData::EventShootingStarBalanceData& EventShootingStarBalanceData();
    const Rows<CSVData::EventStoryBookData>& EventStoryBookData();
    Rows<CSVData::EventStoryBookData> GetEventStoryBookDatas(int eventId);
    Found<CSVData::EventLotteryBoxData> GetLotteryBoxData(int eventId, int step);
    Found<CSVData::EventLotteryBoxPoolData> GetEventLotteryBoxPoolData(int eventId, int id);
    // The second int is a grade here and an id in GetEventLotteryBoxPoolData(); the two calls look
    // alike but search by different keys.
    Rows<CSVData::EventLotteryBoxPoolData> GetEventLotteryBoxPoolDatas(int eventId, int grade);
    Found<CSVData::EventLotteryBoxTicketData> GetEventLotteryBoxTicketData(int eventId, int grade);
    Found<CSVData::EventMagicPotRewardPoolData> GetEventMagicPotRewardPoolData(int id);
    Rows<CSVData::EventMagicPotRewardPoolData> GetEventMagicPotRewardPoolDatas(int eventId);

    // Personal puzzles, token seasons and explorations
    const Rows<CSVData::PersonalEventData>& PersonalEventData();
    Found<CSVData::PersonalEventData> GetPersonalEventData(int id);
    Found<CSVData::PersonalEventData> GetPersonalEventDataByTargetTraveler(int travelerId);
    // dataId is not the id that GetPersonalEventData() takes: this one can be shared by several
    // rows.
    Rows<CSVData::PersonalEventData> GetPersonalEventDatas(int dataId);
    const Rows<CSVData::PersonalEventBoxData>& PersonalEventBoxData();
    Found<CSVData::PersonalEventBoxData> GetPersonalEventBoxData(int id);
    Rows<CSVData::PersonalEventBoxData> GetPersonalEventBoxDatas(int dataId);
    const Rows<CSVData::PersonalEventBoxPoolData>& PersonalEventBoxPoolData();
    Rows<CSVData::PersonalEventBoxPoolData> GetPersonalEventBoxPoolDatas(int dataId, Event_Grade_Type boxGrade);
    const Rows<CSVData::PersonalEventDecoData>& PersonalEventDecoData();
    Rows<CSVData::PersonalEventDecoData> GetPersonalEventDecoDatas(int groupId);
    const Rows<CSVData::EventTokenData>& EventTokenData();
    // Goes by eventIdx, where the next one goes by eventID; an index passed as an id compiles but
    // searches by another key.
    Found<CSVData::EventTokenData> GetEventTokenDataByIdx(int eventIdx);
    Found<CSVData::EventTokenData> GetEventTokenData(int eventID);
    const Rows<CSVData::EventTokenMissionData>& EventTokenMissionData();
    // Filters by event although it has no Get in its name; the accessor above, without the final
    // s, gives the whole table.
    Rows<CSVData::EventTokenMissionData> EventTokenMissionDatas(int eventID);
    const Rows<CSVData::EventTokenShopRewardData>& EventTokenShopRewardData();
    Rows<CSVData::EventTokenShopRewardData> GetEventTokenShopRewardDatas(int eventID);
    const Rows<CSVData::EventExplorationData>& EventExplorationData();
    Found<CSVData::EventExplorationData> GetEventExplorationData(int eventID);
    const Rows<CSVData::EventExplorationPlaceData>& EventExplorationPlaceData();
    Rows<CSVData::EventExplorationPlaceData> GetExplorationPlaceData(int groupID);
    const Rows<CSVData::EventExplorationRewardData>& EventExplorationRewardData();
    Rows<CSVData::EventExplorationRewardData> GetCurrRewardData(int rewardGroup);

    // Attendance, requests and healing points
    const Rows<CSVData::AttendanceNormalRewardData>& AttendanceNormalRewardData();
    /// What a cycle may give on that day.
    Rows<CSVData::AttendanceNormalRewardData> GetAttendanceNormalRewardDatas(int slot);
    // Goes by the id of a row; a day of the cycle belongs in the method above.
    Found<CSVData::AttendanceNormalRewardData> GetAttendanceNormalRewardData(int id);
    int GetAttendanceNormalRewardEndSlotIdx(); ///< days of a cycle
    const Rows<CSVData::TravelerQuestSlotData>& TravelerQuestSlotData();
    const Rows<CSVData::TravelerQuestNPCPoolData>& TravelerQuestNPCPoolData();
    Rows<CSVData::TravelerQuestNPCPoolData> GetTravelerQuestNPCPoolDataListBySlotIdx(int slotId);
    // Gives one row at most; if the traveler is in the pool of more than one slot, the others have
    // to be read with GetTravelerQuestNPCPoolDataListBySlotIdx().
    Found<CSVData::TravelerQuestNPCPoolData> GetTravelerQuestNPCPoolDataWithTravelerId(int traveler_id);
    const Rows<CSVData::TravelerQuestConditionData>& TravelerQuestConditionData();
    Found<CSVData::TravelerQuestConditionData> GetTravelerQuestConditionData(int id);
    const Rows<CSVData::HealingPointAchievementRewardData>& HealingPointAchievementRewardData();
    Found<CSVData::HealingPointAchievementRewardData> GetHealingPointCumulativeRewardDataByCurrentStep(int step);
    Found<CSVData::HealingPointAchievementRewardData> GetHealingPointCumulativeRewardLastData();

    // Mini games, beginner quests and dreams
    const CSVData::MiniGameConstantData& MiniGameConstantData();
    const Rows<CSVData::MiniGameData>& MiniGameDatas();
    Found<CSVData::MiniGameData> GetMiniGameData(MiniGame_Type gameType);
    const Rows<CSVData::MiniGamePassRewardData>& MiniGamePassRewardDatas();
    Found<CSVData::MiniGamePassRewardData> GetMiniGamePassRewardData(int id);
    // By slot index rather than by id as above; the two numbers need not agree.
    Found<CSVData::MiniGamePassRewardData> GetMiniGamePassRewardDataBySlotIdx(int slotIdx);
    Rows<CSVData::BeginnerQuestData> GetBeginnerQuestDatas(int type);
    Found<CSVData::BeginnerQuestData> GetBeginnerQuestData(int questId);
    const Rows<CSVData::BeginnerQuestTipData>& BeginnerQuestTipDatas();
    const CSVData::DreamPictureConstantData& DreamPictureConstantData();
    const Rows<CSVData::DreamPictureData>& DreamPictureDatas();
    Found<CSVData::DreamPictureData> GetDreamPictureData(int id);
    const Rows<CSVData::DreamPictureEventStoryData>& DreamPictureEventStoryDatas();
    Found<CSVData::DreamPictureEventStoryData> GetDreamPictureEventStoryData(int id);
    const Rows<CSVData::DreamPictureSlotData>& DreamPictureSlotDatas();
    Found<CSVData::DreamPictureSlotData> GetDreamPictureSlotData(int slotIdx);

    // Shop
    /// What the shop sells by category and order, without what a later version of the game brings.
    const Rows<CSVData::ShopData>& ShopData();
    Found<CSVData::ShopData> GetShopData(int id);
    Found<CSVData::ShopData> GetShopData(ShopCategoryType category, int order);
    Rows<CSVData::ShopData> GetShopData(ShopCategoryType category);
    bool GetHasShopCategory(ShopCategoryType category);
    /// The package that sells these products.
    Found<CSVData::ShopData> GetShopDataByGroupId(int group);
    Found<CSVData::ShopData> GetEventPackageData(int id);
    // Goes from the product id of a store back to the shop entry, for callers that have no shop id
    // at hand.
    Found<CSVData::ShopData> GetShopDataByPriceId(const std::string& storeProductId);
    const Rows<CSVData::ShopProductData>& ShopProductData();
    Rows<CSVData::ShopProductData> GetShopProductList(int group);
    Found<CSVData::ShopProductData> GetShopProductByRewardItem(int itemId);
    /// What gives the traveler, or a ticket for it.
    Found<CSVData::ShopProductData> GetShopProductByRewardTraveler(int travelerId);
    Found<CSVData::ShopProductPackData> GeShopProductPackData(int packId);
    const Rows<CSVData::ShopBannerData>& ShopBannerData();
    Found<CSVData::ShopBannerData> GetBannerData(int shopId);
    const Rows<CSVData::PackageUnlockData>& PackageUnlockData();
    Found<CSVData::PackageUnlockData> GetPackageUnlockData(int packageId);
    // Both ids are part of the key, so one package can have separate conditions in different
    // events. The package comes first, the event second.
    Found<CSVData::PackageUnlockData> GetEventPackageUnlockData(int packageId, int eventId);
    bool IsUnlockPackage(int packageId);
    /// The packages that go on sale when the condition is met now.
    Rows<CSVData::PackageUnlockData> GetPackageUnlockDatas(PackageUnlockType type, int value);
    const Rows<CSVData::ShopOneDayPackageData>& ShopOneDayPackageData();

    // Random boxes
    const Rows<CSVData::ShopSpecialBoxPoolData>& ShopSpecialBoxPoolData();
    const Rows<CSVData::ShopRandomBoxPoolData>& ShopRandomBoxPoolData();
    Found<CSVData::ShopRandomBoxPoolData> GetShopRandomBoxPoolData(int id);
    const Rows<CSVData::RandomBoxGradeSelectData>& RandomBoxGradeSelectData();
    Rows<CSVData::RandomBoxGradeSelectData> GetRandomBoxGradeSelectDataList(int boxGrade);
    const Rows<CSVData::RandomBoxPoolData>& RandomBoxPoolData();
    // Gives the rows of a pool; the two methods below take the same kind of id but return one row,
    // or a list for the given count.
    Rows<CSVData::RandomBoxPoolData> GetRandomBoxPoolDataList(int poolId);
    Found<CSVData::RandomBoxPoolData> GetRandomBoxPoolReward(int poolId);
    Rows<CSVData::RandomBoxPoolData> GetRandomBoxPoolRewards(int poolId, int count);

    // Decorations
    const Rows<CSVData::DecoObjectData>& DecoObjectData();
    Found<CSVData::DecoObjectData> GetDecoObjectData(int id);
    Rows<CSVData::DecoObjectData> GetDecoObjectDataByFuncType(DecoObjectFuncType funcType);
    // parts and grade both narrow the list; GetDecoObjectDatasInGachaByGrade() leaves parts open.
    // An empty list means that nothing fits, so check before drawing from it.
    Rows<CSVData::DecoObjectData> GetDecoObjectDatasInGachaByTypeAndGrade(DecoObjectType parts, int grade);
    Rows<CSVData::DecoObjectData> GetDecoObjectDatasInGachaByGrade(int grade);
    Rows<CSVData::DecoObjectData> GetMustGachaOnDecoObjectDatas();
    // May be none for a pair of parts and grade that has no decoration, so a caller cannot take a
    // prize for granted.
    Found<CSVData::DecoObjectData> GetRandomDecoObjectData(DecoObjectType parts, int grade);
    const Rows<CSVData::DecoMakingData>& DecoMakingData();
    Found<CSVData::DecoMakingData> GetDecoMakingData(int id);
    const Rows<CSVData::DecoRecipeData>& DecoRecipeData();
    Found<CSVData::DecoRecipeData> GetDecoRecipeData(int id);
    // Judges by the number alone: 40001 and 50000 are recipes, 40000 and 50001 are not. It reads
    // no table, so true does not mean that GetDecoRecipeData() will find a row, and a recipe
    // numbered outside this range would not be recognized.
    bool IsDecoRecipe(int id) const { return id > 40000 && id <= 50000; }
    Rows<CSVData::DecoRecipeData> GetDecoRecipeDataList(int grade); ///< that random boxes may hold
    Rows<CSVData::DecoRecipeData> GetMustGachaOnDecoRecipeDatas();
    // Returns an id in spite of its name; hand it to GetDecoRecipeData() for the row, after ruling
    // out 0.
    int GetRandomDecoRecipeData(); ///< the id of one; 0 when there is none
    int GetRecipeIdInList(bool online, const std::vector<int>& ids);
    Found<CSVData::DecoRecipeData> GetRandomRecipeData(bool online);
    const Rows<CSVData::DecoObjectNavData>& DecoObjectNavData();
    // areaId is the key, and the answer is a group number, not a row of DecoObjectNavData().
    int GetDecoObjectNav(int areaId); ///< the navigation group of what stands there
    const Rows<CSVData::DecoPlaceData>& DecoPlaceData();
    Found<CSVData::DecoPlaceData> GetDecoPlaceData(int id);
    const Rows<CSVData::CustomizeThemeData>& CustomizeThemeData();
    Found<CSVData::CustomizeThemeData> GetCustomizeThemeData(int id);
    const Rows<CSVData::DecoQuestData>& DecoQuestData();
    const Rows<CSVData::DecoInviteSlotConditionData>& DecoInviteSlotConditionData();
    Found<CSVData::DecoInviteSlotConditionData> GetDecoInviteSlotConditionData(int id);
    const Rows<CSVData::DecoPresetData>& DecoPresetData();
    Found<CSVData::DecoPresetData> GetDecoPresetData(int id);
    const Rows<CSVData::DecoVIPInviteConditionData>& DecoVIPInviteConditionData();
    // The same table can be searched from either side: here by decoration, below by traveler. Both
    // keys are ints, so the method name is the one guard against mixing them up.
    Found<CSVData::DecoVIPInviteConditionData> GetDecoVIPInviteConditionDataWitDecoID(int decoId);
    Found<CSVData::DecoVIPInviteConditionData> GetDecoVIPInviteConditionDataWithTravelerId(int travelerId);
    bool IsHavePrivateDeco(int travelerId);
};
