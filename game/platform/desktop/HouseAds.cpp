/*
 * Plays the part of an ad network: it settles consent, starts, and hands out postcards that show a
 * house ad. Each step except the consent popup and the banner asks answers() whether it succeeds,
 * so failures can be played too. The player's answer lives in the settings and outlasts the run,
 * while mustAsk_ is found anew by updateConsent, which should run before consent() is read.
 */
#include "game/platform/desktop/HouseAds.h"

#include "engine/store/Store.h"
#include "engine/template/Template.h"
#include "game/framework/localization/Localization.h"
#include "game/platform/NativeManager.h"
#include "game/platform/desktop/Answers.h"
#include "game/platform/desktop/HouseAd.h"
#include "game/platform/desktop/ServiceLog.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

static constexpr const char* personalAds = "personalAds"; ///< what the player has answered

void HouseAds::updateConsent(bool isTestDevice, Callback<void(ConsentState)> answered) {
    // Set before the answer is given, since the callback reads it.
    mustAsk_ = isTestDevice || NativeManager::CheckGDPRUser();
    answers().give(ServiceCall::consent, [this, answered](bool good) {
        bool isSettled = !mustAsk_ || settings().has(personalAds);
        // A failed call gives Unknown even if an answer is already stored.
        answered(!good ? ConsentState::Unknown : isSettled ? ConsentState::Settled : ConsentState::ToBeAsked);
    });
}

void HouseAds::askConsent(Callback<void()> answered) {
    // Makes the action for one button. The choice is stored before `answered` runs, so consent()
    // already reflects it there.
    auto take = [answered](bool allowed) {
        return Callback<void()>([answered, allowed] {
            settings().set(personalAds, allowed);
            answered();
        });
    };
    const Localization& texts = Localization::Instance();
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = texts.GetLocalText("local_ad_consent_title"),
                                                     .descStr = texts.GetLocalText("local_ad_consent_desc"),
                                                     .buttonType = CommonPopupButtonType::TwoButtonType2,
                                                     .confirmStr = texts.GetLocalText("local_ad_consent_yes"),
                                                     .cancelStr = texts.GetLocalText("local_ad_consent_no"),
                                                     .onConfirmAction = take(true),
                                                     .onCancelAction = take(false),
                                                     .isOnceOpen = true,
                                                     .titleIconSprite = Asset<Sprite>::find("lobby/mailboat")});
}

AdConsent HouseAds::consent() const {
    bool wasAsked = settings().has(personalAds);
    // A "no" still allows ads, only not personal ones. Must ask but not yet asked: neither. Asked
    // and refused: ads, not personal. No need to ask: both, unless a stored answer says otherwise.
    return {.ads = !mustAsk_ || wasAsked, .personal = wasAsked ? settings().flag(personalAds) : !mustAsk_};
}

void HouseAds::start(const AdConsent& consent, Callback<void()> started) {
    writeServiceLog(consent.personal ? "ads may be personal" : "ads may not be personal");
    answers().give(ServiceCall::adStart, [started](bool good) {
        // `started` is called on success alone.
        if (good) started();
    });
}

namespace {

class Postcard : public LoadedAd {
public:
    explicit Postcard(AdKind kind)
        : kind_(kind) {}
    void show(AdEvents events) override {
        // Takes copies rather than `this`, so the answer may come after the postcard is gone.
        answers().give(ServiceCall::adShow, [kind = kind_, events](bool good) {
            if (!good) return events.failed();
            Asset<Template>::find("house-ad")->make<HouseAd>().Show(kind, events);
        });
    }

private:
    AdKind kind_;
};

} // namespace

void HouseAds::load(AdKind kind, const std::string&, Callback<void(std::shared_ptr<LoadedAd>)> answered) {
    // A null ad tells the caller that loading failed.
    answers().give(ServiceCall::adLoad,
                   [kind, answered](bool good) { answered(good ? std::make_shared<Postcard>(kind) : nullptr); });
}

/// There are none of the house's own: the lobby has its own pictures for that place.
void HouseAds::loadBanner(const std::string&, Callback<void(bool)> answered) { answered(false); }
