/*
 * Builds one object for each shop row it has a class for, keeps them by category, and answers what
 * can be bought, shown and opened. onCreate fills the lists once from the tables. Init then brings
 * in the player: it applies what owned packages give, listens for unlocks and starts the alarm.
 * Execute runs the ads and refreshes the alarm as time passes, until Release stops it. The lists
 * outlive Release, so _isReady is what tells whether the player's side may be used.
 */
#include "game/shop/ShopManager.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/framework/messages/EventMessages.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/framework/messages/TutorialMessages.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/DailyResetDataController.h"
#include "game/shop/InAppManager.h"
#include "game/shop/ShopBase.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/shop/rows/ShopAdsTicket.h"
#include "game/shop/rows/ShopBase_HeartBoosting.h"
#include "game/shop/rows/ShopCurrency.h"
#include "game/shop/rows/ShopMileage.h"
#include "game/shop/rows/ShopPackage.h"
#include "game/shop/rows/ShopSubscribe.h"
#include "game/shop/rows/Shop_Etc.h"
#include "game/shop/rows/Shop_Item.h"
#include "game/shop/rows/Shop_Randombox.h"
#include "game/shop/rows/Shop_Ticket.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

#include <algorithm>
#include <cmath>

COMPONENT(ShopManager)

static std::shared_ptr<ShopBase> makeShopRow(ShopCategoryType category) {
    switch (category) {
    case ShopCategoryType::Currency: return std::make_shared<ShopCurrency>();
    case ShopCategoryType::TimeTicket: return std::make_shared<Shop_Ticket>();
    case ShopCategoryType::HeartBoosting: return std::make_shared<ShopBase_HeartBoosting>();
    case ShopCategoryType::Subscribe: return std::make_shared<ShopSubscribe>();
    case ShopCategoryType::AdsTicket: return std::make_shared<ShopAdsTicket>();
    case ShopCategoryType::Etc: return std::make_shared<Shop_Etc>();
    case ShopCategoryType::RandomItemBox:
    case ShopCategoryType::RandomAccBox:
    case ShopCategoryType::RandomDecoBox:
    case ShopCategoryType::RandomRecipeBox:
    case ShopCategoryType::RandomSpecialItemBox: return std::make_shared<Shop_Randombox>();
    case ShopCategoryType::HappyMark:
    case ShopCategoryType::RainbowCoin: return std::make_shared<ShopMileage>();
    case ShopCategoryType::EventPackage:
    case ShopCategoryType::TravelerPackage:
    case ShopCategoryType::GrowthPackage:
    case ShopCategoryType::SpecialPackage:
    // GetShopPackageList gathers these same five categories, and _ApplyOwnedPackages casts its
    // items to ShopPackage unchecked. A category added there has to make a ShopPackage here.
    case ShopCategoryType::RecommendPackage: return std::make_shared<ShopPackage>();
    default: return nullptr;
    }
}

/// Rows keep nothing of the player's, so they are there for whoever asks before the world is built.
void ShopManager::onCreate() {
    GameController::onCreate();
    for (CSVData::ShopData* row : CSVDataManager::Instance().ShopData()) {
        std::shared_ptr<ShopBase> item = makeShopRow(row->category);
        // A category without a case above has no object, so its rows can't be found through the
        // lists.
        if (!item) continue;
        // Has to come before the test of adsItem below, since Init is what creates it.
        item->Init(row);
        _dicShopCatetory[row->category].push_back(item);
        if (item->adsItem) _adsItems.push_back(item->adsItem);
    }
}

void ShopManager::Init() {
    // Set first, because Execute returns at once without it.
    _isReady = true;
    _ApplyOwnedPackages();
    // Drops the listeners of an earlier Init, which would otherwise handle each message twice.
    _messages.StopListening();
    _ListenForUnlocks();
    for (auto code : {eMESSAGE_CODE::ShopNotificationUpdate, eMESSAGE_CODE::ShopItemChange})
        _messages.Listen(code, this, &ShopManager::_UpdateAlarm);
    // Execute compares whole seconds with this time, so the call below mostly runs just the ads.
    // That is why the alarm is then updated by name.
    _priceTime = GameTimer::Instance().CurrentTime();
    Execute(0);
    _UpdateAlarm();
}

void ShopManager::Release() {
    // Turns Execute into a no-op and makes ProvideRestoreInApp refuse, while the rows stay for
    // lookups.
    _isReady = false;
    _messages.StopListening();
}

void ShopManager::Execute(float) {
    if (!_isReady) return;
    // The ads run on every call, ahead of the limit of once a second below.
    for (const auto& ad : _adsItems) ad->Execute();
    static const std::vector overLobby{E_UIType::TutorialUI, E_UIType::SystemMessageUI, E_UIType::DummyAdBannerUI};
    const double now = GameTimer::Instance().CurrentTime();
    // Going from 10.2 to 10.9 stays within one second and stops here, while 11.0 goes on. If the
    // screens are what stops it, _priceTime stays as it was, so the next call tries again without
    // waiting for a new second.
    if (std::floor(now) == std::floor(_priceTime) || !UIManager::Instance().IsExistActivatedUIExceptsParam(overLobby))
        return;
    _priceTime = now;
    _UpdateAlarm(); // offers end by themselves
}

