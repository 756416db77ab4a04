/*
 * Sends requests to the server and reads the replies into the game's own record types, so that a
 * field which is absent or of another kind fails a test. The function whole does this reading and
 * checking, and the tests then compare a few values with what they sent or what the fixture
 * planned. Within a test the requests build on each other: a save comes before the login that
 * returns it, and a mail's item is taken before the mail is deleted.
 */
#include "game/net/records/Account_Respone.h"
#include "game/net/records/Daily_GetRespone.h"
#include "game/net/records/DecoInfoRespone.h"
#include "game/net/records/DecoInsertPresetRespone.h"
#include "game/net/records/DecoPresetServerData.h"
#include "game/net/records/Sale_Respone.h"
#include "game/net/records/SeasonToken_Respone.h"
#include "game/net/records/ServerEventInfo.h"
#include "game/net/records/ServerMailInfo.h"
#include "game/net/records/ServerUserEventInfo.h"
#include "game/net/records/ServerUserPersonalEventInfo.h"
#include "game/net/records/ServerUserUpdateInfo.h"
#include "game/net/records/ShopInAppRequest_Respone.h"
#include "game/net/records/Social_TokenRank.h"
#include "game/net/records/UserGetInfo_Respone.h"
#include "game/net/records/UserMoneyData_Respone.h"
#include "tests/server/GameServerTest.h"

using namespace WAS::Object;

/// Reads it as the game does. No field may be missing, or of another kind.
template <class Record> static Record whole(const Json& json) {
    std::vector<std::string> unreadable;
    auto record = fromJson<Record>(json, &unreadable);
    EXPECT_EQ(unreadable, std::vector<std::string>()) << Record::fields().name << " " << json.write();
    // The record written back tells which names the reply must have. This goes one way and one
    // level deep: a name that only the reply has passes, and so does a gap inside a nested object,
    // unless fromJson reports it.
    const Json wanted = Json::parse(toJson(record));
    for (auto& [name, value] : wanted.members()) EXPECT_TRUE(json.has(name)) << Record::fields().name << "." << name;
    return record;
}

TEST_F(GameServerTest, SavesComeBackInTheirRecords) {
    Device pim = player("pim");
    // The answer is not looked at here; the login and USER_GET_INFO below show that the save was
    // kept.
    pim.ask(USER_UPDATE, save("island"));
    Json login = pim.ask(Login);
    // This login went through ask, which does not remember the session as Device::login does, so
    // it is taken over by hand for the requests that follow.
    pim.session = login["session_id"].text();
    EXPECT_EQ(whole<Account_Respone>(login["user"]).guid, pim.guid);
    EXPECT_EQ(whole<UserMoneyData_Respone>(login["umoneydata"]).inapp_dia, 7);
    // The 20 is that of the sale which the fixture plans.
    EXPECT_EQ(whole<Sale_Respone>(login["sale_event"]).ruby_sale_per, 20);
    EXPECT_EQ(whole<UserGetInfo_Respone>(pim.ask(USER_GET_INFO)["user"]).udata.text, R"({"text":"island"})");
    // Nothing was stored for it yet, and the reply still has the field, with an empty object as
    // its text.
    EXPECT_EQ(whole<DecoInfoRespone>(pim.ask(DECO_GET_INFO)["deco"]).deco_data.text, "{}");

    pim.ask(DAILY_UPDATE_QUEST, object({{"dq_data", R"({"forceResetVer":1})"}}));
    EXPECT_EQ(whole<Daily_GetRespone>(pim.ask(DAILY_GET_DATA)["daily_quest"]).dq_data.forceResetVer, 1);

    std::string preset = toJson(DataObject::LocalDecoPresetData());
    // The server chooses the index, and the later requests name the preset by it and not by its
    // slot, 5.
    int index = whole<DecoInsertPresetRespone>(pim.ask(DECO_INSERT_PRESET, object({{"slot_idx", 5}, {"pdata", "{}"}})))
                    .new_preset_idx;
    EXPECT_EQ(pim.code(DECO_UPDATE_PRESET, object({{"preset_idx", index}, {"pdata", preset}})), 200);
    Json presets = pim.ask(DECO_GET_PRESET)["preset"];
    EXPECT_EQ(whole<DecoPresetServerData>(presets[0]).preset_idx, index);
    // The preset was sent as text but comes back as JSON within the reply. As a string it would be
    // written with quotes around it and differ.
    EXPECT_EQ(presets[0]["pdata"].write(), preset);
}

