#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/data/tables/Rows.h"

/// When a row is to be had for an ad: boxes a number of times a day, all else after a pause.
class ShopAdsItem : public Mortal {
public:
    virtual ~ShopAdsItem() = default;
    void Init(Found<CSVData::ShopData> row) { _shopData = row; }
    /// Tells when the offer comes and goes. None comes by a clock that the server has not set.
    void Execute();

    bool IsActive() const { return _bActive; }
    bool IsCounted() const;
    int AdRemainCount() const;
    double CoolTimeEnd() const; ///< by the GameTimer

    /// Plays the ad, and says whether it was watched. Nothing at all while there is no offer.
    void BuyItem(Callback<void(bool)> onResult);
    void UpdateCoolTime();

protected:
    virtual bool _IsDue() const;
    virtual void _Tell() const;

private:
    void _SetActive(bool isActive);

    Found<CSVData::ShopData> _shopData;
    bool _bActive = false;
};
