/*
 * Reads a script with a command on each line and plays it against the running game. The
 * constructor deals with the scene and the repeats and keeps the other lines as text; `play` hands
 * these one by one to `perform`, which reads the words in order and turns them into touches, time,
 * settings or expectations. An error on the way comes back to `play`, which takes a picture if
 * there is a window and throws it again with its place in the script. Elements are looked up when
 * their line runs, so its screen must be open by then.
 */
#include "engine/app/Scenario.h"

#include "engine/app/App.h"
#include "engine/app/Element.h"
#include "engine/app/Flaws.h"
#include "engine/app/Headphones.h"
#include "engine/app/Monkey.h"
#include "engine/app/Person.h"
#include "engine/audio/Audio.h"
#include "engine/device/Device.h"
#include "engine/device/Input.h"
#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "engine/fields/Text.h"
#include "engine/math/Random.h"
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

// Words of a line

static bool hasMore(std::istream& words) {
    // Looks at the next character without taking it. A '#' where a word would begin ends the line;
    // inside a word or quotes it is plain text.
    int next = (words >> std::ws).peek();
    return next != '#' && next != std::istream::traits_type::eof();
}

static std::string takeWord(std::istream& words, const char* what) {
    std::string word;
    // `std::quoted` reads up to the next blank, or all between double quotes, so a name with
    // spaces needs quotes.
    if (!hasMore(words) || !(words >> std::quoted(word))) throw Error(std::string("expected ") + what);
    return word;
}

static float takeNumber(std::istream& words, const char* what) {
    std::string word = takeWord(words, what);
    return float(parseReal(word.starts_with('+') ? word.substr(1) : word));
}

/// Pixels, from the reference units of the screens.
static Vec2 takePoint(std::istream& words) {
    // Braces guarantee that x is read before y; the arguments of a call could be evaluated in
    // another order.
    Vec2 point{takeNumber(words, "x"), takeNumber(words, "y")};
    // The first canvas found sets the scale: at 1.5 pixels to a unit, 100 40 becomes 150 60.
    // Without a canvas the numbers are taken as pixels.
    Ref<Canvas> canvas = scenes().findFirst<Canvas>();
    return canvas ? point * canvas->scale() : point;
}

static bool isPointNext(std::istream& words) {
    // The first character decides, so an element whose path begins with a digit can't be named
    // where a point may stand.
    int next = hasMore(words) ? words.peek() : 0;
    return std::isdigit(next) || next == '-';
}

/// The middle of an element, or a point.
static Vec2 takePlace(std::istream& words) {
    return isPointNext(words) ? takePoint(words) : touchPoint(findElement(takeWord(words, "an element, or x and y")));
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
    // Time goes by between the pause and the return, so the game can find out on its return how
    // long it was away.
    clocks().skip(double(seconds));
    frames().pause(false);
    frames().focus(true);
    person::frame();
}

static Vec2 centerOf(const Object& element) { return element.transform().screenArea().center(); }

static void await(std::istream& words) {
    std::string state = takeWord(words, "open, closed or over"), name = takeWord(words, "a name");
    if (state == "over") {
        // Both are looked up once and must be shown when the line begins; after that their places
        // are compared before each frame.
        const Object &moving = findElement(name), &goal = findElement(takeWord(words, "what it comes over"));
        return person::waitUntil([&] { return goal.transform().screenArea().contains(centerOf(moving)); },
                                 name + " to come there");
    }
    if (state != "open" && state != "closed") throw Error("expected open or closed");
    // What does not exist counts as closed, so waiting for a wrong name to close ends at once.
    person::waitUntil([&] { return isShown(name) == (state == "open"); }, name + " to be " + state);
}

/// As with things that pass by, or lie hidden: there may be none in time.
static void tapAlike(std::istream& words) {
    // 300 frames at 60 a second. When they are over the line ends without a tap and without an
    // error.
    const int patience = 5 * person::framesPerSecond;
    const Object& shown = findElement(takeWord(words, "an element"));
    const Object& among = findElement(takeWord(words, "where to look"));
    for (int frame = 0; frame < patience; frame++, person::frame())
        if (auto place = alikePoint(shown, among)) return person::touch(*place, *place, 0);
}

