/*
 * Fills the news window as it opens and rebuilds parts of it while it stands open. Opening notes
 * the game version, then makes a widget for each new package that can be bought and a bar for each
 * banner. Both kinds are kept in lists, which are emptied before they are filled again, so
 * reopening leaves no doubles. A purchase leads back into the package list, and a finished cross
 * promotion into the words on its bar. Closing ends with a call to Greetings.
 */
#include "game/lobby/banners/BannerUI.h"

#include "engine/device/Device.h"
#include "engine/store/Store.h"
#include "engine/ui/Toggle.h"
#include "game/Version.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/Greetings.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/banners/BannerInfoBar.h"
#include "game/lobby/banners/BannerManager.h"
#include "game/net/ServerInfo.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/ShopItemBase.h"
#include "game/shop/screens/ShopUI_CostumeDisplay.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/params/WorldIconInfo.h"

COMPONENT(BannerUI)

void BannerUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto asked = param.as<UI::UIParamInt>();
    // A parameter of another kind hides the check just as a number other than 0 does.
    oneDayCheckObj->setShown(asked && asked->value == 0);
    settings().set(BannerManager::bannerCheckVersion, std::string(gameVersion));
    MessageSender::Instance().RemoveWorldIconSlot(WorldIcon::E_IconType::BannerNotice, nullptr);
    // The version is stored and the world icon removed before this way out, so both are done even
    // when there is no news to show.
    if (!BannerManager::Instance().IsBannerInfoExist()) return Close();
    costmeDisPlay->Init();
    _SetNewPackageList();
    _SetBanner();
    SetCrossPromotionBar();
    oneDayCheckToggle->setOn(LocalUserInfo::Instance()->User.isBannerOneDayCheckToggleOn);
}

void BannerUI::OnCloseEnd() {
    UIManager& screens = UIManager::Instance();
    screens.menuUI->SetBannerBtnOpen();
    UIBase::OnCloseEnd();
    // Called last, after the base class has finished closing this window.
    Greetings::ShowFirstOpenUI();
}

void BannerUI::_SetNewPackageList() {
    for (const Ref<ShopItemBase>& package : std::exchange(_newShopItemBases, {})) package->object().destroy();
    const ShopManager& shop = *ShopManager::Instance();
    for (const std::shared_ptr<ShopBase>& package : shop.GetShopPackageList()) {
        const CSVData::ShopData& row = *package->shopData;
        // Both conditions must hold. As BuyComplete runs this method again, a package that can no
        // longer be bought drops out after the purchase.
        if (!shop.IsNewPackage(row.id) || !LocalUserInfo::Instance()->IsCanPackageBuy(row.id, row.etc_value)) continue;
        Ref<Object> widget = row.GetPackagePrefab();
        widget->setParent(newPackagePanelObj, Object::Pose::KeepLocal);
        widget->show();
        _newShopItemBases.push_back(widget->get<ShopItemBase>());
        _newShopItemBases.back()->InfoInit(package, {this, &BannerUI::BuyComplete});
    }
    // Exactly one of the two is shown: the panel, or the waiting text when no package got in.
    newPackagePanelObj->setShown(!_newShopItemBases.empty());
    waitNewTextObj->setShown(_newShopItemBases.empty());
}

/// The makers' other games stand after the first two banners.
void BannerUI::_SetBanner() {
    constexpr int promotionPlace = 3;
    // The old bars have to go at once, because places among the siblings are counted below.
    for (const Ref<Object>& bar : std::exchange(_infoBarList, {})) bar->destroyNow();
    for (const DataObject::BannerData& banner : BannerManager::Instance().GetBannerData()) {
        Object& bar = originInfoBar->object().copy(originInfoBar->object().parent());
        bar.show();
        bar.get<BannerInfoBar>()->Init(banner);
        _infoBarList.push_back(&bar);
    }
    // Both bars first go to the end of the row, so that their former places do not shift the
    // count. Then each is put at 3: the second one pushes the first to 4, and the Gloam bar ends
    // up ahead of the other.
    for (Ref<Object> bar : {promotionBarRectTr, promotionGloamBarRectTr}) bar->moveToFront();
    for (Ref<Object> bar : {promotionBarRectTr, promotionGloamBarRectTr}) bar->setSiblingIndex(promotionPlace);
    BannerManager::Instance().MarkAllAsSeen();
}

// Also handed to DoCrossPromotionEvent as its callback, so the text is chosen anew from the
// claimed flag.
void BannerUI::SetCrossPromotionBar() {
    bool isClaimed = LocalUserInfo::Instance()->User.isEndGetFernhollow2Reward;
    promotionDescTxt->show(isClaimed ? "local_cross_event_banner_reward_after" : "local_cross_event_one_chance");
}

void BannerUI::OnToggleCheckOneDayShow(bool isOn) {
    LocalUserInfo::Instance()->User.isBannerOneDayCheckToggleOn = isOn;
    LocalUserInfo::Instance()->SaveLocalUserData();
}

void BannerUI::OnClickCrossPromotionBar() {
    GamePlayManager::Instance()->DoCrossPromotionEvent({this, &BannerUI::SetCrossPromotionBar});
}

void BannerUI::OnClickCrossPromotionBarGloam() { device().open(ServerInfo::Instance().gloamLink); }
void BannerUI::OnClickReadNotice() { UIManager::Instance().Show(E_UIType::UpdateNoticePopupUI); }
