#pragma once

#include "engine/fields/EnumType.h"

// Tables, saved games, requests and logs hold these as numbers: no value may change.

namespace DefsValue {

/// Kind of money of a price or fee (shop rows, talent and skill level fees, deco gacha, deco invite slot and preset
/// fees), money checks and spending, the acquire-effect message.
ENUM(E_MoneyType, Gold, Heart, Ruby, Ads, Free, Ticket, InApp, Dia, RainbowCoin, Material, EventMaterial, Token)

/// Kind of a reward (DefsValue.RewardInfo, and the reward columns of the attendance, beginner quest, quest, costume
/// craft pool, deco place, event ranking, token mission, token shop, mini-game pass, one-day package, special box pool,
/// travel area and traveler tables and of the tuning constants).
ENUM(E_RewardType, None, Gold, Heart, Ruby, Ticket, Item, Deco, MaxExtendDeco, BGM, Dia, RainbowCoin, Recipe,
     HealingPoint, InviteTraveler, RandomCostume, EventMaterial, HappyMark, HeartBoosting, PersonalPuzzlePoint,
     DreamPicture, RandomAccessory, Token)

/// Unlock condition of a token shop reward.
ENUM(E_UnlockCondType, None, MissionClear, RewardComplete, ExplorationComplete)

/// Unlock condition of an exploration place.
ENUM(E_ExplorationCondType, None, TravelerInvitation)

/// Kind of a content-unlock notice shown in the lobby and its icon.
ENUM(E_UnlockNoticeType, None, HealingPoint, Package, Social, Item, PersonalPuzzle, CostumeShop, PlayReward, MainEvent1,
     MainEvent2, MiniGame, DreamPicture)

/// Effect of a base camp talent (talent table).
ENUM(E_BaseCampTalentType, IncreaseProductGold, IncreaseProductHeart, DiscountAreaUpgradeFee, IncreaseOfflineReward,
     IncreaseGoldGiftReward, IncreaseHeartGiftReward, DiscountTravelerInviteFee, IncreaseCameraMissionReward,
     DiscountHeartObjectFee)

/// What grants a skill.
ENUM(E_SkillOwner, LandMark, Actor, ShopPackage)

/// How a skill is activated (skill table).
ENUM(E_SkillEnableType, None = -1, Passive, Active)

/// Effect of a skill (skill table).
ENUM(E_SkillEffectType, DecreaseInviteTravelerFee, DecreaseAllVipSkillCoolTime, DecreaseDecoMakingTime,
     IncreaseOfflineRewardMaxTime, IncreaseGoldBoxReward, IncreaseCameraMissionReward, IncreaseOfflineReward,
     IncreaseHeartBoxReward, IncreaseHeart_2x_Reward, Increase_Material_Drop_Rate, Increase_Material_Drop2X_Rate,
     Increase_Happy_Point, Increase_Hairball_Drop_Rate, Increase_Offline_Treasure_Drop_Rate, HeartBoosting,
     HeartBoosting_Base_Product_Scale_2x, GetGold, GetHeart, GetRuby, GetMaterial, GetRecipe, Reduce_Material_Drop_Term,
     DoMiniGame_Fishing, IncreaseGoldPerSecond, GetDia, GetHairBall, GetAccessory, IncreaseDecoBuildCount,
     GetMaterialReduceCoolTime, DoMiniGame_Pudding, GetMiniGameCoin, IncreaseHeart_2x_Reward_Rate,
     ReduceDreamPictureTime, IncreaseTokenRate, IncreaseTokenSpeed, IncreaseTokenReward, IncreaseBigTokenRate,
     IncreaseBigTokenReward, GetExplorationBonusItem, GetExplorationBonusToken, ReduceExplorationTime, Max)

/// Weather of the world.
ENUM(WeatherType, Sunny, Rain, Rainbow)

/// Day or night of the world clock.
ENUM(DayTimeState, NotSet, Day, Night)

/// Grade of a traveler (traveler table).
ENUM(E_TravelerGrade, Normal, Vip, Epic)

/// How a traveler's invitation is paid (traveler table).
ENUM(E_TravelerInviteFeeType, Gold, Ruby, Ticket)

/// Condition that makes a traveler invitable (traveler table).
ENUM(E_TravelerInviteConditionType, None, AreaOpen, BaseCampLevel, LandMarkOpen, ClearBeginnerQuest, Attendance)

/// Kind of a quick-menu button in the lobby.
ENUM(E_QuickMenuType, BaseCampLevelUp, TalentLevelUp, MoneyRewardGiftGold, HeartBoostingAds, PhotoMission,
     MoneyRewardOffline, LandmarkSkill, HappyLevelAlarm, HealingPointRecovery, TokenEventBuffAds)

/// Kind of a token event log line.
ENUM(E_TokenLogType, Mission, Reward)

/// Kind of a deco gacha draw (grade weight table).
ENUM(E_DecoGachaType, Normal, Special)

} // namespace DefsValue