TEST_F(GameServerTest, EventsComeInTheirRecords) {
    Device pim = player("pim");
    int run = whole<ServerEventInfo>(pim.ask(Event_GET_INFO)["event_info"][0]).event_idx;
    // The same parameters serve to store the progress and to ask for it; event_idx says which run
    // is meant.
    Json progress = object({{"event_idx", run}, {"event_data", R"({"dice":6})"}});
    pim.ask(Event_UPDATE_USER, progress);
    EXPECT_EQ(whole<ServerUserEventInfo>(pim.ask(Event_GET_USER, progress)["user_event"]).event_data.text,
              R"({"dice":6})");

    Json puzzle = object({{"pe_id", 1}, {"pe_data", R"({"id":1})"}});
    // The reply spells this key new_peronal_event, so it has to be looked up that way. The result
    // is not needed, as whole does the checking.
    whole<ServerUserPersonalEventInfo>(pim.ask(PersonalEvent_NEW_OPEN_EVENT, puzzle)["new_peronal_event"]);
    EXPECT_EQ(
        whole<ServerUserPersonalEventInfo>(pim.ask(PersonalEvent_GET_ALL_INFO)["personal_events"][0]).pe_data.text,
        R"({"id":1})");

    Json seasons = pim.ask(EVENT_TOKEN_INFO);
    // The 31 is the season of the fixture, which began a day ago and is therefore the present one.
    EXPECT_EQ(whole<SeasonToken_Respone>(seasons["now_season_info"]).event_id, 31);
    whole<SeasonToken_Respone>(seasons["season_infos"][0]);
    // The tokens bring the player into the ranking, where the points equal the count sent here.
    pim.ask(TOKEN_GET_SAVE, object({{"token_count", 12}}));
    EXPECT_EQ(whole<Social_TokenRank>(pim.ask(TOKEN_GET_TOP_50)["result"][0]).point, 12);
}

TEST_F(GameServerTest, FriendsAndTheirMailsComeInTheirRecords) {
    Device pim = player("pim"), moss = player("moss");
    // Help goes both ways, so that pim has an entry both as the one who helped and as the one who
    // was helped. The loop below expects moss first in each list.
    pim.ask(SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", moss.player}, {"rnds", 1}}));
    moss.ask(SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", pim.player}, {"rnds", 1}}));
    pim.ask(SOCIAL_NEW_BOOKMARK, object({{"bookmark_user_idx", moss.player}}));
    Json social = pim.ask(SOCIAL_INFO);
    EXPECT_EQ(whole<Social_UserTag>(social["user_tag"]).name, "pim");
    for (const char* list : {"user_tags", "bookmarks", "behelped_infos", "help_record"})
        EXPECT_EQ(whole<Social_UserTag>(social[list][0]).name, "moss") << list;

    Json mails = pim.ask(MailBox_Get_Info);
    // The two mails come from different lists of the same reply, and their numbers are kept
    // because the later requests need them.
    Json thanks = object({{"mail_idx", whole<ServerMailInfo>(mails["mails"][0]).mail_idx}});
    Json welcome = object({{"mail_idx", whole<ServerMailInfo>(mails["new_mails"][0]).mail_idx}});
    EXPECT_EQ(whole<ServerMailInfo>(pim.ask(MailBox_Get_Item, thanks)["update_mail"]).state, 1);
    Json deleted = pim.ask(MailBox_Delete_Mail, thanks);
    EXPECT_EQ(whole<ServerMailInfo>(deleted["delete_mail"]).mail_idx, thanks["mail_idx"].integer());
    // Of the two mails one is deleted, so one is left.
    EXPECT_EQ(deleted["mails"].size(), 1u);
    pim.ask(MailBox_Get_Item, welcome);
    // Taking the item is what makes the welcome mail count as read. The reply lists the deleted
    // numbers, so for a mail 2 the text would be "[2]".
    EXPECT_EQ(pim.ask(MailBox_Delete_Read_Mails)["delete_mail_idx"].write(), "[" + welcome["mail_idx"].text() + "]");
}

TEST_F(GameServerTest, APurchaseCountsOnceItIsPaid) {
    Device pim = player("pim");
    Json order = object(
        {{"itemcode", "fernhollow_ruby_160"}, {"storetype", 5}, {"orderid", "A-1"}, {"amount", 9999}, {"shop_id", 3}});
    // Asks about three shops at once and gives those with a paid purchase, as the text of a JSON
    // array.
    auto paid = [&] {
        return pim.ask(CHECK_MISSING_DIA_REWARD, Json::parse(R"({"shop_ids":[0,2,3]})"))["shop_ids"].write();
    };
    // The number given to this request becomes part of the order, which Shop_GetItem then sends
    // along.
    order.set("inapp_idx",
              int64_t(whole<ShopInAppRequest_Respone>(pim.ask(Shop_InAppRequest, order)["inapp"]).inapp_idx));
    // Asking for a purchase does not yet count as one; the shop appears only after Shop_GetItem.
    EXPECT_EQ(paid(), "[]");
    // Read without whole, so this record may lack fields in the reply.
    auto bought = fromJson<ServerUserUpdateInfo>(pim.ask(Shop_GetItem, order)["user_update_info"]);
    EXPECT_TRUE(bought.IsPurchasedBefore(3));
    EXPECT_FALSE(bought.IsPurchasedBefore(2));
    // Only the shop differs, while orderid and inapp_idx stay. An order counts for one shop, so
    // the answer remains [3] and does not become [2,3].
    order.set("shop_id", 2);
    pim.ask(Shop_GetItem, order); // the same order again
    EXPECT_EQ(paid(), "[3]");
}
