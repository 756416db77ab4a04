#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/screens/PayButton.h"

class CapsuleBox;
class EventCapsule;

/// A machine of sixteen capsules, each with a reward of its own. It is emptied one by one, or filled anew.
class EventBaseGachaPongUI : public EventBaseUI {
public:
    FIELDS(EventBaseGachaPongUI, capsuleBox, capsuleBtn, shuffleBtn, shuffleMark, shuffleTimeTxt, eventCharacterBtn,
           eventCharacterImg, eventCharacterMaterialCountTxt, eventCharacterBar, eventCharacterMark)
    OPERATIONS(EventBaseGachaPongUI, _OnClickDoGacha, OnClickLever, OnClickShowRefreshPanel)

    void OnOpenStart(const UI::UIParam& param) override;
    void SetStartButtons() override;
    void OnCloseStart(bool bForceHide) override;

protected:
    void _SetRefreshButton() override;
    int _RefreshRubies() const override;

private:
    Routine _OnClickDoGacha();
    void OnClickLever();
    Routine OnClickShowRefreshPanel();
    void OnClickGachaRateInfo(EventCapsule& capsule);

    Price _Fee() const;
    Price _ShufflePrice() const;

    // The capsules
    void _SetGachaCapsulePanel();
    void _TakeOutOpened();
    void _LoadLocalCapsulePos();
    void _SaveLocalCapsulePos() const;

    /// How many pieces of the letter are here.
    void _SetEventCharacterProgressRing();

    Ref<CapsuleBox> capsuleBox;
    Ref<PayButton> capsuleBtn, shuffleBtn;
    Ref<LocalFont> shuffleTimeTxt, eventCharacterMaterialCountTxt;
    Ref<Object> shuffleMark, eventCharacterBtn, eventCharacterMark;
    Ref<Image> eventCharacterImg;
    Ref<Slider> eventCharacterBar;
};
