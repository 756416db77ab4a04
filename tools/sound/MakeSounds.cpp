// Makes the music and sounds of the game from the texts that describe them.
//
//     make_sounds SOUNDFONT BAND TEXT FOLDER
//
// Of music/sea.abc it makes FOLDER/sea.ogg, of sounds/ui.txt all the effects that it lists, as FOLDER/ui/tap.ogg.

#include "engine/fields/Error.h"
#include "tools/sound/Effect.h"
#include "tools/sound/Performance.h"

#include <iostream>

namespace fs = std::filesystem;

static void makeMusic(Band& band, const fs::path& text, const fs::path& out) {
    constexpr double loudness = -21; // LUFS: softer than what the player does
    Tune tune = Tune::read(text);
    Wave wave = band.play(perform(tune, band));
    wave.loop(tune.seconds());
    wave.setLoudness(loudness, tune.seconds());
    wave.save(out.string() + ".ogg");
}

static void makeEffects(Band& band, const fs::path& text, const fs::path& out) {
    fs::remove_all(out);
    fs::create_directories(out);
    for (const Effect& effect : Effect::read(text)) effect.render(band).save(out / (effect.name + ".ogg"));
}

int main(int count, char** arguments) try {
    if (count != 5) throw engine::Error("usage: make_sounds SOUNDFONT BAND TEXT FOLDER");
    Band band(arguments[1], arguments[2]);
    fs::path text = arguments[3], folder = arguments[4];
    fs::create_directories(folder);
    (text.extension() == ".abc" ? makeMusic : makeEffects)(band, text, folder / text.stem());
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}