namespace DefsQuest {

/// The term a quest, achievement, beginner quest, event quest or token mission counts (quest tables); progress is
/// reported with it from every subsystem.
ENUM(E_QuestTermType, TravelAreaOpen, TravelAreaUpgrade, EnvironmentLevel, TravelerInvitation, MoreHappyLevel1,
     TravelAreaOpenCount, TravelAreaUpgradeCount, TalentLevelCount, GetAccessoryCount, HappyLevel, AcquisitionOfHearts,
     CameraMission, ObservationMission, OpenGoldBox, CraftSuccess, GetMaterial, UseTimeTicket, OpenMaterialBox,
     IncreaseHappyLevelPoint, DecoInviteTraveler, DecoMaking, DecoPlacement, GetNewDecoRecipe, DecoPlaceExpand,
     ApplyNewTheme, GetDecoMakingCount, SharePicture, SellAccessory, OnGamePlay, BuyDailySale, GetCostumeCount,
     HelpHealingPoint, HarvestHealingPoint, NeedMaterial, NeedGoldScale, NeedHeartScale, DailyAttendance,
     VisitFriendIsland, InviteEpicTraveler, UsingGoldTicket, UsingHeartTicket, UsingAdPoint, AchieveMainQuest,
     UsingRainbowCoin, GetFreeRuby, MoreHappyLevel2, MoreHappyLevel3, PlayMiniFishingGame, GetOfflineBox,
     RegisterInterestFriend, AssignDecoObject, GetHealingPointReward, MiniGamePlayCount, GetDreamPictureCount,
     RestTravelerCount, OpenGoldBoxAD, CollectCostumesCount)

} // namespace DefsQuest

/// Body point where an accessory is attached (accessory table).
ENUM(AttachPivotType, None = -1, Head, Neck, Back, Eye, Mouth, LeftHand, RightHand, Custom1, Max)

/// Grade of a costume (costume tables).
ENUM(CostumeGradeType, Common, Uncommon, Rare, Epic, Legendary)

/// What a craft recipe produces (craft and magic-pot craft tables).
ENUM(CraftType, Type_ALL, Type_Head_Random, Type_Neck_Random, Type_Eye_Random, Type_Back_Random, Type_Accessory_Target,
     Type_Traveler, Type_Item, Type_Deco, Type_Costume, Type_DecoSpecial)

/// Function of a deco object (deco object table).
ENUM(DecoObjectFuncType, MakeAnvil, VisitDoor, Deco, Healing_Product)

/// Parts type (category) of a deco object (deco object table).
ENUM(DecoObjectType, Npc, Type00, Type01, Type02, Type03, Type04, Type05, Type06, Type08, Type09, Max)

/// Category of a shop random box (random-box grade and shop random-box pool tables).
ENUM(E_RandomBoxRewardType, Material, Accessory, Deco, Recipe)

/// Kind of a random-box pool row (random-box pool table).
ENUM(RandomBoxRewardType, None, Ruby, Dia, GoldScale, HeartScale, RainbowCoin, Item, Deco, RandomDeco, RandomRecipe,
     RandomAccessory)

/// Kind of a healing-point reward (healing point achievement reward table).
ENUM(SocialRewardType, None, Ruby, Dia, Gold, Heart, Item, Deco, RandomDeco, RandomRecipe, RandomAccessory)

/// Kind of a shop product line (shop product table).
ENUM(E_ShopProductType, Talent, Ruby, Ticket, Traveler, LandMark, Item, Skill, WhaleSkin, TravelerMotion,
     TravelerTicket, PuzzlePiece, MoonPiece, Deco, DicePiece, BGM, LuckyPiece, RainbowCoin, ValentinePoint,
     GachaPongPoint, SakuraPiece, BingoPoint, LovePoint, TokenPoint, EventMaterial, Token, Dia)

/// Category (tab) of a shop row (shop table).
ENUM(ShopCategoryType, None = -1, Currency, TimeTicket, HeartBoosting, Subscribe = 4, DailySale, RandomItemBox,
     AdsTicket, Recipe, Accessory, HappyMark, RainbowCoin, EventPackage, TravelerPackage, GrowthPackage, Etc,
     SpecialPackage, MainBanner, RandomAccBox, RandomDecoBox, RandomRecipeBox, RandomSpecialItemBox, ServerPackage,
     NewPackage, RecommendPackage)

