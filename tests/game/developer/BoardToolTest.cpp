/*
 * Checks how a board's path is pressed, numbered, drawn at random and kept in a table. A path is
 * written as cell and order, as in "0_1;1_2", with cells counted row by row from 0. BoardPath
 * holds a single board, while readBoards and writeBoards carry a list of them to and from a file.
 */
#include "engine/math/Random.h"
#include "game/developer/boards/BoardPath.h"
#include "tests/TestFolder.h"

#include <fstream>
#include <gtest/gtest.h>

// The length is the number of presses, so the path is whole only if none of them was refused.
static BoardPath drawnBy(const std::vector<int>& presses, int sizeX = 3, int sizeY = 3) {
    BoardPath path({.max_length = int(presses.size()), .size_x = sizeX, .size_y = sizeY});
    for (int cell : presses) path.add(cell);
    return path;
}

TEST(BoardToolTest, APathIsNumberedAsOneWalksIt) {
    // The second case is pressed out of order and renumbered along its neighbours. The fourth has
    // no path from its first press, 0, although 1, 0, 3, 4, 7 would walk all five cells.
    struct {
        std::vector<int> presses;
        const char* path; ///< "" when there is none
    } cases[] = {
        {{0, 1, 2, 5, 8}, "0_1;1_2;2_3;5_4;8_5"},
        {{0, 5, 2, 1, 8}, "0_1;1_2;2_3;5_4;8_5"},
        {{0, 1, 4, 3, 6}, "0_1;1_2;4_3;3_4;6_5"}, // touches itself: as pressed
        {{0, 3, 1, 4, 7}, ""},
        {{0, 1, 2, 8}, ""},
        {{0, 1, 2, 6}, ""},
    };
    for (auto& it : cases) {
        BoardPath path = drawnBy(it.presses);
        EXPECT_EQ(path.FindPath() ? path.text() : "", it.path);
        EXPECT_EQ(path.isWhole(), *it.path != 0);
    }
}

TEST(BoardToolTest, ANewSpaceFillsTheGap) {
    BoardPath path = drawnBy({0, 1, 2, 5, 8});
    // The other cells keep their orders 1, 3, 4 and 5, so the next press gets the free 2.
    path.remove(1);
    EXPECT_EQ(path.remaining(), 1);
    path.add(4);
    EXPECT_EQ(path.at(4).order, 2);
    path.add(7); // none is left
    EXPECT_FALSE(path.at(7).isOnPath());
}

TEST(BoardToolTest, DrawsPathsThatNeverTouchThemselves) {
    engine::dice().reseed(3);
    int found = 0;
    for (int i = 0; i < 3000; i++) {
        std::string text = BoardPath::drawn(6, 9, 30);
        if (text.empty()) continue;
        found++;
        BoardPath path({.max_length = 30, .size_x = 6, .size_y = 9, .path = text});
        EXPECT_TRUE(path.isWhole()) << text;
        EXPECT_TRUE(path.FindPath()) << text;
        EXPECT_EQ(path.text(), text);
    }
    EXPECT_GT(found, 10); // of the 1200 attempts of one run it needs one
    // 54 is all of the 6 × 9 cells, and a path that fills the board cannot avoid touching itself.
    EXPECT_EQ(BoardPath::drawn(6, 9, 54), "");
}

TEST(BoardToolTest, TilesAndThingsAreKept) {
    std::string text = "0_1_99_0;1_2_3_100;2_3_100_1";
    EXPECT_EQ(BoardPath({.max_length = 3, .size_x = 3, .size_y = 1, .path = text}).text(true), text);
    EXPECT_EQ(BoardPath({.max_length = 3, .size_x = 3, .size_y = 1, .path = "0_1;1_2;2_3"}).text(true),
              "0_1_99_0;1_2_1_0;2_3_100_0");
}

TEST(BoardToolTest, TheTableIsReadAndNumberedAnew) {
    std::string file = (testFolder() / "boards.csv").string();
    // Of four rows three are read and two written: the short row and the one without a path drop
    // out on the way. The rest is sorted by old id, 3 before 7, and numbered from 1.
    std::ofstream(file) << "id,max_length,size_x,size_y,path\r\n7,2,2,1,0_1;1_2\r\n2,3,3\n5,5,5,1,\n3,2,1,2,1_1;0_2";
    auto boards = readBoards(file);
    ASSERT_EQ(boards.size(), 3u);
    EXPECT_TRUE(writeBoards(file, boards));
    std::ifstream table(file);
    EXPECT_EQ(std::string(std::istreambuf_iterator(table), {}),
              "id,max_length,size_x,size_y,path\n1,2,1,2,1_1;0_2\n2,2,2,1,0_1;1_2\n");
    EXPECT_TRUE(readBoards(file + ".none").empty());
    EXPECT_FALSE(writeBoards((testFolder() / "none" / "boards.csv").string(), boards));
}
