#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/widgets/RewardIcon.h"

/// One letter of a traveler. Opening it the first time gives what is in it.
class LetterUI : public UIBase {
public:
    FIELDS(LetterUI, nameText, letterText, rewardNameText, stampImg, reward, normalObj, rewardObj)

    void OnOpenStart(const UI::UIParam& param) override;

private:
    Ref<LocalFont> nameText, letterText, rewardNameText;
    Ref<LocalFont> rewardObj; ///< of a letter that pays now
    Ref<Image> stampImg;
    Ref<RewardIcon> reward;
    Ref<Object> normalObj; ///< of one that was read before
};
