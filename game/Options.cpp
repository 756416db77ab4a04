/*
 * Turns the command line into an Options record and writes the help text, both from one table.
 * readOptions finds each option's row by its exact name, takes the next argument along if the row
 * names a value, and lets the row's function write into the record. Whatever can't be understood
 * leaves as an Error, so the caller gets a finished record or none.
 */
#include "game/Options.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

#include <fmt/format.h>
#include <functional>

using namespace engine;

namespace {

struct Option {
    const char* name;
    const char* value; ///< what it takes, "" for nothing
    const char* help;  ///< "" for those that no person needs
    // May throw: readOptions then puts the option's name in front of the message.
    std::function<void(Options&, const std::string&)> set;
};

void setSize(Options& options, const std::string& text) {
    auto sides = split(text, 'x');
    // With a single part, front and back are the same one: "720" gives 720 twice, and it is the
    // count of parts that turns it down.
    options.width = int(parseInteger(sides.front()));
    options.height = int(parseInteger(sides.back()));
    if (sides.size() != 2 || options.width < 1 || options.height < 1) throw Error("that is no size like 720x1280");
}

void setScript(Options& options, const std::string& file) {
    options.script = file;
    options.offscreen = true;
    // A language given earlier stays and one given later overwrites this, so --script and
    // --language may come in either order.
    if (options.language.empty()) options.language = "en"; // wherever it is played
}

void setServe(Options& options, const std::string& text) {
    auto parts = split(text, ':');
    // The port is the last part in both forms. "8420" alone is one part and keeps the host that
    // Place starts with. Port 0 passes the check.
    int64_t port = parseInteger(parts.back());
    if (parts.size() > 2 || port < 0 || port > 65535) throw Error("that is no port like 8420 or 127.0.0.1:8420");
    options.serve = Options::Place{.port = int(port)};
    if (parts.size() == 2) options.serve->host = parts.front();
}

// The help lists the rows in this order. A server's address loses its slashes at the end, and one
// of nothing but slashes becomes "", since npos + 1 is 0.
const Option all[] = {
    {"--script", "FILE", "plays a script without a display, from a fresh save", setScript},
    {"--sheets", "FOLDER", "where the pictures of the script go, each in four languages",
     [](auto& options, auto& text) { options.sheets = text; }},
    {"--language", "CODE", "that the device speaks: de, pt_BR …",
     [](auto& options, auto& text) { options.language = text; }},
    {"--scene", "NAME", "the template to start with", [](auto& options, auto& text) { options.scene = text; }},
    {"--seed", "NUMBER", "what all chance in the game follows from",
     [](auto& options, auto& text) { options.seed = uint64_t(parseInteger(text)); }},
    {"--size", "WxH", "of the window, in pixels, if the display has room", setSize},
    {"--notch", "PIXELS", "that the display lacks at its top",
     [](auto& options, auto& text) { options.notch = int(parseInteger(text)); }},
    {"--server", "ADDRESS", "of the server to play on, like http://192.168.1.5:8420",
     [](auto& options, auto& text) { options.server = text.substr(0, text.find_last_not_of('/') + 1); }},
    {"--serve", "[HOST:]PORT", "is a server for the games of others, and no game", setServe},
    {"--offscreen", "", "runs without a display", [](auto& options, auto&) { options.offscreen = true; }},
    {"--help", "", "shows this", [](auto& options, auto&) { options.help = true; }},
    {"--from", "LINE", "", [](auto& options, auto& text) { options.from = size_t(parseInteger(text)); }},
    {"--now", "SECONDS", "", [](auto& options, auto& text) { options.now = parseReal(text); }},
};

const Option& find(const std::string& name) {
    for (const Option& option : all)
        if (name == option.name) return option;
    throw Error("there is no option " + name + "; --help lists them");
}

} // namespace

Options readOptions(int count, const char* const* arguments) {
    Options options;
    for (int i = 1; i < count; i++) {
        // Outside of the try, as the message of find names the option already.
        const Option& option = find(arguments[i]);
        bool takes = *option.value;
        if (takes && i + 1 == count) throw Error(std::string(option.name) + " needs " + option.value);
        try {
            // The ++i uses up the value, so the loop doesn't look it up as an option. An option
            // given twice runs its setter twice.
            option.set(options, takes ? arguments[++i] : "");
        } catch (const Error& error) {
            throw Error(std::string(option.name) + ": " + error.what());
        }
    }
    return options;
}

std::string optionsHelp() {
    std::string text = "Opens the game. Options:\n";
    // Name and value are joined first, so that the padding counts both: "--seed NUMBER" has 13
    // characters and gets 7 spaces.
    for (const Option& option : all)
        if (*option.help)
            text += fmt::format("  {:<20} {}\n", fmt::format("{} {}", option.name, option.value), option.help);
    return text;
}
