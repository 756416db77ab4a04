#include "server/GameServer.h"

#include "engine/fields/Json.h"
#include "engine/fields/Text.h"
#include "engine/math/Secure.h"
#include "engine/object/Guard.h"
#include "engine/time/Clocks.h"
#include "game/net/ServerAPI.h"
#include "server/Apis.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace WAS::ServerAPI;
using server::object;

namespace {

class GameServerTest : public testing::Test {
protected:
    GameServerTest() {
        static int number = 0;
        game = std::make_unique<server::GameServer>(testFolder() / ("players" + std::to_string(number++) + ".db"));
    }

    /// A game on a device, which has a save or not.
    struct Device {
        server::GameServer& game;
        std::string key, guid = "", session = "";
        int64_t player = 0;

        Json ask(const char* api, Json params = Json::object(), const std::string& id = "") {
            params.set("user_idx", player);
            params.set("guid", guid);
            params.set("session_id", session);
            params.set("device_key", key);
            return Json::parse(game.answer(api, params.write(), id));
        }
        int64_t code(const char* api, Json params = Json::object()) {
            return ask(api, std::move(params))["err"].integer();
        }
        /// Gives the state of the account.
        int64_t login(Json params = Json::object()) {
            const Json reply = ask(Login, std::move(params)), &user = reply["user"];
            if (user.has("guid")) guid = user["guid"].text();
            if (user.has("user_idx")) player = user["user_idx"].integer();
            session = reply["session_id"].text();
            return user["state"].integer(-1);
        }
    };
    Device device(const std::string& name) { return {*game, std::string(32, '-') + name}; }
    Device player(const std::string& name) {
        Device made = device(name);
        EXPECT_EQ(made.login(), 0);
        EXPECT_EQ(made.code(SOCIAL_MAKE_TAG, object({{"name", name}, {"img_id", 1}, {"local", 10}, {"ver", "1.0.0"}})),
                  200);
        return made;
    }
    static Json save(const std::string& text) {
        return object(
            {{"udata", object({{"text", text}}).write()}, {"inapp_dia", 7}, {"free_dia", 0}, {"rainbow_coin", 1}});
    }

    std::unique_ptr<server::GameServer> game;
};

} // namespace

TEST_F(GameServerTest, APlayerIsKnownByTheKeyOfTheDeviceNotByName) {
    Device pim = player("pim");
    int64_t index = pim.player;
    EXPECT_EQ(pim.code(USER_UPDATE, save("pim's")), 200);
    EXPECT_EQ(pim.login(), 0);
    EXPECT_EQ(pim.player, index);
    EXPECT_EQ(pim.ask(Login)["user"]["udata"]["text"].text(), "pim's");
    EXPECT_EQ(pim.ask(Login)["umoneydata"]["inapp_dia"].integer(), 7);

    Device thief = device("thief");
    thief.guid = pim.guid; // it can be read in the options
    thief.login();
    EXPECT_NE(thief.player, index);

    std::string token = "secret", account = hexDigits(sha256(token));
    Json signedIn = object({{"platformuserid", account}, {"platform_token", token}});
    EXPECT_EQ(pim.login(signedIn), 0);
    Device newPhone = device("new phone"), liar = device("liar");
    newPhone.login(signedIn);
    EXPECT_EQ(newPhone.player, index);
    liar.login(object({{"platformuserid", account}, {"platform_token", account}}));
    EXPECT_NE(liar.player, index);
}

TEST_F(GameServerTest, ASessionEndsWithTimeOrWithTheNextDevice) {
    Device pim = player("pim");
    clocks().skip(2 * 3600);
    EXPECT_EQ(pim.code(USER_GET_INFO), 20001);
    pim.session = pim.ask(NEW_SESSION)["session_id"].text();
    EXPECT_EQ(pim.code(USER_GET_INFO), 200);

    Json signedIn = object({{"platformuserid", hexDigits(sha256("moss"))}, {"platform_token", "moss"}});
    pim.login(signedIn);
    Device other = device("other");
    other.login(signedIn);
    EXPECT_EQ(other.player, pim.player);
    EXPECT_EQ(pim.code(USER_GET_INFO), 20000);
    EXPECT_EQ(pim.code(NEW_SESSION), 20000);
    EXPECT_EQ(other.code(USER_GET_INFO), 200);
}