/// What a shop row sells (shop table).
ENUM(ShopProductItemType, Gold, Ruby, Gold_Ticket, Heart_Ticket, Heart_Boosting, Special_Package, Period, Subscribe,
     DailySale, RandomItemBox, Event_Package, AdsTicket, Recipe, Accessory, HappyMark, RainbowCoin, Limited_Package,
     CostumeItemBox, RandomAccBox, RandomDecoBox, RandomRecipeBox, AttendancePass, RandomSpecialItemBox, Server_Package)

/// Condition that unlocks a package (package unlock table).
ENUM(PackageUnlockType, AreaOpen, TutorialClear, EventOn, EventPackageOn, PersonalEventOpen, InviteTraveler,
     ServerPackage)

/// How a package popup can be hidden by the player (shop table).
ENUM(PopupHideType, None, Daily, Lasting)

namespace CSVData {

/// How a deco island theme is obtained (theme table).
ENUM(E_ThemePurchaseType, Ruby, Event, InApp)

} // namespace CSVData

/// What a daily traveler request asks for (traveler request table).
ENUM(E_TravelerQuestType, None, Item, Deco, RandomDeco, GoldScale, HeartScale)

/// What a daily traveler request pays (traveler request table).
ENUM(E_TravelerQuestRewardType, Dia, Item, Deco, RandomRecipe, RandomAccessory)

/// The game of a timed event (event table).
ENUM(Event_Game_Type, MagicPot, GameBoard, MatchCard, GachaPong, Bingo, ShootingStar, LotteryBox, ExchangeReward,
     Monopoly, Factory, Token, Exploration)

/// Kind of an event reward (the event table and the reward, pool, pass, progress and ticket tables of the event games
/// and of personal events).
ENUM(Event_Reward_Type, None, Ruby, Item, Accessory, Material, Deco, TravelerTicket, PuzzlePiece, BGM, GoalReward, Dia,
     RainbowCoin, Costume, RandomRewardBox)

/// Grade of an event reward pool, board stage or bingo slot (event tables).
ENUM(Event_Grade_Type, Common, Uncommon, Rare, Epic, Legend)

/// Random event card of the dice-board events.
ENUM(Event_Board_EventCard_Type, None, Move_To_Next_Special_Space, View_All_Reward, Move_To_Goal_Reward_Space,
     Go_Once_More, Go_Start_Space, Reward_Upgrade, End)

/// How a personal-event box is opened.
ENUM(Event_Box_Open_Type, Ads, Ruby, RainbowCoin)

/// Capsule kind of the capsule machine event.
ENUM(Event_Capsule_Type, Material, Accessory, Item, Deco, Special)

/// Special card of the match-card event.
ENUM(Event_MatchCard_SpecialType, None, Joker, Insight, AddTime, Shuffle)

/// Play activity that drops event materials.
ENUM(Event_Play_Reward_Type, None, ShopMaterialNormalBox, ShopMaterialRareBox, TreasureSpotBox, OfflineReward,
     MinigameReward, HappyLevelUp)

/// Kind of a shop item (item table).
ENUM(ItemType, None, Gold_Ticket, Heart_Ticket, HeartBoosting_Ticket, TokenBoosting_Ticket, Key, Ads_Ticket, Talent,
     Whale_Skin, LandMark, EventMaterial, Vip_Ticket, RandomBox)

/// The game of a mini game spot (mini game table).
ENUM(MiniGame_Type, Wait, Fish, Pudding, InTheDark, CardMatch, ShootingStar)

/// What an event preview or a result screen points the camera at.
ENUM(TargetViewTargetType, Traveler, Travel, LandMark, DecoObject)

/// Condition that opens a talent, craft slot, costume craft slot, dream picture slot, event quest or mini game (their
/// tables).
ENUM(UnlockCondition, None, Area_Open, Enviroment_Level, Traveler, LandMark_Open)

/// Fee of opening a craft slot (craft slot table).
ENUM(UnlockConditionFeeType, Free, Item, Ruby)

/// Where the player can obtain a traveler or costume.
ENUM(CostumeShortcutType, None, Wardrobe, CostumeShop, TravelerInvite, TravelerPackage, CostumePackage,
     PersonalPuzzleEvent, Attendance)

/// Route of a grant in the item log sent to the server.
ENUM(E_GetItemRoute, None, Shop, CostumeShop, Event, PersonalEvent, Craft, DecoGacha, DecoCraft, HappyLetter,
     NormalQuest, ShopAdPoint, DecoQuest, DecoTheme, DecoPreset, Achievement, Inventory, Skill, Social, Attendence,
     OpenTravel, Picture, AdsBoosting, OfflineMoney, OfflineItem, MoneyWhale, UpgradeDecoPlace, MiniGame,
     TravelerInvite, DreamPicture, Mail, CostumeUI, EventTokenMission, ErrorLog = 9999)

