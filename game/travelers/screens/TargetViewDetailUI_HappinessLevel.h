#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"

namespace Pebblestone::Actor {
class BaseActor;
}

/// The name of the traveler, and how far it is from its next level.
class TargetViewDetailUI_HappinessLevel : public Component {
public:
    FIELDS(TargetViewDetailUI_HappinessLevel, nameText, levelObj, levelText, happinessPointText, happinessAddPointText,
           happinessFill, happinessIcon, letterButton)

    void Init(Pebblestone::Actor::BaseActor& traveler);
    void HappinessInfoUpdate(bool isAni);
    /// Gifts add up in one number until that has faded.
    void HappinessAddPointTween(int giftPoint);
    /// The letter of a new level flies to the profile, and for a moment a button leads there.
    void OpenLetterOfMindIcon();

private:
    enum class AniState { Start, Aning, End };
    void onDisable() override { letterButton->object().hide(); }
    void _EndAddPoint();
    void _OfferLetter();

    Ref<LocalFont> nameText, levelText, happinessPointText;
    Ref<Object> levelObj;
    Ref<Text> happinessAddPointText;
    Ref<Slider> happinessFill;
    Ref<Image> happinessIcon;
    Ref<CanvasGroup> letterButton;

    Ref<Pebblestone::Actor::BaseActor> _baseActor;
    Motion _letterButtonSequence, _addPointSequence, _addPointSliderSequence;
    int _addPoint = 0;
    AniState _aniState = AniState::End;
};
