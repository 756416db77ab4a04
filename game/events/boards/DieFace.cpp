#include "game/events/boards/DieFace.h"

COMPONENT(DieFace)

void DieFace::show(int value) {
    // A bit for each pip: upper left, upper right, left, middle, right, lower left, lower right
    constexpr int faces[] = {0b0001000, 0b1000001, 0b1001001, 0b1100011, 0b1101011, 0b1110111};
    int face = value >= 1 && value <= 6 ? faces[value - 1] : 0;
    for (size_t i = 0; i < pips.size(); i++) pips[i]->setShown(face >> i & 1);
}
