/*
 * Decides who can be invited and at what price, carries the invitation out and welcomes the guest.
 * The public ways in run their own checks and meet in _Invite, which takes the payment, saves the
 * record, adds the traveler and queues the arrival. A single routine, _WelcomeAll, then works
 * through that queue and presents the guests one by one. The bonuses, the ordinary fee and the
 * lists of candidates are stored results, so UpdateTravelerData or UpdateInviteAbleList has to run
 * when something they depend on changes.
 */
#include "game/travelers/TravelerController.h"

#include "game/account/screens/PlatformLoginPopUpUI.h"
#include "game/actors/AstarAI.h"
#include "game/actors/BaseActor.h"
#include "game/actors/spots/EventSpotController.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/HappyObjectController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerTexts.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

// Who may come, for how much, and what their visit is worth.

using DefsValue::E_MoneyType;
using DefsValue::E_TravelerGrade;
using Condition = DefsValue::E_TravelerInviteConditionType;
using FeeType = DefsValue::E_TravelerInviteFeeType;
using DefsValue::ConstantValue::NORMAL_FRIEND_TICKET;

// The fee and the bonuses

static double visitBonus(int guests) {
    double scale = CSVDataManager::Instance().constantData().product_bonus_scale_by_tourist_count;
    // Grows with each guest: a scale of 1.1 gives 1.21 for two. It doesn't fall below 1, even with
    // a scale under 1.
    return std::max(1.0, std::pow(scale, guests));
}

static BigInteger normalInviteFee() {
    CSVDataManager& tables = CSVDataManager::Instance();
    double basic = SkillController::ValueOf(DefsValue::E_SkillEffectType::DecreaseInviteTravelerFee) *
                   float(tables.constantData().basic_invite_fee);
    double talent = BaseCampController::TalentValue(DefsValue::E_BaseCampTalentType::DiscountTravelerInviteFee);
    // 0 stands for no discount here. Multiplied in, it would make the invitation free.
    if (talent == 0) return BigInteger(basic) * tables.GetInviteFeeScale();
    constexpr double fine = 1e18; // so that the fraction takes part in the product
    // With a talent of 0.5, a basic fee of 5 and a scale of 10 this gives 25. Cutting 2.5 down to
    // 2 first would give 20.
    return BigInteger(talent * basic * fine) * tables.GetInviteFeeScale() / BigInteger(fine);
}

void TravelerController::_CalcTravelerFormula() {
    _travelerVisitGoldBonus = visitBonus(TotalTravelerCount());
    // Open happy objects count like further guests, but for hearts and not for gold.
    _travelerVisitHeartBonus =
        visitBonus(TotalTravelerCount() + HappyObjectController::GetOpenHappyProductObjectCount());
    _travelerInviteFee = normalInviteFee();
    // Comes last, when the new bonuses are in place.
    MoneyDataController::Instance()->CalcBaseHeartProduct();
}

double TravelerController::GetHappinessBonus() const {
    double scale = CSVDataManager::Instance().constantData().happiness_bonus_scale_by_happiness_level;
    // Every level of every traveler multiplies once more: a scale of 1.01 and 3 levels in all give
    // about 1.03. A scale of 0 would wipe out the product, so it counts as no bonus.
    return scale == 0 ? 1 : std::pow(scale, GetAchieveSpecificHappyLevelTravelerTotalLevel());
}

// The order decides. Rubies and a guest's own ticket come first, then gold for a VIP, which the
// common ticket can't replace. Other travelers cost a common ticket if the player has one, even
// those with a price of their own, and gold otherwise. Without a row this is the price of an
// ordinary traveler, which the checks below use.
Price TravelerController::InvitePrice(Found<const CSVData::TravelerData> row) const {
    if (row && row->invite_fee_type == FeeType::Ruby) return {E_MoneyType::Ruby, row->invite_fee_value};
    if (row && row->invite_fee_type == FeeType::Ticket) return Price::ofItem(row->invite_fee_value, 1);
    if (row && row->grade == E_TravelerGrade::Vip) return {E_MoneyType::Gold, std::max(row->invite_fee_value, 0)};
    if (InventoryController::Instance()->IsHaveItem(NORMAL_FRIEND_TICKET))
        return Price::ofItem(NORMAL_FRIEND_TICKET, 1);
    return {E_MoneyType::Gold, row && row->invite_fee_value > 0 ? BigInteger(row->invite_fee_value) : InviteFee()};
}

