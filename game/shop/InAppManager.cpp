#include "game/shop/InAppManager.h"

#include "engine/fields/Text.h"
#include "engine/motion/Sequence.h"
#include "engine/store/Store.h"
#include "engine/text/Fonts.h"
#include "engine/time/Clocks.h"
#include "game/account/screens/PlatformLoginPopUpUI.h"
#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/loop/GamePlayManager.h"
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
#include "game/state/Orders.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

#include <algorithm>
#include <fmt/format.h>

COMPONENT(InAppManager)

using Order = PurchaseStore::Order;
using Product = PurchaseStore::Product;

static PurchaseStore& shop() { return *deviceServices().store; }
static void showLoading(bool shown) { UIManager::Instance().ShowShopLoadingIndicator(shown); }

/// The player may go on. What is paid for comes later, or at the next start.
static void endWaiting() {
    showLoading(false);
    toast("local_shop_order_open");
}

// What is sold

void InAppManager::InitStore() {
    constexpr double patience = 5; ///< seconds
    _subscriptionsDue = clocks().engine() + patience;
    if (IsInitialized()) return FetchPurchases();
    std::vector<std::string> ids;
    for (const CSVData::ShopData* row : CSVDataManager::Instance().ShopData())
        if (row->price_type == DefsValue::E_MoneyType::InApp && !std::ranges::count(ids, row->price_id()))
            ids.push_back(row->price_id());
    shop().findProducts(ids, {this, &InAppManager::OnProductsFetched});
}

/// The store writes as the device does, maybe in letters or with a sign that no font here has.
static std::string readablePrice(const Product& product) {
    if (fonts().isReadable(product.price)) return product.price;
    return product.currency + " " + Pebblestone::NumericalFormatter::Grouped(fmt::format("{}", product.amount));
}

void InAppManager::OnProductsFetched(const std::vector<Product>& products) {
    _products = products;
    for (Product& product : _products) product.price = readablePrice(product);
    FetchPurchases();
}

/// The store is first asked before there is a world. What it says then is taken up when it is asked again.
static Ref<ShopManager> readyShop() {
    Ref<ShopManager> rows = ShopManager::Instance();
    return rows && rows->IsReady() ? rows : nullptr;
}

void InAppManager::FetchPurchases() {
    if (!IsInitialized()) return void(_subscriptionsDue = 0);
    auto found = [this](const std::vector<Order>& orders) {
        const auto owed = LocalUserInfo::Instance()->Ledger.owed; // which each leaves
        for (const Order& order : orders) _Take(order, {});
        for (const DataObject::LocalOrder& order : owed) _Take({order.id, order.product}, {});
        shop().findSubscriptions({this, &InAppManager::OnSubscriptionsFetched});
    };
    shop().findUnconfirmed({this, found});
}

bool InAppManager::IsAskingForSubscriptions() const { return clocks().engine() < _subscriptionsDue; }

void InAppManager::OnSubscriptionsFetched(const std::optional<std::vector<std::string>>& productIds) {
    _subscriptionsDue = 0;
    auto rows = readyShop();
    if (!rows || !productIds) return;
    auto isOurs = [](const std::string& id) {
        auto row = CSVDataManager::Instance().GetShopDataByPriceId(id);
        return row ? row->category == ShopCategoryType::Subscribe : id == CSVData::ShopData::price_old_subscribe_id;
    };
    std::ranges::any_of(*productIds, isOurs) ? ApplySubscribeLocalBenefit() : rows->SetSubscribed(false);
}

