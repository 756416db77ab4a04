#pragma once

namespace engine {
class Scenario;
}

/// Lets scripts bring about what the lobby shows only after days of play, or when the server says so.
void addLobbyCommands(engine::Scenario& scenario);
