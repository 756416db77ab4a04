/*
 * Opens the shared screens one by one with fixed contents. Texts are loaded in onCreate, and
 * onStart clears the start background and syncs the camera before a screen can be asked for. Most
 * operations only call the UIManager; those whose screen has to go again by itself start a routine
 * that closes it after some seconds.
 */
#include "tests/gallery/Screens.h"

#include "game/camera/CameraManager.h"
#include "game/framework/localization/Localization.h"
#include "game/shop/ShopManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/words/Asking.h"

COMPONENT(Screens)

static UIManager& screens() { return UIManager::Instance(); }

void Screens::onCreate() { Localization::Instance().Init(); }

void Screens::onStart() {
    screens().startBackground->hide();
    CameraManager::Instance()->SyncData();
}

void Screens::speak(int language) { Localization::Instance().ChangeLocalizationLanguage(language); }

void Screens::guestBook() { UIManager::Instance().Show(E_UIType::StoryBookUI, UI::UIParamString{"fox"}); }

// Hands message() on as the callback, so the toast comes from the popup's answer and not from this
// call.
void Screens::network() {
    screens().ShowNetworkErrorPop({this, [this] { message(); }});
}

void Screens::shop() {
    ShopManager::OpenNotEnoughCashShop(DefsValue::E_MoneyType::Ruby, E_UIType::MAX, E_UIType::MenuUI);
}

void Screens::price() {
    // Texts are given by key, numbers as a Phrase. The fields must be named in the order in which
    // the struct declares them, and those left out keep their defaults.
    screens().Show(E_UIType::CommonPopUpUI, UI::UIParamCommonData{.titleStr = "local_common_direct_go_shop",
                                                                  .descStr = "local_warning_connect_shop",
                                                                  .buttonType = CommonPopupButtonType::TwoButtonType1,
                                                                  .confirmStr = Phrase::count(12000),
                                                                  .commonPopupType = CommonPopupType::Money,
                                                                  .moneyType = DefsValue::E_MoneyType::Ruby});
}

void Screens::question() {
    screens().Show(E_UIType::CommonPopUpUI, UI::UIParamCommonData{.titleStr = "local_social_login_campaign_name",
                                                                  .descStr = "local_social_login_campaign_desc",
                                                                  .buttonType = CommonPopupButtonType::TwoButtonType2,
                                                                  .cancelStr = "local_game_exit_title"});
}

void Screens::notice() {
    screens().Show(E_UIType::CommonPopUpUI,
                   UI::UIParamCommonData{.titleStr = "local_reset_screen_title", .descStr = "local_reset_screen_desc"});
    // Nobody waits for this routine: notice() returns while the popup is still open.
    coCloseSoon(E_UIType::CommonPopUpUI, 3);
}

void Screens::message() { toast("local_network_unstable_desc"); }

void Screens::wait() {
    screens().ShowLoadingIndicator(true);
    coCloseSoon(E_UIType::LoadingUI, 3);
}

void Screens::decorate() {
    screens().Show(E_UIType::DecoLoadingUI, UI::UIParamDecoLoading{.enterDecoMode = true});
    coCloseSoon(E_UIType::DecoLoadingUI, 2);
}

// Closes by type, so whatever is open under that type when the time is up goes away.
Routine Screens::coCloseSoon(E_UIType screen, float seconds) {
    co_await engineSeconds(seconds);
    screens().Close(screen);
}

void Screens::powerUp() {
    // Two are asked for directly after each other, the first with an amount, the second with a
    // share of 0.05.
    screens().OpenPowerUP("Money_gold", "travelarea_local_name_1", Phrase::plain("+{0}", BigInteger(12400)), false);
    screens().OpenPowerUP("Money_heart", "travelarea_local_name_2", Phrase::plain("+{0}", Phrase::percent(0.05)),
                          false);
}

void Screens::night() {
    // Passed to the call below as its callback, so the black screen is taken away only when that
    // call reports back. It needs no capture, as screens() is a plain function.
    auto dawn = [] { screens().ShowBlackScreen(false, 0.6f, 0.5f, Ease::InSine); };
    screens().ShowBlackScreen(true, 0.6f, 0, Ease::OutSine, {this, dawn});
}

// Counts before it shows, so the first popup says 1. Its confirm button calls this method again,
// and after two confirmations the popup says 3.
void Screens::knock() {
    screens().Show(E_UIType::CommonPopUpUI, UI::UIParamCommonData{.titleStr = "popup",
                                                                  .descStr = Phrase::count(++_knocks),
                                                                  .buttonType = CommonPopupButtonType::TwoButtonType1,
                                                                  .confirmStr = Phrase::plain("+1"),
                                                                  .onConfirmAction = {this, &Screens::knock}});
}

void Screens::countDown() { screens().Show(E_UIType::NeglectModeUI); }
void Screens::lobby() {
    // Has to come before Show, so that the menu is made from this template.
    screens().UseTemplate(E_UIType::MenuUI, "screens-lobby");
    screens().Show(E_UIType::MenuUI);
}