// Who may come

int TravelerController::NormalTravelerInviteMaxCount() const {
    int room = 0;
    // Each open area adds its places, from the first to the last open one. Ids without a row are
    // passed over.
    for (int id = 1; id <= TravelAreaController::Instance()->_lastOpenId; id++)
        if (auto area = CSVDataManager::Instance().GetTravelAreaData(id)) room += area->invite_add_count;
    return room;
}

bool TravelerController::CanInviteVipTravelerByArea() const {
    return VipTravelerCount() < CSVDataManager::Instance().VipTravelerDataCount();
}

bool TravelerController::IsAbleNormalInviteCostAll() const { return canPay(InvitePrice(nullptr)); }

bool TravelerController::CanInviteRandomNormalTraveler() const {
    return !_canInviteRandomNormalTravelerList.empty() && IsAbleNormalInviteCostAll() &&
           CanInviteNormalTravelerByArea();
}

bool TravelerController::CanInviteFixedNormalTraveler() const {
    return std::ranges::any_of(_fixedNormalTravelerList, [this](int id) { return CanInvite(id); });
}

bool TravelerController::CanInvite(int travelerId) const {
    auto row = CSVDataManager::Instance().GetTravelerData(travelerId);
    if (!row || _ownIds.contains(travelerId) || !_CheckCanInvite(*row)) return false;
    // A VIP needs no more than its own terms. The others must also find a free place, and the
    // ordinary price must be payable.
    return row->grade == E_TravelerGrade::Vip || (IsAbleNormalInviteCostAll() && CanInviteNormalTravelerByArea());
}

bool TravelerController::IsHaveTravelerAndTicket(int travelerId) const {
    if (_ownIds.contains(travelerId)) return true;
    auto row = CSVDataManager::Instance().GetTravelerData(travelerId);
    // Holding the ticket is enough. Whether the guest's condition is met is not asked.
    return row && row->invite_fee_type == FeeType::Ticket && canPay(InvitePrice(row.get()));
}

bool TravelerController::IsInviteConditionMet(const CSVData::TravelerData& row) const {
    const int value = row.invite_condition_value;
    switch (row.invite_condition_type) {
    case Condition::AreaOpen: return TravelAreaController::Instance()->IsOpenedTravelArea(value);
    case Condition::BaseCampLevel: return LocalUserInfo::Instance()->BaseCamp.envLevel >= value;
    case Condition::LandMarkOpen: return LandmarkController::Instance()->IsHaveLandmark(value);
    case Condition::ClearBeginnerQuest: return int(LocalUserInfo::Instance()->BeginnerQuestInfo.state) > 1;
    case Condition::Attendance:
        // Attendance shows in its reward: the traveler that it gives, or the ticket for that
        // traveler.
        return IsHaveTravelerAndTicket(CSVDataManager::Instance().constantData().playtime_eventreward_traveler_id);
    // Covers travelers without a condition as well.
    default: return true;
    }
}

/// The ordinary fee is not asked about here, only the room for those who pay it.
bool TravelerController::_CheckCanInvite(const CSVData::TravelerData& row) const {
    // Rubies and tickets must be in hand. For gold, a value below 0 marks the ordinary fee, and
    // any other value is asked for as the guest's own price.
    bool isPayable = row.invite_fee_type != FeeType::Gold ? canPay(InvitePrice(&row))
                     : row.invite_fee_value < 0           ? CanInviteNormalTravelerByArea()
                                                          : canPay({E_MoneyType::Gold, row.invite_fee_value});
    return isPayable && IsInviteConditionMet(row);
}