void InAppManager::ApplySubscribeLocalBenefit() {
    constexpr int captain = DefsValue::ConstantValue::SUBSCRIBE_ACTOR_ID;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto row = CSVDataManager::Instance().GetTravelerData(captain);
    if (row && !player.IsHaveTraveler(captain)) {
        TravelerController& travelers = *TravelerController::Instance();
        auto actor = travelers.AddTraveler(player.SaveLocalTravelerData(captain, *row), *row, false);
        travelers.RenewRoster();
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
    if (!product) return PurchaseFailed();
    BuyPlatform(*product);
}

/// The server hears of it first, so that nobody pays while it is away.
Routine InAppManager::BuyPlatform(Product product) {
    const WAS::Object::ShopInAppRequest request{
        .itemcode = product.id, .itemname = product.title, .storetype = GetMarketID()};
    const Reply reply = co_await askServer(WAS::ServerAPI::Shop_InAppRequest, request);
    if (!reply) co_return PurchaseFailed();
    showLoading(true);
    _purchaseObject._inapp_idx = uint32_t(reply["inapp"]["inapp_idx"].integer());
    _patience.kill();
    _patience = sequence().wait(longestWait).call(this, endWaiting);
    shop().buy(product.id, LocalUserInfo::Instance()->User.guid, {this, &InAppManager::_OnStoreAnswer});
}

void InAppManager::_OnStoreAnswer(PurchaseStore::Result result, const Order& order) {
    switch (result) {
    case PurchaseStore::Result::Paid: return _OnPaid(order);
    case PurchaseStore::Result::Failed: return PurchaseFailed();
    case PurchaseStore::Result::Deferred: return endWaiting();
    }
}

/// After the thanks. They may bring a guest, whose welcome ends with the same question.
static Routine askToSignIn(InAppManager&) {
    const Ref<UIBase> thanks = UIManager::Instance().GetUI(E_UIType::SystemMessageUI);
    co_await until([thanks] { return !thanks || !thanks->object().shown(); });
    const auto game = GamePlayManager::Instance(); // whose world may have been left meanwhile
    if (!game || !game->IsGamePlay() || TravelerController::Instance()->IsWelcoming()) co_return;
    PlatformLoginPopUpUI::DoOpenGoogleLoginPopUp();
}

/// An answer may also be to a purchase of long ago, for which nobody waits any more.
void InAppManager::_OnPaid(const Order& order) {
    PurchaseObject purchase;
    if (_purchaseObject.productID == order.productId) {
        purchase = _purchaseObject;
        EndPurchase();
    }
    if (!_Take(order, purchase)) return;
    auto row = CSVDataManager::Instance().GetShopDataByPriceId(order.productId);
    const std::string token = GetInAppLogToken(*row);
    LogManager::SimpleEvent(token);
    LogManager::AppsFlyerRevenueEvent(token, std::to_string(row->price_krw()), order.productId, order.id);
    askToSignIn(*this);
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

/// What an order is to the island that is there.
enum class OrderKind {
    New,      ///< the player waits for the goods
    Restored, ///< paid in an earlier run of the game, or by an island that isn't on the device any more
    Owed,     ///< only a copy of this island has had the goods, and was given up
    Had,      ///< the goods are here
    Anothers  ///< they are in another island, or for one that waits aside
};

static const DataObject::LocalOrder* findOwed(const Order& order) {
    const auto& owed = LocalUserInfo::Instance()->Ledger.owed;
    auto found = std::ranges::find(owed, order.id, &DataObject::LocalOrder::id);
    return found == owed.end() ? nullptr : &*found;
}

static OrderKind kindOf(const Order& order, const Callback<void()>& completeAction) {
    const DataObject::LocalLedger& ledger = LocalUserInfo::Instance()->Ledger;
    const bool isOfEarlierVersion = store().flag("GrantedOrder_" + order.id);
    if (ledger.HasOrder(order.id) || isOfEarlierVersion) return OrderKind::Had;
    if (findOwed(order)) return OrderKind::Owed;
    if (Orders::hasArrived(order.id) || Orders::isPutAside(order.id, order.island)) return OrderKind::Anothers;
    return completeAction.alive() ? OrderKind::New : OrderKind::Restored;
}

/// Whether that has brought its goods. An order that nobody can hand over stays with the store.
bool InAppManager::_Take(const Order& order, const PurchaseObject& purchase) {
    auto row = CSVDataManager::Instance().GetShopDataByPriceId(order.productId);
    if (!row || !GetProductInfoByProductName(order.productId)) return false;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    const OrderKind kind = kindOf(order, purchase.completeAction);
    if (kind == OrderKind::Owed) ShopCurrency::Promise(*row, findOwed(order)->bonus);
    const int bonus = ShopCurrency::PromisedBonus(*row);
    switch (kind) {
    case OrderKind::New: purchase.completeAction(); break;
    case OrderKind::Restored:
    case OrderKind::Owed:
        if (auto rows = ShopManager::Instance(); !rows || !rows->ProvideRestoreInApp(order.productId)) return false;
        break;
    case OrderKind::Had: break;
    case OrderKind::Anothers:
        if (Orders::hasArrived(order.id)) shop().confirm(order);
        return false;
    }
    player.Ledger.AddOrder({order.id, order.productId, bonus});
    player.SaveLedger();
    _Confirm(order, purchase);
    if (kind == OrderKind::Had) return false;
    SendPurchaseItemLog(*row);
    return true;
}

/// An order of an earlier run of the game has neither row nor index.
static WAS::Object::ShopInAppGetItem receiptOf(const Order& order, const Product& product, int shopId, uint32_t index) {
    if (!shopId) shopId = CSVDataManager::Instance().GetShopDataByPriceId(order.productId)->id;
    return WAS::Object::ShopInAppGetItem(std::to_string(InAppManager::GetMarketID()), order.id, "0", product.id,
                                         product.title, product.currency, toText(product.amount),
                                         NativeManager::GetDeviceISO(), index, shopId);
}

/// Only when the goods are saved, which they are at the end of their frame, and on the server too: another phone finds
/// open orders, but no confirmed ones. Nor would anybody tell the server of such a payment later.
Routine InAppManager::_Confirm(Order order, PurchaseObject purchase) {
    constexpr float pause = 15;
    const auto receipt =
        receiptOf(order, *GetProductInfoByProductName(order.productId), purchase.shopId, purchase._inapp_idx);
    co_await endOfFrame();
    co_await nextFrame();
    while (LocalUserInfo::Instance()->Ledger.HasOrder(order.id)) { // or else the next island is told, too
        if (!Orders::hasArrived(order.id)) {
            Answer<bool> isSaved;
            WASServerClient::Instance().UpdateUserInfo(isSaved.giver());
            co_await isSaved;
        }
        if (Orders::hasArrived(order.id)) {
            const Reply reply = co_await fetch(WAS::ServerAPI::Shop_GetItem, receipt);
            if (reply && reply.json.has("user_update_info"))
                LocalUserInfo::Instance()->SetUserUpdateInfo(
                    fromJson<WAS::Object::ServerUserUpdateInfo>(reply["user_update_info"]));
            if (reply || reply.error() != 0) co_return shop().confirm(order);
        }
        co_await engineSeconds(pause);
    }
}
