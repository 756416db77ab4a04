/*
 * Runs a real server object on a database file of its own for each test and speaks to it as a game
 * would, by api name and JSON parameters. The constructor plans one season, one event and one sale
 * around the device clock, so they are running whenever the tests run. A Device carries the guid,
 * session and player number from its last login into its later requests, so a test logs in first
 * and asks afterwards.
 */
#pragma once

#include "engine/fields/Json.h"
#include "engine/time/Clocks.h"
#include "game/net/ServerAPI.h"
#include "server/Call.h"
#include "server/GameServer.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace WAS::ServerAPI;
using server::object;

/// A server without a network, in whose first season it is the second day.
class GameServerTest : public testing::Test {
protected:
    static constexpr double day = 86400;

    GameServerTest() {
        plans.neighbours.clear();
        auto inDays = [](double days) { return server::dateText(clocks().device() + days * day); };
        plans.seasons = {{.event_id = 31,
                          .event_start_time = inDays(-1),
                          .event_end_time = inDays(10),
                          .shop_end_time = inDays(20)}};
        plans.events = {{{.begin = inDays(-1), .days = 10}, 1, 26}};
        plans.sales = {{{.begin = inDays(-1), .days = 10}, 20}};
        restart();
    }
    // The old server is destroyed before the next one opens the same file, so the two never hold
    // it together. Devices refer to the optional and not to the server in it, so they go on
    // working after a restart.
    void restart() {
        game.reset();
        game.emplace(file, plans);
    }

    /// A game on a device, which has a save or not.
    struct Device {
        std::optional<server::GameServer>& game;
        std::string key, guid = "", session = "";
        int64_t player = 0;

        // The account fields are set last and replace whatever params had under those names.
        // Before the first login an empty guid and a player of 0 are sent.
        Json ask(const char* api, Json params = Json::object(), const std::string& id = "") {
            params.set("user_idx", player);
            params.set("guid", guid);
            params.set("session_id", session);
            params.set("device_key", key);
            return Json::parse(game->answer(api, params.write(), id));
        }
        int64_t code(const char* api, Json params = Json::object()) {
            return ask(api, std::move(params))["err"].integer();
        }
        /// Gives the state of the account.
        int64_t login(Json params = Json::object()) {
            // The number and guid change only if the reply has them, but the session is replaced
            // each time.
            const Json reply = ask(Login, std::move(params)), &user = reply["user"];
            if (user.has("guid")) guid = user["guid"].text();
            if (user.has("user_idx")) player = user["user_idx"].integer();
            session = reply["session_id"].text();
            return user["state"].integer(-1);
        }
    };
    // The 32 dashes make even a short name a long key: "pim" gives 35 characters.
    Device device(const std::string& name) { return {game, std::string(32, '-') + name}; }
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

    static Json signedIn(const char* token) {
        return object({{"platformuserid", server::digest(token)}, {"platform_token", token}});
    }

    // The fixture is built anew for each test, and the count makes the files players0.db,
    // players1.db and so on.
    inline static int files = 0;
    std::filesystem::path file = testFolder() / ("players" + std::to_string(files++) + ".db");
    server::Plans plans = server::Plans::read();
    std::optional<server::GameServer> game;
};
