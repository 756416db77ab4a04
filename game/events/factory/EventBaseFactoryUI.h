#pragma once

#include "engine/ui/CanvasGroup.h"
#include "game/events/factory/EventFactorySlot.h"
#include "game/events/factory/FactoryProduction.h"
#include "game/events/kit/EventBaseUI.h"

class EventFactoryRail;
class EventFactoryTutorialPanel;
class EventSheet;
class EventStage;
class FactoryBoosts;
class FactoryCard;

/// Which card comes up. They stand in this order in the template.
ENUM(Event_Factory_PopUp_Type, DetailSlotPop, CheerUpPop, LuckyEventPop, FeverTimePop, OfflineRewardPop)

/// The fish shop: four lines whose products ride to the counter, while the screen is open. For the time between, their
/// work is paid at the next visit.
class EventBaseFactoryUI : public EventBaseUI {
public:
    FIELDS(EventBaseFactoryUI, stageView, factorySlotPanel, factorySlots, factoryRail, boosts, popUpCardPanel,
           subPopObjs, tutorialPanel, passPanelBtn, passSheet, menu, backBtn)
    OPERATIONS(EventBaseFactoryUI, OnClickHidePopUpCardPanel)

    Ref<Object> passPanelBtn;
    Ref<EventSheet> passSheet; ///< all prizes

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float dt) override;
    void Close() override;
    bool BackKey() override;
    void OnCloseEnd() override;

    // What its parts ask
    Found<DataObject::EventTypeFactoryData> Record() const; ///< none when the event is over, or out of reach
    const CSVData::EventFactoryConstantData& Constants() const;
    FactoryProduction Production() const { return FactoryProduction(uiEventId); }
    FactoryStage& Stage() const;
    const BigInteger& EventMoney() const;
    BigInteger GetSlotUpgradeNeedPoint(int slotIdx) const;
    bool IsVip() const; ///< once the package of the event is not on offer
    bool IsFeverOn() const;
    bool IsTutorialOn() const;

    // What they do
    void DoSlotLevelUp(int slotIdx);
    void AddFactoryProduct(int slotIdx);
    /// Answers what was paid: nothing when the event is over.
    BigInteger SellFactoryProduct(bool isAuto, BigInteger value, Vec3 startPosition, float bonus);
    void GetPopEventPrice(const BigInteger& value); ///< pays a lump sum
    Ref<EventFactorySlot> SetCheerUpSlot();         ///< none when all are busy
    void ShowPopUpCardPanel(Event_Factory_PopUp_Type type, int slotIdx = 0);
    void HidePopUpCardPanel();
    EventFactorySlot& Slot(int slotIdx) const { return *factorySlots.at(size_t(slotIdx)); }
    EventFactoryRail& Rail() const;
    FactoryBoosts& Boosts() const;
    EventFactoryTutorialPanel& Tutorial() const;

protected:
    void _UpdateEventMaterialInfo() override;

private:
    void onPause(bool isPaused) override;
    void _ShowStage(bool isFirst);
    void _SetFactorySlots(bool isFirst);
    void _CheckOfflineReward();
    void _ShowMenu(bool isShown);
    void _Pay(const BigInteger& value);
    void _FlyMoney(const BigInteger& value, Vec3 startPosition) const;
    void OnClickHidePopUpCardPanel();

    Ref<EventStage> stageView;
    Ref<CanvasGroup> factorySlotPanel;
    std::vector<Ref<EventFactorySlot>> factorySlots;
    Ref<EventFactoryRail> factoryRail;
    Ref<FactoryBoosts> boosts;
    Ref<Object> popUpCardPanel, menu, backBtn;
    std::vector<Ref<FactoryCard>> subPopObjs;
    Ref<EventFactoryTutorialPanel> tutorialPanel;

    Ref<Object> _shownStage; ///< is made anew whenever the screen is shown
    Ref<FactoryCard> _openCard;
};
