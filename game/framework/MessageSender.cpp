/*
 * Turns plain calls into message records and posts them through the MessageManager, so that
 * features can tell each other things without knowing who listens. A post runs the listeners on
 * the caller's stack, so a method returns only after they have finished. Most methods do nothing
 * else. The exceptions concern amounts: news of gold, hearts and materials also makes quests look
 * again through reportNeed, and MoneyAcquireIconEffect goes on to MoneyArrived when the money is
 * not shown flying. No method here keeps anything between calls.
 */
#include "game/framework/MessageSender.h"

#include "game/data/Enumerations.h"
#include "game/framework/MessageManager.h"
#include "game/quests/QuestController.h"

using DefsQuest::E_QuestTermType;

// The sender is made on the first call, so it can be used whatever the order in which other static
// objects are set up.
MessageSender& MessageSender::Instance() {
    static MessageSender sender;
    return sender;
}

// The listeners are picked by the code that the record got from its Coded base, so the type of the
// record alone decides who is told. The record is passed by reference and is usually a temporary
// of the calling method: a listener may read it during the call but must not keep its address. A
// listener that posts in turn has its message carried to the end before the outer one goes on.
template <class Record> void MessageSender::post(const Record& message) {
    MessageManager::Instance().PostMessage(message);
}

void MessageSender::ServerStateChange(bool bServerState) {
    post(Message::ServerStateChange{.bConnectNetwork = bServerState});
}
// Designated initialisers have to follow the order of the record's fields, not that of the
// parameters, which is why decoId comes first here. A field that is left out gets its default.
void MessageSender::DayTimeChange(bool isNightStart, int decoId) {
    post(Message::DayTimeChange{.decoId = decoId, .isStartNight = isNightStart});
}
void MessageSender::GameModeChange(GamePlayMode mode) { post(Message::GameModeChange{.nextGamePlayMode = mode}); }
void MessageSender::MainMenuOpen(E_MainMenuType menuType, int contentId) {
    post(Message::MainMenuOpen{.mainMenuType = menuType, .contentId = contentId});
}
// CurCount and MaxCount are both int and stand in the opposite order in the record. Naming the
// fields keeps them from being swapped unnoticed.
void MessageSender::MenuNoticeQuestClear(DefsQuest::E_QuestTermType QuestType, int ConditionId, int CurCount,
                                         int MaxCount) {
    post(Message::MenuNoticeQuestClear{
        .QuestType = QuestType, .ConditionId = ConditionId, .MaxCount = MaxCount, .CurCount = CurCount});
}
void MessageSender::MenuNoticeQuestActive(bool bActive) { post(Message::MenuNoticeQuestActive{.bActive = bActive}); }
// OnClickEvent is only handed on. Nothing here calls it, so what a click does depends on the
// listener that shows the entry.
void MessageSender::QuickMenuAdd(DefsValue::E_QuickMenuType QuickMenuType, int QuickId, const std::string& IconPath,
                                 const std::string& IconName, const Callback<void()>& OnClickEvent, Color ColorBg,
                                 bool UpdateData, bool GetItem) {
    post(Message::QuickMenuAdd{.QuickMenuType = QuickMenuType,
                               .QuickId = QuickId,
                               .IconPath = IconPath,
                               .IconName = IconName,
                               .ColorBg = ColorBg,
                               .OnClickEvent = OnClickEvent,
                               .UpdateData = UpdateData,
                               .GetItem = GetItem});
}
// Names the entry by the same pair that QuickMenuAdd sends, type and id. The id alone does not say
// which menu type is meant.
void MessageSender::QuickMenuRemove(DefsValue::E_QuickMenuType QuickMenuType, int QuickId) {
    post(Message::QuickMenuRemove{.QuickMenuType = QuickMenuType, .QuickId = QuickId});
}
// A message has no return value, so the slot comes back through OnReturnIconUI. A listener that
// calls it at once does so before this method returns; without a listener for the code it is not
// called at all, so the caller must not count on having a slot afterwards.
void MessageSender::AddWorldIconSlot(WorldIcon::E_IconType IconType, Ref<Object> Target,
                                     const Callback<void(Ref<WorldIconSlot>)>& OnReturnIconUI) {
    post(Message::AddWorldIconSlot{.IconType = IconType, .Target = Target, .OnReturnIconUI = OnReturnIconUI});
}
// Carries the icon type and the target, the same two that AddWorldIconSlot was given, so a caller
// has to keep both to name its icon again.
void MessageSender::RemoveWorldIconSlot(WorldIcon::E_IconType IconType, Ref<Object> Target) {
    post(Message::RemoveWorldIconSlot{.IconType = IconType, .Target = Target});
}
void MessageSender::AdPointUpdate() { post(Message::AdPointUpdate{}); }
void MessageSender::MenuNoticeQuestComplete(DefsQuest::E_QuestTermType questType) {
    post(Message::MenuNoticeQuestComplete{.questType = questType});
}
void MessageSender::MenuNoticeQuestRewardComplete() { post(Message::MenuNoticeQuestRewardComplete{}); }
void MessageSender::MenuComponentUpdate(E_MenuComponent eMenuComponentType) {
    post(Message::MenuComponentUpdate{.MenuComponentType = eMenuComponentType});
}
void MessageSender::QuestStart(DefsQuest::E_QuestTermType questType) {
    post(Message::QuestStart{.questType = questType});
}
// The alpha is passed on as given, without clamping. MenuComponentUpdate is a separate message, so
// a listener to one does not hear the other.
void MessageSender::MenuComponenetAlphaUpdate(E_MenuComponent eMenuComponentType, float fAlpha) {
    post(Message::MenuComponenetAlphaUpdate{.MenuComponentType = eMenuComponentType, .Alpha = fAlpha});
}
void MessageSender::MenuOpenShowInfo() { post(Message::MenuOpenShowInfo{}); }
void MessageSender::MenuNoticeAchievementComplete() { post(Message::MenuNoticeAchievementComplete{}); }
void MessageSender::UpdateQuestNoti(bool isUpdateQuestNoti) {
    post(Message::UpdateQuestNoti{.isUpdateQuestNoti = isUpdateQuestNoti});
}
void MessageSender::MenuAlarmNoticeShowInfo() { post(Message::MenuAlarmNoticeShowInfo{}); }
// Posts a TipTextShow record. The text goes out as the key that the caller gave; nothing is looked
// up here, although the field is called tipTextStr.
void MessageSender::MenuTipTextShow(const std::string& textKey, float posY) {
    post(Message::TipTextShow{.tipTextStr = textKey, .tipTextObjPosY = posY});
}
// Works like AddWorldIconSlot, with the slot returned through the callback, but names the traveler
// by id instead of handing over an object. It has a code of its own, so listeners to
// AddWorldIconSlot do not hear it.
void MessageSender::AddLetterRewardIconSlot(WorldIcon::E_IconType IconType, int travelerId,
                                            const Callback<void(Ref<WorldIconSlot>)>& OnReturnIconUI) {
    post(Message::AddLetterRewardIconSlot{
        .IconType = IconType, .travelerId = travelerId, .OnReturnIconUI = OnReturnIconUI});
}
void MessageSender::RemoveLetterRewardIconSlot(WorldIcon::E_IconType IconType, int travelerId) {
    post(Message::RemoveLetterRewardIconSlot{.IconType = IconType, .travelerId = travelerId});
}
// The Change messages for money carry no amount and do not reach the quests. Gold and hearts do
// both only through UpdateGold and UpdateHeart.
void MessageSender::ChangeGold() { post(Message::ChangeGold{}); }
void MessageSender::ChangeHeart() { post(Message::ChangeHeart{}); }
void MessageSender::ChangeRuby() { post(Message::ChangeRuby{}); }
void MessageSender::ChangeTicket() { post(Message::ChangeTicket{}); }
// The post comes first and runs to its end, so the quests look at the gold only after every
// listener has dealt with the news. Listeners that bring a stored or shown amount up to date have
// done so by then.
void MessageSender::UpdateGold(const BigInteger& value) {
    post(Message::UpdateGold{.value = value});
    reportNeed(E_QuestTermType::NeedGoldScale);
}
// Keeps the same order as UpdateGold, listeners before quests, but with the quest term for hearts.
void MessageSender::UpdateHeart(const BigInteger& value) {
    post(Message::UpdateHeart{.value = value});
    reportNeed(E_QuestTermType::NeedHeartScale);
}
// Rubies and both kinds of ticket are told without an amount and without a look at the quests, so
// a listener has to find the new sum elsewhere.
void MessageSender::UpdateRuby() { post(Message::UpdateRuby{}); }
void MessageSender::UpdateTicket() { post(Message::UpdateTicket{}); }
void MessageSender::UpdateVipTicket() { post(Message::UpdateVipTicket{}); }
// Only posts the effect. Unlike MoneyAcquireIconEffect it never goes on to MoneyArrived, so a
// caller that wants the arrival told has to do that separately.
void MessageSender::MoneyAcquireEffect(DefsValue::E_MoneyType moneyType, const BigInteger& value, Vec3 vPosition,
                                       Color color) {
    post(Message::MoneyAcquireEffect{.moneyType = moneyType, .value = value, .vPosition = vPosition, .color = color});
}
void MessageSender::MoneyAcquireIconEffect(DefsValue::E_MoneyType moneyType, const BigInteger& value,
                                           Vec3 vStartPosition, int effectCount, bool isNotConvertStartPosition,
                                           bool isUpdateMoney, bool isEmptyText) {
    // The record is held in a variable and not posted as a temporary because isFlying is read from
    // it once the listeners are done.
    const Message::MoneyAcquireIconEffect effect{.vStartPosition = vStartPosition,
                                                 .moneyType = moneyType,
                                                 .effectCount = effectCount,
                                                 .value = value,
                                                 .isNotConvertStartPosition = isNotConvertStartPosition,
                                                 .isUpdateMoney = isUpdateMoney,
                                                 .isEmptyText = isEmptyText};
    post(effect);
    // If isFlying is still false after the post, no flight is under way and the money counts as
    // arrived now. With 500 gold this leads to UpdateGold(500) and then to the gold quests; with a
    // value of 0 nothing follows. If isFlying is true the arrival is not told here, since telling
    // it now would put the new sum ahead of the icons.
    if (!effect.isFlying && value > 0) MoneyArrived(moneyType, value);
}
// Leads each kind of money to its own Update message. Only gold and hearts pass the value on: 30
// rubies end in an UpdateRuby that does not say how many. Kinds without a case, EventMaterial
// among them, are dropped silently, so a new kind of money needs a case here before its arrival is
// told.
void MessageSender::MoneyArrived(DefsValue::E_MoneyType moneyType, const BigInteger& value) {
    switch (moneyType) {
    case DefsValue::E_MoneyType::Gold: return UpdateGold(value);
    case DefsValue::E_MoneyType::Heart: return UpdateHeart(value);
    case DefsValue::E_MoneyType::Ruby: return UpdateRuby();
    case DefsValue::E_MoneyType::Ticket: return UpdateTicket();
    case DefsValue::E_MoneyType::Dia: return UpdateDia();
    default: break;
    }
}
// Uses the same record as MoneyAcquireIconEffect, so the same listeners hear it, and they need
// param to know which material is meant. The number of icons is fixed at 5 whatever the value. No
// arrival follows: isFlying is not looked at, and MoneyArrived has no case for this kind.
void MessageSender::EventMaterialAcquireIconEffect(int materialId, const BigInteger& value, Vec3 vStartPosition) {
    post(Message::MoneyAcquireIconEffect{.vStartPosition = vStartPosition,
                                         .moneyType = DefsValue::E_MoneyType::EventMaterial,
                                         .effectCount = 5,
                                         .param = materialId,
                                         .value = value});
}
// Start and stop carry no data and differ only in their code. A listener that follows the boost
// has to register for both, and hearts and tokens have separate pairs.
void MessageSender::HeartBoostingStart() { post(Message::HeartBoostingStart{}); }
void MessageSender::HeartBoostingStop() { post(Message::HeartBoostingStop{}); }
void MessageSender::TokenBoostingStart() { post(Message::TokenBoostingStart{}); }
void MessageSender::TokenBoostingStop() { post(Message::TokenBoostingStop{}); }
void MessageSender::PhotoMissionActive() { post(Message::PhotoMissionActive{}); }
void MessageSender::PhotoMissionDeactive() { post(Message::PhotoMissionDeactive{}); }
// Has the same fields as TokenTouchEffect. Only the code tells hearts from tokens, so one handler
// for both needs two registrations.
void MessageSender::HeartTouchEffect(Vec3 vStartPosition, int scale) {
    post(Message::HeartTouchEffect{.vStartPosition = vStartPosition, .scale = scale});
}
void MessageSender::TokenTouchEffect(Vec3 vStartPosition, int scale) {
    post(Message::TokenTouchEffect{.vStartPosition = vStartPosition, .scale = scale});
}
void MessageSender::ChangeDia() { post(Message::ChangeDia{}); }
void MessageSender::ChangeRainbowCoin() { post(Message::ChangeRainbowCoin{}); }
void MessageSender::UpdateDia() { post(Message::UpdateDia{}); }
// Carries an amount as UpdateGold does, but has no quest term to report and is not reached from
// MoneyArrived. Whoever changes the tokens has to call it directly.
void MessageSender::UpdateToken(const BigInteger& value) { post(Message::UpdateToken{.value = value}); }
void MessageSender::UpdateRainbowCoin() { post(Message::UpdateRainbowCoin{}); }
void MessageSender::HappyLevelAlarmActive(Ref<Pebblestone::Actor::BaseActor> baseActor) {
    post(Message::HappyLevelAlarmActive{.baseActor = baseActor});
}
void MessageSender::HappyLevelAlarmDeactive() { post(Message::HappyLevelAlarmDeactive{}); }
// The delay is only a field of the record: the post itself happens at once, and waiting is up to
// the listener. The same goes for completeAction, which is not called here, so it must not hold a
// step that has to happen even when nobody shows the effect.
void MessageSender::ItemAcquireIconEffect(DefsValue::E_UnlockNoticeType itemType, int itemId, Vec3 vStartPosition,
                                          int effectCount, bool isNotConvertStartPosition, float delay,
                                          const Callback<void()>& completeAction) {
    post(Message::ItemAcquireIconEffect{.itemId = itemId,
                                        .itemAcquireType = itemType,
                                        .vStartPosition = vStartPosition,
                                        .effectCount = effectCount,
                                        .isNotConvertStartPosition = isNotConvertStartPosition,
                                        .delay = delay,
                                        .completeAction = completeAction});
}
// Posted at once whatever the delay, which the listener has to apply. isNotConvertStartPosition
// travels with the position because nothing here converts it.
void MessageSender::UICameraEffect(CameraEffectColorType colorType, Vec3 vStartPosition, bool isNotConvertStartPosition,
                                   float delay) {
    post(Message::UICameraEffect{.colorType = colorType,
                                 .vStartPosition = vStartPosition,
                                 .isNotConvertStartPosition = isNotConvertStartPosition,
                                 .delay = delay});
}
void MessageSender::TravelUpgradeLevel(int id) { post(Message::TravelUpgradeLevel{.id = id}); }
void MessageSender::TravelOpen(int id) { post(Message::TravelOpen{.id = id}); }
void MessageSender::TravelObjectAppear(int id, bool appearMotion) {
    post(Message::TravelObjectAppear{.id = id, .appearMotion = appearMotion});
}
void MessageSender::TravelUpdateTotalProductGold() { post(Message::TravelUpdateTotalProductGold{}); }
// Takes the same position field as TravelAreaLevelUpEffectToWorld. The two are separate codes, and
// posting one does not post the other.
void MessageSender::TravelAreaLevelUpEffect(Vec3 position) {
    post(Message::TravelAreaLevelUpEffect{.Position = position});
}
void MessageSender::TravelAreaLevelUpEffectToWorld(Vec3 position) {
    post(Message::TravelAreaLevelUpEffectToWorld{.Position = position});
}
void MessageSender::TravelOpenUIActive(bool bActive) { post(Message::TravelOpenUIActive{.bActive = bActive}); }
void MessageSender::TravelerInvite(int id, bool isVip) {
    post(Message::TravelerInvite{.travelerId = id, .isVip = isVip});
}
void MessageSender::TravelersChange() { post(Message::TravelersChange{}); }
// The record is called TravelerNavGroup, without the Update, and the actor's id goes out as
// travelerId. Look for listeners under the record's name.
void MessageSender::UpdateTravelerNavGroup(int actorId, int navGroupId) {
    post(Message::TravelerNavGroup{.travelerId = actorId, .navGroupId = navGroupId});
}
// A heart is named by productId, and TravelHeartDisappear sends the same id to name it again. The
// object is called target here and traveler there.
void MessageSender::TravelHeartAppear(int productId, Ref<Object> target, int scale, bool bAutoCollect) {
    post(Message::TravelHeartAppear{
        .productId = productId, .target = target, .scale = scale, .autoCollect = bAutoCollect});
}
void MessageSender::TravelHeartDisappear(int productId, Ref<Object> traveler) {
    post(Message::TravelHeartDisappear{.productId = productId, .traveler = traveler});
}
void MessageSender::TravelerHappinessLevelUp(int actorId) {
    post(Message::TravelerHappinessLevelUp{.actorId = actorId});
}
void MessageSender::TravelerHappinessGiftMaterial(int actorId, int giftPoint) {
    post(Message::TravelerHappinessGiftMaterial{.actorId = actorId, .giftPoint = giftPoint});
}
void MessageSender::TravelerLetterReward() { post(Message::TravelerLetterReward{}); }
void MessageSender::TravelerFavoriteChangeUpdate() { post(Message::TravelerFavoriteChangeUpdate{}); }
// Tokens carry an actorKey as well as a productId. TravelTokenDisappear sends only the key, so a
// listener that wants to match the two messages has to remember tokens by actorKey, not by
// productId as with hearts.
void MessageSender::TravelTokenAppear(int actorKey, int productId, Ref<Object> target, int scale, bool bAutoCollect) {
    post(Message::TravelTokenAppear{
        .actorKey = actorKey, .productId = productId, .target = target, .scale = scale, .autoCollect = bAutoCollect});
}
void MessageSender::TravelTokenDisappear(int actorKey, Ref<Object> traveler) {
    post(Message::TravelTokenDisappear{.actorKey = actorKey, .traveler = traveler});
}
void MessageSender::BaseCampEnvLevelUp() { post(Message::BaseCampEnvLevelUp{}); }
void MessageSender::BaseCampTalentLevelUp(DefsValue::E_BaseCampTalentType talentType) {
    post(Message::BaseCampTalentLevelUp{.talentType = talentType});
}
// The end action comes before the wait time in the record, the reverse of the parameters. It is
// not called here, so without a listener that runs it the caller hears nothing of the end of the
// dialogue.
void MessageSender::ActorDialogue(Ref<Pebblestone::Actor::BaseActor> target, const Phrase& message, float waitTimer,
                                  const Callback<void()>& endAction) {
    post(Message::ActorDialogue{.Target = target, .Message = message, .EndDialogue = endAction, .WaitTime = waitTimer});
}
// Opening and levelling up carry the same two fields under different codes. A listener that
// depends on the skill effect of a landmark needs both.
void MessageSender::LandMarkOpen(int landmark_id, DefsValue::E_SkillEffectType skillEffectType) {
    post(Message::LandMarkOpen{.LandMarkId = landmark_id, .SkillEffectType = skillEffectType});
}
void MessageSender::LandMarkLevelUp(int landmark_id, DefsValue::E_SkillEffectType skillEffectType) {
    post(Message::LandMarkLevelUp{.LandMarkId = landmark_id, .SkillEffectType = skillEffectType});
}
// The four skill and landmark messages from here on only tell of a change. Sending one does not
// itself switch a skill on or off, so the caller has to do that too.
void MessageSender::ActiveUseSkill(const std::shared_ptr<::SkillElement>& skillElement) {
    post(Message::ActiveUseSkill{.SkillElement = skillElement});
}
void MessageSender::DeactiveUseSkill(const std::shared_ptr<::SkillElement>& skillElement) {
    post(Message::DeactiveUseSkill{.SkillElement = skillElement});
}
void MessageSender::SelectLandMarkToolTip(int landmark_id, bool active) {
    post(Message::SelectLandMarkToolTip{.LandMarkId = landmark_id, .Active = active});
}
void MessageSender::CreateUseSkill(const std::shared_ptr<::SkillElement>& skillElement) {
    post(Message::CreateUseSkill{.SkillElement = skillElement});
}
void MessageSender::ShopItemOpenPurchasePopup(const std::shared_ptr<::ShopBase>& shopBase) {
    post(Message::ShopItemOpenPurchasePopup{.shopBase = shopBase});
}
void MessageSender::ShopResetRandomBoxPopup(ShopCategoryType shopCategory) {
    post(Message::ShopResetRandomBoxPopup{.shopCategory = shopCategory});
}
void MessageSender::HeartBoostingAdsActive() { post(Message::HeartBoostingAdsActive{}); }
void MessageSender::HeartBoostingAdsDeactive() { post(Message::HeartBoostingAdsDeactive{}); }
void MessageSender::ShopPriceUpdate() { post(Message::ShopPriceUpdate{}); }
// Opening and closing share one message, told apart by isOpen, so a handler must read the flag and
// not take the message itself as news of an opening.
void MessageSender::PackageNewAlarmUpdate(int shopId, bool isOpen, bool isDuplicate) {
    post(Message::PackageNewAlarmUpdate{.shopId = shopId, .isOpen = isOpen, .isDuplicate = isDuplicate});
}
void MessageSender::ShopNotificationUpdate() { post(Message::ShopNotificationUpdate{}); }
// The record is called FirstPurchaseUpdate, with the words the other way round.
void MessageSender::UpdateFirstPurchase() { post(Message::FirstPurchaseUpdate{}); }
void MessageSender::AccessoryItemEquip(int actorId, int accId, bool bEquip) {
    post(Message::AccessoryItemEquip{.ActorId = actorId, .AccId = accId, .IsEquip = bEquip});
}
void MessageSender::AccessoryUISelectSlot(int accId, bool bSelected) {
    post(Message::AccessoryUISelectSlot{.AccId = accId, .IsSelected = bSelected});
}
// Adding to and taking from the sale are two codes with the same fields, so the count does not
// need a sign to say which way it goes. AccessorySellComplete carries no list, so a listener must
// have kept its own tally.
void MessageSender::AccessoryAddSell(int accId, int count) {
    post(Message::AccessoryAddSell{.AccId = accId, .Count = count});
}
void MessageSender::AccessoryRemoveSell(int accId, int count) {
    post(Message::AccessoryRemoveSell{.AccId = accId, .Count = count});
}
void MessageSender::AccessorySellComplete() { post(Message::AccessorySellComplete{}); }
// Shares its record with MaterialBigIntChange but fills count, where the other fills bigCount.
// MaterialChange(7, 3) goes out with mId 7 and count 3, and bigCount keeps its default. A listener
// to this code can get either form and must not rely on count alone. The quests look only after
// the listeners are done.
void MessageSender::MaterialChange(int mId, int count) {
    post(Message::MaterialChange{.mId = mId, .count = count});
    reportNeed(E_QuestTermType::NeedMaterial);
}
// For amounts that an int may not hold: 5000000000 is beyond a 32-bit int, so it has to go out in
// bigCount, and count keeps its default.
void MessageSender::MaterialBigIntChange(int mId, const BigInteger& bcount) {
    post(Message::MaterialChange{.mId = mId, .bigCount = bcount});
    reportNeed(E_QuestTermType::NeedMaterial);
}
void MessageSender::ShopItemChange(int id, int count) { post(Message::ShopItemChange{.Id = id, .Count = count}); }
void MessageSender::OpenTreasureBox() { post(Message::OpenTreasureBox{}); }
void MessageSender::AddAccessoryItem(int accId) { post(Message::AddAccessoryItem{.AccId = accId}); }
void MessageSender::UpdateItemNewMarkCategory(int category) {
    post(Message::UpdateItemNewMarkCategory{.Category = category});
}
void MessageSender::AccessoryChange(int accId, int count) {
    post(Message::AccessoryChange{.accId = accId, .currentCount = count});
}
void MessageSender::RecipeChange(int id, int count) { post(Message::RecipeChange{.Id = id, .Count = count}); }
void MessageSender::InventoryUpdate(int mId) { post(Message::InventoryUpdate{.mId = mId}); }
// The parameter is called accId, but it goes out as CostumeId. Pass the id of a costume, not of an
// accessory.
void MessageSender::AddCostumeItem(int accId) { post(Message::AddCostumeItem{.CostumeId = accId}); }
// The mail methods post records whose names begin with MailBox. None of them talks to the server
// or changes the mailbox; they only tell the listeners.
void MessageSender::GetMailList() { post(Message::MailBoxGetMailList{}); }
void MessageSender::GetMailReward(const std::shared_ptr<WAS::Object::ServerMailInfo>& mailInfo) {
    post(Message::MailBoxGetReward{.mailInfo = mailInfo});
}
void MessageSender::RemoveMail(const std::shared_ptr<WAS::Object::ServerMailInfo>& mailInfo) {
    post(Message::MailBoxMailRemove{.removeMailInfo = mailInfo});
}
// The whole list goes out in one message, so listeners run once and not once for each mail. An
// empty list is posted too. Mails are named by number here, while RemoveMail hands over the mail
// itself, under another code.
void MessageSender::RemoveMails(const std::vector<int>& removeList) {
    post(Message::MailBoxRemoveMails{.removeMailIdxs = removeList});
}
void MessageSender::UpdatePictureState(PictureStateType pictureStateType) {
    post(Message::PictureStateUpdate{.pictureStateType = pictureStateType});
}
// isActive says whether the filter is being switched on or off, so one code serves both.
// completeAction is left to the listener to call.
void MessageSender::SelectPictureFilter(FilterType filterType, bool isActive, const Callback<void()>& completeAction) {
    post(
        Message::PictureFilterSelect{.filterType = filterType, .isActive = isActive, .completeAction = completeAction});
}
void MessageSender::UpdatePictureFilterValueControl(FilterType filterType, float value) {
    post(Message::PictureUpdateFilterValueControl{.filterType = filterType, .value = value});
}
// Passes the chosen language on as a number without checking it. The record is called
// OptionLanguageChange.
void MessageSender::ChangeOptionLanguage(int selectLanguage) {
    post(Message::OptionLanguageChange{.selectLanguage = selectLanguage});
}
void MessageSender::SelectDecoObject(int deco_idx) { post(Message::SelectDecoObject{.DecoIdx = deco_idx}); }
void MessageSender::UnSelectDecoObject(int deco_idx) { post(Message::UnSelectDecoObject{.DecoIdx = deco_idx}); }
void MessageSender::BuildDecoObject(int deco_idx) { post(Message::BuildDecoObject{.DecoIdx = deco_idx}); }
void MessageSender::UnBuildDecoObject(int deco_idx) { post(Message::UnBuildDecoObject{.DecoIdx = deco_idx}); }
void MessageSender::OpenCustomizePlace() { post(Message::OpenCustomizePlace{}); }
// The five deco quest messages carry no data, and none brings another with it. A caller that
// finishes the last quest has to send the one for the single quest and the one for all of them
// itself.
void MessageSender::DecoQuestClear() { post(Message::DecoQuestClear{}); }
void MessageSender::DecoQuestComplete() { post(Message::DecoQuestComplete{}); }
void MessageSender::DecoQuestRewardComplete() { post(Message::DecoQuestRewardComplete{}); }
void MessageSender::DecoQuestAllClear() { post(Message::DecoQuestAllClear{}); }
void MessageSender::DecoQuestAllClearRewardComplete() { post(Message::DecoQuestAllClearRewardComplete{}); }
// The state and its value travel together because the value is not interpreted here; a listener
// has to read it in the light of makingState.
void MessageSender::UpdateDecoMakingState(int recipeId, DecoMakingSlotState makingState, int value) {
    post(Message::UpdateDecoMakingState{.recipeId = recipeId, .makingState = makingState, .value = value});
}
void MessageSender::UpdateDecoMakingGetReward(int objectId) {
    post(Message::UpdateDecoMakingGetReward{.objectId = objectId});
}
void MessageSender::DecoObjectNoticeNotHave(int decoObjectId) {
    post(Message::DecoObjectNoticeNotHave{.decoObjectId = decoObjectId});
}
void MessageSender::DecoObjectNoticeTotalBuild(int decoObjectId) {
    post(Message::DecoObjectNoticeTotalBuild{.decoObjectId = decoObjectId});
}
void MessageSender::DecoCustomMenuSelect(int selectMenu) {
    post(Message::DecoCustomMenuSelect{.selectMenu = selectMenu});
}
void MessageSender::DecoInfoPresetUpdate() { post(Message::DecoInfoPresetUpdate{}); }
void MessageSender::AddMaxExtendDeco() { post(Message::AddMaxExtendDeco{}); }
void MessageSender::DecoObjectNoticeAlarm(const Phrase& strMessage) {
    post(Message::DecoObjectNoticeAlarm{.strMessage = strMessage});
}
void MessageSender::GetDecoObject(int decoObjectId) { post(Message::GetDecoObject{.decoObjectId = decoObjectId}); }
void MessageSender::UpdateDecoNewMarkCategory(int parts) { post(Message::UpdateDecoNewMarkCategory{.parts = parts}); }
void MessageSender::UpdateDecoRecipeNewMarkCategory(int parts) {
    post(Message::UpdateDecoRecipeNewMarkCategory{.parts = parts});
}
// An object on sale is named by type and id together, and both have to be the same in
// DecoRemoveSell for a listener to find it again.
void MessageSender::DecoAddSell(DecoObjectType decoType, int decoId, int count) {
    post(Message::DecoAddSell{.DecoType = decoType, .DecoId = decoId, .Count = count});
}
void MessageSender::DecoRemoveSell(DecoObjectType decoType, int decoId, int count) {
    post(Message::DecoRemoveSell{.DecoType = decoType, .DecoId = decoId, .Count = count});
}
void MessageSender::DecoSellComplete() { post(Message::DecoSellComplete{}); }
void MessageSender::DecoMakingPopOpen(const std::shared_ptr<UI::DecoMakingUIData>& param) {
    post(Message::DecoMakingPopOpen{.uiParam = param});
}
void MessageSender::CheckDailyRequestOpenContent() { post(Message::CheckDailyRequestOpenContent{}); }
// The record is spelled UpdateDailyRequestTravelerData, unlike the method. The two slot messages
// that follow keep the method's spelling in their records, so a search for listeners has to try
// both.
void MessageSender::UpdateDailyReuestTravelerData() { post(Message::UpdateDailyRequestTravelerData{}); }
void MessageSender::UpdateDailyReuestQuestSlot(int slot_id) {
    post(Message::UpdateDailyReuestQuestSlot{.SlotId = slot_id});
}
void MessageSender::UpdateDailyReuestQuestSlotState(int slot_id) {
    post(Message::UpdateDailyReuestQuestSlotState{.SlotId = slot_id});
}
// The reward goes out with the slot, so listeners need not look it up in a slot that may have
// changed by then. Handing it over is not done here.
void MessageSender::GetRewardDailyRequestQuest(int slot_id, const DefsValue::RewardInfo& rewardInfo) {
    post(Message::GetRewardDailyRequestQuest{.SlotId = slot_id, .RewardInfo = rewardInfo});
}
// A clear can be taken back: NoticeDailyRequestQuestClearCancel sends the same slot id under
// another code. A listener that marks the slot as cleared should hear both.
void MessageSender::NoticeDailyRequestQuestClear(int slot_id) {
    post(Message::NoticeDailyRequestQuestClear{.SlotId = slot_id});
}
void MessageSender::ChangeDailyRequestCondtion(int slot_id) {
    post(Message::ChangeDailyRequestCondtion{.SlotId = slot_id});
}
void MessageSender::NoticeDailyRequestQuestClearCancel(int slot_id) {
    post(Message::NoticeDailyRequestQuestClearCancel{.SlotId = slot_id});
}
// Only tells that the tutorial is cleared; the progress itself is not touched here. As with the
// event messages below, the record has the words in another order, TutorialClear.
void MessageSender::ClearTutorial(int tutorialId) { post(Message::TutorialClear{.clearedTutorialId = tutorialId}); }
void MessageSender::OpenMainEvent(int eventId) { post(Message::MainEventOpen{.eventId = eventId}); }
void MessageSender::OpenMainEventPackage(int eventId, int packageId) {
    post(Message::MainEventPackageOpen{.eventId = eventId, .packageId = packageId});
}
void MessageSender::OpenPersonalEvent() { post(Message::PersonalEventOpen{}); }
void MessageSender::RefleshEventTokenRank() { post(Message::EventTokenRefleshRank{}); }
void MessageSender::SetSocialTargetView(Ref<Pebblestone::Actor::BaseActor> actor) {
    post(Message::SetSocialTargetView{.actor = actor});
}
void MessageSender::CheckSocialOpenContent() { post(Message::CheckSocialOpenContent{}); }
void MessageSender::ChangeMyProfileImg() { post(Message::ChangeMyProfileImg{}); }
// Sends the new state of the bookmark rather than a toggle, so hearing it twice does no harm to a
// listener that simply stores it.
void MessageSender::ChangeBookmark(int user_idx, bool bBookmark) {
    post(Message::ChangeBookmark{.UserIdx = user_idx, .IsBookMark = bBookmark});
}
void MessageSender::SocialManageMessage(const Phrase& strMessage) {
    post(Message::SocialManageMessage{.Message = strMessage});
}
// isFriend goes along with the element so that one code can serve both cases; a listener that
// cares about only one of them has to test it.
void MessageSender::UpdateHealingPointState(const std::shared_ptr<::HealingPointElement>& healingPointElement,
                                            bool isFriend) {
    post(Message::UpdateHealingPointState{.healingPointElement = healingPointElement, .isFriend = isFriend});
}
void MessageSender::UpdateSocialAlarm() { post(Message::UpdateSocialAlarm{}); }
void MessageSender::InitVisitingInfo() { post(Message::InitVisitingInfo{}); }
void MessageSender::UpdateVisitingInfo() { post(Message::UpdateVisitingInfo{}); }

/// Quests about an amount look at it anew. There are none outside the game scene.
void MessageSender::reportNeed(DefsQuest::E_QuestTermType term) {
    // The controller is fetched anew for each report and not kept, since the scene may have
    // changed between two calls. An empty Ref ends the matter quietly, so gold, hearts and
    // materials can be told from any scene.
    if (Ref<QuestController> quests = QuestController::Instance()) quests->UpdateQuest(term, 0);
}