/// One that is sold out only because its traveler came in another way has given nothing.
void ShopManager::_ApplyOwnedPackages() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Clears first, so that applying the packages again doesn't add to what an earlier call
    // applied.
    _RemoveShopPackageSkills();
    for (const auto& item : GetShopPackageList()) {
        const auto& package = static_cast<const ShopPackage&>(*item);
        // A package counts when it can't be bought any more and the player has a record of buying
        // it. Either test alone would let in the wrong ones.
        if (package.CanBeBought() || !player.GetPackageBuyItem(item->shopData->id, item->shopData->etc_value)) continue;
        for (const CSVData::ShopProductData* product : package.ShopProductList()) ApplyShopPackageData(*product);
    }
    // The flag is true already, so this applies the products of the subscription without saving.
    if (player.Shop.isSubscribe) SetSubscribed(true);
}

void ShopManager::_ListenForUnlocks() {
    // valueOf draws from the message the one number that the unlock type is compared with. The
    // lambdas below capture nothing, which lets them pass as plain function pointers.
    auto on = [this](eMESSAGE_CODE code, PackageUnlockType type, int (*valueOf)(const IMessage&)) {
        _messages.Listen(code, [=](const IMessage& told) { _SetPackageUnlockData(type, valueOf(told)); });
    };
    on(eMESSAGE_CODE::TravelOpen, PackageUnlockType::AreaOpen,
       [](const IMessage& told) { return told.as<Message::TravelOpen>().id; });
    on(eMESSAGE_CODE::TutorialClear, PackageUnlockType::TutorialClear,
       [](const IMessage& told) { return told.as<Message::TutorialClear>().clearedTutorialId; });
    on(eMESSAGE_CODE::MainEventOpen, PackageUnlockType::EventOn,
       [](const IMessage& told) { return told.as<Message::MainEventOpen>().eventId; });
    on(eMESSAGE_CODE::TravelerInvite, PackageUnlockType::InviteTraveler,
       [](const IMessage& told) { return told.as<Message::TravelerInvite>().travelerId; });
    // No id is read from this message, so 0 stands in for the value.
    on(eMESSAGE_CODE::PersonalEventOpen, PackageUnlockType::PersonalEventOpen, [](const IMessage&) { return 0; });
    // This message names the package itself, so it goes to the overload that takes a package id
    // instead of a condition.
    _messages.Listen(eMESSAGE_CODE::MainEventPackageOpen, [](const IMessage& told) {
        const auto& opened = told.as<Message::MainEventPackageOpen>();
        _SetPackageUnlockData(opened.packageId, opened.eventId);
    });
}

// Shows one alarm at most, and the first match wins: a new package on sale gives blue, and only
// then can a ready ad or a ticket in hand give red. With neither, the alarm goes, so it can't
// outlast its reason.
void ShopManager::_UpdateAlarm() {
    AlarmController& alarms = GamePlayManager::Instance()->GameAlarmController();
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    for (const auto& offer : GetShopPackageList())
        if (player.IsPackageNewMark(offer->shopData->id) && IsOnSale(*offer->shopData))
            return alarms.UpdateAlarm(E_AlarmType::Shop, 1, E_AlarmActiveInfo::Blue);
    for (const auto& [category, items] : _dicShopCatetory)
        for (const auto& item : items) {
            auto withTicket = dynamic_cast<const Shop_Item*>(item.get());
            // An item with an ad part is judged by that alone, even if tickets are there. For the
            // rest the cast gives null unless it is a Shop_Item, and null counts as no ticket.
            if (item->adsItem ? item->adsItem->IsActive() : withTicket && withTicket->ItemCount() > 0)
                return alarms.UpdateAlarm(E_AlarmType::Shop, 1, E_AlarmActiveInfo::Red);
        }
    alarms.RemoveAlarm(E_AlarmType::Shop);
}

// What there is

const ShopManager::ShopList& ShopManager::GetShopCategoryList(ShopCategoryType category) const {
    // The result is a reference, so a missing category needs an empty list that outlives the call.
    static const ShopList none;
    return _dicShopCatetory.contains(category) ? _dicShopCatetory.at(category) : none;
}

std::shared_ptr<ShopBase> ShopManager::GetShopBase(ShopCategoryType category, int shopId) const {
    for (const auto& item : GetShopCategoryList(category))
        if (item->shopData->id == shopId) return item;
    return nullptr;
}

std::shared_ptr<ShopBase_HeartBoosting> ShopManager::GetHeartBoostingAdsItem() const {
    // Takes the first row that an ad pays for. The cast holds because makeShopRow gives this
    // category no other class.
    for (const auto& item : GetShopCategoryList(ShopCategoryType::HeartBoosting))
        if (item->adsItem) return std::static_pointer_cast<ShopBase_HeartBoosting>(item);
    return nullptr;
}

