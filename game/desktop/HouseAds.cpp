/*
 * Answers the game's ad calls with postcards of its own. Consent rests on the terms and on the
 * answer kept under personalAds: updateConsent() finds out whether that answer is needed,
 * askConsent() brings up the screens for what is lacking, and consent() sums both up. load() hands
 * out a Postcard, whose show() opens a HouseAd, and makeBanner() hands out a Greeting. Whether a
 * call succeeds is decided by answers().
 */
#include "game/desktop/HouseAds.h"

#include "engine/store/Store.h"
#include "engine/template/Template.h"
#include "game/desktop/Answers.h"
#include "game/desktop/DeviceQuestion.h"
#include "game/desktop/HouseAd.h"
#include "game/framework/localization/Localization.h"
#include "game/platform/NativeManager.h"
#include "game/platform/ServiceLog.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

static constexpr const char* personalAds = "personalAds"; ///< what the player has answered

static bool knowsTerms() { return LocalUserInfo::Instance()->isTerms(); }
// Only the presence of the key counts, so a stored "no" is an answer too.
bool HouseAds::lacksAnswer() const { return mustAsk_ && !settings().has(personalAds); }

void HouseAds::answerInAdvance() { settings().set(personalAds, true); }

void HouseAds::updateConsent(bool isTestDevice, Callback<void(ConsentState)> answered) {
    // Set before the answer is given, so consent() and mustOfferChange() go by it even when the
    // answer is Unknown.
    mustAsk_ = isTestDevice || NativeManager::CheckGDPRUser();
    answers().give(ServiceCall::consent, [this, answered](bool good) {
        bool isSettled = knowsTerms() && !lacksAnswer();
        answered(!good ? ConsentState::Unknown : isSettled ? ConsentState::Settled : ConsentState::ToBeAsked);
    });
}

static void show(E_UIType screen, Callback<void()> closed) {
    UIManager::Instance().Show({.uiType = screen, .callBackCloseEnd = [closed](UIBase&) { closed(); }});
}

static void askPersonal(Callback<void()> answered) {
    const Localization& texts = Localization::Instance();
    DeviceQuestion::Ask({.icon = Asset<Sprite>::find("lobby/Icn_AdsCoin"),
                         .title = texts.GetLocalText("local_ad_consent_title"),
                         .desc = texts.GetLocalText("local_ad_consent_desc"),
                         .yes = texts.GetLocalText("local_ad_consent_yes"),
                         .no = texts.GetLocalText("local_ad_consent_no")},
                        [answered](bool isAllowed) {
                            settings().set(personalAds, isAllowed);
                            answered();
                        });
}

void HouseAds::askConsent(Callback<void()> answered) {
    // The terms come first. After them askConsent() is entered again only if an answer is lacking;
    // otherwise it would reach the last branch and ask a player who has already answered.
    if (!knowsTerms())
        show(E_UIType::TermsPopupUI, [this, answered] { lacksAnswer() ? askConsent(answered) : answered(); });
    else if (lacksAnswer())
        show(E_UIType::InductionIDFAPopupUI, [answered] { askPersonal(answered); });
    else
        askPersonal(answered); // the player wants to change the answer
}

AdConsent HouseAds::consent() const {
    // Without a stored answer, ads count as personal only where nobody has to be asked. With
    // mustAsk_ true and no answer, both fields are false.
    return {.ads = knowsTerms() && !lacksAnswer(), .personal = settings().flag(personalAds, !mustAsk_)};
}

void HouseAds::tellPartners(const AdConsent& consent) {
    writeServiceLog(consent.personal ? "ads may be personal" : "ads may not be personal");
}

void HouseAds::start(Callback<void()> started) {
    answers().give(ServiceCall::adStart, [started](bool good) {
        if (good) started();
    });
}

namespace {

class Postcard : public LoadedAd {
public:
    explicit Postcard(AdKind kind)
        : kind_(kind) {}
    void show(AdEvents events) override {
        // Takes copies of the kind and the events instead of this, so the answer does not need the
        // Postcard to be still there.
        answers().give(ServiceCall::adShow, [kind = kind_, events](bool good) {
            if (!good) return events.failed();
            Asset<Template>::find("house-ad")->make<HouseAd>().Show(kind, events);
        });
    }

private:
    AdKind kind_;
};

/// The edge of a postcard.
class Greeting : public BannerView {
public:
    ~Greeting() override {
        if (strip_) strip_->destroy();
    }
    void load(Callback<void()> loaded) override {
        answers().give(ServiceCall::banner, [loaded](bool good) {
            if (good) loaded();
        });
    }
    void show(bool shown) override {
        // The strip is made when it is first shown, so hiding a banner that never appeared does
        // nothing.
        if (shown && !strip_) strip_ = &Asset<Template>::find("postcard-banner")->make();
        if (!strip_) return;
        strip_->get<Canvas>()->setMatchHeight(UIManager::Instance().uiCanvas->matchHeight());
        strip_->setShown(shown);
    }

private:
    Ref<Object> strip_;
};

} // namespace

void HouseAds::load(AdKind kind, const std::string&, Callback<void(std::shared_ptr<LoadedAd>)> answered) {
    answers().give(ServiceCall::adLoad,
                   [kind, answered](bool good) { answered(good ? std::make_shared<Postcard>(kind) : nullptr); });
}

std::unique_ptr<BannerView> HouseAds::makeBanner(const std::string&) { return std::make_unique<Greeting>(); }
