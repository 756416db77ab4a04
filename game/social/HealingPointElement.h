#pragma once

#include "game/state/records/PlayRecords.h"

#include <memory>

ENUM(HealingPointCooltimeState, Tall, Grande, Venti)

/// A plant on the player's island, which grows healing points.
class HealingPointElement : public std::enable_shared_from_this<HealingPointElement> {
public:
    explicit HealingPointElement(const DataObject::LocalHealingPointObjectData& record)
        : localObjectData(record) {}
    virtual ~HealingPointElement() = default;

    DataObject::LocalHealingPointObjectData localObjectData; ///< as it was last saved

    /// Plants it, unless it stands already.
    virtual void Init();
    void Execute();
    virtual void UpdateHealingPointState(HealingPointState state);

    int Id() const { return localObjectData.objectId; }
    bool IsGrowing() const { return localObjectData.currentState == HealingPointState::InProduction; }
    bool IsRipe() const { return localObjectData.currentState == HealingPointState::Complete; }
    double GetRemainTime() const;
    HealingPointCooltimeState GetHealingPointCooltimeState() const; ///< how tall it stands while it grows

    // What a harvest brings
    static int NormalProductionPoint();
    static int HelpProducePoint();

protected:
    /// Lets all who show this plant look at it anew.
    virtual void Tell();

private:
    HealingPointCooltimeState _toldStage{};
};

/// A copy of a friend's plant: it ripens, but nothing of it is saved.
class HealingPointElement_Friend : public HealingPointElement {
public:
    using HealingPointElement::HealingPointElement;

    void Init() override { Tell(); }
    void UpdateHealingPointState(HealingPointState state) override;

protected:
    void Tell() override;
};