TEST_F(GameServerTest, AnIslandMovesWithItsCodeAndPassword) {
    Device old = player("old"), fresh = player("fresh");
    old.ask(USER_UPDATE, save("the island"));
    int64_t island = old.player;
    std::string code = old.ask(MOVE_CODE_REQ, object({{"pass", "moss7"}}))["move_code"].text();
    auto move = [&](Device& to, const std::string& typed, const char* password) {
        return to.ask(MOVE_DATA, object({{"move_code", typed}, {"pass", password}}))["validate"].integer();
    };
    EXPECT_EQ(move(fresh, "NOTACODE", "moss7"), 3);
    EXPECT_EQ(move(old, code, "moss7"), 3) << "it is there already";
    EXPECT_EQ(move(fresh, code, "moss8"), 2);
    EXPECT_EQ(move(fresh, lowerCase(code), "moss7"), 0) << "as people type";
    EXPECT_EQ(move(fresh, code, "moss7"), 3) << "once only";

    EXPECT_EQ(old.code(USER_UPDATE, save("too late")), 20000);
    EXPECT_EQ(old.login(), 3);
    EXPECT_EQ(old.code(NEW_SESSION), 400);
    fresh.guid = ""; // it has forgotten its own island
    EXPECT_EQ(fresh.login(), 0);
    EXPECT_EQ(fresh.player, island);
    EXPECT_EQ(fresh.ask(USER_GET_INFO)["user"]["udata"]["text"].text(), "the island");

    code = fresh.ask(MOVE_CODE_REQ, object({{"pass", "fern"}}))["move_code"].text();
    Device guesser = player("guesser");
    for (int tries = 0; tries < 5; tries++) EXPECT_EQ(move(guesser, code, "guess"), 2);
    EXPECT_EQ(move(guesser, code, "fern"), 3) << "whoever guesses gets nothing";
}

/// Whatever is lost on its way back is asked again.
TEST_F(GameServerTest, NothingHappensTwice) {
    Device pim = player("pim");
    int64_t mail = pim.ask(MailBox_Get_Info)["new_mails"][0]["mail_idx"].integer();
    Json params = object({{"mail_idx", mail}});
    for (int times = 0; times < 3; times++)
        EXPECT_EQ(pim.ask(MailBox_Get_Item, params, "the same")["update_mail"]["state"].integer(), 1);
    EXPECT_EQ(pim.code(MailBox_Get_Item, params), 400) << "it is open";
}

