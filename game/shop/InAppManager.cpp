#include "game/shop/InAppManager.h"

#include "engine/fields/Text.h"
#include "engine/motion/Sequence.h"
#include "engine/store/Store.h"
#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/MessageSender.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/ServerUserUpdateInfo.h"
#include "game/net/records/ShopInAppGetItem.h"
#include "game/net/records/ShopInAppRequest.h"
#include "game/platform/LogManager.h"
#include "game/platform/NativeManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/shop/PurchaseLog.h"
#include "game/shop/ShopManager.h"
#include "game/shop/rows/ShopCurrency.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

#include <algorithm>

COMPONENT(InAppManager)

using Order = PurchaseStore::Order;
using Product = PurchaseStore::Product;

static PurchaseStore& shop() { return *deviceServices().store; }
static void showLoading(bool shown) { UIManager::Instance().ShowShopLoadingIndicator(shown); }

// What is sold

void InAppManager::InitStore() {
    if (IsInitialized()) return FetchPurchases();
    std::vector<std::string> ids;
    for (const CSVData::ShopData* row : CSVDataManager::Instance().ShopData())
        if (row->price_type == DefsValue::E_MoneyType::InApp && !std::ranges::count(ids, row->price_id()))
            ids.push_back(row->price_id());
    shop().findProducts(ids, {this, &InAppManager::OnProductsFetched});
}

void InAppManager::OnProductsFetched(const std::vector<Product>& products) {
    _products = products;
    FetchPurchases();
}

/// The store is first asked before there is a world. What it says then is taken up when it is asked again.
static Ref<ShopManager> readyShop() {
    Ref<ShopManager> rows = ShopManager::Instance();
    return rows && rows->IsReady() ? rows : nullptr;
}

void InAppManager::FetchPurchases() {
    if (auto rows = readyShop()) rows->CheckNewDay();
    if (!IsInitialized()) return;
    auto found = [this](const std::vector<Order>& orders) {
        for (const Order& order : orders) ProcessPurchasePending(order, true);
        _HandOverOwed();
        shop().findSubscriptions({this, &InAppManager::OnSubscriptionsFetched});
    };
    shop().findUnconfirmed({this, found});
}

/// What was paid for on a copy of the island that was given up.
void InAppManager::_HandOverOwed() {
    const auto owed = LocalUserInfo::Instance()->Ledger.owed; // which each leaves
    for (const DataObject::LocalOrder& order : owed) {
        auto row = CSVDataManager::Instance().GetShopDataByPriceId(order.product);
        if (row && order.bonus) settings().set(ShopCurrency::PromiseKey(row->id), order.bonus);
        ProcessPurchasePending({order.id, order.product}, true);
    }
}

void InAppManager::OnSubscriptionsFetched(const std::optional<std::vector<std::string>>& productIds) {
    auto rows = readyShop();
    if (!rows || !productIds) return;
    auto isOurs = [](const std::string& id) {
        auto row = CSVDataManager::Instance().GetShopDataByPriceId(id);
        return row ? row->category == ShopCategoryType::Subscribe : id == CSVData::ShopData::price_old_subscribe_id;
    };
    std::ranges::any_of(*productIds, isOurs) ? ApplySubscribeLocalBenefit() : rows->SetSubscribed(false);
}

void InAppManager::ApplySubscribeLocalBenefit() {
    constexpr int captain = 10004;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto row = CSVDataManager::Instance().GetTravelerData(captain);
    if (row && !player.IsHaveTraveler(captain)) {
        TravelerController& travelers = *TravelerController::Instance();
        auto actor = travelers.AddTraveler(player.SaveLocalTravelerData(captain, *row), *row, false);
        travelers.UpdateTravelerData();
        if (actor) MessageSender::Instance().CreateUseSkill(actor->SkillElement());
        MessageSender::Instance().TravelerInvite(captain, true);
        if (actor) actor->Resume();
    }
    ShopManager::Instance()->SetSubscribed(true);
}

Found<const Product> InAppManager::GetProductInfoByProductName(const std::string& productId) const {
    auto found = std::ranges::find(_products, productId, &Product::id);
    return found == _products.end() ? nullptr : &*found;
}

// Buying

void InAppManager::BuyProduct(const std::string& productId, int shopId, Callback<void()> completeAction,
                              Callback<void()> failAction) {
    _purchaseObject = {productId, shopId, std::move(completeAction), std::move(failAction)};
    auto product = GetProductInfoByProductName(productId);
    product ? BuyPlatform(*product) : PurchaseFailed();
}

