/*
 * Holds the texts of the events as compile-time constants: single names, and arrays for runs of
 * consecutive ids or levels. Where a constant's name ends in two numbers, they are the first and
 * the last id of the run, and its length is last less first plus one. The [] of std::array checks
 * no bounds, so an id must be known to lie within the run before it is looked up. The texts are
 * what the events are counted under: changing one starts a new count beside the old.
 */
#pragma once

#include <array>

/// Names of events for analytics. In a list the place of an entry is the id or level it stands for, less the first.
namespace DefsValue::LogToken {

// Ads, login and loading each have a _Start and a _Done, so a start without its done shows where a
// launch stopped.
inline constexpr const char* ADS_INIT_START = "AdsInit_Start";
inline constexpr const char* ADS_INIT_DONE = "AdsInit_Done";
// game/data/LogToken.h defines this one, the next three, GAMESTART and TITLE in the same
// namespace. Inline variables of one name are one object in the whole program, so the texts must
// be the same in both headers.
inline constexpr const char* PF_LOGIN_START = "PFLogin_Start";
inline constexpr const char* PF_LOGIN_DONE = "PFLogin_Done";
inline constexpr const char* USER_LOAD_START = "UserLoad_Start";
inline constexpr const char* USER_LOAD_DONE = "UserLoad_Done";
// The funnel is numbered across tutorials and quests together, from 01 to 26 without a gap: 01 to
// 03 here, 04 to 09 in TUTORIAL_3_8, 10 to 21 in QUEST_2_13, 22 in QUEST_16, 23 to 25 in
// TUTORIAL_13_15 and 26 in QUEST_23. The number of a step is therefore not the id of its tutorial
// or quest.
inline constexpr const char* GAMESTART = "funnel_01";
inline constexpr const char* LOGIN = "funnel_02";
inline constexpr const char* TITLE = "funnel_03";
// Tutorial 5 is at place 5 - 3 = 2, which is funnel_06; tutorial 8, the last, is at place 5,
// funnel_09.
inline constexpr std::array<const char*, 6> TUTORIAL_3_8 = {"funnel_04", "funnel_05", "funnel_06",
                                                            "funnel_07", "funnel_08", "funnel_09"};
// Tutorials 9 to 12 have no step. Tutorial 14 is at place 14 - 13 = 1, funnel_24, which comes
// after the steps of the quests up to 16.
inline constexpr std::array<const char*, 3> TUTORIAL_13_15 = {"funnel_23", "funnel_24", "funnel_25"};
// Counted from 01 on its own, outside the funnel. TUTORIAL_DECO_START, 19, is at place 0,
// TUTORIAL_DECO_CRAFT, 23, at place 4 with Deco_Tuto_05, and TUTORIAL_DECO_END, 25, at place 6.
inline constexpr std::array<const char*, 7> DECO_TUTORIAL_19_25 = {
    "Deco_Tuto_01", "Deco_Tuto_02", "Deco_Tuto_03", "Deco_Tuto_04", "Deco_Tuto_05", "Deco_Tuto_06", "Deco_Tuto_07"};
// Quest 2 is at place 0, funnel_10, and quest 13 at place 11, funnel_21. Quest 1 lies before the
// run: 1 - 2 is negative and, turned into an unsigned index, becomes a huge one.
inline constexpr std::array<const char*, 12> QUEST_2_13 = {"funnel_10", "funnel_11", "funnel_12", "funnel_13",
                                                           "funnel_14", "funnel_15", "funnel_16", "funnel_17",
                                                           "funnel_18", "funnel_19", "funnel_20", "funnel_21"};
// Quests 16 and 23 stand alone because those around them have no step; a list stretched over the
// gap would need an entry for each quest between.
inline constexpr const char* QUEST_16 = "funnel_22";
inline constexpr const char* QUEST_23 = "funnel_26";
inline constexpr const char* PUDDING_RUBY = "Consume_ruby_PuddingTicket";
// The numbers in these texts have two digits, so a name put together from a plain 7 would not
// match Deco_Quest_07, which is at place 6.
inline constexpr std::array<const char*, 10> DECO_QUEST_1_10 = {
    "Deco_Quest_01", "Deco_Quest_02", "Deco_Quest_03", "Deco_Quest_04", "Deco_Quest_05",
    "Deco_Quest_06", "Deco_Quest_07", "Deco_Quest_08", "Deco_Quest_09", "Deco_Quest_10"};
// The texts hold no id, so the order alone ties an entry to its product: 4 is at place 2,
// Inapp_ruby_rare. An entry put in the middle would shift those after it to the wrong product.
inline constexpr std::array<const char*, 5> INAPP_RUBY_2_6 = {
    "Inapp_ruby_common", "Inapp_ruby_uncommon", "Inapp_ruby_rare", "Inapp_ruby_epic", "Inapp_ruby_legendary"};
// Product 18 is at place 3, Inapp_package_peachy. Ids 7 to 14, between this run and the rubies,
// have no entry.
inline constexpr std::array<const char*, 6> INAPP_PACKAGE_15_20 = {"Inapp_package_talent",    "Inapp_package_whale",
                                                                   "Inapp_package_happytime", "Inapp_package_peachy",
                                                                   "Inapp_package_candy",     "Inapp_package_rockstar"};
// The 22 is the id, as in the names around it; the 30 in the text is not, so the text cannot be
// built from the id.
inline constexpr const char* INAPP_SUBSCRIBE_22 = "Inapp_subscribe_30";
// This list and the two after it cover 31 to 89 without a gap, but each counts its places from 0
// again.
inline constexpr std::array<const char*, 3> INAPP_PACKAGE_31_33 = {"Inapp_package_event_rhea",
                                                                   "Inapp_package_halloween", "Inapp_package_pluto"};
// Product 34 is at place 0 here, not at place 3 of the list above.
inline constexpr std::array<const char*, 3> INAPP_ADS_TICKET_34_36 = {"Inapp_ads_common", "Inapp_ads_uncommon",
                                                                      "Inapp_ads_rare"};
// 89 - 37 + 1 makes the 53 entries; product 40 is at place 3. From product 76, at place 39, the
// texts begin with "package_" instead of "Inapp_", so a filter on the longer beginning misses
// them. A new product goes at the end, and the size and the last number of the name must grow with
// it: with too small a size it does not compile, while too large a one leaves null pointers at the
// end.
inline constexpr std::array<const char*, 53> INAPP_PACKAGE_37_89 = {"Inapp_package_material",
                                                                    "Inapp_package_accessory",
                                                                    "Inapp_package_hazel",
                                                                    "Inapp_pacakge_dice",
                                                                    "Inapp_pacakge_santa",
                                                                    "Inapp_package_event_luckycoin",
                                                                    "Inapp_package_event_angel",
                                                                    "Inapp_package_event_luckybag_accessory",
                                                                    "Inapp_package_rainbow_coin",
                                                                    "Inapp_package_special_ticket_set_1",
                                                                    "Inapp_package_special_ticket_set_2",
                                                                    "Inapp_package_event_chocoball",
                                                                    "Inapp_package_event_choco",
                                                                    "Inapp_package_event_starcandy",
                                                                    "Inapp_package_event_cupie",
                                                                    "Inapp_package_event_leaf",
                                                                    "Inapp_package_event_sunflower",
                                                                    "Inapp_package_event_bingopoint",
                                                                    "Inapp_package_event_designer",
                                                                    "Inapp_package_costume",
                                                                    "Inapp_package_event_lovepoint",
                                                                    "Inapp_package_event_bride",
                                                                    "Inapp_package_event_groomgift",
                                                                    "Inapp_package_event_token",
                                                                    "Inapp_package_event_goddess",
                                                                    "Inapp_package_boosting",
                                                                    "Inapp_package_event_buoy",
                                                                    "Inapp_package_event_summertube",
                                                                    "Inapp_package_event_ahnk",
                                                                    "Inapp_package_event_egyptiancat_sale",
                                                                    "Inapp_package_event_spanner",
                                                                    "Inapp_package_event_space",
                                                                    "Inapp_package_event_rocket",
                                                                    "Inapp_package_event_crystalbead",
                                                                    "Inapp_package_event_v047",
                                                                    "Inapp_package_event_astrology",
                                                                    "Inapp_package_event_dice_2021",
                                                                    "Inapp_package_event_10049",
                                                                    "Inapp_package_event_10050",
                                                                    "package_event_dice_tiger",
                                                                    "package_event_10051",
                                                                    "package_event_10052",
                                                                    "package_peachy_sale",
                                                                    "package_candy_sale",
                                                                    "package_rockstar_sale",
                                                                    "package_event_lotto",
                                                                    "package_peachy_lowfix",
                                                                    "package_candy_lowfix",
                                                                    "package_rockstar_lowfix",
                                                                    "package_secislandopen",
                                                                    "package_event_dice_tea",
                                                                    "package_event_10053",
                                                                    "package_event_10054"};
// A different event from the first entry of INAPP_PACKAGE_37_89, whose text is
// Inapp_package_material. This name and the three after it carry no id, so the event alone does
// not tell which product it was.
inline constexpr const char* INAPP_PACKAGE_MATERIAL = "package_event_material";
inline constexpr const char* INAPP_PACKAGE_EPIC = "package_event_epic_character";
inline constexpr const char* INAPP_PACKAGE_VIP = "package_event_vip_character";
inline constexpr const char* INAPP_PACKAGE_DECO = "package_event_deco";
inline constexpr const char* INAPP_COSTUME_BOX = "Inapp_costume_box";
inline constexpr const char* INAPP_ATTENDANCE_PASS = "pass_attendance";
// From here to the guide the names come in pairs whose texts differ only in Try and Success, so
// the two can be set against each other. The text may name the thing otherwise than the constant
// does: WHALE is counted as GiftBox, FREE_RUBY as GetRuby.
inline constexpr const char* ADS_WHALE_TRY = "Ads_Try_GiftBox";
inline constexpr const char* ADS_WHALE_SUCCESS = "Ads_Success_GiftBox";
inline constexpr const char* ADS_TALENT_TRY = "Ads_Try_TalentLevelUp";
inline constexpr const char* ADS_TALENT_SUCCESS = "Ads_Success_TalentLevelUp";
inline constexpr const char* ADS_OFFLINE_TRY = "Ads_Try_OfflineReward";
inline constexpr const char* ADS_OFFLINE_SUCCESS = "Ads_Success_OfflineReward";
inline constexpr const char* ADS_HEART_BOOSTING_TRY = "Ads_Try_HeartBoosting";
inline constexpr const char* ADS_HEART_BOOSTING_SUCCESS = "Ads_Success_HeartBoosting";
inline constexpr const char* ADS_FREE_RUBY_TRY = "Ads_Try_GetRuby";
inline constexpr const char* ADS_FREE_RUBY_SUCCESS = "Ads_Success_GetRuby";
inline constexpr const char* ADS_TRADE_BOOSTING_TRY = "Ads_Try_TradeBoosting";
inline constexpr const char* ADS_TRADE_BOOSTING_SUCCESS = "Ads_Success_TradeBoosting";
inline constexpr const char* ADS_MATERIAL_BOX_TRY = "Ads_Try_MaterialBoxOpen";
inline constexpr const char* ADS_MATERIAL_BOX_SUCCESS = "Ads_Success_MaterialBoxOpen";
inline constexpr const char* ADS_ACC_BOX_TRY = "Ads_Try_AccBoxOpen";
inline constexpr const char* ADS_ACC_BOX_SUCCESS = "Ads_Success_AccBoxOpen";
inline constexpr const char* ADS_DECO_BOX_TRY = "Ads_Try_DecoBoxOpen";
inline constexpr const char* ADS_DECO_BOX_SUCCESS = "Ads_Success_DecoBoxOpen";
inline constexpr const char* ADS_RECIPE_BOX_TRY = "Ads_Try_RecipeBoxOpen";
inline constexpr const char* ADS_RECIPE_BOX_SUCCESS = "Ads_Success_RecipeBoxOpen";
inline constexpr const char* ADS_GUIDE_TRY = "Ads_Try_Guide";
inline constexpr const char* ADS_GUIDE_SUCCESS = "Ads_Success_Guide";
// Stands alone, with no Try or Success beside it.
inline constexpr const char* USED_ADS_TICKET = "Use_Ads_Ticket";
// The name shows no range, but the run begins with area 1 and ends with 21: area 9 is at place 8.
inline constexpr std::array<const char*, 21> AREA_OPEN = {
    "Area_Open_1",  "Area_Open_2",  "Area_Open_3",  "Area_Open_4",  "Area_Open_5",  "Area_Open_6",  "Area_Open_7",
    "Area_Open_8",  "Area_Open_9",  "Area_Open_10", "Area_Open_11", "Area_Open_12", "Area_Open_13", "Area_Open_14",
    "Area_Open_15", "Area_Open_16", "Area_Open_17", "Area_Open_18", "Area_Open_19", "Area_Open_20", "Area_Open_21"};
// Begins with area 9, so the same area has another place here than in AREA_OPEN: 9 is at place 0
// and 21 at place 12. Areas 1 to 8 have no entry, and an index meant for the list above must not
// be used for this one.
inline constexpr std::array<const char*, 13> AREA_OPEN_RUBY = {
    "Consume_ruby_Open_9",  "Consume_ruby_Open_10", "Consume_ruby_Open_11", "Consume_ruby_Open_12",
    "Consume_ruby_Open_13", "Consume_ruby_Open_14", "Consume_ruby_Open_15", "Consume_ruby_Open_16",
    "Consume_ruby_Open_17", "Consume_ruby_Open_18", "Consume_ruby_Open_19", "Consume_ruby_Open_20",
    "Consume_ruby_Open_21"};
// This list and the four after it run from 1 to 10, with the number at place number less one: 10
// is at place 9. Anything above 10 has no entry and must be held back before the lookup.
inline constexpr std::array<const char*, 10> TRAVELER_INVITE = {
    "TravelerInvite_1", "TravelerInvite_2", "TravelerInvite_3", "TravelerInvite_4", "TravelerInvite_5",
    "TravelerInvite_6", "TravelerInvite_7", "TravelerInvite_8", "TravelerInvite_9", "TravelerInvite_10"};
inline constexpr std::array<const char*, 10> ENVIRONMENT_LEVEL_UP = {
    "EnvironmentLevel_1", "EnvironmentLevel_2", "EnvironmentLevel_3", "EnvironmentLevel_4", "EnvironmentLevel_5",
    "EnvironmentLevel_6", "EnvironmentLevel_7", "EnvironmentLevel_8", "EnvironmentLevel_9", "EnvironmentLevel_10"};
inline constexpr std::array<const char*, 10> TALENT_LEVEL_UP = {
    "TalentLevelUp_1", "TalentLevelUp_2", "TalentLevelUp_3", "TalentLevelUp_4", "TalentLevelUp_5",
    "TalentLevelUp_6", "TalentLevelUp_7", "TalentLevelUp_8", "TalentLevelUp_9", "TalentLevelUp_10"};
// The constant has "LEVEL" twice, the text once: look for HappyLevelUp in the counts.
inline constexpr std::array<const char*, 10> HAPPY_LEVEL_LEVEL_UP = {
    "HappyLevelUp_1", "HappyLevelUp_2", "HappyLevelUp_3", "HappyLevelUp_4", "HappyLevelUp_5",
    "HappyLevelUp_6", "HappyLevelUp_7", "HappyLevelUp_8", "HappyLevelUp_9", "HappyLevelUp_10"};
inline constexpr std::array<const char*, 10> TAKE_PICTURE = {
    "TakePictures_1", "TakePictures_2", "TakePictures_3", "TakePictures_4", "TakePictures_5",
    "TakePictures_6", "TakePictures_7", "TakePictures_8", "TakePictures_9", "TakePictures_10"};
// The three amounts are single constants, as 3 and 4 have no name between them. The texts say Dia
// where the constants say DIR.
inline constexpr const char* CONSUME_DIR_1 = "Consume_Dia_1";
inline constexpr const char* CONSUME_DIR_2 = "Consume_Dia_2";
inline constexpr const char* CONSUME_DIR_5 = "Consume_Dia_5";
inline constexpr const char* SHOP_RANDOMBOX_RUBY = "Consume_ruby_treasurebox";
inline constexpr const char* SHOP_RANDOMBOX_RARE_MAT_RUBY = "Consume_ruby_rareMatbox";
inline constexpr const char* SHOP_RANDOMBOX_ACC_RUBY = "Consume_ruby_accbox";
inline constexpr const char* SHOP_RANDOMBOX_DECO_RUBY = "Consume_ruby_decobox";
inline constexpr const char* SHOP_RANDOMBOX_RECIPE_RUBY = "Consume_ruby_recipebox";
// Accessory, decoration and recipe boxes have a second event for the reset, whose text is that of
// the box with "_reset" added. A count by the beginning of the text therefore takes in both, and
// only the full text keeps them apart.
inline constexpr const char* SHOP_RANDOMBOX_ACC_RUBY_RESET = "Consume_ruby_accbox_reset";
inline constexpr const char* SHOP_RANDOMBOX_DECO_RUBY_RESET = "Consume_ruby_decobox_reset";
inline constexpr const char* SHOP_RANDOMBOX_RECIPE_RUBY_RESET = "Consume_ruby_recipebox_reset";
inline constexpr const char* SHOP_HAPPYTIME_RUBY = "Consume_ruby_happy";
// The texts count from 1 and the places from 0: Consume_ruby_gold1 is at place 0. The hearts below
// do the same.
inline constexpr std::array<const char*, 3> SHOP_GOLD_TICKET_RUBY = {"Consume_ruby_gold1", "Consume_ruby_gold2",
                                                                     "Consume_ruby_gold3"};
inline constexpr std::array<const char*, 3> SHOP_HEART_TICKET_RUBY = {"Consume_ruby_heart1", "Consume_ruby_heart2",
                                                                      "Consume_ruby_heart3"};
inline constexpr const char* EVENT_PLAY_RESET = "Consume_ruby_event_reset";
inline constexpr const char* BEGINNER_QUEST_START = "BeginnerQuest_Start";
inline constexpr const char* BEGINNER_QUEST_END = "BeginnerQuest_End";
inline constexpr const char* BEGINNER_QUEST_NOT = "BeginnerQuest_Not_Start";
// Each of the five minigames, Fish, Pudding, Dark, Card and Star, has the same three events:
// start, end, and the ad for the reward. The first two texts say Mini and the third Minigame, so
// no single beginning finds all three.
inline constexpr const char* MINIGAME_FISH_START = "Start_Mini_Fish";
inline constexpr const char* MINIGAME_FISH_END = "End_Mini_Fish";
inline constexpr const char* MINIGAME_FISH_REWARD_AD = "Ads_Minigame_Fish_Reward";
inline constexpr const char* MINIGAME_PUDDING_START = "Start_Mini_Pudding";
inline constexpr const char* MINIGAME_PUDDING_END = "End_Mini_Pudding";
inline constexpr const char* MINIGAME_PUDDING_REWARD_AD = "Ads_Minigame_Pudding_Reward";
inline constexpr const char* MINIGAME_DARK_START = "Start_Mini_Dark";
inline constexpr const char* MINIGAME_DARK_END = "End_Mini_Dark";
inline constexpr const char* MINIGAME_DARK_REWARD_AD = "Ads_Minigame_Dark_Reward";
inline constexpr const char* MINIGAME_CARD_START = "Start_Mini_Card";
inline constexpr const char* MINIGAME_CARD_END = "End_Mini_Card";
inline constexpr const char* MINIGAME_CARD_REWARD_AD = "Ads_Minigame_Card_Reward";
inline constexpr const char* MINIGAME_STAR_START = "Start_Mini_Star";
inline constexpr const char* MINIGAME_STAR_END = "End_Mini_Star";
inline constexpr const char* MINIGAME_STAR_REWARD_AD = "Ads_Minigame_Star_Reward";
inline constexpr const char* DREAMPICTURE_REDUCETIME_AD = "DreamPicture_ReduceTime_Ad";
inline constexpr const char* EVENT_COMMON_AD_USE = "Ads_MainEvent_Common_Use";
// The lucky bag and the fever time each have one event for an ad and one for rubies, told apart by
// the first word of the text. The offline reward has the ad alone.
inline constexpr const char* EVENT_FACTORY_LUCKY_AD = "Ads_FactoryEvent_LuckyBag";
inline constexpr const char* EVENT_FACTORY_LUCKY_RUBY = "Ruby_FactoryEvent_LuckyBag";
inline constexpr const char* EVENT_FACTORY_FEVER_AD = "Ads_FactoryEvent_FeverTime";
inline constexpr const char* EVENT_FACTORY_FEVER_RUBY = "Ruby_FactoryEvent_FeverTime";
inline constexpr const char* EVENT_FACTORY_OFFLINE_AD = "Ads_FactoryEvent_OfflineReward";
inline constexpr const char* EVENT_FACTORY_END_REWARD = "Reward_FactoryEvent_DecoHouse";
// These four begin with "Ruby_Use", while the shop's events begin with "Consume_ruby"; a sum of
// the rubies spent has to look for both.
inline constexpr const char* RUBY_USE_DECO_RECIPE_DIRECT = "Ruby_Use_Deco_Recipe_Direct";
inline constexpr const char* RUBY_USE_DECO_MATERIAL_DIRECT = "Ruby_Use_Deco_Material_Direct";
inline constexpr const char* RUBY_USE_COSTUME_DIRECT = "Ruby_Use_Costume_Direct";
inline constexpr const char* RUBY_USE_BGM_DIRECT = "Ruby_Use_BGM_Direct";
inline constexpr const char* TOKEN_EVENT_LOG = "Token_Event_Log";
// A pattern, not a finished name: {0} and {1} are to be filled before it is sent, so that 3 and 2
// give Token_Event_Mission_3_2. Only this one and the next hold such places; the other texts are
// sent as they stand.
inline constexpr const char* TOKEN_EVENT_MISSION = "Token_Event_Mission_{0}_{1}";
inline constexpr const char* TOKEN_EVENT_REWARD = "Token_Event_Reward_{0}_{1}";

} // namespace DefsValue::LogToken
