#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

class PayButton;

/// Something takes time, a run or a rest: an ad shortens it, rubies end it. `hurry-panel`, which closes when it is
/// over.
class ExploringPanel : public Component {
public:
    FIELDS(ExploringPanel, pictureImg, nameTxt, stateTxt, adsDescript, adBtn, adPause, adsRemainTime, payBtn)
    OPERATIONS(ExploringPanel, OnClickAdsReward, OnClickNormalReward, Close)

    struct Wait {
        Asset<Sprite> picture;
        Phrase name, adEffect;
        std::function<void(LocalFont&)> showState;
        std::function<int()> rubies; ///< that end it now; 0 once it is over
        std::function<void(bool isAd)> hurry;
        Callback<void()> closed;
    };
    void ShowPanel(Wait wait);

private:
    void onFrame() override;
    void refresh();
    Routine OnClickAdsReward();
    void OnClickNormalReward();
    void Close();

    Ref<Image> pictureImg;
    Ref<LocalFont> nameTxt, stateTxt, adsDescript, adsRemainTime;
    Ref<Object> adBtn, adPause;
    Ref<PayButton> payBtn;
    std::optional<Wait> _wait;
    int64_t _second = 0; ///< that is shown
};
