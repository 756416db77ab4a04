#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Slider.h"
#include "game/events/factory/FactoryStage.h"
#include "game/framework/localization/LocalFont.h"

class CommonDragPanel;
class EventBaseFactoryUI;
class EventFactorySlot_UpgradeButton;
class PayButton;

/// Comes up when something in the shop is tapped, which the camera then looks at.
class FactoryCard : public Component {
public:
    FIELDS(FactoryCard)

    void Open(EventBaseFactoryUI& ui, int slotIdx);
    virtual Ref<Object> Subject() const = 0;
    virtual void Refresh() {} ///< the player has other money now
    virtual void Execute(float) {}

protected:
    virtual void _Fill() = 0;
    FactoryStage& _Stage() const;

    Ref<EventBaseFactoryUI> _ui;
    int _slotIdx = 0;
};

/// A line, and what its next level brings.
class FactoryLevelCard : public FactoryCard {
public:
    FIELDS(FactoryLevelCard, currentSlotTitleTxt, currentSlotLevelTxt, currentSlotPriceTxt, nextSlotLevelTxt,
           nextSlotPriceTxt, detailSlotUpgradeBtn)

    Ref<Object> Subject() const override;
    void Refresh() override { _Fill(); }

private:
    void _Fill() override;

    Ref<LocalFont> currentSlotTitleTxt, currentSlotLevelTxt, currentSlotPriceTxt, nextSlotLevelTxt, nextSlotPriceTxt;
    Ref<EventFactorySlot_UpgradeButton> detailSlotUpgradeBtn;
};

/// Somebody is tired, and is cheered on by swiping.
class FactoryCheerCard : public FactoryCard {
public:
    FIELDS(FactoryCheerCard, cheerUpDragPanel, cheerUpBar, readyObj, endObj)

    Ref<Object> Subject() const override;
    void Execute(float dt) override;

private:
    void _Fill() override;
    void OnDragChecker(Vec2 pixel);
    Routine _StartCheerUpEvent();

    Ref<CommonDragPanel> cheerUpDragPanel;
    Ref<Slider> cheerUpBar;
    Ref<Object> readyObj, endObj;

    Vec2 _startDragPos;
    float _cheerUpGaugePoint = 0, _currentCheerGauge = 0;
    float _lean = 0, _nextLean = 0, _leanSide = 1;
    bool _isDone = false;
};

/// Something for rubies or for an ad.
class FactoryOfferCard : public FactoryCard {
public:
    FIELDS(FactoryOfferCard, offerTxt, vipTxt, rubyBtn, vipOfferBtn)
    OPERATIONS(FactoryOfferCard, OnClickDoEvent)

    void Execute(float) override;

protected:
    struct Offer {
        int rubies;
        const char *rubyLog, *adLog;
    };
    void _Fill() override;
    virtual Offer _Offer() const = 0;
    virtual void _Tell() = 0; ///< what it would give
    virtual void _Give() = 0;
    virtual void _OnNoAd() {}

    Ref<LocalFont> offerTxt, vipTxt;

private:
    Routine OnClickDoEvent(bool isAd);

    Ref<PayButton> rubyBtn;
    Ref<Object> vipOfferBtn;
};

/// As much as all lines make in a while.
class FactoryLuckyCard : public FactoryOfferCard {
public:
    FIELDS(FactoryLuckyCard)
    Ref<Object> Subject() const override;

private:
    Offer _Offer() const override;
    void _Tell() override;
    void _Give() override;
    void _OnNoAd() override;
};

/// For a while everybody works faster, and what is tapped pays more.
class FactoryFeverCard : public FactoryOfferCard {
public:
    FIELDS(FactoryFeverCard)
    Ref<Object> Subject() const override;

private:
    Offer _Offer() const override;
    void _Tell() override;
    void _Give() override;
};

/// What was made while the player was away.
class FactoryOfflineCard : public FactoryCard {
public:
    FIELDS(FactoryOfflineCard, offlineGetValueTxt, offlineTotalTimeValueTxt, offlineTimeBar, offlineFeverDescObj,
           offlineCheerUpDescObj)
    OPERATIONS(FactoryOfflineCard, OnClickGetOfflineTimeReward)

    Ref<Object> Subject() const override;

private:
    void _Fill() override;
    Routine OnClickGetOfflineTimeReward(bool isAd);

    Ref<LocalFont> offlineGetValueTxt, offlineTotalTimeValueTxt;
    Ref<Slider> offlineTimeBar;
    Ref<Object> offlineFeverDescObj, offlineCheerUpDescObj;
};
