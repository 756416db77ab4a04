/*
 * Lets simulated phones talk to a game server and checks the codes and data that come back. The
 * tests get a Device that already has an account from player(), or one that has yet to log in from
 * device(), and send requests with ask() for the answer or code() for its result alone. The server
 * keeps its state in one database file: restart() opens it again with the current plans, so a
 * changed plan counts only after that. Time passes by clocks().skip(), which also ends sessions,
 * hence the logins after long skips. Where requests cannot set up or show a state, tests open the
 * file directly.
 */
#include "tests/server/GameServerTest.h"

#include "engine/fields/Text.h"
#include "engine/time/Date.h"
#include "game/net/records/Social_UserTag.h"
#include "server/Apis.h"
#include "tests/Misspell.h"

#include <fstream>
#include <future>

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

    EXPECT_EQ(pim.login(signedIn("secret")), 0);
    Device newPhone = device("new phone"), liar = device("liar");
    newPhone.login(signedIn("secret"));
    EXPECT_EQ(newPhone.player, index);
    // The digest is what a server would know of the token. Sent as user id and as token, it fails,
    // because the id has to be the digest of the token, and the liar ends up with a player of its
    // own.
    liar.login(object({{"platformuserid", server::digest("secret")}, {"platform_token", server::digest("secret")}}));
    EXPECT_NE(liar.player, index);

    auto goOver = [](Device& who, const char* to, const char* token) {
        return who.code(AppleLogin, object({{"new_legacyid", server::digest(to)}, {"platform_token", token}}));
    };
    EXPECT_EQ(goOver(liar, "apple", "a guess"), 400);
    // Here id and token fit together, but the id already belongs to pim's account, so nobody else
    // may move over to it.
    EXPECT_EQ(goOver(liar, "secret", "secret"), 400) << "it has an island";
    // The account goes from one sign-in to another and keeps its player, which the tablet shows by
    // reaching the same index through the new one.
    EXPECT_EQ(goOver(newPhone, "apple", "apple"), 200);
    Device tablet = device("tablet");
    tablet.login(signedIn("apple"));
    EXPECT_EQ(tablet.player, index);
}

TEST_F(GameServerTest, OnlyTheDeviceThatLoggedInLastMayGoOn) {
    Device pim = player("pim");
    // Two hours are enough to end a session. 20001 says that the session no longer counts;
    // NEW_SESSION can still renew it, as nobody else has logged in since.
    clocks().skip(2 * 3600);
    EXPECT_EQ(pim.code(USER_GET_INFO), 20001);
    EXPECT_EQ(pim.code(NEW_SESSION), 200) << "and the reply gets lost";
    // The device still holds the session from before the lost reply, so the server has to accept
    // that former one for a second renewal. The new one is stored by hand, since neither call does
    // so.
    pim.session = pim.ask(NEW_SESSION)["session_id"].text();
    EXPECT_EQ(pim.code(USER_GET_INFO), 200);

    // A Device is copied by value, so both now have the same key, and the login of the copy ends
    // the session of the first. 20000 instead of 20001 means that renewing is refused too and a
    // login is needed.
    Device restored = pim; // a backup brings the key along
    restored.login();
    EXPECT_EQ(pim.code(USER_UPDATE, save("old")), 20001);
    EXPECT_EQ(pim.code(NEW_SESSION), 20000);
    EXPECT_EQ(restored.code(USER_GET_INFO), 200);

    pim.login(signedIn("moss"));
    Device other = device("other");
    other.login(signedIn("moss"));
    EXPECT_EQ(other.player, pim.player);
    // Which device came last has to be in the file, or a restart would let the first phone go on.
    restart();
    EXPECT_EQ(pim.code(USER_UPDATE, save("old")), 20001);
    EXPECT_EQ(pim.code(NEW_SESSION), 20000);
    EXPECT_EQ(other.code(USER_GET_INFO), 200);

    Database(file).run("UPDATE players SET state = 2");
    EXPECT_EQ(other.code(USER_GET_INFO), 5252) << "a ban does not wait for the next login";
    EXPECT_EQ(other.login(), 2);
}

TEST_F(GameServerTest, AnIslandMovesWithItsCodeAndPassword) {
    Device old = player("old"), fresh = player("fresh");
    old.ask(USER_UPDATE, save("the island"));
    int64_t island = old.player;
    std::string code = old.ask(MOVE_CODE_REQ, object({{"pass", "moss7"}}))["move_code"].text();
    // Answers 0 when the island has moved, 2 for a wrong password, and 3 when the code does not
    // count for this player.
    auto move = [&](Device& to, const std::string& typed, const char* password) {
        return to.ask(MOVE_DATA, object({{"move_code", typed}, {"pass", password}}))["validate"].integer();
    };
    EXPECT_EQ(move(fresh, "NOTACODE", "moss7"), 3);
    EXPECT_EQ(move(fresh, std::string(300, 'x'), "moss7"), 3);
    EXPECT_EQ(move(old, code, "moss7"), 3) << "it is there already";
    EXPECT_EQ(move(fresh, code, "moss8"), 2);
    // The code is typed in small letters here and as it was given in the next line. The same
    // player may repeat a move that has succeeded and gets 0 again, while another one gets 3.
    EXPECT_EQ(move(fresh, lowerCase(code), "moss7"), 0) << "as people type";
    EXPECT_EQ(move(fresh, code, "moss7"), 0) << "the answer was lost";
    Device late = player("late");
    EXPECT_EQ(move(late, code, "moss7"), 3) << "once only";

    EXPECT_EQ(old.code(USER_UPDATE, save("too late")), 20001);
    EXPECT_EQ(old.code(NEW_SESSION), 20000);
    // The old phone's login tells it by 3 that its island has gone, where 0 is the usual answer.
    EXPECT_EQ(old.login(), 3);

    // The new phone was switched off before it could forget its own island, and then a reply gets lost.
    fresh.ask(Login);
    // The earlier Login has not used up the notice: the phone still hears 1 here, as its own save
    // is not that of the island it now has. After this login and the fetched save, the next answer
    // is 0.
    EXPECT_EQ(fresh.login(signedIn("fern")), 1);
    EXPECT_EQ(fresh.player, island);
    EXPECT_EQ(fresh.ask(USER_GET_INFO)["user"]["udata"]["text"].text(), "the island");
    EXPECT_EQ(fresh.login(), 0) << "from now on its save is its own";

    code = fresh.ask(MOVE_CODE_REQ, object({{"pass", "fern"}}))["move_code"].text();
    Device guesser = player("guesser");
    // Five wrong passwords use up the code. From then on even the right one gets 3 instead of 0.
    for (int tries = 0; tries < 5; tries++) EXPECT_EQ(move(guesser, code, "guess"), 2);
    EXPECT_EQ(move(guesser, code, "fern"), 3) << "whoever guesses gets nothing";
    // The default of yes() is true, so an answer without the field fails the check as well. The
    // code is gone for its owner, too.
    EXPECT_FALSE(fresh.ask(MOVE_CODE_VALIDATE, object({{"move_code", code}}))["validate"].yes(true));

    old.guid = ""; // it has forgotten the island, and its player signs in there
    EXPECT_EQ(old.login(signedIn("fern")), 0);
    EXPECT_EQ(old.player, island);
}

