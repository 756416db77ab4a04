/*
 * Turns rewards into what the player owns, and rows of reward tables into rewards. GetReward
 * splits them: flying money is sent off as a message to the icon effect, and the rest goes through
 * give, which hands it to the controller concerned. give answers what really came, which may be
 * gold in place of a duplicate, and the box screens rely on that answer. GetRewardAcquire is the
 * way without a flight and credits the same money directly. Random boxes and social rewards are
 * first resolved by a rewardOf, then given, then shown.
 */
#include "game/rewards/Rewards.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/RandomBoxPoolData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/lobby/MenuUI.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Grant.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/ItemRecords.h"
#include "game/travelers/GuestLetters.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"

using DefsValue::E_MoneyType;

void DefsFunc::WelcomeTraveler(int travelerId) {
    auto travelers = TravelerController::Instance();
    // A traveler who is owned already isn't invited again; only the loan is made lasting, and no
    // screen closes.
    if (travelers->Owns(travelerId)) return LocalUserInfo::Instance()->KeepLentTraveler(travelerId);
    UIManager& screens = UIManager::Instance();
    for (E_UIType open : {E_UIType::MailBoxUI, E_UIType::ShopUI})
        if (screens.IsOpen(open)) screens.Close(open);
    // Ids up to CHECK_VIP_ID are normal travelers and need no row here. A higher id without a row
    // in the traveler table invites nobody, though the screens above are closed by then.
    if (travelerId <= DefsValue::ConstantValue::CHECK_VIP_ID)
        travelers->InviteNormalTravelerFree(travelerId);
    else if (auto row = CSVDataManager::Instance().GetTravelerData(travelerId))
        travelers->InviteVipTravler(*row, false, true);
    // There may be no lobby at this moment, hence the test.
    if (screens.menuUI) screens.menuUI->OnClickCloseMainMenu(false);
}

namespace {

DefsValue::RewardInfo giveItem(const DefsValue::RewardInfo& reward) {
    InventoryController& inventory = *InventoryController::Instance();
    // A letter that keeps a lent guest takes effect at once and never enters the inventory. The
    // guest is read straight from guestOf, so useOf may answer KeepsLent only for letters that
    // have one.
    if (GuestLetters::useOf(reward.RewardId) == LetterUse::KeepsLent) {
        LocalUserInfo::Instance()->KeepLentTraveler(GuestLetters::guestOf(reward.RewardId)->id);
        return reward;
    }
    // AddItem answers with a value only when something else came in the item's place; an empty
    // answer means that the reward itself arrived.
    return inventory.AddItem(reward.RewardId, reward.RewardCount, true).value_or(reward);
}

DefsValue::RewardInfo giveDecorations(const DefsValue::RewardInfo& reward) {
    DecoObjectController& decorations = *DecoObjectController::Instance();
    // The surplus is the part that the player couldn't take.
    int surplus = decorations.AddDecoObject(reward.RewardId, reward.RewardCount, true);
    // Gold is answered only if nothing could be taken. Of 3 pieces with a surplus of 1 the answer
    // is still the decoration; with a surplus of 3 it is the gold for those 3.
    if (surplus < reward.RewardCount) return reward;
    return {.RewardType = DefsValue::E_RewardType::Gold,
            .biRewardCount = decorations.DuplicateGold(reward.RewardId, surplus)};
}

/// Gives what is no money, and answers what came; other kinds are ignored.
DefsValue::RewardInfo give(const DefsValue::RewardInfo& reward) {
    const DefsValue::RewardInfo worth = worthOf(reward);
    // A reward that worthOf turns into another kind starts again in GetReward, where it may fly as
    // money. worthOf must leave the new kind as it is, or the two functions would call each other
    // without end.
    if (worth.RewardType != reward.RewardType) return DefsFunc::GetReward(worth, true);
    switch (reward.RewardType) {
        using enum DefsValue::E_RewardType;
    case Item: return giveItem(reward);
    case Deco: return giveDecorations(reward);
    case MaxExtendDeco: DecoObjectController::Instance()->AddMaxExtendDecoToReward(reward.RewardCount); break;
    case BGM: LocalUserInfo::Instance()->OpenBGM(reward.RewardId); break;
    // RainbowCoin is money but has no flight, so it is credited here even when it comes through
    // GetReward.
    case RainbowCoin: MoneyDataController::Instance()->AddRainbowCoin(reward.amount().toInt(), true); break;
    case Recipe: {
        InventoryController& inventory = *InventoryController::Instance();
        // A recipe that was added, or that can't be found at all, leaves the switch and is
        // answered as itself. Only one that is known but was not added again is answered as the
        // gold for one duplicate.
        if (inventory.AddRecipeItem(reward.RewardId, 1, true, false) || !inventory.GetRecipeItem(reward.RewardId))
            break;
        return {.RewardType = Gold, .biRewardCount = inventory.GetRecipeItem(reward.RewardId)->DuplicateGold(1)};
    }
    case HealingPoint: LocalUserInfo::Instance()->SetCumulativeHealingPoint(reward.amount().toInt()); break;
    // InviteTraveler passes through untouched; GetReward acts on it once it sees the answer.
    default: break;
    }
    return reward;
}

} // namespace