void TravelerController::UpdateInviteAbleList() {
    for (auto* list : {&_canInviteRandomNormalTravelerList, &_fixedNormalTravelerList, &_canInviteVipFriendList})
        list->clear();
    for (auto row : CSVDataManager::Instance().TravelerData()) {
        if (_ownIds.contains(row->id)) continue;
        bool isVip = row->grade == E_TravelerGrade::Vip, isFixed = row->invite_condition_type != Condition::None;
        // These go in without a check, because CanInviteFixedNormalTraveler tests each one when it
        // is asked. The other two lists hold just those who could come at this moment. A VIP with
        // a condition belongs to the VIPs.
        if (isFixed && !isVip)
            _fixedNormalTravelerList.push_back(row->id);
        else if (_CheckCanInvite(*row))
            (isVip ? _canInviteVipFriendList : _canInviteRandomNormalTravelerList).push_back(row->id);
    }
}

void TravelerController::UpdateTravelerData() {
    _CalcTravelerFormula();
    UpdateInviteAbleList();
}

// Inviting

/// A ticket for normal travelers, and a price in gold that one of them has of its own, stay out of the log.
static void logInvitation(const CSVData::TravelerData& row, const Price& price) {
    constexpr int firstVip = 10001;
    bool isVip = row.grade == E_TravelerGrade::Vip, isGold = price.moneyType == E_MoneyType::Gold;
    if (price.moneyType == E_MoneyType::Ruby) {
        LogManager::OnAnalyticsLogEvent("Ruby_Use", "InviteTraveler", row.invite_fee_value);
        if (row.id == firstVip) LogManager::SimpleEvent(DefsValue::LogToken::PUDDING_RUBY);
    }
    if (price.itemId == NORMAL_FRIEND_TICKET || (isGold && !isVip && row.invite_fee_value > 0)) return;
    auto paid = price.logged();
    // For a VIP the log takes the amount from the table. This relies on a price in gold having an
    // entry to change.
    if (isGold && isVip) paid.front().priceCountStr = std::to_string(row.invite_fee_value);
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::TravelerInvite,
                                                    DefsValue::E_RewardType::InviteTraveler, row.id, 1, paid, "0");
}

bool TravelerController::_Invite(const CSVData::TravelerData& row, bool isFree) {
    const Price price = isFree ? Price() : InvitePrice(&row);
    // Ownership is checked before paying, so that inviting someone who is already here costs
    // nothing. pay is what takes the price, so nothing may fail after it.
    if (_ownIds.contains(row.id) || !pay(price)) return false;
    if (!isFree) logInvitation(row, price);
    // The record is saved first, for the new traveler is built from it.
    AddTraveler(LocalUserInfo::Instance()->SaveLocalTravelerData(row.id, row), row, true);
    RenewRoster();
    _arriving.push_back(row.id);
    // A routine that is still running picks up the new entry by itself, as it goes on until the
    // queue is empty. A second one would show guests over each other.
    if (!_welcoming.running()) _welcoming = _WelcomeAll();
    return true;
}

void TravelerController::_InviteNormalTraveler(int id, bool isFree) {
    auto row = CSVDataManager::Instance().GetTravelerData(id);
    // An unknown id, a traveler already owned or a failed payment ends it here, before quests and
    // messages hear of it.
    if (!row || !_Invite(*row, isFree)) return;
    MessageSender::Instance().TravelerInvite(id, false);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::TravelerInvitation, 0);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::InviteEpicTraveler, 0);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}

void TravelerController::InviteRandomTravler() {
    // Also keeps an empty list away from the draw below.
    if (!CanInviteRandomNormalTraveler()) return;
    _InviteNormalTraveler(_canInviteRandomNormalTravelerList[size_t(dice().below(PossibleCountRandomInviteTraveler()))],
                          false);
}

void TravelerController::InviteFixedTraveler(int id) {
    if (CanInvite(id)) _InviteNormalTraveler(id, false);
}

// Asks for neither room nor conditions. Callers that care about them check beforehand, as
// HeadStart does.
void TravelerController::InviteNormalTravelerFree(int id) { _InviteNormalTraveler(id, true); }

