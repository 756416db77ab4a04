// Plays the design tables for a year and prints how far a sensible player comes.

#include "engine/content/Content.h"
#include "tools/balance/Player.h"

#include <utility>

static const double minute = 60, hour = 3600;

/// Two short visits a day, as `tests/tours/month.play` has them.
static void playDays(Player& player, int days) {
    for (int day = 0; day < days; day++)
        for (double pause : {13 * hour, 10.6 * hour}) {
            player.stayAway(pause);
            player.play(12 * minute);
        }
}

int main() {
    engine::content().addFolder("content");
    engine::content().addFolder("build/content");
    Player player;
    player.play(5 * minute);
    player.report("5 minutes");
    player.play(55 * minute);
    player.report("An hour");
    for (int visit = 0; visit < 8; visit++) {
        player.stayAway(50 * minute);
        player.play(10 * minute);
    }
    player.report("A day");
    int played = 1;
    for (auto [days, when] :
         {std::pair(7, "A week"), {30, "A month"}, {91, "Three months"}, {182, "Half a year"}, {365, "A year"}}) {
        playDays(player, days - std::exchange(played, days));
        player.report(when);
    }
}
