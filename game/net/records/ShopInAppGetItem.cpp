/*
 * Builds the record of a paid purchase. Numbers that the store gives as text go through
 * wholeNumber, which logs what it cannot read and falls back to unknown. The constructor then adds
 * how far the player has come, read from the running game.
 */
#include "game/net/records/ShopInAppGetItem.h"

#include "game/economy/TravelAreaController.h"
#include "game/platform/LogManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

#include <charconv>

namespace WAS::Object {

static int wholeNumber(const std::string& text, const char* eventOtherwise) {
    int number = 0;
    auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be used up: "499" gives 499, while "4.99" stops at the point. An empty
    // text and a number too large for an int end as unknown too.
    if (fault == std::errc() && end == text.data() + text.size()) return number;
    LogManager::SimpleEvent(eventOtherwise + text);
    return ShopInAppGetItem::unknown;
}

ShopInAppGetItem::ShopInAppGetItem(const std::string& storetype, std::string orderid, const std::string& paytool,
                                   std::string itemcode, std::string itemname, std::string currencycode,
                                   const std::string& amount, std::string paycountry, uint32_t inapp_idx, int shop_id)
    : storetype(wholeNumber(storetype, "ShopInAppGetItme1 : "))
    , orderid(std::move(orderid))
    , paytool(wholeNumber(paytool, "ShopInAppGetItme2 : "))
    , itemcode(std::move(itemcode))
    , itemname(std::move(itemname))
    , currencycode(std::move(currencycode))
    , amount(wholeNumber(amount, "ShopInAppGetItme3 : "))
    , paycountry(std::move(paycountry))
    , inapp_idx(inapp_idx)
    , shop_id(shop_id) {
    // Either controller may be absent, and its field then stays 0. LocalUserInfo is read without
    // such a check, so it must exist by now.
    if (auto travelers = TravelerController::Instance()) normalfriendcnt = travelers->NormalTravelerCount();
    if (auto areas = TravelAreaController::Instance()) lastopenedareaid = areas->_lastOpenId;
    basecamplevel = LocalUserInfo::Instance()->BaseCamp.envLevel;
    currentquestid = LocalUserInfo::Instance()->Quest.questId;
}

} // namespace WAS::Object
