#pragma once

#include "game/ui/effects/BaseWorldPositionUI.h"

namespace Message {
struct ActorDialogue;
}

/// Shows in bubbles what travelers say, of one at a time.
class DialogueUI : public BaseWorldPositionUI {
public:
    FIELDS(DialogueUI)

    void Silence() { _graphicPool->ReturnAll(); }

private:
    void _Init() override {}
    void _InitEvent() override;
    void _Remove() override {}
    void _RemoveEvent() override {}
    void _OnActorDialogue(const Message::ActorDialogue& said);
};
