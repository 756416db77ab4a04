#pragma once

#include "game/ui/effects/BaseWorldPositionUI.h"

class TravelStatusUI_Open;
namespace Message {
struct TravelObjectAppear;
struct TravelOpenUIActive;
} // namespace Message

/// A marker over each open area, and a badge with its price over the next one.
class TravelStatusUI : public BaseWorldPositionUI {
public:
    FIELDS(TravelStatusUI, _openUI)

    void Execute(float fElapsed) override;

private:
    void _Init() override;
    void _InitEvent() override;
    void _Remove() override {} ///< the pool ends with it
    void _RemoveEvent() override { _messages.StopListening(); }

    void _Mark(int areaId);
    void _FindNextToOpen();
    void _OnTravelObjectAppear(const Message::TravelObjectAppear& appeared);
    void _OnTravelOpenUIActive(const Message::TravelOpenUIActive& wish);

    Ref<TravelStatusUI_Open> _openUI;
    std::vector<int> _marked;
    bool _bAllOpenState = false;
};
