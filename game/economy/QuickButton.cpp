/*
 * Turns a yes or no into adding or removing a lobby menu entry; removal finds it by type and id
 * alone.
 */
#include "game/economy/QuickButton.h"

#include "game/data/definitions/DefsPath.h"
#include "game/framework/MessageSender.h"

void QuickButton::offer(bool isOffered, const Callback<void()>& onClick) const {
    if (isOffered)
        MessageSender::Instance().QuickMenuAdd(type, id, DefsPath::lobby_atlas, icon, onClick, background, false,
                                               false);
    else
        MessageSender::Instance().QuickMenuRemove(type, id);
}
