#pragma once

#include "game/net/records/Sale_Respone.h"
#include "game/net/records/ServerUserUpdateInfo.h"

#include <optional>

/// Sales and first-purchase bonuses of the shop, as the server told them at login. They are not saved.
class ShopSales {
public:
    void SetUserUpdateInfo(const WAS::Object::ServerUserUpdateInfo& info);
    /// Whether the ruby product comes with the bonus of a first purchase.
    bool IsFirstPerchaseRuby(int id) const;

    void SetShopSaleInfo(const WAS::Object::Sale_Respone& sale);
    int GetShopRubySalePercent() const; ///< 0 while there is no sale
    int GetShopPackageSalePercent() const;
    int GetShopPackageSaleId() const;
    double GetShopSaleRemainTime() const; ///< seconds
    bool IsShopRubySaleOn() const;
    bool IsShopPackageSaleOn() const;
    int GetSaledRubyPrice(int originRuby) const;

private:
    bool isSale() const;

    std::optional<WAS::Object::ServerUserUpdateInfo> _userUpdateInfo;
    std::optional<WAS::Object::Sale_Respone> _shopSaleInfo;
    double _saleStart = 0, _saleEnd = 0;
};
