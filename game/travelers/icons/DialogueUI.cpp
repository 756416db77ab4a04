/*
 * Listens for what travelers say and gives a message that has a target its bubble.
 */
#include "game/travelers/icons/DialogueUI.h"

#include "game/framework/messages/DialogueMessages.h"
#include "game/travelers/icons/DialogueSlot.h"

COMPONENT(DialogueUI)

void DialogueUI::_InitEvent() { _messages.Listen(this, &DialogueUI::_OnActorDialogue); }

void DialogueUI::_OnActorDialogue(const Message::ActorDialogue& said) {
    // Comes before the check, so a message without a target just clears.
    Silence();
    if (said.Target) _GetGraphicSlot<DialogueSlot>().Init({said.Target, said.Message, said.EndDialogue, said.WaitTime});
}
