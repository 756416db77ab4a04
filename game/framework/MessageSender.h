/*
 * Gives features one place to announce changes. A caller fetches the one sender with Instance and
 * calls the operation for what happened, and its arguments go out to the listeners. The operations
 * return nothing, so an answer has to come back through a callback that is passed along, as with
 * the icon slots. Listeners run inside the call, so a caller brings its own data up to date before
 * it sends. The class has no data members, so the sender itself keeps nothing of what was sent.
 */
#pragma once

#include "game/framework/messages/BaseCampMessages.h"
#include "game/framework/messages/DailyRequestMessages.h"
#include "game/framework/messages/DecoObjectMessages.h"
#include "game/framework/messages/DialogueMessages.h"
#include "game/framework/messages/EventMessages.h"
#include "game/framework/messages/ItemMessages.h"
#include "game/framework/messages/LandMarkMessages.h"
#include "game/framework/messages/MailBoxMessages.h"
#include "game/framework/messages/MenuMessages.h"
#include "game/framework/messages/MoneyMessages.h"
#include "game/framework/messages/OptionMessages.h"
#include "game/framework/messages/PictureMessages.h"
#include "game/framework/messages/ShopMessages.h"
#include "game/framework/messages/SocialMessages.h"
#include "game/framework/messages/SystemMessages.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/framework/messages/TutorialMessages.h"

/// Tells the others that something happened: one operation a message. Each returns when all listeners have been called.
class MessageSender {
public:
    // Gives a reference, so callers have no null to test. The public operations below are not
    // static and need this object.
    static MessageSender& Instance();

