/*
 * Runs the page that the season screens share. OnOpenStart finds the season of the event, loads
 * its pictures and fills the packages, missions and shop; SetTapItem then draws whichever tab is
 * on. Execute turns the packages and closes the screen when the shop ends. Without a season
 * nothing is filled, and the first Execute closes the screen.
 */
#include "game/events/seasons/screens/TokenUI.h"

#include "game/data/tables/EventSeasonData.h"
#include "game/data/tables/ShopData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventWords.h"
#include "game/events/seasons/TokenShop.h"
#include "game/events/seasons/screens/InifinityScrollRect.h"
#include "game/events/seasons/screens/TokenRewardShopUI_Slot.h"
#include "game/framework/ResourceManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"

void TokenUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto event = _Event();
    _season = event ? Events::tables().GetEventSeasonData(event->id) : nullptr;
    if (!_season) return;
    keep(hideLobby());
    keep(hideTopBar());
    Listen(eMESSAGE_CODE::UpdateToken, &TokenUI::_OnTokenChange);
    currTokenSprite = ResourceManager::LoadSpriteFromAtlas(event->icon_path, event->icon_name);
    tokenItemImg->setSprite(currTokenSprite);
    tokenEventImg->setSprite(ResourceManager::LoadSpriteFromAtlas(_season->banner_atlas, _season->banner_name));
    titleTxt->show(event->local_event_name);
    InitBannerSlot();
    InitMissionSlot();
    InitShopSlot();
    // SetTapItem reads the tab from the toggles, so one has to be on before it.
    tabs[Missions]->setOn(true);
    SetTapItem();
}

void TokenUI::Show() {
    UIBase::Show();
    if (!_season) return;
    InitBannerSlot(); // one may have been bought
    SetTapItem();
}

void TokenUI::Execute(float elapsed) {
    if (!_season || _season->shop_end_dateTime <= Events::now()) return Close();
    if (bannerScroll->object().active()) bannerScroll->Execute(elapsed);
}

void TokenUI::OnTabChanged(bool isOn) {
    if (!_season) return;
    // Building the list anew also sends it back to its top, which a mere redraw must not do.
    if (isOn) InitShopSlot();
    SetTapItem();
}

void TokenUI::SetTapItem() {
    // If none of three toggles is on, the search ends at 3, which is no tab, and both lists stay
    // hidden.
    tapCategory = int(std::ranges::find_if(tabs, [](auto& tab) { return tab->isOn(); }) - tabs.begin());
    missionScroll->object().setShown(tapCategory == Missions && !_IsOver());
    missionEndObj->setShown(tapCategory == Missions && _IsOver());
    shopScroll->object().setShown(tapCategory == Shop);
    missionScroll->refresh();
    _OnTokenChange();

    LocalFont::Countdown countdown{.style = TimeStyle::ThreeUnits, .key = "local_event_remain_time"};
    if (tapCategory == Shop) return remainTimeText->countDownTo(_season->shop_end_dateTime, countdown);
    if (_season->event_end_dateTime <= Events::now()) return remainTimeText->show("local_event_end_popup_ui_title");
    // When the time runs out this method runs again, swaps the missions for the end notice and
    // stops at the line above. The shop's countdown needs no such call, as Execute closes the
    // screen at its end.
    countdown.ended = {this, &TokenUI::SetTapItem};
    remainTimeText->countDownTo(_season->event_end_dateTime, countdown);
}

bool TokenUI::_IsOver() const { return _season->event_end_dateTime <= Events::now(); }

void TokenUI::_OnTokenChange() {
    tokenTxt->showPhrase(Phrase::count(MoneyDataController::Instance()->GetToken()));
    // The rows are filled again so that each buy button is tested against the new count.
    shopScroll->refresh();
}

void TokenUI::InitShopSlot() {
    auto offers = TokenShop::offersOf(_season->event_id);
    // The callback keeps a copy of `offers`, since rows are filled long after this method has
    // returned.
    shopScroll->show(int(offers.size()), {this, [this, offers](Object& row, int index) {
                                              row.get<TokenRewardShopUI_Slot>()->Init(*offers[size_t(index)], *this);
                                          }});
    shopScroll->goTo(0, true);
}

void TokenUI::InitBannerSlot() {
    std::vector<Found<CSVData::ShopData>> packages;
    for (int id : _season->package_id)
        if (auto package = Events::tables().GetShopData(id);
            package && LocalUserInfo::Instance()->IsCanPackageBuy(id, package->etc_value))
            packages.push_back(package);
    // One empty entry keeps a page in the carousel that says nothing is on offer.
    if (packages.empty()) packages.emplace_back();
    naviDotSystem->InitNaviDat(int(packages.size()));
    // A single page does not turn and needs no dots.
    naviDotSystem->object().setShown(packages.size() > 1);
    bannerScroll->InitSlot(packages, *bannerOrigin, naviDotSystem);
}