TEST_F(GameServerTest, WhatIsWrongChangesNothing) {
    Device pim = player("pim"), moss = player("moss");
    pim.ask(USER_UPDATE, save("before"));
    int64_t mail = moss.ask(MailBox_Get_Info)["new_mails"][0]["mail_idx"].integer();
    int64_t preset =
        moss.ask(DECO_INSERT_PRESET, object({{"slot_idx", 0}, {"pdata", "{}"}}))["new_preset_idx"].integer();
    int64_t puzzle =
        moss.ask(PersonalEvent_NEW_OPEN_EVENT, object({{"pe_id", 1}, {"pe_data", "{}"}}))["new_peronal_event"]["p_idx"]
            .integer();
    auto with = [](Json params, const char* name, Json value) {
        params.set(name, value);
        return params;
    };
    const std::pair<const char*, Json> cases[] = {
        {USER_UPDATE, with(save("after"), "inapp_dia", -1)},
        {USER_UPDATE, with(save("after"), "free_dia", 3'000'000'000)},
        {USER_UPDATE, with(save("after"), "rainbow_coin", "many")},
        {USER_UPDATE, with(save("after"), "udata", "[1")},
        {MailBox_Get_Item, object({{"mail_idx", mail}})}, // somebody else's
        {DECO_UPDATE_PRESET, object({{"preset_idx", preset}, {"pdata", "{}"}})},
        {PersonalEvent_UPDATE_EVENT, object({{"p_idx", puzzle}, {"pe_data", "{}"}})},
        {DECO_INSERT_PRESET, object({{"slot_idx", 6}, {"pdata", "{}"}})},
        {SOCIAL_MAKE_TAG, object({{"name", "two"}, {"img_id", 1}, {"local", 1}, {"ver", "1"}})},
        {SOCIAL_CHANGE_NAME, object({{"name", ""}, {"local", 1}})},
        {SOCIAL_ADD_POINT, object({{"point", 1'000'000}, {"rnds", 1}})},
        {SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", pim.player}, {"rnds", 1}})},
        {INSERT_NEW_CHECK_MAIL, object({{"reason", 15}, {"reward_type", 3}, {"quantity", 101}, {"expire_date", 10}})},
        {INSERT_NEW_CHECK_MAIL, object({{"reason", 1}, {"reward_type", 3}, {"quantity", 1}, {"expire_date", 10}})},
        {Event_UPDATE_USER, object({{"event_idx", 0}, {"event_data", "{}"}})},
        {"drop_tables", Json::object()},
    };
    for (auto& [api, params] : cases) EXPECT_EQ(pim.code(api, params), 400) << api << params.write();
    EXPECT_EQ(pim.ask(USER_GET_INFO)["user"]["udata"]["text"].text(), "before");
    pim.player = moss.player;
    EXPECT_EQ(pim.code(USER_GET_INFO), 400);
}

TEST_F(GameServerTest, SurvivesAnyRequest) {
    Device pim = player("pim");
    for (const server::Api& api : server::apis())
        for (const char* value : {"", "-1", "x' OR 1=1; --", "{}", "[[[", "99999999999999999999"}) {
            Json params = Json::object();
            for (const char* name :
                 {"mail_idx", "udata", "name", "tag", "other_tag", "pdata", "pe_data", "reason", "orderid", "item_id",
                  "count", "coupon", "pass", "move_code", "ver", "text_en", "event_idx"})
                params.set(name, value);
            if (std::string_view(api.name) == WithDrawal) continue;
            EXPECT_NE(pim.code(api.name, params), 5252) << api.name << " " << value;
        }
    EXPECT_EQ(Json::parse(game->answer(Login, "{\"a", ""))["err"].integer(), 400);
}

TEST_F(GameServerTest, FriendsHelpWithinTheirLimits) {
    Device pim = player("pim"), moss = player("moss");
    auto help = [&](int64_t round) {
        return pim.code(SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", moss.player}, {"rnds", round}}));
    };
    EXPECT_EQ(help(1), 200);
    EXPECT_EQ(help(1), 8603);
    EXPECT_EQ(help(2), 8603) << "one a day";
    EXPECT_EQ(moss.ask(SOCIAL_GET_BE_HELPED_INFOS_BY_RNDS, object({{"rnds", 1}}))["behelped_infos"][0]["name"].text(),
              "pim");
    std::vector<Device> friends;
    for (int more = 2; more <= 11; more++) {
        friends.push_back(player("friend" + std::to_string(more)));
        EXPECT_EQ(pim.code(SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", friends.back().player}, {"rnds", 1}})),
                  more <= 10 ? 200 : 8610);
    }

    auto harvest = [&](int64_t round) { return moss.code(SOCIAL_ADD_POINT, object({{"point", 40}, {"rnds", round}})); };
    EXPECT_EQ(harvest(1), 200);
    EXPECT_EQ(harvest(1), 8700);
    EXPECT_EQ(harvest(2), 200);
    clocks().skip(7 * 86400);
    moss.login();
    Json best = moss.ask(SOCIAL_GET_LAST_SEASON_HALLFAME)["hallfame"];
    EXPECT_EQ(best.size(), 1);
    EXPECT_EQ(best[0]["ranking_point"].integer(), 80);
    EXPECT_EQ(best[0]["point"].integer(), 0);
}

TEST_F(GameServerTest, VisitorsSeeTheIslandAndNothingElse) {
    Device pim = player("pim"), moss = player("moss");
    Json island = object({{"User", object({{"uuid", "private"}})}, {"Travel", object({{"open", 3}})}});
    pim.ask(USER_UPDATE, object({{"udata", island.write()}, {"inapp_dia", 0}, {"free_dia", 0}, {"rainbow_coin", 0}}));
    std::string tag = pim.ask(SOCIAL_INFO)["user_tag"]["tag"].text();
    Json seen = moss.ask(SOCIAL_GET_OTHER_USER_INFO_BY_TAG, object({{"other_tag", tag}}));
    EXPECT_EQ(seen["user"]["udata"].write(), "{\"Travel\":{\"open\":3}}");

    moss.ask(SOCIAL_NEW_BOOKMARK, object({{"bookmark_user_idx", pim.player}}));
    EXPECT_EQ(pim.code(WithDrawal), 200);
    EXPECT_EQ(pim.ask(Login)["err"].integer(), 6666);
    EXPECT_LT(moss.ask(SOCIAL_GET_BOOKMARKS)["bookmarks"][0]["tag_idx"].integer(), 0) << "he has left";
    EXPECT_TRUE(moss.ask(SOCIAL_GET_USER_TAG, object({{"tag", tag}}))["user_tag"].isNone());
    EXPECT_FALSE(moss.ask(SOCIAL_GET_OTHER_USER_INFO_BY_TAG, object({{"other_tag", tag}})).has("user"));
}
