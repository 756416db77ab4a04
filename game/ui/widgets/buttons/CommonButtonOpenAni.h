#pragma once

#include "engine/motion/Motion.h"
#include "game/data/Enumerations.h"
#include "game/framework/localization/LocalFont.h"

/// Presents a button that is new, once on a device: its icon pops up in a turning glow, and a caption slides out beside
/// it. `new-button-show` of the kit.
class CommonButtonOpenAni : public Component {
public:
    FIELDS(CommonButtonOpenAni, localCheckUItype, targetImageRectTr, backAniImg, backText, offSetX, backTextBg,
           startFadeInTime, targetShowEase, targetShowTime, targetIdleEase, targetOneIdleTime, targetIdleCount,
           targetIdleScaleRate, backAniEase, oneRotationTime, rotationCount, backTextShowEase, textShowTime,
           textHideDelayTime, backTextHideEase, backTextHideTime)
    OPERATIONS(CommonButtonOpenAni, DoOpenAni)

    void Init(const std::string& localKey) { backText->show(localKey); }
    bool IsCanOpenAni() const;
    void DoOpenAni();
    float CaptionSeconds() const { return textShowTime + textHideDelayTime + backTextHideTime; }

protected:
    void onCreate() override;

private:
    std::string _SeenKey() const;
    void _PopIcon();
    void _SlideCaption();
    void _End();

    E_UIType localCheckUItype{}; ///< its screen; with the name of the icon it tells one from another
    float startFadeInTime = 0.2f;

    OptionalRef<Object> targetImageRectTr; ///< the icon
    Ease targetShowEase = Ease::OutBack, targetIdleEase = Ease::InOutBack;
    float targetShowTime = 1, targetOneIdleTime = 1, targetIdleScaleRate = 0.9f;
    int targetIdleCount = 5;

    Ref<Object> backAniImg; ///< the glow
    Ease backAniEase = Ease::Linear;
    float oneRotationTime = 2.5f;
    int rotationCount = 3;

    Ref<LocalFont> backText;
    Ref<Object> backTextBg;
    float offSetX = 100; ///< what that is wider than the text
    Ease backTextShowEase = Ease::InCirc, backTextHideEase = Ease::OutCirc;
    float textShowTime = 1.5f, textHideDelayTime = 4.5f, backTextHideTime = 0.5f;

    bool _doAni = false;
};
