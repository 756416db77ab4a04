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
    template <class Row> using RowsById = CSVData::RowsById<Row>;

    // Constants
    const CSVData::ConstantData& constantData();
    const Rows<CSVData::TravelerConstantData>& TravelerConstantData();
    /// Seconds away from the game that still earn something.
    double GetOffLineRewardMaxTime();

    // World
    const RowsById<CSVData::TravelPlaceData>& TravelPlaceDataDic();
    Found<CSVData::TravelPlaceData> GetTravelPlaceData(int id);
    const RowsById<CSVData::TravelAreaData>& TravelAreaDataDic();
    const RowsById<CSVData::TravelAreaData>& TravelAreaAllDataDic(); ///< with those that are switched off
    Found<CSVData::TravelAreaData> GetTravelAreaData(int id);
    Found<CSVData::TravelAreaData> GetTravelAreaDataInAll(int id);
    const Rows<CSVData::TravelAreaRubyOpenData>& TravelAreaRubyOpenDatas();
    Found<CSVData::TravelAreaRubyOpenData> GetTravelAreaRubyOpenData(int areaId);
    const Rows<CSVData::EnvironmentLevelData>& EnvironmentLevelData();
    Found<CSVData::EnvironmentLevelData> GetEnvironmentLevelData(int nLevel);
    const Rows<CSVData::EnvironmentLevelFeeData>& EnvironmentLevelFeeData();
    const Rows<CSVData::BaseCampTalentData>& BaseCampTalentData();
    const Rows<CSVData::BaseCampTalentInfo>& BaseCampTalentInfo();
    Rows<CSVData::BaseCampTalentData> GetBaseCampTalentDataList(DefsValue::E_BaseCampTalentType type);
    Found<CSVData::BaseCampTalentData> GetBaseCampTalentData(DefsValue::E_BaseCampTalentType type, int nLevel);
    bool IsExistTalentData(DefsValue::E_BaseCampTalentType type);
    int GetBaseCampMaxLevel(DefsValue::E_BaseCampTalentType type);
    const Rows<CSVData::LandmarkData>& LandmarkDatas();
    Found<CSVData::LandmarkData> GetLandmarkData(int nId);
    Rows<CSVData::LandmarkData> GetLandmarkDataConditionArea(int lastOpenAreaId); ///< that may be had by now
    const Rows<CSVData::HeartProductData>& HeartProductData();
    Rows<CSVData::HeartProductData> GetHeartProductDataList(int travelerCount);
    const Rows<CSVData::HeartObjectData>& HeartObjectData();
    Found<CSVData::HeartObjectData> GetHeartObjectData(int id);
    Rows<CSVData::HeartObjectData> GetHeartObjectDatas(int areaId);
    const Rows<CSVData::HappyLevelData>& HappyLevelData();
    Found<CSVData::HappyLevelData> GetHappyLevelData(int level);
    const Rows<CSVData::SkillData>& SkillData();
    Found<CSVData::SkillData> GetSkillData(int id);
    const Rows<CSVData::SkillLevelData>& SkillLevelData();
    Found<CSVData::SkillLevelData> GetSkillLevelData(int group_id, int level);
    const RowsById<CSVData::BGMData>& BGMDataDic();
    Found<CSVData::BGMData> GetBGMData(int id);

    // Travelers
    const Rows<CSVData::TravelerData>& TravelerData();
    const Rows<CSVData::TravelerData>& GetTravelers(DefsValue::E_TravelerGrade grade); ///< in the order of their lists
    int NormalTravelerDataCount();
    int VipTravelerDataCount();
    Found<CSVData::TravelerData> GetTravelerData(int id);
    /// The traveler that a ticket invites.
    Found<CSVData::TravelerData> GetTravelerData(DefsValue::E_TravelerInviteFeeType feeType, int feeValue);
    Found<CSVData::TravelerData> GetTravelerDataInAll(int id);
    const Rows<CSVData::TravelerPrivateData>& TravelerPrivateData();
    Found<CSVData::TravelerPrivateData> GetTravelerPrivateData(int id);
    const Rows<CSVData::VipTravelerLevelData>& VipTravelerLevelData();
    Found<CSVData::VipTravelerLevelData> GetVipTravelerLevelData(int vipId, int vipLevel);
    const Rows<CSVData::TravelerTagData>& TravelerTagData();
    const Rows<CSVData::TravelerTicketPackageData>& TravelerTicketPackageData();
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
    Rows<CSVData::GuidePopUpInfoData> GetGuidePopUpInfoData(int infoId);
    const Rows<CSVData::NarrationData>& NarrationData();
    Found<CSVData::NarrationData> GetNarrationData(int id);

    // Items
    /// Whatever an item id names.
    Found<CSVData::BaseItemData> GetItemData(int id);
    const Rows<CSVData::ItemData>& ItemData();
    Found<CSVData::ItemData> GetEtcData(int id);
    const Rows<CSVData::MaterialData>& MaterialData();
    Found<CSVData::MaterialData> GetMaterialData(int id);
    Rows<CSVData::MaterialData> GetRandomMaterialList(int dataId); ///< 1: what boxes hold, else what rare ones do
    Found<CSVData::MaterialData> GetRandomMaterialData(bool online);
    int GetMaterialIdInList(bool online, const std::vector<int>& idList);
    const Rows<CSVData::AccessoryData>& AccessoryShowData();
    Found<CSVData::AccessoryData> GetAccessoryData(int id);
    Rows<CSVData::AccessoryData> GetAccessoryDataList(int grade);
    Rows<CSVData::AccessoryData> GetAccessoryRandomBoxDataList();
    Rows<CSVData::AccessoryData> GetAccessoryRandomBoxDataList(int grade);
    Rows<CSVData::AccessoryData> GetAccessoryMustGachaOnRandomBoxDataList();
    int GetRandomAccessoryId(); ///< 0 when there is none
    int GetRandomAccessoryId(int grade);
    const Rows<CSVData::AccessoryEquipData>& AccessoryEquipDatas();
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
    const Rows<CSVData::CostumeCraftRewardPoolData>& CostumeCraftRewardPoolData();
    const Rows<CSVData::CostumeCraftSlotData>& CostumeCraftSlotData();

    // Decorations
    const Rows<CSVData::DecoRecipeData>& DecoRecipeData();
    Found<CSVData::DecoRecipeData> GetDecoRecipeData(int id);
    bool IsDecoRecipe(int id) const { return id > 40000 && id <= 50000; }

    // Events
    const Rows<CSVData::EventData>& EventData();
    Found<CSVData::EventData> GetEventData(int id);
};