/// Kind of what was paid, in the item log.
ENUM(E_GetItemPrice, None, Gold, Ruby, Dia, Item, Quest, EventQuest, Event, Heart, Cash, AdPoint, Ad, DecoQuest,
     DecoQuestTotal, Craft, Attendence, SocialPoint, PersonalPuzzleKey, RainbowCoin, Achievement, Skill, OpenTravel,
     DecoCraft, Picture, OfflineTime, MiniGame, PersonalPuzzlePoint, DecoSell, Token)

/// Kind of a red-dot alarm.
ENUM(E_AlarmType, BaseCamp, Talent, TravelArea, Landmark, Achievement, Mail, TravelerAlarm, Shop, Attendance,
     EventQuest, EventCraft, DecoQuest, DecoMaking, DailyQuest, DecoGacha, DecoObject, Gallery, Banner, Inventory,
     PersonalEvent, EventMagicPot, EventGameBoard, EventMatchCard, EventGachaPong, HealingPoint, Social, EventBingo,
     PlayReward, CostumeShop, DecoRecipe, BeginnerQuest, EventDecoReward, EventShootingStar, EventMaterial,
     EventFixedReward, EventLotteryBox, MiniGameCanPlay, MiniGameCanReset, DreamPicture, EventExchangeReward,
     EventMonopoly, AdPointReward, MiniGameCanExchange, EventFactory, EventFactorySlotLevelUp, EventPassReward,
     PhotoMission, CostumeUI, _Max)

/// The type of every screen; the names are stored, so they stay as they are.
ENUM(E_UIType, BTSLoadingUI, TitleUI, TravelAreaOpenPopupUI, TopUI, StoryBookUI, PictureUI, AchievementUI, AdBoostingUI,
     CommonRewardUI, OptionUI, MenuUI, MoneyRewardUI_GiftGold, MoneyRewardUI_Offline, NeglectModeUI, QuestUI, ShopUI,
     TargetViewDetailUI, TravelerUI, UICameraEffect, GraphicTestUI, TutorialUI, NarrationUI, CommonResultUI,
     TravelerDetailUI, LetterUI, InventoryUI, ItemAccessoryUI, TreasureUI, CraftUI, TreasureGetUI, CommonPopUpUI,
     LoadingUI, PackagePopupUI, SubscribePopupUI, EventUI, EventPreviewPopupUI, GachaOpenUI, GachaDropProbabilityUI,
     MailBoxUI, GuidePopUpUI, ReviewPopupUI, TermsPopupUI, InductionIDFAPopupUI, SystemMessageUI, AttendanceUI,
     AttendanceResultUI, TravelerBookUI, DecoModeUI, DecoMakingUI, CustomizePlaceExpandUI, DecoQuestUI,
     TravelerInviteUI, BannerUI, SocialModeUI, DecoPresetSaveUI, DecoPresetLoadUI, DecoPresetRecallUI,
     DecoObjectPreviewerUI, RefundEventMaterialUI, DecoGachaUI, PersonalPuzzleEventListUI, PersonalPuzzleEventUI,
     GalleryUI, ChangeProfileImageUI, SocialManageUI, NickNameUI, HealingPointRecoveryUI, HealingPointRewardGuideUI,
     SocialLoadingUI, WardrobeUI, PackageAlarmUI, PlayRewardUI, PlayRewardAlarmUI, CostumeShopUI, CostumeShopPreviewUI,
     LoadServerDataPopupUI, MoveDataReadyPopupUI, MoveDataDoPopupUI, MiniGameFishUI, BeginnerQuestUI,
     HappyProductObjOpenUI, MiniGamePuddingUI, DecoLoadingUI, ItemInfoListUI, MiniGameManagerUI, DreamPictureUI,
     MiniGameDarkUI, AdPointRewardUI, UpdateNoticePopupUI, ShopLoadingUI, PlatformLoginPopUpUI, CrossPromotionPopupUI,
     MiniGameCardMatchUI, MiniGameShootingStarUI, PurchasePopup, DummyAdBannerUI, MenuUI_Banner, TopUI_Banner,
     TravelerUI_Banner, InventoryUI_Banner, MailBoxUI_Banner, SocialPopupUI, TokenEventUI, TokenBoostingUI,
     TokenGuideUI, ExplorationUI, TravelerExplorationUI, ExplorationResultUI, ExplorationRankGuideUI,
     ExplorationGuideUI, MAX)