    void ServerStateChange(bool bServerState);
    // A bool and an int convert to each other silently, so DayTimeChange(5, true) compiles and
    // arrives as isNightStart true with decoId 1. Keep to the order.
    void DayTimeChange(bool isNightStart, int decoId);
    void GameModeChange(GamePlayMode mode);
    void MainMenuOpen(E_MainMenuType menuType, int contentId);
    // Three ints follow the type, and the compiler can't notice a swap: 3 of 10 is passed as
    // CurCount 3, then MaxCount 10.
    void MenuNoticeQuestClear(DefsQuest::E_QuestTermType QuestType, int ConditionId, int CurCount, int MaxCount);
    void MenuNoticeQuestActive(bool bActive);
    // QuickMenuRemove takes the same QuickMenuType and QuickId, so whoever adds an entry has to
    // know both again to take it away.
    void QuickMenuAdd(DefsValue::E_QuickMenuType QuickMenuType, int QuickId, const std::string& IconPath,
                      const std::string& IconName, const Callback<void()>& OnClickEvent, Color ColorBg, bool UpdateData,
                      bool GetItem);
    void QuickMenuRemove(DefsValue::E_QuickMenuType QuickMenuType, int QuickId);
    // The slot comes through OnReturnIconUI, since the operation itself returns nothing.
    // RemoveWorldIconSlot asks for the type and the target, not for the slot, so the caller has to
    // keep those two.
    void AddWorldIconSlot(WorldIcon::E_IconType IconType, Ref<Object> Target,
                          const Callback<void(Ref<WorldIconSlot>)>& OnReturnIconUI);
    void RemoveWorldIconSlot(WorldIcon::E_IconType IconType, Ref<Object> Target);
    void AdPointUpdate();
    void MenuNoticeQuestComplete(DefsQuest::E_QuestTermType questType);
    void MenuNoticeQuestRewardComplete();
    void MenuComponentUpdate(E_MenuComponent eMenuComponentType);
    void QuestStart(DefsQuest::E_QuestTermType questType);
    void MenuComponenetAlphaUpdate(E_MenuComponent eMenuComponentType, float fAlpha);
    void MenuOpenShowInfo();
    void MenuNoticeAchievementComplete();
    void UpdateQuestNoti(bool isUpdateQuestNoti);
    void MenuAlarmNoticeShowInfo();
    void MenuTipTextShow(const std::string& textKey, float posY);
    // Works like AddWorldIconSlot, but goes by a travelerId, so the sender needs no object of the
    // traveler. Its counterpart for removal takes the same two values.
    void AddLetterRewardIconSlot(WorldIcon::E_IconType IconType, int travelerId,
                                 const Callback<void(Ref<WorldIconSlot>)>& OnReturnIconUI);
    void RemoveLetterRewardIconSlot(WorldIcon::E_IconType IconType, int travelerId);
    // The four messages from here to ChangeTicket carry no amount. A listener that shows one has
    // to read it where the money is kept, which must therefore be changed before the message is
    // sent.
    void ChangeGold();
    void ChangeHeart();
    void ChangeRuby();
    void ChangeTicket();
    // Gold and heart bring a value along, while the ruby and ticket updates below have none, so
    // their listeners can't be written alike.
    void UpdateGold(const BigInteger& value);
    void UpdateHeart(const BigInteger& value);
    void UpdateRuby();
    void UpdateTicket();
    void UpdateVipTicket();
    void MoneyAcquireEffect(DefsValue::E_MoneyType moneyType, const BigInteger& value, Vec3 vPosition, Color color);
    // The three bools at the end are told apart by their order alone, and a swap compiles: not
    // converting the position, updating the money, leaving the text empty.
    void MoneyAcquireIconEffect(DefsValue::E_MoneyType moneyType, const BigInteger& value, Vec3 vStartPosition,
                                int effectCount, bool isNotConvertStartPosition, bool isUpdateMoney, bool isEmptyText);
    /// Lets the counter follow money that was on its way to it.
    void MoneyArrived(DefsValue::E_MoneyType moneyType, const BigInteger& value);
    // Start and stop are separate messages without arguments. A listener that joins in between
    // can't learn from them that boosting is already on, and has to ask elsewhere.
    void HeartBoostingStart();
    void HeartBoostingStop();
    void TokenBoostingStart();
    void TokenBoostingStop();
    void PhotoMissionActive();
    void PhotoMissionDeactive();
    void HeartTouchEffect(Vec3 vStartPosition, int scale);
    void TokenTouchEffect(Vec3 vStartPosition, int scale);
    void ChangeDia();
    void ChangeRainbowCoin();
    void UpdateDia();
    void UpdateToken(const BigInteger& value);
    void UpdateRainbowCoin();
    // Names the actor, which HappyLevelAlarmDeactive does not. A listener that must know whose
    // alarm ends has to remember it from here.
    void HappyLevelAlarmActive(Ref<Pebblestone::Actor::BaseActor> baseActor);
    void HappyLevelAlarmDeactive();
    // The return of this call says only that the listeners have been called. With a delay the
    // effect may still be ahead, so what has to follow it belongs in completeAction.
    void ItemAcquireIconEffect(DefsValue::E_UnlockNoticeType itemType, int itemId, Vec3 vStartPosition, int effectCount,
                               bool isNotConvertStartPosition, float delay, const Callback<void()>& completeAction);
    void UICameraEffect(CameraEffectColorType colorType, Vec3 vStartPosition, bool isNotConvertStartPosition,
                        float delay);
    void TravelUpgradeLevel(int id);
    void TravelOpen(int id);
    void TravelObjectAppear(int id, bool appearMotion);
    void TravelUpdateTotalProductGold();
    void TravelAreaLevelUpEffect(Vec3 position);
    void TravelAreaLevelUpEffectToWorld(Vec3 position);
    void TravelOpenUIActive(bool bActive);
    void TravelerInvite(int id, bool isVip);
    void TravelersChange();
    void UpdateTravelerNavGroup(int actorId, int navGroupId);
    // Here productId comes first, while TravelTokenAppear puts an actorKey ahead of it. Both are
    // ints, so a call copied from one to the other needs care.
    void TravelHeartAppear(int productId, Ref<Object> target, int scale, bool bAutoCollect);
    void TravelHeartDisappear(int productId, Ref<Object> traveler);
    void TravelerHappinessLevelUp(int actorId);
    void TravelerHappinessGiftMaterial(int actorId, int giftPoint);
    void TravelerLetterReward();
    void TravelerFavoriteChangeUpdate();
    void TravelTokenAppear(int actorKey, int productId, Ref<Object> target, int scale, bool bAutoCollect);
    // Goes by actorKey, whereas TravelHeartDisappear goes by productId. A listener that keeps
    // hearts and tokens needs a different key for each.
    void TravelTokenDisappear(int actorKey, Ref<Object> traveler);
    void BaseCampEnvLevelUp();
    void BaseCampTalentLevelUp(DefsValue::E_BaseCampTalentType talentType);
    void ActorDialogue(Ref<Pebblestone::Actor::BaseActor> target, const Phrase& message, float waitTimer,
                       const Callback<void()>& endAction);
    void LandMarkOpen(int landmark_id, DefsValue::E_SkillEffectType skillEffectType);
    void LandMarkLevelUp(int landmark_id, DefsValue::E_SkillEffectType skillEffectType);
    // The pointer is lent by reference for the length of the call. A listener that wants the
    // element afterwards copies the shared_ptr, which keeps the element alive.
    void ActiveUseSkill(const std::shared_ptr<::SkillElement>& skillElement);
    void DeactiveUseSkill(const std::shared_ptr<::SkillElement>& skillElement);
    void SelectLandMarkToolTip(int landmark_id, bool active);
    void CreateUseSkill(const std::shared_ptr<::SkillElement>& skillElement);
    void ShopItemOpenPurchasePopup(const std::shared_ptr<::ShopBase>& shopBase);
    void ShopResetRandomBoxPopup(ShopCategoryType shopCategory);
    void HeartBoostingAdsActive();
    void HeartBoostingAdsDeactive();
    void ShopPriceUpdate();
    void PackageNewAlarmUpdate(int shopId, bool isOpen, bool isDuplicate);
    void ShopNotificationUpdate();
    void UpdateFirstPurchase();
    void AccessoryItemEquip(int actorId, int accId, bool bEquip);
    void AccessoryUISelectSlot(int accId, bool bSelected);
    void AccessoryAddSell(int accId, int count);
    void AccessoryRemoveSell(int accId, int count);
    void AccessorySellComplete();
    void MaterialChange(int mId, int count);
    void ShopItemChange(int id, int count);
    void OpenTreasureBox();
    void AddAccessoryItem(int accId);
    void UpdateItemNewMarkCategory(int category);
    void AccessoryChange(int accId, int count);
    void RecipeChange(int id, int count);
    void InventoryUpdate(int mId);
    void AddCostumeItem(int accId);
    void GetMailList();
    void GetMailReward(const std::shared_ptr<WAS::Object::ServerMailInfo>& mailInfo);
    void RemoveMail(const std::shared_ptr<WAS::Object::ServerMailInfo>& mailInfo);
    // Takes numbers, where RemoveMail takes the mail's info, so a listener to both has to find a
    // mail either way.
    void RemoveMails(const std::vector<int>& removeList);
    void UpdatePictureState(PictureStateType pictureStateType);
    void SelectPictureFilter(FilterType filterType, bool isActive, const Callback<void()>& completeAction);
    void UpdatePictureFilterValueControl(FilterType filterType, float value);
    void ChangeOptionLanguage(int selectLanguage);
    void SelectDecoObject(int deco_idx);
    void UnSelectDecoObject(int deco_idx);
    void BuildDecoObject(int deco_idx);
    void UnBuildDecoObject(int deco_idx);
    void OpenCustomizePlace();
    void DecoQuestClear();
    void DecoQuestComplete();
    void DecoQuestRewardComplete();
    void DecoQuestAllClear();
    void DecoQuestAllClearRewardComplete();
    void UpdateDecoMakingState(int recipeId, DecoMakingSlotState makingState, int value);
    void UpdateDecoMakingGetReward(int objectId);
    void DecoObjectNoticeNotHave(int decoObjectId);
    void DecoObjectNoticeTotalBuild(int decoObjectId);
    void DecoCustomMenuSelect(int selectMenu);
    void DecoInfoPresetUpdate();
    void AddMaxExtendDeco();
    void DecoObjectNoticeAlarm(const Phrase& strMessage);
    void GetDecoObject(int decoObjectId);
    void UpdateDecoNewMarkCategory(int parts);
    void UpdateDecoRecipeNewMarkCategory(int parts);
    // A decoId is sent together with its decoType, unlike the accId of AccessoryAddSell, which
    // goes alone. Listeners should compare both parts.
    void DecoAddSell(DecoObjectType decoType, int decoId, int count);
    void DecoRemoveSell(DecoObjectType decoType, int decoId, int count);
    void DecoSellComplete();
    void DecoMakingPopOpen(const std::shared_ptr<UI::DecoMakingUIData>& param);
    void CheckDailyRequestOpenContent();
    void UpdateDailyReuestTravelerData();
    // This and the state message below carry the same slot_id but are two messages. Sending one
    // does not tell the listeners of the other.
    void UpdateDailyReuestQuestSlot(int slot_id);
    void UpdateDailyReuestQuestSlotState(int slot_id);
    void GetRewardDailyRequestQuest(int slot_id, const DefsValue::RewardInfo& rewardInfo);
    void NoticeDailyRequestQuestClear(int slot_id);
    void ChangeDailyRequestCondtion(int slot_id);
    void NoticeDailyRequestQuestClearCancel(int slot_id);
    void ClearTutorial(int tutorialId);
    void OpenMainEvent(int eventId);
    void OpenMainEventPackage(int eventId, int packageId);
    void OpenPersonalEvent();
    void RefleshEventTokenRank();
    void SetSocialTargetView(Ref<Pebblestone::Actor::BaseActor> actor);
    void CheckSocialOpenContent();
    void ChangeMyProfileImg();
    void ChangeBookmark(int user_idx, bool bBookmark);
    void SocialManageMessage(const Phrase& strMessage);
    void UpdateHealingPointState(const std::shared_ptr<::HealingPointElement>& healingPointElement, bool isFriend);
    void UpdateSocialAlarm();
    void InitVisitingInfo();
    void UpdateVisitingInfo();
    void EventMaterialAcquireIconEffect(int materialId, const BigInteger& value, Vec3 vStartPosition);
    // Serves counts that the int of MaterialChange can't hold, which on the usual platforms means
    // above 2147483647. It is a message of its own, so a listener that follows materials of both
    // sizes needs both.
    void MaterialBigIntChange(int mId, const BigInteger& bcount);

private:
    // Being static, it has no sender to work on and knows only the term it is given.
    static void reportNeed(DefsQuest::E_QuestTermType term);
    // The record's type is deduced from the argument, so what is passed decides which kind of
    // message goes out.
    template <class Record> void post(const Record& message);
};
