/*
 * Keeps a ledger of payments for each player. A purchase starts as a row with status 0 and becomes
 * a paid one when its order id arrives; only paid rows count in the answers on what was bought.
 * Beginning and finishing share begin(), so an order can still be written down when no open row is
 * found for it.
 */
#include "server/Purchases.h"

namespace server {

using namespace engine;

// The shop_id is written in the same update as status 1, so a purchase that was begun but not paid
// matches no product.
static bool isBought(const Call& call, int64_t player, int64_t product) {
    return call.integer("SELECT 1 FROM purchases WHERE user_idx = ? AND shop_id = ? AND status = 1", {player, product});
}

Json firstPurchases(const Call& call, int64_t player) {
    Json products = object({{"user_idx", player}});
    constexpr int first = 2, last = 6; // rows of the shop
    for (int product = first; product <= last; product++)
        products.set("ruby" + std::to_string(product), isBought(call, player, product) ? "y" : "N");
    return products;
}

Json findPurchases(const Call& call) {
    // Each id costs a query, hence the bound. Order and repeats are kept: asked for 3, 9, 3 with
    // only 3 paid, the answer is 3, 3.
    const Json& asked = call.params["shop_ids"];
    require(asked.type() == Json::Type::List && asked.size() <= 500);
    Json bought = Json::list();
    for (const Json& product : asked.items())
        if (isBought(call, call.player, product.integer())) bought.add(product.integer());
    return object({{"shop_ids", bought}});
}

static int64_t begin(const Call& call) {
    constexpr size_t longest = 200;
    constexpr int most = 200; // a day
    // Counts today's rows by the start of trydate, paid or not. With 199 of them one more is let
    // in, with 200 none.
    require(call.integer("SELECT count(*) FROM purchases WHERE user_idx = ? AND trydate LIKE ? || '%'",
                         {call.player, dayText(call.now)}) < most);
    return call.integer("INSERT INTO purchases (user_idx, itemcode, itemname, trydate, storetype, currencycode) "
                        "VALUES (?, ?, ?, ?, ?, ?) RETURNING inapp_idx",
                        {call.player, call.text("itemcode", longest), call.text("itemname", longest),
                         dateText(call.now), call.count("storetype"), call.text("currencycode", 10)});
}

Json beginPurchase(const Call& call) {
    // begin() runs while the parameters are built, so the row is there when the SELECT reads it
    // back with its defaults.
    return object(
        {{"inapp", call.row("inapp_idx, user_idx, guid, itemcode, itemname, trydate, storetype, paydate, orderid, "
                            "currencycode, amount, status",
                            "FROM purchases JOIN players USING (user_idx) WHERE inapp_idx = ?", {begin(call)})}});
}

/// An order that an earlier run of the game has begun comes without its index. One that is known already changes
/// nothing.
Json finishPurchase(const Call& call) {
    std::string order = call.text("orderid", 200);
    require(!order.empty());
    // 0 when the index is unknown, belongs to another player or is already paid; begin() then
    // supplies a new row.
    int64_t purchase =
        call.integer("SELECT inapp_idx FROM purchases WHERE inapp_idx = ? AND user_idx = ? AND status = 0",
                     {call.count("inapp_idx"), call.player});
    // Looks among the orders of all players, as orderid is UNIQUE and a second update with it
    // would fail. begin() is called only inside this branch, so a repeated order leaves no open
    // row behind.
    if (!call.integer("SELECT 1 FROM purchases WHERE orderid = ?", {order}))
        call.run("UPDATE purchases SET status = 1, orderid = ?, paydate = ?, currencycode = ?, amount = ?, shop_id = ? "
                 "WHERE inapp_idx = ?",
                 {order, dateText(call.now), call.text("currencycode", 10), call.count("amount"), call.count("shop_id"),
                  purchase ? purchase : begin(call)});
    return object({{"user_update_info", firstPurchases(call, call.player)}});
}

} // namespace server