/// Drags what lies beneath the middle of the screen, in as many strokes as it takes.
static void bring(std::istream& words) {
    constexpr int mostStrokes = 12;
    const Object &moving = findElement(takeWord(words, "an element")), &goal = findElement(takeWord(words, "its goal"));
    Vec2 middle = Vec2(window().size()) / 2.0f;
    for (int stroke = 0; stroke < mostStrokes; stroke++) {
        Vec2 way = centerOf(goal) - centerOf(moving);
        // Near enough is a twentieth of half the window's width, 18 pixels where it is 720 wide.
        // This also keeps the division below from a length of 0.
        if (length(way) < middle.x / 20) return;
        // A stroke is no longer than half the window's width, and the way is measured anew for
        // each. With 360 as the limit, 900 pixels take strokes of 360, 360 and 180 if the thing
        // follows the finger exactly.
        Vec2 reach = way * std::min(1.0f, middle.x / length(way));
        person::touch(middle - reach / 2.0f, middle + reach / 2.0f, 0.2f);
    }
    throw Error("it does not get there");
}

// The script

Scenario::Scenario(const std::filesystem::path& script, std::filesystem::path pictures)
    : script_(script)
    , pictures_(std::move(pictures)) {
    std::ifstream file(script);
    if (!file) throw Error("can't read " + script.string());
    std::vector<std::pair<size_t, int64_t>> repeats; ///< where each begins, and how often it runs
    int number = 0;
    for (std::string line; std::getline(file, line);) {
        number++;
        std::istringstream words(line);
        std::string command = hasMore(words) ? takeWord(words, "") : "";
        if (command == "scene") {
            scene_ = takeWord(words, "the name of a scene");
        } else if (command == "repeat") {
            repeats.emplace_back(lines_.size(), parseInteger(takeWord(words, "how often to repeat")));
        } else if (command == "end") {
            if (repeats.empty()) throw Error(fmt::format("{}:{}: there is no repeat to end", script.string(), number));
            // An inner repeat ends first and is written out before the outer one copies it, so 3
            // rounds inside 2 become 6.
            repeatFrom(repeats.back().first, repeats.back().second);
            repeats.pop_back();
        } else if (!command.empty()) {
            // The number is that of the line in the file, so messages still point there after
            // repeats were written out.
            lines_.push_back({line, command, number});
        }
    }
    if (!repeats.empty()) throw Error(script.string() + ": a repeat has no end");
}

/// Written out, so that one number tells where to go on after a restart.
void Scenario::repeatFrom(size_t first, int64_t times) {
    // A copy, since the originals are cut off next and inserting may move the vector. Of A B C,
    // with `first` 1 and `times` 2, this makes A B C B C; with `times` 0 only A is left.
    const std::vector<Line> round(lines_.begin() + ptrdiff_t(first), lines_.end());
    lines_.resize(first);
    for (; times > 0; times--) lines_.insert(lines_.end(), round.begin(), round.end());
}

Scenario::End Scenario::play(size_t from) {
    next_ = from;
    while (next_ < lines_.size()) {
        // Counted on before the line runs, so at a restart `next_` already tells the line after
        // it.
        const Line& line = lines_[next_++];
        // Faults that the game reports and survives throw nothing here; comparing the count before
        // and after still makes the line fail.
        int faults = faultCount();
        try {
            if (line.command == "restart") return End::Restart;
            perform(line.text);
            if (faultCount() > faults) throw Error("something failed meanwhile, as told above");
        } catch (const std::exception& fault) {
            if (hasWindow()) takePicture(script_.stem().string() + "-failed.png");
            throw Error(fmt::format("{}:{}: {}\n  {}", script_.string(), line.number, line.text, fault.what()));
        }
    }
    return End::Done;
}