void TravelerController::InviteVipTravler(const CSVData::TravelerData& row, bool bSaveServer, bool isFree) {
    if (!_Invite(row, isFree)) return;
    MessageSender::Instance().ChangeRuby();
    MessageSender::Instance().TravelerInvite(row.id, true);
    // Without it the caller has to see to the immediate update, which suits several invitations in
    // a row.
    if (bSaveServer) LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}

// The welcome

static Answer<bool> arrivalShown() {
    Answer<bool> shown;
    // The animation calls the giver when it is done, and that completes the answer that
    // _WelcomeAll waits for.
    TravelAreaController::Instance()->DoEventAniTraveler(shown.giver(true));
    return shown;
}

static Answer<bool> introduced(Pebblestone::Actor::BaseActor& actor) {
    const CSVData::TravelerData& row = actor.TableData();
    UI::UIParamCommonResultData result;
    result.targetType = TargetViewTargetType::Traveler;
    result.targetTr = &actor.object();
    result.targetOffset = actor.get<AstarAI>()->targetViewOffset;
    result.icon = row.UiIcon();
    result.name = row.GetLocalName();
    result.description = row.GetLocalDesc();
    result.hashTagList = TravelerTexts::tags(row);
    Answer<bool> closed;
    // The callback carries the giver along until the window has closed, so the next guest is not
    // shown before that.
    UIManager::Instance().Show({.uiType = E_UIType::CommonResultUI,
                                .uiDataParamObject = result,
                                .callBackCloseEnd = [give = closed.giver()](UIBase&) { give(true); }});
    return closed;
}

static void logArrival(int travelers) {
    const auto& steps = DefsValue::LogToken::TRAVELER_INVITE;
    // The first token belongs to the second traveler: with 2 it is step 0, with 5 step 3. The
    // first traveler is not logged, nor are those beyond the last step.
    if (travelers >= 2 && travelers - 2 < int(steps.size())) LogManager::SimpleEvent(steps[size_t(travelers - 2)]);
}

static void startFlowerDance() {
    constexpr int dancers = 5;
    if (auto ring = scenes().findTag("Tag_FlowerDanceEventAni"))
        ring->get<EventSpotController>()->DoStartEventSpotAction(dancers, DefsValue::ConstantValue::START_NAV_GROUP_ID);
}

/// One after another, for rewards may bring several at once. Whoever is invited while the player decorates or visits a
/// friend arrives when the player is back.
Routine TravelerController::_WelcomeAll() {
    const UIManager& screens = UIManager::Instance();
    auto isBack = [&] {
        return _isHome && !screens.IsOpen(E_UIType::DecoLoadingUI) && !screens.IsOpen(E_UIType::SocialLoadingUI);
    };
    // _isHome alone isn't enough, since a loading screen may still cover the camp on the way to or
    // from it.
    if (!isBack()) co_await until(isBack);
    Hold lobby = hideLobby(), topBar = hideTopBar();
    // An entry leaves the queue at the end of its round, also after a `continue`, so it is still
    // in place while the routine waits.
    for (; !_arriving.empty(); _arriving.pop_front()) {
        if (!GetLastInvitedActor()) continue;
        co_await arrivalShown();
        // Asked for again, because the actor found before the wait may be gone after it.
        Ref<BaseActor> actor = GetLastInvitedActor();
        if (!actor) { // a loan has ended meanwhile
            CameraManager::Instance()->cameraMoveController->FlyHome();
            continue;
        }
        // Noted before the introduction, so that the actor isn't needed once the window has
        // closed.
        bool isVip = actor->TableData().grade == E_TravelerGrade::Vip;
        CameraManager::Instance()->CurrentCamera()->UpdateTouchMoveOnOff(false);
        logArrival(travelerDic.size());
        co_await introduced(*actor);
        // Exactly four, so later guests don't start the dance again while the number keeps
        // growing.
        if (!isVip && OnlyNormalTravelerCount() == 4) startFlowerDance();
    }
    // Once all have arrived, since the crafter may have been among them.
    CheckSpecialTravelers();
    PlatformLoginPopUpUI::DoOpenGoogleLoginPopUp();
}
