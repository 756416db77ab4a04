#pragma once

#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"

class EventBaseFactoryUI;

/// What happens now and then: somebody gets tired, a lucky bag lies about, and the bell can be rung for a fever.
class FactoryBoosts : public Component {
public:
    FIELDS(FactoryBoosts, luckyEventBtn, feverReadyObj, feverGauge, feverIngTimeTxt, feverOnMark)
    OPERATIONS(FactoryBoosts, OnClickShowLuckEventPop, OnClickShowFeverEventPop)

    void Init(EventBaseFactoryUI& ui) { _ui = &ui; }
    void Show(); ///< as the record has it
    void ShowOnStage();
    void Execute(float dt);

    void HideLuckyEventBtn(); ///< until the next one
    void StartFeverEvent();

private:
    void _CheckHelp();
    void _CheckLuckyBag();
    void _CheckFever(float dt);
    void _EndFeverEvent();
    void _ShowFever();
    bool _IsFeverReady() const;
    void OnClickShowLuckEventPop();
    void OnClickShowFeverEventPop();

    Ref<Object> luckyEventBtn, feverReadyObj, feverOnMark;
    Ref<Slider> feverGauge;
    Ref<LocalFont> feverIngTimeTxt;

    Ref<EventBaseFactoryUI> _ui;
};
