/*
 * Writes short songs into a file, reads them back as a Tune and checks the notes, the error
 * messages and the accompaniment that a Band adds. Positions and lengths are in quarter notes, so
 * a bar of 4/4 is 4 long.
 */
#include "engine/fields/Error.h"
#include "tests/TestFolder.h"
#include "tools/sound/Performance.h"

#include <fstream>
#include <gtest/gtest.h>

static Tune tune(const std::string& text) {
    std::filesystem::create_directories(testFolder());
    // The stream is a temporary and closes at the end of this line, so the text is complete in the
    // file before it is read.
    std::ofstream(testFolder() / "song.abc") << text;
    return Tune::read(testFolder() / "song.abc");
}

TEST(TuneTest, ReadsNotesAsTheyAreWritten) {
    // The first P: gives the order of the parts and the second begins part A. K:D raises F and C,
    // so F2 is 66; =f undoes this and gives 77. The sharp of ^G holds for the rest of the bar, so
    // the later G is 68 as well. The tie joins c'2 and c'4, lengths 1 and 2, into one note of 3.
    TunePart part = tune("M:4/4\nL:1/8\nK:D\nP:A\nP:A\nV:flute\n\"D\" F2 ^G=f G3/2 z/2 c'2- | c'4 C,4 |\n").parts.at(0);
    struct Case {
        double at, length;
        int pitch;
    };
    std::vector<WrittenNote> notes = part.voices.at("flute");
    std::vector<Case> expected{{0, 1, 66}, {1, 0.5, 68}, {1.5, 0.5, 77}, {2, 0.75, 68}, {3, 3, 85}, {6, 2, 49}};
    ASSERT_EQ(notes.size(), expected.size());
    for (size_t i = 0; i < notes.size(); i++) {
        EXPECT_EQ(notes[i].at, expected[i].at) << i;
        EXPECT_EQ(notes[i].length, expected[i].length) << i;
        EXPECT_EQ(notes[i].pitch, expected[i].pitch) << i;
    }
    EXPECT_EQ(part.length, 8);
}

TEST(TuneTest, ErrorsSayWhere) {
    struct Case {
        const char *text, *error;
    };
    // The last two mistakes show only when the whole song is read, so they name the line after the
    // end: 5 for a song of four lines, 7 for one of six. In the first case 4 and 3 eighths do not
    // fill the bar.
    for (const Case& c : std::initializer_list<Case>{
             {"P:A\nP:A\nV:flute\n\"C\" c4 d3 |", "4: a bar has another length before |"},
             {"P:A\nP:A\nV:flute\n\"Cx\" c8 |", "4: 'Cx' is no chord"},
             {"P:A\nP:A\nV:flute\nc4 h4 |", "4: 'h4 |' is no note"},
             {"P:AB\nP:A\nV:flute\nc8 |", "5: there is no part B"},
             {"P:A\nP:A\nV:flute\nc8 |\nV:bass\nC8 | C8 |", "7: the voices of the part above differ in length"}}) {
        try {
            tune(c.text);
            ADD_FAILURE() << c.text;
        } catch (const engine::Error& error) {
            EXPECT_EQ(error.what(), (testFolder() / "song.abc").string() + ":" + c.error);
        }
    }
}

TEST(TuneTest, AccompanimentKeepsToTheChords) {
    std::ofstream(testFolder() / "band.txt") << "guitar 0 24 0 0 0 0 chords E3 A4\nbass 0 32 0 0 0 0 bass C2 C3\n";
    Band band("", testFolder() / "band.txt");
    std::vector<Note> notes = perform(tune("Q:60\nK:G\nP:A\n%%play guitar 1234 . . .\n%%play bass 1 5 . >\n"
                                           "P:A\nV:guitar\n\"G\" z8 | \"Am7\" z8 | \"D7/F#\" z8 | \"Cmaj7\" z8 |\n"),
                                      band);
    // Pitches without their octave, where C is 0: G is 7, 11 and 2.
    const std::vector<std::set<int>> chords{{7, 11, 2}, {9, 0, 4, 7}, {2, 6, 9, 0}, {0, 4, 7, 11}};
    std::vector<std::set<int>> held(4);
    std::vector<int> bass;
    // At Q:60 a quarter lasts a second, so dividing by 4 gives the bar either way. A note after
    // the fourth bar makes at throw.
    for (const Note& note : notes)
        note.instrument == "bass" ? bass.push_back(note.pitch)
                                  : void(held.at(size_t(note.at / 4)).insert(note.pitch % 12));
    EXPECT_EQ(held, chords);
    // There are three notes to a bar. The first has G, 43, its fifth, 38, and 43 again, a step
    // below the A that follows. D7/F# begins with 42, the note behind the slash, but its fifth,
    // 45, is that of D.
    EXPECT_EQ(bass, (std::vector{43, 38, 43, 45, 40, 43, 42, 45, 38, 36, 43, 42}))
        << "root, fifth, and a step that leads on";
}
