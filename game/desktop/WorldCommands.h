#pragma once

namespace engine {
class Scenario;
}

/// Lets scripts look at the world: content/templates/world/README.md lists what they can say.
void addWorldCommands(engine::Scenario& scenario);