namespace DefsFunc {

RewardInfo CreateRewardInfo(E_RewardType rewardType, int id, int count) {
    return {.RewardType = rewardType, .RewardCount = count, .RewardId = id};
}
RewardInfo CreateRewardInfo(E_RewardType rewardType, int id, const BigInteger& count) {
    return {.RewardType = rewardType, .biRewardCount = count, .RewardId = id};
}

bool IsFlyingReward(E_RewardType type) {
    using enum E_RewardType;
    // The same six kinds have a case in GetRewardAcquire and a counterpart in
    // GetRewardToMoneyType. A kind added here alone would fly as Free and would not be credited
    // there.
    return type == Gold || type == Heart || type == Ruby || type == Ticket || type == Dia || type == Token;
}

RewardInfo GetReward(const RewardInfo& reward, bool bAfterEffectAcquire) {
    constexpr int icons = 5;
    if (!IsFlyingReward(reward.RewardType)) {
        const RewardInfo came = give(reward);
        // Looks at what came, not at what was asked for, so a reward that was exchanged for
        // something else invites nobody.
        if (came.RewardType == E_RewardType::InviteTraveler) WelcomeTraveler(came.RewardId);
        return came;
    }
    // Only sends the message and answers at once, without waiting for the icons to land.
    MessageSender::Instance().MoneyAcquireIconEffect(GetRewardToMoneyType(reward.RewardType), reward.amount(), {},
                                                     icons, true, bAfterEffectAcquire, false);
    return reward;
}
void GetReward(E_RewardType rewardType, int id, int count, bool bAfterEffectAcquire) {
    GetReward(CreateRewardInfo(rewardType, id, count), bAfterEffectAcquire);
}
void GetReward(E_RewardType rewardType, int id, const BigInteger& count) {
    GetReward(CreateRewardInfo(rewardType, id, count), true);
}

void GetRewardAcquire(const RewardInfo& reward, bool bAfterEffectAcquire) {
    MoneyDataController& money = *MoneyDataController::Instance();
    bool show = !bAfterEffectAcquire;
    switch (reward.RewardType) {
    case E_RewardType::Gold: money.AddGold(reward.amount(), show); break;
    case E_RewardType::Heart: money.AddHeart(reward.amount(), show); break;
    case E_RewardType::Ruby: money.AddFreeRuby(reward.amount().toInt(), show); break;
    case E_RewardType::Ticket: money.AddTicket(reward.amount().toInt(), show); break;
    case E_RewardType::Dia: money.AddFreeDia(reward.amount().toInt(), show); break;
    case E_RewardType::Token: money.AddToken(reward.RewardCount, show); break;
    // The other kinds have no flight, so bAfterEffectAcquire makes no difference to them.
    default: give(reward);
    }
}

void GetRewardList(const std::vector<RewardInfo>& rewards, bool bNotEffect, bool bAfterEffectAcquire) {
    // Both branches of the conditional must have the same type; the cast drops the answer of
    // GetReward, as GetRewardAcquire has none.
    for (const RewardInfo& reward : rewards)
        bNotEffect ? GetRewardAcquire(reward, bAfterEffectAcquire) : void(GetReward(reward, bAfterEffectAcquire));
}

/// The reward that a draw gives, a new one each time; none when there was nothing to draw from.
static RewardInfo drawDeco(int parts, int grade) {
    auto row = CSVDataManager::Instance().GetRandomDecoObjectData(DecoObjectType(parts), grade);
    return row ? CreateRewardInfo(E_RewardType::Deco, row->id, 1) : RewardInfo();
}
// An id of 0 means that nothing was drawn.
static RewardInfo drawnItem(int id) { return id ? CreateRewardInfo(E_RewardType::Item, id, 1) : RewardInfo(); }

// What reward_id and reward_amount mean depends on the type: for RandomDeco they are the part and
// the grade, not an id and a count. The random kinds draw anew on each call, so call this once per
// row and keep the result.
static RewardInfo rewardOf(const CSVData::RandomBoxPoolData& row) {
    const MoneyDataController& money = *MoneyDataController::Instance();
    int id = row.reward_id, amount = row.reward_amount;
    switch (row.reward_type) {
    case RandomBoxRewardType::Ruby: return CreateRewardInfo(E_RewardType::Ruby, 0, amount);
    case RandomBoxRewardType::Dia: return CreateRewardInfo(E_RewardType::Dia, 0, amount);
    case RandomBoxRewardType::GoldScale:
        // The amount is a number of seconds of income at the current rate: 600 at 50 gold per
        // second gives 30000 gold.
        return CreateRewardInfo(E_RewardType::Gold, 0, money.GetGoldPerSecond() * amount);
    case RandomBoxRewardType::HeartScale:
        return CreateRewardInfo(E_RewardType::Heart, 0, money.GetBaseHeartProduct() * amount);
    case RandomBoxRewardType::RainbowCoin: return CreateRewardInfo(E_RewardType::RainbowCoin, 0, amount);
    case RandomBoxRewardType::Item: return CreateRewardInfo(E_RewardType::Item, id, amount);
    case RandomBoxRewardType::Deco: return CreateRewardInfo(E_RewardType::Deco, id, amount);
    case RandomBoxRewardType::RandomDeco: return drawDeco(id, amount);
    case RandomBoxRewardType::RandomRecipe: return drawnItem(CSVDataManager::Instance().GetRandomDecoRecipeData());
    case RandomBoxRewardType::RandomAccessory: return drawnItem(CSVDataManager::Instance().GetRandomAccessoryId());
    default: return {};
    }
}

UI::RandomItemData GetDrawnReward(const RewardInfo& reward, const Callback<RewardInfo()>& give) {
    // give runs exactly once and really hands the reward over, so building this entry is also what
    // pays it out.
    const RewardInfo came = give();
    // Gold for something that wasn't gold means a duplicate was paid out. The entry keeps the id
    // and kind that were drawn and adds the sum; a reward that was gold from the start gets no
    // such sum.
    const bool isPaid = came.RewardType == E_RewardType::Gold && reward.RewardType != E_RewardType::Gold;
    return {reward.RewardId, reward.RewardCount, reward.RewardType, isPaid ? came.amount() : BigInteger()};
}

void GetRandomBoxReward(const CSVData::Rows<CSVData::RandomBoxPoolData>& rows) {
    UI::UIParamGachaOpenData opened{.shopBoxTypeId = 0};
    // Each row is given, with no choice among them, so the caller passes the rows that were
    // already picked.
    for (const CSVData::RandomBoxPoolData* row : rows) {
        const RewardInfo reward = rewardOf(*row);
        const auto drawn = GetDrawnReward(reward, [&] { return GetReward(reward, true); });
        // Flying money shows itself on the way to its counter and is left out, as is a draw that
        // found nothing. RainbowCoin doesn't fly and is therefore listed.
        if (reward.RewardType != E_RewardType::None && !IsFlyingReward(reward.RewardType))
            opened.rewardItemList.push_back(drawn);
    }
    // A box that held only flying money opens no screen.
    if (!opened.rewardItemList.empty()) UIManager::Instance().Show(E_UIType::GachaOpenUI, std::move(opened));
}

/// The shop's box whose opening shows what was drawn; 0: it is not shown.
static int boxThatShows(SocialRewardType type) {
    switch (type) {
    case SocialRewardType::RandomAccessory: return 2;
    case SocialRewardType::RandomDeco: return 4;
    case SocialRewardType::RandomRecipe: return 6;
    default: return 0;
    }
}

// The counterpart of the version for box rows, for rewards earned with friends. Gold and Heart are
// scaled here as well, despite their plain names: an amount of 60 at a base heart product of 20
// gives 1200 hearts, while Ruby and Dia take the amount as it is.
static RewardInfo rewardOf(SocialRewardType type, int id, int amount) {
    const MoneyDataController& money = *MoneyDataController::Instance();
    switch (type) {
    case SocialRewardType::Ruby: return CreateRewardInfo(E_RewardType::Ruby, 0, amount);
    case SocialRewardType::Dia: return CreateRewardInfo(E_RewardType::Dia, 0, amount);
    case SocialRewardType::Gold: return CreateRewardInfo(E_RewardType::Gold, 0, money.GetGoldPerSecond() * amount);
    case SocialRewardType::Heart: return CreateRewardInfo(E_RewardType::Heart, 0, money.GetBaseHeartProduct() * amount);
    case SocialRewardType::Item: return CreateRewardInfo(E_RewardType::Item, id, amount);
    case SocialRewardType::Deco: return CreateRewardInfo(E_RewardType::Deco, id, amount);
    case SocialRewardType::RandomDeco: return drawDeco(id, amount);
    case SocialRewardType::RandomRecipe: return drawnItem(CSVDataManager::Instance().GetRandomDecoRecipeData());
    case SocialRewardType::RandomAccessory: return drawnItem(CSVDataManager::Instance().GetRandomAccessoryId());
    default: return {};
    }
}

void GetSocialReward(SocialRewardType rewardType, int id, int amount) {
    // Drawn once and kept, so that the reward granted and the one shown are the same.
    RewardInfo reward = rewardOf(rewardType, id, amount);
    const auto drawn = GetDrawnReward(reward, [&] {
        // Goes through grant rather than GetReward, which takes along the route and the price in
        // social points.
        return grant(reward, {E_GetItemRoute::Social, {{E_GetItemPrice::SocialPoint}}});
    });
    // Only the three random kinds have a box, and only if the draw found something. The reward is
    // already granted when the screen opens.
    if (int box = boxThatShows(rewardType); box && reward.RewardType != E_RewardType::None)
        UIManager::Instance().Show(E_UIType::GachaOpenUI,
                                   UI::UIParamGachaOpenData{.rewardItemList = {drawn}, .shopBoxTypeId = box});
    // Counts for the quest even if the draw was empty.
    if (auto quests = QuestController::Instance())
        quests->UpdateQuest(DefsQuest::E_QuestTermType::GetHealingPointReward, 0);
}

E_MoneyType GetRewardToMoneyType(E_RewardType rewardType) {
    switch (rewardType) {
    case E_RewardType::Gold: return E_MoneyType::Gold;
    case E_RewardType::Heart: return E_MoneyType::Heart;
    case E_RewardType::Ruby: return E_MoneyType::Ruby;
    case E_RewardType::Ticket: return E_MoneyType::Ticket;
    case E_RewardType::Dia: return E_MoneyType::Dia;
    case E_RewardType::RainbowCoin: return E_MoneyType::RainbowCoin;
    case E_RewardType::Token: return E_MoneyType::Token;
    // Kinds without a case, EventMaterial among them, become Free. GetReward asks only after
    // IsFlyingReward, so it never gets this answer.
    default: return E_MoneyType::Free;
    }
}

// Five event kinds become plain items, told apart from here on only by their id. A kind without a
// case becomes None.
E_RewardType ChangeRewardType(Event_Reward_Type type) {
    switch (type) {
    case Event_Reward_Type::Ruby: return E_RewardType::Ruby;
    case Event_Reward_Type::Item:
    case Event_Reward_Type::Accessory:
    case Event_Reward_Type::Material:
    case Event_Reward_Type::TravelerTicket:
    case Event_Reward_Type::Costume: return E_RewardType::Item;
    case Event_Reward_Type::Deco: return E_RewardType::Deco;
    case Event_Reward_Type::BGM: return E_RewardType::BGM;
    case Event_Reward_Type::Dia: return E_RewardType::Dia;
    case Event_Reward_Type::RainbowCoin: return E_RewardType::RainbowCoin;
    default: return E_RewardType::None;
    }
}

// The pieces and points of the various events merge into EventMaterial. Which of them it was can't
// be read from the result, so a caller who needs that must keep the product type.
E_RewardType ChangeRewardType(E_ShopProductType type) {
    switch (type) {
    case E_ShopProductType::Ruby: return E_RewardType::Ruby;
    case E_ShopProductType::Ticket: return E_RewardType::Ticket;
    case E_ShopProductType::Item:
    case E_ShopProductType::TravelerTicket: return E_RewardType::Item;
    case E_ShopProductType::Deco: return E_RewardType::Deco;
    case E_ShopProductType::BGM: return E_RewardType::BGM;
    case E_ShopProductType::RainbowCoin: return E_RewardType::RainbowCoin;
    case E_ShopProductType::Token: return E_RewardType::Token;
    case E_ShopProductType::Dia: return E_RewardType::Dia;
    case E_ShopProductType::MoonPiece:
    case E_ShopProductType::DicePiece:
    case E_ShopProductType::LuckyPiece:
    case E_ShopProductType::ValentinePoint:
    case E_ShopProductType::GachaPongPoint:
    case E_ShopProductType::SakuraPiece:
    case E_ShopProductType::BingoPoint:
    case E_ShopProductType::LovePoint:
    case E_ShopProductType::TokenPoint:
    case E_ShopProductType::EventMaterial: return E_RewardType::EventMaterial;
    default: return E_RewardType::None;
    }
}

// Tickets and boosts count as items here, including Gold_Ticket and Heart_Ticket, which are not
// the money of those names.
E_RewardType ChangeRewardType(ShopProductItemType type) {
    switch (type) {
    case ShopProductItemType::Gold: return E_RewardType::Gold;
    case ShopProductItemType::Ruby: return E_RewardType::Ruby;
    case ShopProductItemType::Gold_Ticket:
    case ShopProductItemType::Heart_Ticket:
    case ShopProductItemType::Heart_Boosting:
    case ShopProductItemType::AdsTicket:
    case ShopProductItemType::Accessory: return E_RewardType::Item;
    case ShopProductItemType::Recipe: return E_RewardType::Recipe;
    case ShopProductItemType::HappyMark: return E_RewardType::HappyMark;
    case ShopProductItemType::RainbowCoin: return E_RewardType::RainbowCoin;
    default: return E_RewardType::None;
    }
}

} // namespace DefsFunc