/// The server hears of it first, so that nobody pays while it is away.
void InAppManager::BuyPlatform(const Product& product) {
    showLoading(true);
    auto registered = [this, id = product.id](const Json& reply) {
        _purchaseObject._inapp_idx = uint32_t(reply["inapp"]["inapp_idx"].integer());
        _patience.kill();
        _patience = sequence().wait(longestWait).call(this, [] { showLoading(false); });
        shop().buy(id, {this, &InAppManager::_OnStoreAnswer});
    };
    auto failed = [this](const Json*) {
        PurchaseFailed();
        return false;
    };
    WAS::Object::ShopInAppRequest request{
        .itemcode = product.id, .itemname = product.title, .storetype = GetMarketID()};
    WASServerClient::Instance().SendWasPacket(WAS::ServerAPI::Shop_InAppRequest, request, {this, registered},
                                              {this, failed});
}

void InAppManager::_OnStoreAnswer(PurchaseStore::Result result, const Order& order) {
    switch (result) {
    case PurchaseStore::Result::Paid: return ProcessPurchasePending(order, false);
    case PurchaseStore::Result::Failed: return PurchaseFailed();
    case PurchaseStore::Result::Deferred: return showLoading(false);
    }
}

void InAppManager::PurchaseFailed() {
    Callback<void()> failAction = _purchaseObject.failAction;
    EndPurchase();
    failAction();
}

void InAppManager::EndPurchase() {
    _purchaseObject = {};
    _patience.kill();
    showLoading(false);
}

// Handing over

/// Those of an earlier run of the game, or of a world that is gone, have nobody waiting for them.
static bool handOver(const std::string& productId, const Callback<void()>& completeAction) {
    auto rows = ShopManager::Instance();
    if (!completeAction.alive()) return rows && rows->ProvideRestoreInApp(productId);
    completeAction();
    return true;
}

/// The store belongs to the device, whose islands change: an order is for the one that was there first.
static std::string ownerKey(const Order& order) { return "OrderOwner_" + order.id; }

static bool isSettled(const Order& order) {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    bool isAnothers = settings().text(ownerKey(order), player.User.guid) != player.User.guid;
    return isAnothers || player.Ledger.HasOrder(order.id) ||
           store().flag("GrantedOrder_" + order.id); // of an earlier version
}

static void settle(const Order& order, int bonus) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (!settings().has(ownerKey(order))) settings().set(ownerKey(order), player.User.guid);
    player.Ledger.AddOrder({order.id, order.productId, bonus});
    player.SaveLedger();
}

/// An order that nobody can hand over stays with the store.
void InAppManager::ProcessPurchasePending(const Order& order, bool isRestore) {
    PurchaseObject purchase{.productID = order.productId};
    if (!isRestore && _purchaseObject.productID == order.productId) {
        purchase = _purchaseObject;
        EndPurchase();
    }
    auto row = CSVDataManager::Instance().GetShopDataByPriceId(order.productId);
    if (!row || !GetProductInfoByProductName(order.productId)) return;
    if (!purchase.shopId) purchase.shopId = row->id;

    const bool isNew = !isSettled(order);
    const int bonus = int(settings().integer(ShopCurrency::PromiseKey(purchase.shopId), 0));
    if (isNew && !handOver(order.productId, purchase.completeAction)) return;
    settle(order, bonus);
    ConfirmPendingOrder(order, isNew);
    _GetApplyInappItem(order, purchase);
    if (isNew) SendPurchaseItemLog(*row);
    if (isRestore) return;
    const std::string token = GetInAppLogToken(*row);
    LogManager::SimpleEvent(token);
    LogManager::AppsFlyerRevenueEvent(token, std::to_string(row->price_krw()), order.productId, order.id);
    UIManager::Instance().DoOpenGoogleLoginPopUp();
}

/// Only when the goods are saved, which they are at the end of their frame, and on the server too: another phone finds
/// open orders, but no confirmed ones. A server that refuses the save holds up none that was open before: the store
/// sells the same again only afterwards, and takes back what stays open for days.
Routine InAppManager::ConfirmPendingOrder(Order order, bool isNew) {
    constexpr float pause = 15;
    co_await endOfFrame();
    co_await nextFrame();
    while (true) {
        Answer<bool> isSaved;
        WASServerClient::Instance().UpdateUserInfo(isSaved.giver());
        if (co_await isSaved || (!isNew && WASServerClient::Instance().IsConnectNetwork())) break;
        co_await engineSeconds(pause);
    }
    shop().confirm(order);
}

void InAppManager::_GetApplyInappItem(const Order& order, const PurchaseObject& purchase) {
    const Product& product = *GetProductInfoByProductName(order.productId);
    WAS::Object::ShopInAppGetItem request(std::to_string(GetMarketID()), order.id, "0", product.id, product.title,
                                          product.currency, toText(product.amount), NativeManager::GetDeviceISO(),
                                          purchase._inapp_idx, purchase.shopId);
    auto reported = [](const Json& reply) {
        if (reply.has("user_update_info"))
            LocalUserInfo::Instance()->SetUserUpdateInfo(
                fromJson<WAS::Object::ServerUserUpdateInfo>(reply["user_update_info"]));
    };
    WASServerClient::Instance().SendWasPacket(WAS::ServerAPI::Shop_GetItem, request, reported);
}