ShopManager::ShopList ShopManager::GetShopPackageList() const {
    ShopList packages;
    for (auto category :
         {ShopCategoryType::EventPackage, ShopCategoryType::TravelerPackage, ShopCategoryType::GrowthPackage,
          ShopCategoryType::SpecialPackage, ShopCategoryType::RecommendPackage})
        std::ranges::copy(GetShopCategoryList(category), std::back_inserter(packages));
    return packages;
}

// Leaves out whether the package is unlocked, which IsOnSale adds. A subscription has neither
// limit nor end here, just the flag.
bool ShopManager::CanBeBought(const CSVData::ShopData& row) const {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (row.category == ShopCategoryType::Subscribe) return !player.Shop.isSubscribe;
    // An offer without an end has no remaining time and counts as 1, so it passes. One that has
    // run down to 0 doesn't.
    return player.IsCanPackageBuy(row.id, row.etc_value) && GetOfferRemainTime(row).value_or(1) > 0;
}

bool ShopManager::IsOnSale(const CSVData::ShopData& package) const {
    return PackageUnlockCheck(package.id, package.etc_value) && CanBeBought(package);
}

// Screens

bool ShopManager::IsStoreInitialized() const {
    // A Dev build counts as ready even when the store isn't.
    return InAppManager::Instance().IsInitialized() || Main::IsBuild(BuildType::Dev);
}

bool ShopManager::IsStoreReadyOrTell() const {
    // Starts the store again before the answer is given, so a player who is turned away now may
    // get in on a later tap.
    if (!InAppManager::Instance().IsInitialized()) InAppManager::Instance().InitStore(); // for the next try
    if (IsStoreInitialized()) return true;
    tell("local_shop_open_error_title", "local_shop_open_error_init_store_aos");
    return false;
}

bool ShopManager::OpenShopUI(ItemShopTabType tab, ShopCategoryType category, E_UIType fromUI) {
    constexpr int lastFirstLesson = 8;
    UIManager& screens = UIManager::Instance();
    // Comes before the store check, so the first lessons aren't interrupted by its error message.
    if (screens.IsTutorialOn && !LocalUserInfo::Instance()->IsClearedTutorial(lastFirstLesson)) return false;
    if (!IsStoreReadyOrTell()) return false;
    screens.Show(E_UIType::ShopUI, UI::UIParamShopData{tab, category, fromUI});
    return true;
}

void ShopManager::OpenPackagePopupUI(PackageSubscribePathInType path, Found<CSVData::ShopData> row,
                                     Callback<void()> buyAction) {
    std::shared_ptr<ShopBase> item = row ? GetShopBase(row->category, row->id) : nullptr;
    if (!item) return;
    // Holds the item for as long as the popup keeps the action. buyAction runs as soon as BuyItem
    // returns, so it is no sign that the purchase went through.
    Callback<void()> buy = [item, buyAction] {
        item->BuyItem();
        buyAction();
    };
    if (row->category == ShopCategoryType::Subscribe)
        UIManager::Instance().Show(E_UIType::SubscribePopupUI,
                                   UI::UIParamShopSubscribeData{row, item->StorePriceText(), buy, path});
    else
        UIManager::Instance().Show(E_UIType::PackagePopupUI,
                                   UI::UIParamShopPackageData{row, item->StorePriceText(), buy, path});
}

// What the store tells

bool ShopManager::ProvideRestoreInApp(const std::string& productId) {
    auto row = CSVDataManager::Instance().GetShopDataByPriceId(productId);
    // Before Init the player's side isn't there, so the purchase is refused and false tells the
    // caller that nothing was handed over.
    std::shared_ptr<ShopBase> item = row && _isReady ? GetShopBase(row->category, row->id) : nullptr;
    // Goes straight to the handing over, with no popup and no check by CanBeBought.
    if (item) item->BuyComplete();
    return bool(item);
}

void ShopManager::SetSubscribed(bool isSubscribed) {
    CSVDataManager& tables = CSVDataManager::Instance();
    if (auto row = tables.GetShopData(ShopCategoryType::Subscribe, 1))
        for (const CSVData::ShopProductData* product : tables.GetShopProductList(row->ProductGroupId()))
            isSubscribed ? ApplyShopPackageData(*product) : _RemoveShopPackageSkill(product->id);
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // exchange gives back the old flag, so data is saved only on a real change: true over true
    // saves nothing.
    if (std::exchange(player.Shop.isSubscribe, isSubscribed) != isSubscribed) player.SaveShopData();
}

void ShopManager::BeginDay() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Each reset asks for its own turn, so one can run on a day when the other doesn't. The limit
    // check goes before the reset that clears the box data.
    if (DailyResetDataController::Begin(DailyResetDataType::GachaBox)) {
        player.CheckAllRandomBoxAdLimit();
        player.ResetAllRandomBoxData();
    }
    if (DailyResetDataController::Begin(DailyResetDataType::CheckOneDayPackage)) {
        player.User.isBuyOneDayPackage = false;
        player.SaveLocalUserData();
    }
    // Sent whether or not something was reset. After Init, _UpdateAlarm listens for it and works
    // out the alarm anew.
    MessageSender::Instance().ShopNotificationUpdate();
}
