// Plays the design tables for a year and prints how far a sensible player comes.

#include "engine/content/Content.h"
#include "tools/balance/Player.h"

static const double minute = 60, hour = 3600;

/// Four short visits.
static void playDays(Player& player, int days) {
    for (int day = 0; day < days; day++)
        for (double pause : {4 * hour, 10 * hour, 5 * hour, 4 * hour}) {
            player.stayAway(pause);
            player.play(15 * minute);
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
    player.play(2 * hour);
    player.report("An afternoon");
    playDays(player, 1);
    player.report("A day");
    playDays(player, 6);
    player.report("A week");
    playDays(player, 21);
    player.report("A month");
    playDays(player, 152);
    player.report("Half a year");
    playDays(player, 185);
    player.report("A year");
}
