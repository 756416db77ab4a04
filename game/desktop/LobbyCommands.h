#pragma once

namespace engine {
class Scenario;
}

/// Lets scripts bring about what the lobby shows only after days of play, or when the server says so.
void addLobbyCommands(engine::Scenario& scenario);
/// Goes on to that time, and to the lobby. From then on all events take place, with or without a screen.
void playEventsFrom(double time);
