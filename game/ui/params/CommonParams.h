#pragma once

#include "engine/content/Asset.h"
#include "engine/math/Color.h"
#include "engine/render/Sprite.h"
#include "game/Engine.h"
#include "game/data/RewardInfo.h"
#include "game/framework/localization/Phrase.h"

class LandmarkElement;
namespace DataObject {
struct CloudDataHelper;
}
/// How the confirm button of a popup is labelled: a text, or a price.
ENUM(CommonPopupType, Normal, Money)
/// The buttons of a popup. Of two, the first type has a cancel text of its own; the second takes both.
ENUM(CommonPopupButtonType, NoButton, OneButton, TwoButtonType1, TwoButtonType2)

namespace UI {

/// CommonPopUpUI, PlatformLoginPopUpUI
struct UIParamCommonData {
    Phrase titleStr, descStr;
    CommonPopupButtonType buttonType = CommonPopupButtonType::NoButton;
    Phrase confirmStr; ///< a price, or what is done where the title doesn't say it
    Phrase cancelStr = "local_common_cancel";
    Callback<void()> onConfirmAction, onCancelAction;
    CommonPopupType commonPopupType = CommonPopupType::Normal;
    DefsValue::E_MoneyType moneyType = DefsValue::E_MoneyType::Gold;
    bool isLoss = false;     ///< it takes something away for good
    bool isOnceOpen = false; ///< blocks, and CommonPopupUI::isOnce tells that it is seen
    bool isBlocking = false; ///< stays until it is answered; no other popup takes its place
    Asset<Sprite> titleIconSprite = Asset<Sprite>::find("CharacterIcon/fox");
};

/// SystemMessageUI
struct SystemMessageUIData {
    Phrase context;
    Callback<void()> closeAction;
};

/// LoadingUI, ShopLoadingUI
struct UIParamLoading {
    Color loadingBgColor;
};

/// GuidePopUpUI
struct UIParamGuideData {
    int guideId = -1;
    bool isAd = false, isList = false; ///< for the time of an ad, or to leaf through
    int tutorialStep = -1, tutorialMaxStep = -1;
    Callback<void()> endCallBack;
    bool isTutorial() const { return tutorialMaxStep > 0; }
};

/// What all kinds of CommonResultUI show: what was built, invited or levelled.
struct UIParamCommonBaseResultData {
    TargetViewTargetType targetType{};
    Ref<Object> targetTr;
    Vec3 targetOffset;
    Phrase description;
    std::vector<DefsValue::RewardInfo> rewardList;
};

struct UIParamCommonResultData : UIParamCommonBaseResultData {
    Asset<Sprite> icon;
    Phrase name;
    std::vector<Phrase> hashTagList;
};

struct UIParamCommonResultLandmarkLevelUp : UIParamCommonBaseResultData {
    std::shared_ptr<LandmarkElement> LandMarkElement;
    bool isLevelUp = false; ///< else it was just built
};

enum class SelectedSave { Server, Device };
/// LoadServerDataPopupUI
struct UIParamServerData {
    std::shared_ptr<DataObject::CloudDataHelper> cloudData;
    Callback<void(SelectedSave)> onSelect;
};

/// SocialLoadingUI
struct UIParamSocialLoading {
    int userIdx = 0;
    std::string userName;
};

} // namespace UI
