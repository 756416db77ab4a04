/*
 * Takes records through JSON and single values through text, there and back. FIELDS lists a
 * struct's members, and their names and order in the JSON follow from it, with those of the base
 * struct first. Reading a record is lenient: a member that cannot be read keeps its default and
 * its path is noted. Text that is no JSON, or a single value that does not fit its type, throws an
 * Error instead.
 */
#include "engine/fields/Fields.h"

#include "engine/fields/Json.h"
#include "engine/fields/Text.h"
#include "engine/math/Color.h"

#include <gtest/gtest.h>
#include <limits>

using namespace engine;

namespace {

// Numbers go on from the last one given, so Sleepy is 6. JSON holds the number, while
// valueToText() gives the name.
ENUM(Mood, Calm, Merry = 5, Sleepy, Odd = -2)

struct Purse {
    int64_t coins = 100;
    std::vector<std::string> notes;
    FIELDS(Purse, coins, notes)
};

struct Saved {
    int version = 1;
    std::string name = "Pim";
    FIELDS(Saved, version, name)
};

struct Player : Saved {
    Mood mood = Mood::Merry;
    double best = 0;
    // Has no exact binary form, yet must be written as 0.1 and not with the further digits it has
    // as a double.
    float share = 0.1f;
    uint8_t small = 7;
    Vec3 place{1, 2, 3};
    Purse purse;
    std::vector<Purse> purses;
    std::optional<std::vector<int>> maybe;
    Color color;
    FIELDS(Player, mood, best, share, small, place, purse, purses, maybe, color)
};

} // namespace

TEST(Fields, ARecordIsWrittenInOrderAndReadBackExactly) {
    Player player;
    player.best = std::numeric_limits<double>::max();
    // A quote, a backslash, a line break and a control character have to be escaped; the letters
    // beyond ASCII stay as they are.
    player.name = "a\"\\\n\x01ж😀";
    player.purses.resize(2);
    player.purses[1].notes = {"x", ""};
    std::string json = toJson(player);
    EXPECT_EQ(json,
              R"({"version":1,"name":"a\"\\\n\u0001ж😀","mood":5,"best":1.7976931348623157e+308,"share":0.1,"small":7,)"
              R"("place":{"x":1,"y":2,"z":3},"purse":{"coins":100,"notes":[]},)"
              R"("purses":[{"coins":100,"notes":[]},{"coins":100,"notes":["x",""]}],"maybe":[],"color":"#ffffff"})");
    // Compares the texts, so the structs need no comparison of their own. A member lost in reading
    // would fall back to its default and show wherever that differs.
    EXPECT_EQ(toJson(fromJson<Player>(Json::parse(json))), json);
}

TEST(Fields, DamagedMembersKeepTheirDefaultsAndAreNamed) {
    std::vector<std::string> unreadable;
    Player player =
        fromJson<Player>(Json::parse(R"( {"version":"12","mood":"x","best":1e999,"share":1e50,"small":300,"name":null,
        "place":{"y":"high","z":9},"purse":{"coins":[1]},"purses":[{"coins":5},7],"color":"red","extra":{"a":[]}} )"),
                         &unreadable);
    // A number in quotes is still read as one.
    EXPECT_EQ(player.version, 12);
    EXPECT_EQ(player.mood, Mood::Merry);
    // 1e50 is a fine double but too great for a float, just as 300 is too great for the 8 bits of
    // the next member.
    EXPECT_EQ(player.share, 0.1f);
    EXPECT_EQ(player.small, 7);
    // A null leaves the default too, but is not reported as unreadable, and neither are missing
    // members or the unknown "extra".
    EXPECT_EQ(player.name, "Pim");
    // Members are judged one by one, so z is taken although y is unreadable and x is missing.
    EXPECT_EQ(player.place, (Vec3{1, 2, 9}));
    EXPECT_EQ(player.purses[0].coins, 5);
    EXPECT_FALSE(player.maybe);
    // The names come in the order of the fields, with a dot before a member of an inner record.
    // The 7 among the purses is reported under the list's name, and the readable purse before it
    // is kept.
    EXPECT_EQ(unreadable, (std::vector<std::string>{"mood", "best", "share", "small", "place.y", "purse.coins",
                                                    "purses", "color"}));
}

TEST(Fields, WhatIsNoJsonSaysWhere) {
    for (const char* text : {"", "{", "[1,", "{\"a\":1,}", "\"x", "{a:1}", "1 2", "nul", "\"\\u12\"", "-", "[1}"})
        EXPECT_THROW(Json::parse(text), Error) << text;
    // Nesting this deep must end in an Error, not in an exhausted stack.
    EXPECT_THROW(Json::parse(std::string(100000, '[')), Error);
}

TEST(Json, NumbersAndTextsPassThroughUnchanged) {
    Json json = Json::parse(R"({"big":123456789012345678901234567890,"f":1.50,"t":"5","o":{"k":[true,null]}})");
    // Numbers keep the digits they were read with: 30 of them fit no built-in integer, and the
    // last zero of 1.50 would be lost in a double.
    EXPECT_EQ(json.write(), R"({"big":123456789012345678901234567890,"f":1.50,"t":"5","o":{"k":[true,null]}})");
    EXPECT_EQ(json["big"].text(), "123456789012345678901234567890");
    EXPECT_EQ(json["t"].integer(), 5);
    EXPECT_EQ(json["f"].integer(), 1);
    EXPECT_EQ(json["o"].text(), R"({"k":[true,null]})");
    // A missing member gives an empty value that can be asked further, so a whole path needs just
    // one default at its end.
    EXPECT_EQ(json["none"]["deeper"][3].integer(-1), -1);
    EXPECT_TRUE(json["o"]["k"][1].isNone());
}

TEST(Fields, ValuesAsText) {
    struct Case {
        const ValueType& type;
        const char *text, *back; ///< no `back`: an error
    };
    // An enum takes its exact name or its number. 3000000000 is above the greatest int,
    // 2147483647. One number fills all three members of a Vec3, but two are an error. In a short
    // color each digit is doubled, so f80 becomes ff8800.
    for (const Case& c : std::initializer_list<Case>{{valueType<Mood>(), "Sleepy", "Sleepy"},
                                                     {valueType<Mood>(), "-2", "Odd"},
                                                     {valueType<Mood>(), "sleepy", nullptr},
                                                     {valueType<bool>(), "True", "true"},
                                                     {valueType<bool>(), "yes", nullptr},
                                                     {valueType<int>(), "0x10", "16"},
                                                     {valueType<int>(), "3000000000", nullptr},
                                                     {valueType<int>(), "1.5", nullptr},
                                                     {valueType<float>(), " 0.1 ", "0.1"},
                                                     {valueType<float>(), "nan", nullptr},
                                                     {valueType<Vec3>(), "2", "2 2 2"},
                                                     {valueType<Vec3>(), "1 2", nullptr},
                                                     {valueType<std::vector<int>>(), "1;2;3", "1;2;3"},
                                                     {valueType<std::vector<int>>(), "", ""},
                                                     {valueType<Color>(), "#f80", "#ff8800"},
                                                     {valueType<Color>(), "#ff88001", nullptr}}) {
        // The value is made and handled through its ValueType alone, which lets one loop serve all
        // the types.
        auto value = c.type.make();
        if (!c.back) {
            EXPECT_THROW(valueFromText(c.type, value.get(), c.text), Error) << c.text;
            continue;
        }
        valueFromText(c.type, value.get(), c.text);
        EXPECT_EQ(valueToText(c.type, value.get()), c.back);
    }
}
