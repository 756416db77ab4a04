#pragma once

#include "engine/app/Holding.h"
#include "engine/render/Picture.h"

#include <filesystem>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace engine {

/// Plays the game by a script, as a person would: with touches and keys, in steps of 1/60 s, as fast as the machine
/// allows. tests/plays/README.md lists the commands.
class Scenario {
public:
    /// Pictures go to the folder `pictures`.
    Scenario(const std::filesystem::path& script, std::filesystem::path pictures);

    /// How a saved value reads, for `expect saved`. Set by the game.
    std::function<std::string(std::string_view record, std::string_view field)> saved;
    /// Commands of the game itself. They get the words that follow.
    std::map<std::string, std::function<void(const std::vector<std::string>& words)>> commands;
    /// What else a script can `expect`. They get the word that follows, and throw when it does not hold.
    std::map<std::string, std::function<void(const std::string& word)>> expectations;

    /// What its pictures show; the window, unless the game says otherwise.
    std::function<Picture()> look;

    /// What the game shows in place of a text that it lacks; no picture may hold one.
    std::vector<std::string> missingTexts;

    /// The template that the script wants to start with; "" when it names none.
    const std::string& scene() const { return scene_; }

    enum class End { Done, Restart };
    /// Plays from a line on, the first being 0, until a `restart` or the last. When one does not hold, it takes a
    /// picture and throws an Error that says which line, and what was seen.
    End play(size_t from = 0);
    /// Takes a picture, and throws an Error when the screens have flaws.
    void shoot(const std::string& name) const;
    size_t nextLine() const { return next_; }

private:
    struct Line {
        std::string text, command;
        int number; ///< in the file
    };
    void repeatFrom(size_t first, int64_t times);
    void perform(const std::string& line);
    void expect(std::istream& words);
    void expectSteady();
    void takePicture(const std::string& name) const;

    std::filesystem::path script_, pictures_;
    std::string scene_;
    std::vector<Line> lines_;
    size_t next_ = 0;
    std::optional<Holding> holding_; ///< when it was asked first
};

} // namespace engine
