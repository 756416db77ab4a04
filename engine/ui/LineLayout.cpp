/*
 * Places children one after another along one axis and aligns or stretches them across the other.
 * room() adds up the wants along the line and takes the largest across it; place() reads the same
 * wants again to share out the space.
 */
#include "engine/ui/LineLayout.h"

#include "engine/ui/Column.h"
#include "engine/ui/Row.h"

namespace engine {

COMPONENT(Row)
COMPONENT(Column)

static void add(Room& sum, Room room) {
    sum.min += room.min;
    sum.preferred += room.preferred;
    sum.grow += room.grow;
    sum.lists += room.lists;
}

Room LineLayout::room(Axis axis) const {
    Room whole;
    auto all = parts();
    for (const Object* part : all) {
        Room one = roomOf(*part, axis, axis == axis_);
        if (axis == axis_)
            add(whole, one);
        else
            whole = {std::max(whole.min, one.min), std::max(whole.preferred, one.preferred), 0,
                     std::max(whole.lists, one.lists)};
    }
    float around = before(axis) + after(axis);
    if (axis == axis_ && !all.empty()) around += gap_ * float(all.size() - 1);
    add(whole, {around, around});
    return whole;
}

void LineLayout::place(Axis axis) {
    if (axis != axis_) return placeAcross(axis);
    auto all = parts();
    if (all.empty()) return;
    std::vector<Room> rooms;
    Room sum;
    for (const Object* part : all) add(sum, rooms.emplace_back(roomOf(*part, axis, true)));

    float space = inside(axis) - gap_ * float(all.size() - 1);
    float rest = space - sum.preferred;
    // 1: they are as small as they may be.
    const float withoutLists = sum.preferred - sum.lists;
    // With 300 preferred, 100 of it from lists, and a minimum of 100, lists give way from 300 to
    // 200 and the rest from 200 to 100. A space of 250 makes listsShrink 0.5, a space of 150 makes
    // shrink 0.5.
    const float listsShrink = inverseLerp(sum.preferred, withoutLists, space);
    const float shrink = inverseLerp(withoutLists, sum.min, space);
    float at = before(axis) + (rest > 0 && sum.grow == 0 ? rest * alignment(axis) : 0);
    for (size_t i = 0; i < all.size(); i++) {
        const Room& room = rooms[i];
        float size = room.preferred - listsShrink * room.lists - shrink * (room.preferred - room.lists - room.min);
        // A rest of 90 with shares 1 and 2 adds 30 and 60.
        if (rest > 0 && sum.grow > 0) size += rest * room.grow / sum.grow;
        put(*all[i], axis, at, size);
        at += size + gap_;
    }
}

void LineLayout::placeAcross(Axis axis) {
    float space = inside(axis);
    for (Object* part : parts()) {
        Room room = roomOf(*part, axis);
        // The minimum wins over the space: 120 in a space of 100 stays 120, and centred it sticks
        // out by 10 on both sides.
        float size = fill_ ? space : std::max(room.min, std::min(room.preferred, space));
        put(*part, axis, before(axis) + (space - size) * alignment(axis), size);
    }
}

} // namespace engine