// Each branch takes its own words, and the check at the end refuses what is left over. Where a
// command needs several, the earlier ones go into variables first, since C++ leaves open in which
// order arguments are evaluated.
void Scenario::perform(const std::string& line) {
    std::istringstream words(line);
    std::string command = takeWord(words, "a command");
    if (command == "wait") {
        person::wait(takeNumber(words, "seconds"));
    } else if (command == "tap") {
        Vec2 place = takePlace(words);
        person::touch(place, place, 0);
    } else if (command == "tapAny") {
        Vec2 place = touchPoint(findWithinReach(takeWord(words, "some elements")));
        person::touch(place, place, 0);
    } else if (command == "tapIfShown") {
        std::string name = takeWord(words, "an element");
        if (isShown(name)) perform("tap " + name);
    } else if (command == "hold") {
        Vec2 place = takePlace(words);
        person::touch(place, place, takeNumber(words, "seconds"));
    } else if (command == "drag") {
        // Asked before the start is taken, for it decides how the next two numbers are read: after
        // an element they are a distance from it, after a point they are a place. `drag card 0 200
        // 0.3` moves by 200 units, `drag 50 50 0 200 0.3` ends at 0 200.
        const bool fromThing = !isPointNext(words);
        Vec2 start = takePlace(words),
             end = fromThing && isPointNext(words) ? start + takePoint(words) : takePlace(words);
        person::touch(start, end, takeNumber(words, "seconds"));
    } else if (command == "tapAlike") {
        tapAlike(words);
    } else if (command == "bring") {
        bring(words);
    } else if (command == "pinch") {
        Vec2 place = takePlace(words);
        float factor = takeNumber(words, "a factor");
        person::pinch(place, factor, takeNumber(words, "seconds"));
    } else if (command == "type") {
        Vec2 place = takePlace(words);
        // The tap and its frames come first, so that a field can take the focus before the text
        // arrives.
        person::touch(place, place, 0);
        input().feedText(takeWord(words, "a text"));
        person::frame();
    } else if (command == "key") {
        input().feedKey(takeKey(words));
        person::frame();
    } else if (command == "away") {
        leaveFor(takeNumber(words, "seconds"));
    } else if (command == "lid") {
        float seconds = takeNumber(words, "seconds");
        // The clocks jump first, as they do over a sleep; `tellSleep` then turns them back by as
        // much for the pause and forward again.
        clocks().skip(double(seconds));
        tellSleep(double(seconds));
        person::frame();
    } else if (command == "lowMemory") {
        // Played frames are not drawn, and freeing goes by the last picture, so without a new one
        // things in use now could count as unused.
        drawFrame();
        freeMemory();
    } else if (command == "clock") {
        clocks().skip(double(takeNumber(words, "seconds")));
    } else if (command == "resize") {
        float width = takeNumber(words, "a width"), height = takeNumber(words, "a height");
        window().resize(int(width), int(height));
        window().setInsets({0, 0, 0, hasMore(words) ? takeNumber(words, "the height of a notch") : 0});
        person::frame();
    } else if (command == "network") {
        setOnline(takeSwitch(words));
    } else if (command == "slow") {
        float least = takeNumber(words, "seconds"), most = takeNumber(words, "seconds");
        slowAnswers(hasMore(words) ? takeWord(words, "part of an address") : "", least, most);
    } else if (command == "listen") {
        // One pair serves all later frames, since a tick shows against the samples before it. The
        // shared pointer lets copies of the function keep to that pair.
        person::afterFrame = [headphones = std::make_shared<Headphones>()](float seconds) {
            headphones->hear(seconds);
        };
    } else if (command == "stutter") {
        person::stutter = takeNumber(words, "the share of long frames");
    } else if (command == "locale") {
        device().setLocale(takeWord(words, "a language"));
    } else if (command == "frames") {
        // Anything lower becomes 10, so no frame is longer than a tenth of a second.
        person::framesPerSecond = std::max(10, int(takeNumber(words, "how many a second")));
    } else if (command == "forget") {
        const std::string key(takeWord(words, "a key"));
        store().remove(key);
        settings().remove(key);
    } else if (command == "expect") {
        expect(words);
    } else if (command == "shot") {
        shoot(takeWord(words, "the name of a picture"));
    } else if (command == "await") {
        await(words);
    } else if (command == "monkey") {
        Monkey(dice().bits()).play(takeNumber(words, "seconds"));
    } else if (auto own = commands.find(command); own != commands.end()) {
        // Looked up last, so a built-in command of the same name wins. It gets the whole rest of
        // the line and has to check the number of words itself.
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
    // The first use sets the mark; later ones compare with that same mark, so slow growth adds up
    // until it shows.
    if (!holding_) holding_ = now;
    if (now.isMoreThan(*holding_))
        throw Error(fmt::format("it grew from {} to {} objects, and from {} to {} bytes", holding_->objects,
                                now.objects, holding_->bytes, now.bytes));
}

static void expectUnder(float megabytes) {
    const float held = float(Holding::now().bytes) / (1 << 20);
    if (held > megabytes) throw Error(fmt::format("the game holds {:.0f} MB", held));
}

static void expectHeard(const std::string& clip, bool heard) {
    std::string all;
    bool found = false;
    for (const std::string& path : audio().heard()) {
        // The slash asks for the whole file name: step.ogg does not match a path that ends in
        // footstep.ogg.
        found |= path.ends_with("/" + clip);
        all += " " + path;
    }
    if (found != heard) throw Error("all that is heard:" + all);
}

/// "3..7" stands for any number from 3 to 7, "3..7A" for such an amount.
static bool matches(const std::string& seen, const std::string& wanted) {
    // In "3..7A" the dots are at 1 and the last digit ends at 4, so the unit is A, and "5A" is
    // compared as 5.
    const size_t dots = wanted.find(".."), end = wanted.find_last_of("0123456789") + 1;
    // Text that merely holds two dots, such as "Wait...", does not begin with a digit and is
    // compared as it is.
    if (dots == std::string::npos || dots > end || !std::isdigit(uint8_t(wanted[0]))) return seen == wanted;
    const std::string unit = wanted.substr(end);
    if (!seen.ends_with(unit)) return false;
    const double number = parseReal(seen.substr(0, seen.size() - unit.size()));
    return parseReal(wanted.substr(0, dots)) <= number && number <= parseReal(wanted.substr(dots + 2, end - dots - 2));
}

void Scenario::expect(std::istream& words) {
    std::string what = takeWord(words, "what to expect");
    if (what == "steady") return expectSteady();
    if (what == "under") return expectUnder(takeNumber(words, "megabytes"));
    std::string name = takeWord(words, "a name");
    // These come before the built-in ones below and can take their place, unlike commands;
    // "steady" and "under" are already dealt with.
    if (auto own = expectations.find(what); own != expectations.end()) return own->second(name);
    if (what == "open" || what == "closed") {
        if (isShown(name) != (what == "open")) throw Error(name + " is " + (what == "open" ? "closed" : "open"));
        return;
    }
    if (what == "heard" || what == "unheard") return expectHeard(name, what == "heard");
    std::string wanted = takeWord(words, "a value"), seen;
    if (what == "text") {
        seen = findElement(name).find<Text>(Hidden::Skip)->text();
    } else if (what == "saved") {
        // Split at the first dot: in bag.items.count the record is bag and the field items.count.
        size_t dot = name.find('.');
        if (dot == std::string::npos) throw Error("expected a record and its field");
        seen = saved(name.substr(0, dot), name.substr(dot + 1));
    } else {
        throw Error("one can't expect " + what);
    }
    if (!matches(seen, wanted)) throw Error("it is '" + seen + "'");
}

void Scenario::shoot(const std::string& name) const {
    // Taken before the flaws are looked for, so the picture is there even when the line then
    // fails.
    takePicture(name);
    if (look) return; // it tells of flaws by itself
    if (std::string flaws = flawsOnScreens(missingTexts); !flaws.empty()) throw Error(flaws);
}

void Scenario::takePicture(const std::string& name) const {
    std::filesystem::create_directories(pictures_);
    // The frames played so far were not drawn, so without this the window would still hold an
    // older picture.
    drawFrame();
    (look ? look() : readWindow()).save(pictures_ / name);
    log(Level::Info, "took " + (pictures_ / name).string());
}

} // namespace engine
