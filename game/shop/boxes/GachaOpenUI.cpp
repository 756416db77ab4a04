/*
 * Shows what an opened box gave and offers the same purchase again. OnOpenStart keeps a copy of
 * the opening data, starts BoxOpening with the prizes and works out the price of another go, which
 * decides whether the button is there. A tap on it leads through the checks of price and server to
 * BuyItem of the same shop entry.
 */
#include "game/shop/boxes/GachaOpenUI.h"

#include "engine/ui/CanvasGroup.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/Price.h"
#include "game/shop/ShopBase.h"
#include "game/shop/boxes/BoxOpening.h"
#include "game/shop/boxes/GachaRewardSlot.h"
#include "game/shop/rows/Shop_Item.h"
#include "game/shop/screens/ShopPriceButton.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIParam.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

#include <array>

COMPONENT(GachaOpenUI)

static std::vector<GachaRewardSlot::Prize> prizesOf(const UI::UIParamGachaOpenData& opened) {
    std::vector<GachaRewardSlot::Prize> prizes;
    for (const auto& reward : opened.eventRewardInfoList)
        prizes.push_back(GachaRewardSlot::PrizeOf(opened.eventId, reward));
    for (const UI::RandomItemData& drawn : opened.rewardItemList)
        if (drawn.count != 0) {
            prizes.push_back(GachaRewardSlot::PrizeOf(drawn.rewardType, drawn.id, drawn.count));
            // Set afterwards, because PrizeOf isn't told of the gold that was given instead.
            prizes.back().refundGold = drawn.goldInstead;
        }
    return prizes;
}

/// The boxes of the shop come in pairs of a kind, but for the last. What is drawn elsewhere has the first tag.
static const char* categoryOf(const UI::UIParamGachaOpenData& opened) {
    constexpr std::array pairs{"local_shop_box_finds", "local_accessory", "local_deco_tab_objects",
                               "local_deco_recipe"};
    if (opened.rewardItemList.empty()) return pairs.front();
    // Whole division pairs the types: 2 and 3 both give index 1, the accessories, while 8 gives 4,
    // which is past the end and gets the last tag.
    const size_t pair = size_t(opened.shopBoxTypeId / 2);
    return pair < pairs.size() ? pairs[pair] : "local_shop_recommend";
}

void GachaOpenUI::OnOpenStart(const UI::UIParam& param) {
    const auto& opened = _gachaOpenData = *param.as<UI::UIParamGachaOpenData>();
    // OnCloseStart shows the event screen again under the same condition; the two have to stay a
    // pair.
    if (opened.isFromMainEvent) UIManager::Instance().HideUI(E_UIType::EventUI, true);
    UIBase::OnOpenStart(param);
    auto box =
        Asset<Template>::find(opened.isFromMainEvent ? "doctor-bag" : "box_" + std::to_string(opened.shopBoxTypeId));
    opening->Play(box ? box : Asset<Template>::find("box_1"), prizesOf(opened));
    categoryTagTxt->show(categoryOf(opened));

    // The last keys may have gone into this heap.
    if (auto row = dynamic_cast<const Shop_Item*>(opened.shopBase.get()); row && !row->IsSoldByTheHeap())
        _gachaOpenData.multiCount = 1;
    // Comes after the count may have dropped to 1, as price, button and repeated purchase share
    // it. Without a shop entry the price is empty and the button stays hidden.
    _again = opened.shopBase ? ShopPriceButton::PriceOf(*opened.shopBase, opened.multiCount) : Price();
    regachaBtnObj->setShown(_again.takesMoney() || _again.takesItems());
    if (regachaBtnObj->shown()) regachaBtn->show(*opened.shopBase, opened.multiCount);
    // Sets the state of the button at once, not only with the next frame.
    onFrame();
}

/// A thumb that goes on tapping spends keys, but no money.
void GachaOpenUI::onFrame() {
    regachaBtnObj->get<CanvasGroup>()->setInteractable(!_again.takesMoney() || opening->HasBurst());
}

void GachaOpenUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    if (_gachaOpenData.isFromMainEvent) UIManager::Instance().ShowUI(E_UIType::EventUI);
}

/// The shop behind it carries the purchase out, which opens this anew.
Routine GachaOpenUI::OnClickBuyItem() {
    // A pointer of its own keeps the entry alive across the wait for the server.
    const std::shared_ptr<ShopBase> box = _gachaOpenData.shopBase;
    if (!box) co_return;
    // Asked before the server, so that a player who can't pay is told without a wait.
    if (!canPayOrTell(ShopPriceButton::PriceOf(*box, _gachaOpenData.multiCount))) co_return;
    if (!co_await serverAnswers()) co_return;
    // BuyItem takes no count, so it has to be set on the entry first.
    box->MultiCount = _gachaOpenData.multiCount;
    box->BuyItem();
}
