#include "engine/app/Scenario.h"

#include "engine/app/App.h"
#include "engine/app/Element.h"
#include "engine/device/Input.h"
#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "engine/fields/Text.h"
#include "engine/net/Transfer.h"
#include "engine/object/Frames.h"
#include "engine/object/Guard.h"
#include "engine/object/Scenes.h"
#include "engine/render/RenderTarget.h"
#include "engine/store/Store.h"
#include "engine/time/Clocks.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

#include <fmt/format.h>
#include <fstream>
#include <iomanip>
#include <sstream>

namespace engine {

static constexpr int framesPerSecond = 60;

// Words of a line

static bool hasMore(std::istream& words) {
    int next = (words >> std::ws).peek();
    return next != '#' && next != std::istream::traits_type::eof();
}

static std::string takeWord(std::istream& words, const char* what) {
    std::string word;
    if (!hasMore(words) || !(words >> std::quoted(word))) throw Error(std::string("expected ") + what);
    return word;
}

static float takeNumber(std::istream& words, const char* what) {
    std::string word = takeWord(words, what);
    return float(parseReal(word.starts_with('+') ? word.substr(1) : word));
}

/// Pixels, from the reference units of the screens.
static Vec2 takePoint(std::istream& words) {
    Vec2 point{takeNumber(words, "x"), takeNumber(words, "y")};
    Ref<Canvas> canvas = scenes().findFirst<Canvas>();
    return canvas ? point * canvas->scale() : point;
}

/// The middle of an element, or a point.
static Vec2 takePlace(std::istream& words) {
    int next = hasMore(words) ? words.peek() : 0;
    return std::isdigit(next) || next == '-' ? takePoint(words)
                                             : touchPoint(findElement(takeWord(words, "an element, or x and y")));
}

// What a person does

static void frame() { runFrame(1.f / framesPerSecond, Drawing::Off); }

static void wait(float seconds) {
    for (int frames = int(std::lround(seconds * framesPerSecond)); frames > 0; frames--) frame();
}

static void touch(Vec2 from, Vec2 to, float seconds) {
    constexpr int finger = 0;
    input().feedTouch(finger, Touch::Phase::Began, from);
    frame();
    int steps = int(std::lround(seconds * framesPerSecond));
    for (int i = 1; i <= steps; i++) {
        if (from != to) input().feedTouch(finger, Touch::Phase::Moved, lerp(from, to, float(i) / float(steps)));
        frame();
    }
    input().feedTouch(finger, Touch::Phase::Ended, to);
    frame();
}

/// Two fingers, which end `factor` times as far apart as they begin.
static void pinch(Vec2 middle, float factor, float seconds) {
    constexpr float near = 60; // pixels from the middle
    float from = factor > 1 ? near : near / factor;
    int steps = int(std::lround(seconds * framesPerSecond));
    for (int i = 0; i <= steps; i++) {
        Vec2 away{from * lerp(1, factor, float(i) / float(std::max(steps, 1))), 0};
        for (int finger : {0, 1})
            input().feedTouch(finger, i == 0 ? Touch::Phase::Began : Touch::Phase::Moved,
                              finger ? middle + away : middle - away);
        frame();
    }
    for (int finger : {0, 1}) input().feedTouch(finger, Touch::Phase::Ended, middle);
    frame();
}

static Key takeKey(std::istream& words) {
    std::string name = takeWord(words, "a key");
    for (auto& member : enumType(Key()).members())
        if (equalIgnoringCase(member.name, name)) return Key(member.value);
    throw Error("there is no key " + name);
}

static bool takeSwitch(std::istream& words) {
    std::string word = takeWord(words, "on or off");
    if (word != "on" && word != "off") throw Error("expected on or off");
    return word == "on";
}

static void leaveFor(float seconds) {
    frames().focus(false);
    frames().pause(true);
    clocks().skip(double(seconds));
    frames().pause(false);
    frames().focus(true);
    frame();
}

// The script

Scenario::Scenario(const std::filesystem::path& script, std::filesystem::path pictures)
    : script_(script)
    , pictures_(std::move(pictures)) {
    std::ifstream file(script);
    if (!file) throw Error("can't read " + script.string());
    for (std::string line; std::getline(file, line);) lines_.push_back(line);
}

Scenario::End Scenario::play(size_t from) {
    next_ = from;
    while (next_ < lines_.size()) {
        const std::string& line = lines_[next_++];
        int faults = faultCount();
        try {
            if (trimmed(line) == "restart") return End::Restart;
            perform(line);
            if (faultCount() > faults) throw Error("something failed meanwhile, as told above");
        } catch (const std::exception& fault) {
            if (hasWindow()) takePicture(script_.stem().string() + "-failed.png");
            throw Error(script_.string() + ":" + toText(int64_t(next_)) + ": " + line + "\n  " + fault.what());
        }
    }
    return End::Done;
}

void Scenario::perform(const std::string& line) {
    std::istringstream words(line);
    if (!hasMore(words)) return;
    std::string command = takeWord(words, "a command");
    if (command == "wait") {
        wait(takeNumber(words, "seconds"));
    } else if (command == "tap") {
        Vec2 place = takePlace(words);
        touch(place, place, 0);
    } else if (command == "hold") {
        Vec2 place = takePlace(words);
        touch(place, place, takeNumber(words, "seconds"));
    } else if (command == "drag") {
        Vec2 start = takePlace(words), end = takePlace(words);
        touch(start, end, takeNumber(words, "seconds"));
    } else if (command == "pinch") {
        Vec2 place = takePlace(words);
        float factor = takeNumber(words, "a factor");
        pinch(place, factor, takeNumber(words, "seconds"));
    } else if (command == "type") {
        Vec2 place = takePlace(words);
        touch(place, place, 0);
        input().feedText(takeWord(words, "a text"));
        frame();
    } else if (command == "key") {
        input().feedKey(takeKey(words));
        frame();
    } else if (command == "away") {
        leaveFor(takeNumber(words, "seconds"));
    } else if (command == "clock") {
        clocks().skip(double(takeNumber(words, "seconds")));
    } else if (command == "resize") {
        float width = takeNumber(words, "a width"), height = takeNumber(words, "a height");
        window().resize(int(width), int(height));
        window().setInsets({0, 0, 0, hasMore(words) ? takeNumber(words, "the height of a notch") : 0});
        frame();
    } else if (command == "network") {
        setOnline(takeSwitch(words));
    } else if (command == "locale") {
        setenv("SDL_PREFERRED_LOCALES", takeWord(words, "a language").c_str(), true);
    } else if (command == "forget") {
        store().remove(takeWord(words, "a key"));
    } else if (command == "expect") {
        expect(words);
    } else if (command == "shot") {
        takePicture(takeWord(words, "the name of a picture"));
    } else if (auto own = commands.find(command); own != commands.end()) {
        std::vector<std::string> following;
        while (hasMore(words)) following.push_back(takeWord(words, ""));
        own->second(following);
    } else {
        throw Error("there is no command " + command);
    }
    if (hasMore(words)) throw Error("the line should end before '" + takeWord(words, "") + "'");
}

void Scenario::expectSteady() {
    // What drawing holds counts too. A driver lets go of old pictures some frames after they were drawn with.
    for (int frames = 0; frames < 4; frames++) drawFrame(), readWindow();
    Holding now = Holding::now();
    if (!holding_) holding_ = now;
    if (now.isMoreThan(*holding_))
        throw Error(fmt::format("it grew from {} to {} objects, and from {} to {} bytes", holding_->objects,
                                now.objects, holding_->bytes, now.bytes));
}

/// "3..7" stands for any number from 3 to 7.
static bool matches(const std::string& seen, const std::string& wanted) {
    size_t dots = wanted.find("..");
    if (dots == std::string::npos || !std::isdigit(wanted[0]) || !std::isdigit(wanted.back())) return seen == wanted;
    return parseReal(wanted.substr(0, dots)) <= parseReal(seen) &&
           parseReal(seen) <= parseReal(wanted.substr(dots + 2));
}

void Scenario::expect(std::istream& words) {
    std::string what = takeWord(words, "what to expect");
    if (what == "steady") return expectSteady();
    std::string name = takeWord(words, "a name");
    if (auto own = expectations.find(what); own != expectations.end()) return own->second(name);
    if (what == "open" || what == "closed") {
        if (isShown(name) != (what == "open")) throw Error(name + " is " + (what == "open" ? "closed" : "open"));
        return;
    }
    std::string wanted = takeWord(words, "a value"), seen;
    if (what == "text") {
        seen = findElement(name).find<Text>(Hidden::Skip)->text();
    } else if (what == "saved") {
        auto parts = split(name, '.');
        if (parts.size() != 2) throw Error("expected a record and its field");
        seen = saved(parts[0], parts[1]);
    } else {
        throw Error("one can't expect " + what);
    }
    if (!matches(seen, wanted)) throw Error("it is '" + seen + "'");
}

void Scenario::takePicture(const std::string& name) const {
    std::filesystem::create_directories(pictures_);
    drawFrame();
    readWindow().save(pictures_ / name);
    log(Level::Info, "took " + (pictures_ / name).string());
}

} // namespace engine
