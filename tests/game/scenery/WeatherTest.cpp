/*
 * Runs the weather controller frame by frame without drawing and checks how day and night, weather
 * changes, lamps and the tower clock answer. The fixture makes the controller under the world,
 * load() writes the saved settings and then ends its loading, and pass() lets time go by. Results
 * are read from the controller, from the renderer's surroundings and from the day messages a
 * watcher has written down. One more test covers the blending of colour gradients.
 */
#include "engine/app/App.h"
#include "engine/render/Renderer.h"
#include "engine/store/Store.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/messages/SystemMessages.h"
#include "game/scenery/weather/ClockTowerObject.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/scenery/weather/WeatherEffect.h"
#include "tests/game/TestTemplate.h"
#include "tests/game/state/StateTest.h"

namespace {

using DefsValue::WeatherType;

// Joins the messages into one text, so that a single comparison checks their number, order, ids
// and direction.
struct DayWatcher : Component {
    FIELDS(DayWatcher)
    void listen() { messages.Listen(this, &DayWatcher::onChange); }
    void onChange(const Message::DayTimeChange& change) {
        heard += std::to_string(change.decoId) + (change.isStartNight ? " night " : " day ");
    }
    MessageListeners messages;
    std::string heard;
};
COMPONENT(DayWatcher)

class WeatherTest : public StateTest {
protected:
    // Settings and watcher have to be ready before LoadEnd, which takes up the saved time and
    // already sends day messages. Without tutorial 8 cleared the player counts as new, and the day
    // stays at 0.
    void load(double savedTime, bool knowsTheGame = true) {
        if (knowsTheGame) player.ClearTutorial(8);
        settings().set("WeatherDayTime", savedTime);
        settings().set("WeatherChangeInterval", 0.0);
        watcher.listen();
        weather.LoadEnd();
    }
    static void pass(float seconds) {
        // The countdown is in floats, and a rest smaller than a frame still runs a whole one.
        for (; seconds > 0; seconds -= 0.05f) runFrame(0.05f, Drawing::Off);
    }

    WeatherController& weather = Asset<Template>::find("weather")->make<WeatherController>(&world);
    DayWatcher& watcher = world.add<DayWatcher>();
};

} // namespace

TEST_F(WeatherTest, TheDaySwingsInEightStepsAndKeepsItsPlace) {
    load(0);
    for (float expected : {0.25f, 0.5f, 0.75f, 1.f, 0.75f, 0.5f, 0.25f, 0.f}) {
        // A step is still under way after 60.5 seconds and done after 61.4, so this covers exactly
        // one.
        pass(61.4f);
        EXPECT_NEAR(weather.dayTime, expected, 1e-4);
        EXPECT_NEAR(renderer().surroundings.night, expected, 1e-4);
    }
    // The first pair comes from load(); the eight steps add one change to night and one back to
    // day.
    EXPECT_EQ(watcher.heard, "186 day 5009 day 186 night 5009 night 186 day 5009 day ");
    pass(61.4f);
    EXPECT_NEAR(settings().real("WeatherDayTime"), 0.25, 1e-4);
    weather.OnOffUpdateTime(false);
    pass(130);
    EXPECT_NEAR(weather.dayTime, 0.25, 1e-4);
}

TEST_F(WeatherTest, NothingThatComesInBetweenStopsTheDayHalfWay) {
    load(0);
    pass(60.5f); // in the middle of a step
    weather.OnOffUpdateTime(false);
    Hold search = weather.HoldNight();
    // The hold jumps to full night at once, even with the clock switched off and a step half done.
    EXPECT_EQ(weather.dayTime, 1);
    pass(2);
    EXPECT_EQ(renderer().surroundings.night, 1);
    search.release();
    // The interrupted step counts as finished: the day comes back at 0.25, not at some value
    // between 0 and 0.25.
    EXPECT_NEAR(weather.dayTime, 0.25, 1e-4);
    weather.OnOffUpdateTime(true);
    pass(61.4f);
    EXPECT_NEAR(weather.dayTime, 0.5, 1e-4);
}

TEST_F(WeatherTest, ItGoesOnFromTheSave) {
    load(1.5);
    // A saved time above 1 is on its way back to day: 1.5 gives 2 - 1.5 = 0.5.
    EXPECT_EQ(weather.dayTime, 0.5f);
    EXPECT_EQ(watcher.heard, "186 night 5009 night ");
}

TEST_F(WeatherTest, ForANewPlayerItIsAlwaysMorning) {
    load(1.5, false);
    pass(130);
    EXPECT_EQ(weather.dayTime, 0);
}