/// Whatever is lost on its way back is asked again.
TEST_F(GameServerTest, NothingHappensTwice) {
    // The third argument of ask() names a request. Asked again under the same name, the server
    // repeats its former reply instead of acting twice, and the restart in the loop shows that
    // replies are kept in the file.
    Device pim = player("pim");
    int64_t mail = pim.ask(MailBox_Get_Info)["new_mails"][0]["mail_idx"].integer();
    Json params = object({{"mail_idx", mail}});
    Device moss = player("moss");
    for (int times = 0; times < 3; times++) {
        EXPECT_EQ(pim.ask(MailBox_Get_Item, params, "the same")["update_mail"]["state"].integer(), 1);
        // Another player uses the same name for a request, so replies have to be looked up by
        // player and name together.
        EXPECT_FALSE(moss.ask(USER_GET_INFO, Json::object(), "the same").has("update_mail")) << "it is pim's reply";
        restart();
    }
    EXPECT_EQ(pim.code(MailBox_Get_Item, params), 400) << "it is open";

    Json present =
        object({{"reason", 15}, {"reward_type", 3}, {"reward_id", 0}, {"quantity", 100}, {"expire_date", 10}});
    Json coupon = object({{"coupon", " warmPaws"}});
    for (int times = 0; times < 2; times++) {
        EXPECT_EQ(pim.code(INSERT_NEW_CHECK_MAIL, present), 200);
        // The coupon is typed with a space in front and still works: 0 the first time, 2 for a
        // coupon that was used before.
        EXPECT_EQ(pim.ask(GET_COUPON_DATA, coupon)["result"].integer(), times ? 2 : 0);
    }
    EXPECT_EQ(pim.ask(MailBox_Get_Info)["mails"].size(), 3u);

    // Whoever never hears of it taps again.
    const std::pair<const char*, Json> tapped[] = {{MailBox_Delete_Mail, params},
                                                   {SOCIAL_MAKE_TAG, object({{"name", "Pim"}, {"local", 1}})}};
    // These requests carry no name that would bring back a former reply, so the calls themselves
    // have to bear repetition: deleting a deleted mail or making an existing tag is still a 200.
    for (auto& [api, request] : tapped)
        for (int times = 0; times < 2; times++) EXPECT_EQ(pim.code(api, request), 200) << api;

    // Once false, a flag stays false for the day. The second update says true for GachaBox, as a
    // phone with an old state might, and must not open it again; the default true makes a missing
    // flag fail, too.
    pim.ask(DAILY_RESET_DATA_UPDATE, object({{"ddata", R"({"GachaBox":false})"}}));
    pim.ask(DAILY_RESET_DATA_UPDATE, object({{"ddata", R"({"GachaBox":true,"CheckShop":false})"}}));
    EXPECT_FALSE(pim.ask(DAILY_RESET_DATA_GET)["daily_reset"]["ddata"]["GachaBox"].yes(true)) << "its day has begun";

    EXPECT_EQ(pim.ask(WithDrawal, Json::object(), "farewell")["err"].integer(), 200);
    // The account is already gone, yet the repeated farewell gets its 200 from the kept reply. A
    // request without one gets 6666.
    EXPECT_EQ(pim.ask(WithDrawal, Json::object(), "farewell")["err"].integer(), 200);
    EXPECT_EQ(pim.code(USER_UPDATE, save("a ghost")), 6666);
}

