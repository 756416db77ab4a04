/*
 * Declares the fishing screen: FIELDS lists its assets and widgets, while members such as _gauge
 * and _touchCount hold the state of the running play.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/minigames/FishingGauge.h"
#include "game/minigames/screens/MiniGameBaseUI.h"

class CoinTrack;
class MiniGameActor;
class MiniGameFishSpot;

/// Three casts at the pond: a tap stops the marker, and the nearer the middle of the zones the better.
class MiniGameFishUI : public MiniGameBaseUI {
public:
    FIELDS(MiniGameFishUI, fishLodObj, fishObj, track, gaugeBarMoveTime, touchResultTxt, gaugeBarAreaRectTr,
           fishGaugeBarRectTr, fishGaugeTriRectTr, casts)
    OPERATIONS(MiniGameFishUI, OnClickBtnHit)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void Execute(float dt) override;
    Routine OnClickBtnHit();

private:
    void _InfoInit() override;
    // Nothing is left to start here, as _InfoInit already makes the first cast.
    void _StartPlay() override {}
    void _OnResultShown() override;
    void _Cast();
    void _ShowMarker();
    void _Leap(int grade);
    void _SwingRod(Vec3 from, Vec3 to);
    void _Finish();

    Asset<Template> fishLodObj, fishObj;
    Ref<CoinTrack> track;
    float gaugeBarMoveTime = 0.3f;
    Ref<LocalFont> touchResultTxt;
    // Zone i lies between entries i and i + 1 of _gauge.bounds.
    std::vector<Ref<Object>> gaugeBarAreaRectTr;
    Ref<Object> fishGaugeBarRectTr, fishGaugeTriRectTr;
    // One icon for each cast, so the size of this list also sets how many casts a play has.
    std::vector<Ref<Image>> casts;

    FishingGauge _gauge;
    int _touchCount = 0, _fishScore = 0;
    Ref<MiniGameActor> _miniGamePlayer;
    Ref<Object> _fishLodObj;
    Ref<MiniGameFishSpot> _fishSpot;
};
