/*
 * Grows a ball until it holds another one too, and tests whether a camera sees it.
 */
#include "game/actors/NavGroupArea.h"

void NavGroupArea::Include(const NavGroupArea& other) {
    const float apart = distance(position, other.position);
    if (range >= apart + other.range) return;
    if (other.range >= apart + range) {
        *this = other;
        return;
    }
    const Vec3 away = normalized(position - other.position);
    // Balls of range 5 at 0 and 20 span -5 to 25, so the new one has its middle at 10 and a range
    // of 15.
    position = (position + away * range + other.position - away * other.range) / 2;
    range = (apart + range + other.range) / 2;
}

bool NavGroupArea::IsSeen(Vec3 eye, Vec3 forward, float fov) const {
    const float apart = distance(eye, position);
    return apart < range || angleBetween(forward, position - eye) - fov / 2 < std::atan2(range, apart) / degrees;
}