TEST_F(WeatherTest, ANightThatWasCalledStaysAndLightsTheLamps) {
    load(1.75);
    const Light& lamp = *Asset<Template>::find("lamplight")->make(&world).find<Light>();
    pass(59);
    EXPECT_FALSE(lamp.enabled());
    // The running step had about a second or two left. Night still holds 30 seconds later, so the
    // call has to start a full step of its own.
    weather.LetNightFall();
    pass(30);
    EXPECT_TRUE(lamp.enabled());
    EXPECT_EQ(weather.dayTime, 1);
    pass(33);
    EXPECT_NEAR(weather.dayTime, 0.75, 1e-4);
}

TEST_F(WeatherTest, AChangeThatInterruptsAnotherEndsWithOneEffect) {
    load(0);
    const Color sunny = renderer().surroundings.fogColor;
    Hold rain = weather.HoldWeather(WeatherType::Rain);
    pass(0.5f);
    EXPECT_NE(renderer().surroundings.fogColor, sunny);
    rain.release();
    pass(1.5f);
    EXPECT_EQ(renderer().surroundings.fogColor.toText(), sunny.toText())
        << "the sun was still in force, and comes back";
    rain = weather.HoldWeather(WeatherType::Rain);
    pass(0.5f);
    Hold rainbow = weather.HoldWeather(WeatherType::Rainbow);
    // Half a second into the change to rain the sun is still the current type; a type becomes
    // current when its change is done.
    EXPECT_EQ(weather.CurrentWeartherType(), WeatherType::Sunny);
    pass(1.5f);
    EXPECT_EQ(weather.CurrentWeartherType(), WeatherType::Rainbow);
    EXPECT_EQ(renderer().surroundings.rainbow, 1);
    EXPECT_EQ(weather.object().findAll<WeatherEffect>(Hidden::Skip).size(), 1);
    rainbow.release();
    rain.release();
    pass(1.5f);
    EXPECT_EQ(renderer().surroundings.fogColor.toText(), sunny.toText());
    EXPECT_TRUE(weather.object().findAll<WeatherEffect>(Hidden::Skip).empty());
}

TEST_F(WeatherTest, ARainbowStaysForAsLongAsAnythingBringsIt) {
    load(0);
    // Two holds on the same weather count separately, so releasing the first must leave the
    // rainbow standing.
    Hold boost = weather.HoldWeather(WeatherType::Rainbow), opening = weather.HoldWeather(WeatherType::Rainbow);
    pass(1.5f);
    for (Hold* over : {&boost, &opening}) {
        EXPECT_EQ(weather.CurrentWeartherType(), WeatherType::Rainbow);
        over->release();
        pass(1.5f);
    }
    EXPECT_EQ(weather.CurrentWeartherType(), WeatherType::Sunny);
}

TEST_F(WeatherTest, AClockIsRightAgainAfterABreakAndShowsHalfPastOne) {
    clocks().play(0);
    auto& clock = testTemplate("clock-test", R"(
        <object><ClockTowerObject startHourRot="10"/><object name="hourNeedle"/><object name="minNeedle"/></object>)")
                      ->make<ClockTowerObject>(&world);
    pass(1.1f);
    const float before = clock.minNeedle->transform().localAngles().z;
    clocks().skip(30 * 60);
    pass(1.1f);
    EXPECT_NEAR(std::abs(clock.minNeedle->transform().localAngles().z - before), 180, 0.5);
    clock.ShowTime(13, 30, 0);
    pass(1.1f);
    // 13:30 is one and a half hours on the dial: 1.5 * 30 = 45 degrees, plus the startHourRot of
    // 10 gives 55.
    EXPECT_NEAR(clock.hourNeedle->transform().localAngles().z, 55, 0.01);
    EXPECT_NEAR(clock.minNeedle->transform().localAngles().z, 180, 0.01);
}

TEST(ColorGradient, ABlendHasTheKeysOfBoth) {
    const auto mixed = UtilGradient::Lerp(ColorGradient::fromText("0 #000; 1 #000"),
                                          ColorGradient::fromText("0 #000; .5 #fff; 1 #000"), 0.5f);
    EXPECT_EQ(mixed.keys.size(), 3);
    // The middle key is half black and half white, 0.5; a quarter of the way lies halfway between
    // 0 and 0.5.
    EXPECT_FLOAT_EQ(mixed.Evaluate(0.25f).r, 0.25f);
    // A key without a colour, positions that run backwards and a position that is no number.
    for (const char* broken : {"0", "1 #fff; 0 #000", "x #fff"}) EXPECT_THROW(ColorGradient::fromText(broken), Error);
}
