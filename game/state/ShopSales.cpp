/*
 * Works out the prices and bonuses of the shop from what the server sent about sales and earlier
 * purchases. The percent and id getters go through isSale, so outside the sale they return 0 and
 * the price stays whole.
 */
#include "game/state/ShopSales.h"

#include "engine/math/Numbers.h"
#include "engine/time/Date.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"

#include <algorithm>

void ShopSales::SetUserUpdateInfo(const WAS::Object::ServerUserUpdateInfo& info) {
    _userUpdateInfo = info;
    MessageSender::Instance().UpdateFirstPurchase();
}

void ShopSales::SetShopSaleInfo(const WAS::Object::Sale_Respone& sale) {
    _shopSaleInfo = sale;
    // Keeping the percentages within 0 and 100 means that a price can neither rise nor fall below
    // 0: 130 counts as 100.
    for (int* percent : {&_shopSaleInfo->ruby_sale_per, &_shopSaleInfo->package_sale_per})
        *percent = clamp(*percent, 0, 100);
    // A date that cannot be read becomes 0. As a start it has long passed, and as an end it keeps
    // the sale off.
    _saleStart = parseDate(sale.start_date).value_or(0);
    _saleEnd = parseDate(sale.end_date).value_or(0);
}

bool ShopSales::isSale() const {
    auto shop = ShopManager::Instance();
    const double now = shop ? shop->PriceTime() : GameTimer::Instance().CurrentTime();
    // The start belongs to the sale and the end does not, so at _saleEnd itself the full price is
    // back.
    return _shopSaleInfo && now >= _saleStart && now < _saleEnd;
}

int ShopSales::GetShopRubySalePercent() const { return isSale() ? _shopSaleInfo->ruby_sale_per : 0; }
int ShopSales::GetShopPackageSalePercent() const { return isSale() ? _shopSaleInfo->package_sale_per : 0; }
int ShopSales::GetShopPackageSaleId() const { return isSale() ? _shopSaleInfo->package_sale_id : 0; }
double ShopSales::GetShopSaleRemainTime() const {
    // Goes below 0 once the sale is over, and before the start it already counts down to the end.
    return _shopSaleInfo ? _saleEnd - GameTimer::Instance().CurrentTime() : 0;
}
bool ShopSales::IsShopRubySaleOn() const { return GetShopRubySalePercent() > 0; }
bool ShopSales::IsShopPackageSaleOn() const { return GetShopPackageSalePercent() > 0; }

int ShopSales::GetSaledRubyPrice(int originRuby) const {
    float part = float(100 - GetShopRubySalePercent()) / 100;
    // The fraction is cut off: 99 rubies at 30 percent off give 69.3 and so 69.
    return int(part * float(originRuby));
}

/// The server may not have heard of the last ones.
static bool hasHadBonus(int id) {
    // Orders name a price id, so the row is found through it and its id compared. Orders without a
    // bonus do not count.
    return std::ranges::any_of(LocalUserInfo::Instance()->Ledger.paid, [id](const DataObject::LocalOrder& order) {
        auto row = CSVDataManager::Instance().GetShopDataByPriceId(order.product);
        return order.bonus > 0 && row && row->id == id;
    });
}

bool ShopSales::IsFirstPerchaseRuby(int id) const {
    auto shop = ShopManager::Instance();
    bool isRubyEvent = shop && shop->GetRubyEventRemainTime() > 0;
    bool isKnown = _userUpdateInfo && _userUpdateInfo->IsPurchasedBefore(id);
    // During a ruby event each id but 1 counts as a first purchase again. Otherwise neither the
    // server's info nor the paid orders may know of one; while that info is not there, the orders
    // alone decide.
    return (id != 1 && isRubyEvent) || (!isKnown && !hasHadBonus(id));
}