TEST_F(GameServerTest, WhatIsWrongChangesNothing) {
    Device pim = player("pim"), moss = player("moss");
    pim.ask(USER_UPDATE, save("before"));
    // Reads the rows of all tables, so a change in a table that no request shows would be noticed,
    // too. Names of tables cannot be bound as parameters in SQL, which is why they are joined into
    // the text.
    auto everything = [&] {
        Database database(file);
        std::vector<Database::Row> tables, rows;
        database.run("SELECT name FROM sqlite_schema WHERE type = 'table'", {},
                     [&](auto& row) { tables.push_back(row); });
        for (auto& table : tables)
            database.run("SELECT * FROM " + std::get<std::string>(table[0]), {},
                         [&](auto& row) { rows.push_back(row); });
        return rows;
    };
    int64_t mail = moss.ask(MailBox_Get_Info)["new_mails"][0]["mail_idx"].integer();
    int64_t preset =
        moss.ask(DECO_INSERT_PRESET, object({{"slot_idx", 0}, {"pdata", "{}"}}))["new_preset_idx"].integer();
    int64_t puzzle =
        moss.ask(PersonalEvent_NEW_OPEN_EVENT, object({{"pe_id", 1}, {"pe_data", "{}"}}))["new_peronal_event"]["p_idx"]
            .integer();
    // Takes params by value, so that the save it starts from stays as it was.
    auto with = [](Json params, const char* name, Json value) {
        params.set(name, value);
        return params;
    };
    // Several cases lie just past a border: "thirteen paws" has 13 characters, and quantity 101 is
    // one more than the 100 that NothingHappensTwice sends with success. 3'000'000'000 does not
    // fit into 32 bits with a sign, \xe2\x82 is the beginning of a three-byte UTF-8 character
    // without its end, and JSON allows no number like 01. Mail, preset and puzzle exist, but
    // belong to moss.
    const std::pair<const char*, Json> cases[] = {
        {USER_UPDATE, with(save("after"), "inapp_dia", -1)},
        {USER_UPDATE, with(save("after"), "free_dia", 3'000'000'000)},
        {USER_UPDATE, with(save("after"), "rainbow_coin", "many")},
        {USER_UPDATE, with(save("after"), "udata", "[1")},
        {MailBox_Get_Item, object({{"mail_idx", mail}})}, // somebody else's
        {DECO_UPDATE_PRESET, object({{"preset_idx", preset}, {"pdata", "{}"}})},
        {PersonalEvent_UPDATE_EVENT, object({{"p_idx", puzzle}, {"pe_data", "{}"}})},
        {DECO_INSERT_PRESET, object({{"slot_idx", 6}, {"pdata", "{}"}})},
        {SOCIAL_CHANGE_NAME, object({{"name", ""}, {"local", 1}})},
        {SOCIAL_CHANGE_NAME, object({{"name", "thirteen paws"}, {"local", 1}})},
        {SOCIAL_CHANGE_NAME, object({{"name", "two\nlines"}, {"local", 1}})},
        {SOCIAL_CHANGE_NAME, object({{"name", "turned \u202e"}, {"local", 1}})},
        {SOCIAL_CHANGE_NAME, object({{"name", "half \xe2\x82"}, {"local", 1}})},
        {PersonalEvent_GET_INFO, object({{"p_idx", puzzle}})},
        {PersonalEvent_REOPEN_EVENT, object({{"p_idx", puzzle}})},
        {PersonalEvent_NEW_OPEN_EVENT, object({{"pe_id", 9999}, {"pe_data", "{}"}})},
        {PersonalEvent_NEW_OPEN_EVENT, object({{"pe_id", 1}, {"pe_data", R"({"a":01})"}})},
        {SOCIAL_ADD_POINT, object({{"point", 1'000'000}, {"rnds", 1}})},
        {SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", pim.player}, {"rnds", 1}})},
        {INSERT_NEW_CHECK_MAIL, object({{"reason", 15}, {"reward_type", 3}, {"quantity", 101}, {"expire_date", 10}})},
        {INSERT_NEW_CHECK_MAIL, object({{"reason", 1}, {"reward_type", 3}, {"quantity", 1}, {"expire_date", 10}})},
        {Event_UPDATE_USER, object({{"event_idx", 0}, {"event_data", "{}"}})},
        {"drop_tables", Json::object()},
    };
    // Taken after moss has got the mail, preset and puzzle, so any difference at the end comes
    // from the refused requests.
    const auto before = everything();
    for (auto& [api, params] : cases) EXPECT_EQ(pim.code(api, params), 400) << api << params.write();
    // Now pim names moss as the player, but still has only its own session. Whatever needs a login
    // must see that the two do not belong together; APIs for anyone are left out, as they ask for
    // no session.
    pim.player = moss.player;
    for (const server::Api& api : server::apis()) {
        if (api.who == server::Who::Anyone) continue;
        EXPECT_EQ(pim.code(api.name, save("moss's")), 20001) << api.name;
    }
    EXPECT_EQ(pim.code(NEW_SESSION), 20000);
    EXPECT_TRUE(everything() == before);
}

TEST_F(GameServerTest, NobodyFillsTheDisk) {
    Device pim = player("pim");
    const std::pair<const char*, Json> cases[] = {
        {MailBox_Change_Item_Mail, object({{"item_id", 30019}, {"count", 1}})},
        {Shop_InAppRequest, object({{"itemcode", "rubies"}, {"storetype", 5}})}};
    for (auto& [api, params] : cases) {
        // Counts what is accepted until the first refusal. The exact limit is left open: it has to
        // lie above 50, so that normal play never meets it, and a count of 1000 means that there
        // is none.
        int taken = 0;
        while (taken < 1000 && pim.code(api, params) == 200) taken++;
        EXPECT_TRUE(taken > 50 && taken < 1000) << api << " " << taken;
    }
    EXPECT_EQ(pim.code(USER_UPDATE, save(std::string(3'000'000, 'z'))), 400);
}

TEST_F(GameServerTest, SurvivesAnyRequest) {
    Device pim = player("pim");
    for (const server::Api& api : server::apis())
        for (const char* value : {"", "-1", "x' OR 1=1; --", "{}", "[[[", "99999999999999999999"}) {
            // All names get the same value at once, whatever the API expects. The values include
            // JSON that breaks off and a number too large for 64 bits.
            Json params = Json::object();
            for (const char* name :
                 {"mail_idx", "udata", "name", "tag", "other_tag", "pdata", "pe_data", "reason", "orderid", "item_id",
                  "count", "coupon", "pass", "move_code", "ver", "text_en", "event_idx"})
                params.set(name, value);
            // It would remove pim's account, and the requests after it would no longer get as far
            // as their parameters.
            if (std::string_view(api.name) == WithDrawal) continue;
            // Refusing is fine here; 5252 alone counts as a failure.
            EXPECT_NE(pim.code(api.name, params), 5252) << api.name << " " << value;
        }
    // Goes to the server directly, since a Device writes whole JSON and could not send a request
    // that is cut off.
    EXPECT_EQ(Json::parse(game->answer(Login, "{\"a", ""))["err"].integer(), 400);
}

TEST_F(GameServerTest, FriendsHelpWithinTheirLimits) {
    Device pim = player("pim"), moss = player("moss");
    auto help = [&](int64_t round) {
        return pim.code(SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", moss.player}, {"rnds", round}}));
    };
    EXPECT_EQ(help(1), 200);
    EXPECT_EQ(help(1), 8603);
    // A new round does not help: the same friend can be helped once a day, whatever round is
    // named.
    EXPECT_EQ(help(2), 8603) << "one a day";
    EXPECT_EQ(moss.ask(SOCIAL_GET_BE_HELPED_INFOS_BY_RNDS, object({{"rnds", 1}}))["behelped_infos"][0]["name"].text(),
              "pim");
    std::vector<Device> friends;
    // Moss was the first friend helped today, so numbers 2 to 10 fill the ten of a day and number
    // 11 gets 8610.
    for (int more = 2; more <= 11; more++) {
        friends.push_back(player("friend" + std::to_string(more)));
        EXPECT_EQ(pim.code(SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", friends.back().player}, {"rnds", 1}})),
                  more <= 10 ? 200 : 8610);
    }
    // Moss has one help from pim. With a maximum of 2, the next helper is still welcome and the
    // one after gets 8602.
    plans.constants.social_help_receive_max = 2;
    restart();
    for (auto [helper, code] : {std::pair(&friends[0], 200), {&friends[1], 8602}})
        EXPECT_EQ(helper->code(SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", moss.player}, {"rnds", 1}})), code);

    // Rounds only go forward. Round 2 sent twice answers 200 both times but counts once, so the
    // week ends with 40 + 40 = 80 points, and going back to round 1 gives 8700.
    auto harvest = [&](int64_t round) { return moss.code(SOCIAL_ADD_POINT, object({{"point", 40}, {"rnds", round}})); };
    EXPECT_EQ(harvest(1), 200);
    EXPECT_EQ(harvest(2), 200);
    EXPECT_EQ(harvest(2), 200) << "the answer was lost";
    EXPECT_EQ(harvest(1), 8700);
    clocks().skip(7 * day);
    moss.login(object({{"ver", "1.2.0"}}));
    moss.ask(SOCIAL_ADD_POINT_CONFIRM, object({{"point", 5}})); // the first that anybody does in the new week
    // Both weeks meet in one row: ranking_point is the 80 of the week that has ended, point the 5
    // of the new one. Nobody else has earned points, so the list has a single row.
    Json best = moss.ask(SOCIAL_GET_LAST_SEASON_HALLFAME)["hallfame"];
    EXPECT_EQ(best.size(), 1);
    EXPECT_EQ(best[0]["ranking_point"].integer(), 80);
    EXPECT_EQ(best[0]["point"].integer(), 5);
    EXPECT_EQ(best[0]["ver"].text(), "1.2.0") << "visitors must not be older";
}

TEST_F(GameServerTest, WhoHelpedLastStandsFirstAndFavoritesStayInTheirOrder) {
    Device pim = player("pim"), ada = player("ada"), moss = player("moss");
    auto help = [&](Device& helper, int64_t round) {
        EXPECT_EQ(helper.code(SOCIAL_HELP_FRIEND, object({{"behelped_user_idx", pim.player}, {"rnds", round}})), 200);
    };
    auto names = [](const Json& tags) {
        std::string all;
        for (const Json& tag : tags.items()) all += tag["name"].text() + " ";
        return all;
    };
    help(ada, 1);
    help(moss, 1);
    // The later helper comes first, even though no time is skipped between the two helps.
    EXPECT_EQ(names(pim.ask(SOCIAL_GET_BE_HELPED_INFOS)["behelped_infos"]), "moss ada ");
    EXPECT_EQ(names(pim.ask(SOCIAL_GET_BE_HELPED_INFOS_BY_RNDS, object({{"rnds", 1}}))["behelped_infos"]), "moss ada ");
    clocks().skip(day);
    for (Device* again : {&pim, &ada}) again->login();
    help(ada, 2);
    // Ada has helped twice but is listed once, at the place of her latest help.
    EXPECT_EQ(names(pim.ask(SOCIAL_GET_BE_HELPED_INFOS)["behelped_infos"]), "ada moss ");

    // Made in the order moss, ada, while the latest help would put ada first; the bookmarks must
    // not follow the helps.
    for (const Device& other : {moss, ada}) pim.ask(SOCIAL_NEW_BOOKMARK, object({{"bookmark_user_idx", other.player}}));
    EXPECT_EQ(names(pim.ask(SOCIAL_GET_BOOKMARKS)["bookmarks"]), "moss ada ");
}

TEST_F(GameServerTest, VisitorsSeeTheIslandAndNothingElse) {
    Device pim = player("pim"), moss = player("moss");
    Json island = object({{"User", object({{"uuid", "private"}})},
                          {"BaseCamp", object({{"envLevel", 9}, {"talentDatas", "private"}})},
                          {"Travel", object({{"open", 3}})}});
    pim.ask(USER_UPDATE, object({{"udata", island.write()}, {"inapp_dia", 0}, {"free_dia", 0}, {"rainbow_coin", 0}}));
    std::string tag = pim.ask(SOCIAL_INFO)["user_tag"]["tag"].text();
    Json seen = moss.ask(SOCIAL_GET_OTHER_USER_INFO_BY_TAG, object({{"other_tag", tag}}));
    // Of the uploaded save, visitors get Travel and the envLevel of BaseCamp. The texts are
    // compared whole, so another field that slips through fails the test, and so does another
    // order of the fields.
    EXPECT_EQ(seen["user"]["udata"].write(), R"({"Travel":{"open":3},"BaseCamp":{"envLevel":9}})");

    EXPECT_EQ(moss.ask(USER_GET_OTHER_INFO, object({{"other_idx", pim.player}}))["user"].write(), seen["user"].write());
    EXPECT_EQ(moss.ask(SOCIAL_GET_USER_TAG, object({{"tag", lowerCase(tag)}}))["user_tag"]["name"].text(), "pim");

    moss.ask(SOCIAL_NEW_BOOKMARK, object({{"bookmark_user_idx", pim.player}}));
    EXPECT_EQ(pim.code(WithDrawal), 200);
    EXPECT_EQ(pim.ask(Login)["err"].integer(), 6666);
    // The bookmark itself stays in the list after the friend has left, marked by a negative
    // tag_idx, whereas a search for his tag finds nothing.
    EXPECT_LT(moss.ask(SOCIAL_GET_BOOKMARKS)["bookmarks"][0]["tag_idx"].integer(), 0) << "he has left";
    EXPECT_TRUE(moss.ask(SOCIAL_GET_USER_TAG, object({{"tag", tag}}))["user_tag"].isNone());
    EXPECT_FALSE(moss.ask(SOCIAL_GET_OTHER_USER_INFO_BY_TAG, object({{"other_tag", tag}})).has("user"));
}

TEST_F(GameServerTest, NobodyFindsOrVisitsWhoIsBanned) {
    Device pim = player("pim"), rude = player("rude");
    // Three ways to meet a player have to agree: by number, among random tags and by a visit. Just
    // two players exist and pim is not offered himself, so the random list has one entry or none.
    auto isMet = [&] {
        const Json number = object({{"other_idx", rude.player}});
        const bool isFound = !pim.ask(SOCIAL_GET_USER_TAG_IDX, number)["user_tag"].isNone();
        EXPECT_EQ(pim.ask(SOCIAL_RND_TAGS)["user_tags"].size(), isFound ? 1u : 0u);
        EXPECT_EQ(pim.ask(USER_GET_OTHER_INFO, number).has("user"), isFound);
        return isFound;
    };
    EXPECT_TRUE(isMet());
    Database(file).run("UPDATE players SET state = 2 WHERE user_idx = ?", {rude.player});
    EXPECT_FALSE(isMet());
    // The ban hides the player without removing anything, so lifting it brings him back in all
    // three ways.
    Database(file).run("UPDATE players SET state = 0 WHERE user_idx = ?", {rude.player});
    EXPECT_TRUE(isMet());
}

TEST_F(GameServerTest, NobodysNameOutlivesAnAccount) {
    Device pim = player("pimpernel"), moss = player("moss");
    pim.ask(USER_UPDATE, save("pimpernel's island"));
    moss.ask(SOCIAL_NEW_BOOKMARK, object({{"bookmark_user_idx", pim.player}}));
    // Asked under a name, so the reply with "pimpernel" in it is kept for repetition. The farewell
    // therefore has to clear replies of other players as well as pim's own rows.
    EXPECT_EQ(moss.ask(SOCIAL_INFO, Json::object(), "friends")["bookmarks"][0]["name"].text(), "pimpernel");
    EXPECT_EQ(pim.ask(WithDrawal, Json::object(), "farewell")["err"].integer(), 200);
    game.reset(); // all is in one file then
    std::ifstream players(file);
    const std::string kept(std::istreambuf_iterator(players), {});
    // Proves that the search works on this file: a name that should be there is found. Looking
    // through raw bytes instead of rows also catches text that SQLite can leave in a file after
    // its rows are deleted.
    EXPECT_NE(kept.find("moss"), std::string::npos);
    EXPECT_EQ(kept.find("pimpernel"), std::string::npos);
}

TEST_F(GameServerTest, PlayersComeAndLeaveInAnyOrder) {
    Device stays = player("stays");
    for (const char* name : {"first", "second"}) EXPECT_EQ(player(name).code(WithDrawal), 200) << name;
}

TEST_F(GameServerTest, ProgressStaysWithItsEventWhateverElseIsPlanned) {
    plans.events[0].every = 2;
    restart();
    Device pim = player("pim");
    // Asks anew at each call, because the number of the running event changes with the plans and
    // with time.
    auto running = [&](size_t place) { return pim.ask(Event_GET_INFO)["event_info"][place]["event_idx"]; };
    auto progress = [&](const Json& run) {
        return pim.ask(Event_GET_USER, object({{"event_idx", run}}))["user_event"]["event_data"].text();
    };
    EXPECT_EQ(pim.code(Event_UPDATE_USER, object({{"event_idx", running(0)}, {"event_data", R"({"dice":6})"}})), 200);

    // The new event pushes the old one from place 0 to place 1. Progress has to follow the event
    // and not its place, so the dice are found at 1 and nothing at 0.
    plans.events.insert(plans.events.begin(), {plans.events[0], 2, 23});
    restart();
    EXPECT_EQ(progress(running(0)), "");
    EXPECT_EQ(progress(running(1)), R"({"dice":6})");
    clocks().skip(2 * day);
    pim.login();
    EXPECT_EQ(progress(running(1)), "") << "the next run begins anew";
}

TEST_F(GameServerTest, WhatHasChangedWithASaveComesWithIt) {
    Device pim = player("pim");
    // Packs further requests into the save as "parts", each with the name of its API and its
    // parameters written as text.
    auto upload = [&](const char* text, std::initializer_list<std::pair<const char*, Json>> parts) {
        Json params = save(text), list = Json::list();
        for (auto& [api, request] : parts) list.add(object({{"api", api}, {"request", request.write()}}));
        params.set("parts", list);
        return pim.code(USER_UPDATE, params);
    };
    auto owned = [&] {
        return pim.ask(USER_GET_INFO)["user"]["udata"]["text"].text() + " " +
               pim.ask(DECO_GET_INFO)["deco"]["deco_data"]["lamps"].text();
    };
    const Json lamp = object({{"deco_data", R"({"lamps":1})"}}), lamps = object({{"deco_data", R"({"lamps":2})"}});
    const Json past = object({{"event_idx", 0}, {"event_data", "{}"}});
    // Sent alone, an update for event 0 is refused with 400, as in WhatIsWrongChangesNothing.
    // Within a save it must not hold up the rest: the player could never upload again while the
    // phone keeps that part.
    EXPECT_EQ(upload("first", {{Event_UPDATE_USER, past}, {DECO_UPDATE_INFO, lamp}}), 200) << "that event is over";
    EXPECT_EQ(owned(), "first 1");
    // WithDrawal may not come as a part. The lamps stand before it and are valid, so this also
    // shows that what was already done is undone together with the save.
    EXPECT_EQ(upload("second", {{DECO_UPDATE_INFO, lamps}, {WithDrawal, Json::object()}}), 400);
    EXPECT_EQ(owned(), "first 1") << "all of it or nothing";
}

TEST_F(GameServerTest, ASeasonRanksItsPlayersAndPaysThemOnce) {
    using Reward = DefsValue::E_RewardType;
    // The first of the season gets the second and third row, 100 rubies and 3 items; the second
    // gets the first row, 10 rubies.
    plans.rankRewards = {{1, 31, 1, 1, 100, Reward::Ruby, 0, 10},
                         {2, 31, 0, 1, 1, Reward::Ruby, 0, 100},
                         {3, 31, 0, 1, 1, Reward::Item, 10001, 3}};
    restart();
    Device pim = player("pim"), idle = player("idle"), nameless = device("nameless");
    // Has logged in but has no name or tag, and is ranked all the same, with "-1" in place of the
    // tag.
    nameless.login();
    auto bring = [](Device& who, int tokens, const char* journey = "") {
        return who.code(TOKEN_GET_SAVE, object({{"token_count", tokens}, {"journey", journey}}));
    };
    bring(pim, 30), bring(nameless, 50);
    // Tokens with a journey count once for that journey: 30 + 25 + 15 = 70. The two journeys
    // alternate, so remembering just the last one would give 110, and their names differ by one
    // letter, so they must be compared in full.
    for (int starts = 0; starts < 2; starts++) // told of again, as the game ended before the answer
        bring(pim, 25, "to the caves"), bring(pim, 15, "to the cave");
    Json ranking = nameless.ask(TOKEN_GET_TOP_50);
    EXPECT_EQ(ranking["result"][0]["point"].integer(), 70);
    EXPECT_EQ(ranking["result"][1]["tag"].text(), "-1");
    EXPECT_EQ(ranking["my_rank"].integer(), 2);
    EXPECT_EQ(idle.ask(TOKEN_GET_TOP_50)["my_rank"].integer(), -1);

    // Asks for the rewards and lists the mails that brought them, as "100 of 3;" for 100 of reward
    // type 3. Mails stay in the list, so a later call shows the earlier rewards again, and a
    // second payment would show as a repeated entry.
    auto rewards = [](Device& who) {
        who.login();
        who.ask(TOKEN_RANK_REWARD);
        std::string all;
        const Json mails = who.ask(MailBox_Get_Info)["mails"];
        for (const Json& mail : mails.items())
            if (mail["reason"].integer() == 7)
                all += mail["quantity"].text() + " of " + mail["reward_type"].text() + ";";
        return all;
    };
    EXPECT_EQ(rewards(pim), "");
    clocks().skip(11 * day);
    nameless.login();
    // The answer is 200 though nothing is added: with 550 points nameless would have passed pim's
    // 70 and the rewards below would be swapped.
    EXPECT_EQ(bring(nameless, 500), 200) << "too late to count";
    EXPECT_EQ(rewards(pim), "100 of 3;3 of 5;");
    EXPECT_EQ(rewards(nameless), "10 of 3;");
    EXPECT_EQ(rewards(idle), "");

    EXPECT_TRUE(idle.ask(EVENT_TOKEN_INFO).has("now_season_info")) << "its shop is open";
    clocks().skip(10 * day);
    idle.login();
    EXPECT_FALSE(idle.ask(EVENT_TOKEN_INFO).has("now_season_info"));

    auto& season = plans.seasons[0];
    // The season keeps its event_id and gets other dates, from yesterday until tomorrow. Points
    // and payment must hang on the dates as well, or pim would start with 70 and get nothing at
    // the end.
    season.event_start_time = server::dateText(clocks().device() - day);
    season.event_end_time = season.shop_end_time = server::dateText(clocks().device() + day);
    restart();
    pim.login();
    EXPECT_EQ(pim.ask(TOKEN_GET_TOP_50)["my_point"].integer(), 0) << "planned for other days, it begins anew";
    bring(pim, 5);
    clocks().skip(2 * day);
    EXPECT_EQ(rewards(pim), "100 of 3;3 of 5;100 of 3;3 of 5;");
}

TEST_F(GameServerTest, EachOfManyEqualsIsRankedAtTheirPlace) {
    std::vector<Device> equals;
    // Makes 101 players with 10 points each, one more than the hall of fame shows.
    for (int count = 0; count <= 100; count++) {
        // The reference is good for this round alone, since the vector may move its elements when
        // it grows.
        Device& who = equals.emplace_back(player("pim" + std::to_string(count)));
        who.ask(TOKEN_GET_SAVE, object({{"token_count", 10}}));
        who.ask(SOCIAL_ADD_POINT_CONFIRM, object({{"point", 10}}));
    }
    for (Device* who : {&equals.front(), &equals.back()}) {
        const Json season = who->ask(TOKEN_GET_TOP_50);
        EXPECT_EQ(season["my_rank"].integer(), 1);
        // Nobody has more points, so all share rank 1. Whoever asks has to be first among the
        // equals, whether they came first or last.
        EXPECT_EQ(season["result"][0]["user_idx"].integer(), who->player);
    }
    clocks().skip(7 * day);
    for (Device* who : {&equals.front(), &equals.back()}) {
        who->login();
        const Json best = who->ask(SOCIAL_GET_LAST_SEASON_HALLFAME)["hallfame"];
        // One of the 101 is left out, but it must not be the one who asks.
        EXPECT_EQ(best.size(), 100u);
        EXPECT_TRUE(std::ranges::any_of(best.items(),
                                        [&](const Json& row) { return row["user_idx"].integer() == who->player; }));
    }
}

TEST_F(GameServerTest, OnlyPlayersWhoMayPlayAreRanked) {
    Device pim = player("pim"), cheat = player("cheat");
    auto earn = [](Device& who, int much) {
        who.ask(TOKEN_GET_SAVE, object({{"token_count", much}}));
        who.ask(SOCIAL_ADD_POINT_CONFIRM, object({{"point", much}}));
    };
    earn(pim, 10), earn(cheat, 500);
    constexpr int64_t banned = 2, neighbour = WAS::Object::firstNeighbour + 1; // earlier versions gave them points
    Database players(file);
    // The ban comes after the points were earned, so it has to be respected when the ranking is
    // read, not just when points arrive.
    players.run("UPDATE players SET state = ? WHERE user_idx = ?", {banned, cheat.player});
    // Copies the event_id from a row that pim or cheat already has, so the test need not know how
    // a season is numbered.
    players.run("INSERT INTO season_tokens (event_id, user_idx, point) SELECT event_id, ?, 900 FROM season_tokens "
                "LIMIT 1",
                {neighbour});
    players.run("INSERT INTO tags (tag_idx, user_idx, login_date, tag, name, img_id, local, ver, season) "
                "VALUES (?1, ?1, '', 'FERN001', '', 1, 10, '', 0)",
                {neighbour});
    players.run("INSERT INTO week_points (user_idx, week, point) VALUES (?, ?, 900)",
                {neighbour, server::weekOf(clocks().device())});
    // Rows with 900 and 500 points still lie in the table above pim's 10. They must neither be
    // listed nor counted for the rank.
    const Json season = pim.ask(TOKEN_GET_TOP_50);
    EXPECT_EQ(season["result"].size(), 1u);
    EXPECT_EQ(season["my_rank"].integer(), 1);
    clocks().skip(7 * day);
    pim.login();
    const Json best = pim.ask(SOCIAL_GET_LAST_SEASON_HALLFAME)["hallfame"];
    EXPECT_EQ(best.size(), 1u);
    EXPECT_EQ(best[0]["name"].text(), "pim");
}

TEST_F(GameServerTest, APuzzleCountsItsAdsAnewEachDay) {
    Device pim = player("pim");
    Json index = pim.ask(PersonalEvent_NEW_OPEN_EVENT,
                         object({{"pe_id", 1}, {"pe_data", R"({"isOpen":true})"}}))["new_peronal_event"]["p_idx"];
    // Ending replaces the data of the puzzle, and reopening changes isOpen alone: the limit of "0"
    // is still there on the same day and becomes "-1" on the next.
    pim.ask(PersonalEvent_END_EVENT,
            object({{"p_idx", index}, {"pe_data", R"({"oneDayAdLimit":"0","isOpen":false})"}}));
    EXPECT_EQ(pim.ask(PersonalEvent_GET_OPEN_INFO)["personal_events"].size(), 0u);
    pim.ask(PersonalEvent_REOPEN_EVENT, object({{"p_idx", index}}));
    auto open = [&] { return pim.ask(PersonalEvent_GET_OPEN_INFO)["personal_events"][0]["pe_data"].text(); };
    EXPECT_EQ(open(), R"({"oneDayAdLimit":"0","isOpen":true})");
    clocks().skip(day);
    pim.login();
    EXPECT_EQ(open(), R"({"oneDayAdLimit":"-1","isOpen":true})");
}

TEST_F(GameServerTest, PutsADamagedFileAsideAndBeginsAFreshOneUnlessItIsThatOfMany) {
    player("pim");
    game.reset();
    // SQLite files begin with the words "SQLite format 3", so without them the file is no longer
    // taken for a database. The server was closed before, so it neither holds nor rewrites the
    // file.
    misspell(file, "SQLite format", "SQLite doormat");
    // With true as the third argument, the server refuses to start and leaves the file where it
    // is. Without it, restart() moves the file aside and begins a new one, in which otto is player
    // 1.
    EXPECT_THROW(server::GameServer(file, plans, true), Damaged);
    EXPECT_FALSE(std::filesystem::exists(file.string() + ".damaged"));
    restart();
    EXPECT_TRUE(std::filesystem::exists(file.string() + ".damaged"));
    EXPECT_EQ(player("otto").player, 1);
}

TEST_F(GameServerTest, ALetterAfterAnOldCopyIsNoneOfThoseThatPhonesRemember) {
    Device pim = player("pim");
    const std::filesystem::path copy = file.string() + ".copy";
    // VACUUM INTO writes a complete copy of the database while the server is still running.
    Database(file).run("VACUUM INTO ?", {copy.string()});
    auto letter = [&] { return pim.ask(MailBox_Get_Info)["new_mails"][0]["mail_idx"].integer(); };
    // This mail was given out after the copy was made, so the copy knows nothing of its number.
    // Counting on from the highest number in the file would give that number again, to a phone
    // that has already seen it.
    const int64_t taken = letter();
    game.reset();
    std::filesystem::rename(copy, file);
    clocks().skip(60);
    restart();
    pim.login();
    EXPECT_GT(letter(), taken);
}

TEST_F(GameServerTest, TakesOverTheFileOfAnEarlierVersion) {
    plans.seasons = {{.event_id = 31,
                      .event_start_time = "2026-02-02",
                      .event_end_time = "2026-03-30",
                      .shop_end_time = "2026-03-30",
                      .repeat_days = 56}};
    restart();
    Device pim = player("pim");
    pim.ask(USER_UPDATE, save("mine"));
    // Writes points and a paid reward under the season number of the earlier version: how often
    // the 56 days have passed, times 100'000, plus the event's 31. Sixty days after the start,
    // that is 1 * 100'000 + 31 = 100031.
    auto scoreAsEarlier = [&](int64_t points) {
        const auto seasonsSince = int64_t((clocks().device() - *parseDate("2026-02-02")) / (56 * day));
        const int64_t season = seasonsSince * 100'000 + 31;
        Database(file).run("INSERT INTO season_tokens (event_id, user_idx, point) VALUES (?, ?, ?)",
                           {season, pim.player, points});
        Database(file).run("INSERT INTO season_rewards (event_id, user_idx) VALUES (?, ?)", {season, pim.player});
    };
    game.reset();
    scoreAsEarlier(900);
    {
        // Brings the file into its earlier shape. The block ends before the restart, so this
        // connection is closed when the server takes the file over.
        Database earlier(file);
        earlier.run("ALTER TABLE sessions DROP COLUMN former");
        earlier.run("DROP TABLE week_points");
        // The tags are dated to last week with 40 points. Since that week has ended, the 40 must
        // come back as ranking_point, in place of the 30 stored there.
        earlier.run("UPDATE tags SET season = ?, point = 40, ranking_point = 30",
                    {server::weekOf(clocks().device()) - 1});
    }
    restart();
    EXPECT_FALSE(std::filesystem::exists(file.string() + ".damaged"));
    EXPECT_EQ(pim.login(), 0);
    EXPECT_EQ(pim.ask(USER_GET_INFO)["user"]["udata"]["text"].text(), "mine");
    EXPECT_EQ(pim.ask(SOCIAL_INFO)["user_tag"]["ranking_point"].integer(), 40);
    EXPECT_EQ(pim.ask(TOKEN_GET_TOP_50)["my_point"].integer(), 900);

    // The file has been taken over once and now gets another row in the earlier form. Its 30
    // points have to be added to the 900, not replace them or be passed over.
    scoreAsEarlier(30);
    restart();
    EXPECT_EQ(pim.ask(TOKEN_GET_TOP_50)["my_point"].integer(), 930) << "the earlier version was back for a while";
}

TEST_F(GameServerTest, AMailInEnglishAloneIsEmptyForNobody) {
    // Just text_en is filled in; the other languages have to fall back to it.
    plans.mails = {{.id = 1, .occasion = MailOccasion::Once, .text_en = "Hello", .reward_type = MailReward::Ruby}};
    restart();
    const Json mail = player("pim").ask(MailBox_Get_Info)["new_mails"][0];
    for (const char* text : {"text_ko", "text_en", "text_jp", "text_zh_hans", "text_zh_hant"})
        EXPECT_EQ(mail[text].text(), "Hello") << text;
}

// Counts the mails that come from a plan for subscribers, recognized by the id of the plan in
// global_mail_idx.
static int dailyMailsIn(const Json& list, const server::Plans& plans) {
    return int(std::ranges::count_if(list.items(), [&](const Json& mail) {
        return std::ranges::any_of(plans.mails, [&](const server::PlannedMail& planned) {
            return planned.occasion == MailOccasion::Subscriber && planned.id == mail["global_mail_idx"].integer();
        });
    }));
}

TEST_F(GameServerTest, AClockThatWasAheadTakesNothingAway) {
    Device pim = player("pim"), otto = player("otto");
    auto points = [&](Device& of) { return of.ask(SOCIAL_INFO)["user_tag"]["point"].integer(); };
    auto score = [&](Device& who) { who.ask(SOCIAL_ADD_POINT_CONFIRM, object({{"point", 10}, {"rnds", 1}})); };
    // Counts new and older mails together, so a mail that merely moves from one list to the other
    // is not missed.
    auto dailyMails = [&](Device& of) {
        const Json answer = of.ask(MailBox_Get_Info, object({{"subscribe", 1}}));
        return dailyMailsIn(answer["new_mails"], plans) + dailyMailsIn(answer["mails"], plans);
    };
    score(pim);
    score(otto);
    const int before = dailyMails(pim);
    // Once by an hour and once by a year. The login, points and mails happen under the shifted
    // clock, then it is set right, and what pim had must still be there.
    for (double ahead : {day / 24, 365 * day}) {
        game->deviceAhead = -ahead;
        pim.login();
        score(pim);
        dailyMails(pim);
        game->deviceAhead = 0;
        pim.login();
        EXPECT_GE(points(pim), 10);
        // Otto does nothing meanwhile, so his points show whether pim's visit to another week
        // ended the week for others.
        EXPECT_EQ(points(otto), 10) << "everybody's week goes on";
    }
    clocks().skip(day);
    pim.login();
    // Mails dated in the future must not make the server think that today's has already been
    // given.
    EXPECT_GT(dailyMails(pim), before) << "the next day has a mail, too";
}

TEST_F(GameServerTest, ASubscriberHasAMailForEachPaidDay) {
    Device phone = player("otto"), tablet = device("tablet"); // whose store knows of no subscription
    phone.login(signedIn("moss"));
    phone.ask(Shop_GetItem, object({{"itemcode", "fernhollow_month"},
                                    {"inapp_idx", 0},
                                    {"storetype", 5},
                                    {"orderid", "A-1"},
                                    {"amount", 5500},
                                    {"shop_id", 22}}));
    const struct {
        // A reference, so that the sessions of repeated visits stay with the same phone or tablet.
        Device& device;
        double daysLater;
        int subscribe, mails;
        const char* why;
    } visits[]{
        {phone, 0, 0, 0, "no subscription"},
        {phone, 3, 1, 1, "none for days before it"},
        {phone, 0, 1, 0, "one a day"},
        {phone, 3, 1, 3, "days without play have theirs"},
        {tablet, 2, 0, 0, "it has none there"},
        {phone, 1, 1, 3, "days with the tablet were paid, too"},
        {phone, 10, 1, 7, "for a week"},
        {phone, 13.1, 0, 4, "the last ones after its end, too"},
        {phone, 1, 0, 0, "it has ended"},
        {phone, 4, 1, 1, "none for days between two subscriptions"},
        {phone, 2, 1, 2, "the second has no gaps either"},
        {phone, 0, 0, 0, "it ends, too"},
        {phone, 0, 1, 0, "and is renewed on the same day"},
        {phone, 3, 1, 3, "which leaves no gap"},
    };
    // The visits build on each other, and daysLater counts from the one before. The phone comes on
    // days 3, 6 and 9 and gets 1, 3 and 3 mails; the tablet on day 8 gets none but uses up none
    // either.
    for (const auto& visit : visits) {
        clocks().skip(visit.daysLater * day);
        visit.device.login(signedIn("moss"));
        const Json answer = visit.device.ask(MailBox_Get_Info, object({{"subscribe", visit.subscribe}}));
        EXPECT_EQ(dailyMailsIn(answer["new_mails"], plans), visit.mails) << visit.why;
    }
}

TEST_F(GameServerTest, ASecondDeviceForgetsNoSubscription) {
    Device phone = player("otto"), tablet = device("tablet");
    auto mailsOn = [&](Device& device, int subscribe) {
        device.login(signedIn("moss"));
        return device.ask(MailBox_Get_Info, object({{"subscribe", subscribe}}))["new_mails"];
    };
    const Json first = mailsOn(phone, 1);
    // Opens the first mails, so they are not among the new ones counted at the end.
    for (const Json& mail : first.items()) phone.ask(MailBox_Get_Item, object({{"mail_idx", mail["mail_idx"]}}));
    clocks().skip(9 * day);
    mailsOn(tablet, 0);
    clocks().skip(day);
    // Ten days have passed since the phone was last here, and a week of them is made up for. The
    // tablet's visit without a subscription, a day before, must not have cut this short.
    EXPECT_EQ(dailyMailsIn(mailsOn(phone, 1), plans), 7);
}

TEST_F(GameServerTest, SeveralShareOneFile) {
    server::GameServer second(file, plans);
    auto busy = [&](server::GameServer& server, const std::string& name) {
        // Captures name by value, because it refers to a temporary that may be gone when the
        // thread runs; the servers live until the end of the test. Each login has a key of its
        // own, so both servers write new players at the same time.
        return std::async(std::launch::async, [&server, name] {
            int refused = 0;
            for (int i = 0; i < 200; i++) {
                Json request = object({{"device_key", std::string(32, '-') + name + std::to_string(i)}});
                refused += Json::parse(server.answer(Login, request.write()))["err"].integer() != 200;
            }
            return refused;
        });
    };
    auto one = busy(*game, "one"), other = busy(second, "other");
    // None of the 400 logins may fail because the other server is just using the file.
    EXPECT_EQ(one.get() + other.get(), 0);
}

TEST_F(GameServerTest, RefusesWhatWouldUnfoldToFillItsMemory) {
    // Writes a list of count zeros: 3 gives {"list":[0,0,0]}.
    auto zeros = [](int count) {
        std::string list = "{\"list\":[0";
        while (--count > 0) list += ",0";
        return list + "]}";
    };
    Device pim = player("pim");
    EXPECT_EQ(pim.code(USER_GET_INFO, Json::parse(zeros(1000))), 200);
    EXPECT_EQ(pim.code(USER_GET_INFO, Json::parse(zeros(20'000))), 400);
    // The list travels as one text here and is unfolded later, so it has a limit of its own:
    // 50'000 zeros pass, although 20'000 were too many in the request itself.
    EXPECT_EQ(pim.code(DECO_UPDATE_INFO, object({{"deco_data", zeros(50'000)}})), 200);
    EXPECT_EQ(pim.code(DECO_UPDATE_INFO, object({{"deco_data", zeros(200'000)}})), 400);
}

TEST_F(GameServerTest, KnowsOnlyTheLastDevicesOfAnAccountAndTheLastAccountsOfADevice) {
    // Thirty phones sign in to one account, and one device logs in thirty times without signing
    // in. Of these 60 logins the file keeps 40.
    for (int i = 0; i < 30; i++) {
        device("phone " + std::to_string(i)).login(signedIn("secret"));
        device("restless").login();
    }
    int rows = 0;
    Database(file).run("SELECT 1 FROM devices", {}, [&](Database::Row&) { rows++; });
    EXPECT_EQ(rows, 40);

    Device newest = device("newest");
    newest.login(signedIn("secret"));
    int64_t index = newest.player;
    // Logs in by its key alone. When older devices are dropped, the newest has to stay known, or
    // it would get another player here.
    newest.login();
    EXPECT_EQ(newest.player, index);
}
