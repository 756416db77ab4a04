#pragma once

namespace server {

// What the server knows. Dates are texts as dateText() writes them, days are counted from 1970.
inline constexpr const char* schema[] = {
    R"(CREATE TABLE IF NOT EXISTS players (
        user_idx INTEGER PRIMARY KEY AUTOINCREMENT,
        guid TEXT NOT NULL UNIQUE,
        platform TEXT UNIQUE,              -- the account with the makers of the device, if there is one
        state INTEGER NOT NULL DEFAULT 0,  -- 1 must take the server's save, 2 is banned, 6 has left
        reg_date TEXT NOT NULL,
        host_guid TEXT NOT NULL,           -- the number of whoever has invited the player, '' for nobody
        udata TEXT NOT NULL DEFAULT '{}',
        inapp_dia INTEGER, free_dia INTEGER, rainbow_coin INTEGER,
        deco_data TEXT NOT NULL DEFAULT '{}',
        dq_data TEXT,                      -- the requests of the day
        subscribed_on TEXT,                -- the device that last had a subscription; another's store may know of none
        last_unpaid_mail INTEGER NOT NULL DEFAULT 0, -- what had been sent when that one last had none any more
        ddata TEXT, ddata_day INTEGER      -- which features have begun that day
    ) STRICT)",

    // Whoever has the key of a device may play its accounts.
    R"(CREATE TABLE IF NOT EXISTS devices (
        device TEXT NOT NULL,              -- digest of its key
        user_idx INTEGER NOT NULL,
        moved INTEGER NOT NULL DEFAULT 0,  -- the account went to another device
        awaits INTEGER NOT NULL DEFAULT 0, -- its next login is to this account, and takes the server's save
        PRIMARY KEY (device, user_idx)
    ) STRICT)",
    "CREATE INDEX IF NOT EXISTS devices_of_player ON devices (user_idx)",
    R"(CREATE TABLE IF NOT EXISTS sessions (
        user_idx INTEGER PRIMARY KEY,
        device TEXT NOT NULL,
        digest TEXT NOT NULL,              -- of its id
        used REAL NOT NULL,                -- seconds since 1970
        former TEXT NOT NULL DEFAULT ''    -- digest of the one that it renews
    ) STRICT)",
    R"(CREATE TABLE IF NOT EXISTS replies (
        user_idx INTEGER NOT NULL,
        id TEXT NOT NULL,                  -- digest of that of the request
        data TEXT NOT NULL,
        UNIQUE (user_idx, id)
    ) STRICT)",
    R"(CREATE TABLE IF NOT EXISTS moves (
        user_idx INTEGER PRIMARY KEY,
        move_code TEXT NOT NULL UNIQUE,
        salt TEXT NOT NULL, digest TEXT NOT NULL, -- of the password
        tries INTEGER NOT NULL DEFAULT 0,
        made REAL NOT NULL DEFAULT 0       -- seconds since 1970
    ) STRICT)",

    R"(CREATE TABLE IF NOT EXISTS presets (
        preset_idx INTEGER PRIMARY KEY AUTOINCREMENT,
        user_idx INTEGER NOT NULL,
        slot_idx INTEGER NOT NULL,
        pdata TEXT NOT NULL,
        UNIQUE (user_idx, slot_idx)
    ) STRICT)",

    // Those that were thrown away stay, so that no present comes twice.
    R"(CREATE TABLE IF NOT EXISTS mails (
        mail_idx INTEGER PRIMARY KEY AUTOINCREMENT,
        user_idx INTEGER NOT NULL,
        global_mail_idx INTEGER NOT NULL,  -- the line of the plan that it follows, or less than 0: what the game asked for
        text_ko TEXT, text_en TEXT, text_jp TEXT, text_zh_hans TEXT, text_zh_hant TEXT,
        reason INTEGER NOT NULL,
        reward_type INTEGER NOT NULL, reward_id INTEGER NOT NULL, quantity INTEGER NOT NULL,
        state INTEGER NOT NULL DEFAULT 0,  -- 1 was opened, 2 thrown away
        reg_date TEXT NOT NULL, rec_date TEXT NOT NULL DEFAULT '',
        expire_date INTEGER NOT NULL       -- days
    ) STRICT)",
    "CREATE INDEX IF NOT EXISTS mails_of ON mails (user_idx)",

    R"(CREATE TABLE IF NOT EXISTS user_events (
        user_event_idx INTEGER PRIMARY KEY AUTOINCREMENT,
        user_idx INTEGER NOT NULL,
        event_idx INTEGER NOT NULL,
        event_data TEXT NOT NULL,
        UNIQUE (user_idx, event_idx)
    ) STRICT)",
    R"(CREATE TABLE IF NOT EXISTS personal_events (
        p_idx INTEGER PRIMARY KEY AUTOINCREMENT,
        user_idx INTEGER NOT NULL,
        pe_id INTEGER NOT NULL,
        pe_data TEXT NOT NULL,
        try_count INTEGER NOT NULL DEFAULT 1,
        day INTEGER NOT NULL,              -- for which the ads are counted
        UNIQUE (user_idx, pe_id)
    ) STRICT)",
    R"(CREATE TABLE IF NOT EXISTS season_tokens (
        event_id INTEGER NOT NULL,         -- the season, and the day on which it began
        user_idx INTEGER NOT NULL,
        point INTEGER NOT NULL,
        journey TEXT NOT NULL DEFAULT '',  -- those counted last, newest first
        PRIMARY KEY (event_id, user_idx)
    ) STRICT)",
    R"(CREATE TABLE IF NOT EXISTS season_rewards (
        event_id INTEGER NOT NULL,         -- for which the player's rank was rewarded
        user_idx INTEGER NOT NULL,
        PRIMARY KEY (event_id, user_idx)
    ) STRICT)",
    // Earlier versions counted how often the two seasons had come, in place of the day. One that was back for a while
    // has begun the season anew.
    R"(UPDATE OR REPLACE season_tokens SET event_id = later, point = point + coalesce(
        (SELECT point FROM season_tokens AS known WHERE event_id = later AND user_idx = season_tokens.user_idx), 0)
        FROM (SELECT DISTINCT event_id AS earlier, event_id % 100000
            + (20458 + event_id % 100000 % 30 * 28 + event_id / 100000 * 56) * 100000 AS later FROM season_tokens)
        WHERE event_id = earlier AND earlier < 1000000000)",
    R"(UPDATE OR REPLACE season_rewards SET event_id = event_id % 100000
        + (20458 + event_id % 100000 % 30 * 28 + event_id / 100000 * 56) * 100000 WHERE event_id < 1000000000)",

    // A player among others. The index is the player's own, and turns negative when the player leaves.
    R"(CREATE TABLE IF NOT EXISTS tags (
        tag_idx INTEGER PRIMARY KEY,
        user_idx INTEGER NOT NULL UNIQUE,
        login_date TEXT NOT NULL,
        tag TEXT NOT NULL UNIQUE,
        name TEXT NOT NULL,
        img_id INTEGER NOT NULL,
        local INTEGER NOT NULL,
        ver TEXT NOT NULL,
        point INTEGER NOT NULL DEFAULT 0,  -- as earlier versions counted them: in a week,
        season INTEGER NOT NULL,           -- which was this one,
        ranking_point INTEGER NOT NULL DEFAULT 0, -- and in the week before
        last_rnds INTEGER NOT NULL DEFAULT 0
    ) STRICT)",
    "DROP INDEX IF EXISTS tags_by_week",
    // Healing points. Nothing begins with a week, so that a clock that was wrong for a while ends none.
    R"(CREATE TABLE IF NOT EXISTS week_points (
        user_idx INTEGER NOT NULL,
        week INTEGER NOT NULL,
        point INTEGER NOT NULL,
        PRIMARY KEY (user_idx, week)
    ) STRICT)",
    "CREATE INDEX IF NOT EXISTS points_of_week ON week_points (week, point)",
    R"(INSERT OR IGNORE INTO week_points
        SELECT user_idx, season, point FROM tags WHERE point > 0 UNION ALL
        SELECT user_idx, season - 1, ranking_point FROM tags WHERE ranking_point > 0)",
    "UPDATE tags SET point = 0, ranking_point = 0 WHERE point > 0 OR ranking_point > 0",
    R"(CREATE TABLE IF NOT EXISTS bookmarks (
        user_idx INTEGER NOT NULL,
        other INTEGER NOT NULL,
        PRIMARY KEY (user_idx, other)
    ) STRICT)",
    R"(CREATE TABLE IF NOT EXISTS helps (
        user_idx INTEGER NOT NULL,         -- who has helped
        other INTEGER NOT NULL,
        rnds INTEGER NOT NULL,             -- the round of the other
        day INTEGER NOT NULL,
        PRIMARY KEY (user_idx, other, rnds)
    ) STRICT)",
    "CREATE INDEX IF NOT EXISTS helps_for ON helps (other, rnds)",

    R"(CREATE TABLE IF NOT EXISTS purchases (
        inapp_idx INTEGER PRIMARY KEY AUTOINCREMENT,
        user_idx INTEGER NOT NULL,
        itemcode TEXT NOT NULL, itemname TEXT NOT NULL,
        trydate TEXT NOT NULL, storetype INTEGER NOT NULL,
        paydate TEXT NOT NULL DEFAULT '', orderid TEXT UNIQUE,
        currencycode TEXT NOT NULL, amount INTEGER NOT NULL DEFAULT 0,
        shop_id INTEGER NOT NULL DEFAULT 0,
        status INTEGER NOT NULL DEFAULT 0  -- 1 is paid
    ) STRICT)",
    "CREATE INDEX IF NOT EXISTS purchases_of ON purchases (user_idx)",
    R"(CREATE TABLE IF NOT EXISTS logs (
        user_idx INTEGER NOT NULL,
        date TEXT NOT NULL,
        api TEXT NOT NULL,
        text TEXT NOT NULL
    ) STRICT)",
    "CREATE INDEX IF NOT EXISTS logs_of ON logs (user_idx)",
    "CREATE INDEX IF NOT EXISTS logs_by_date ON logs (date)",
};

} // namespace server
