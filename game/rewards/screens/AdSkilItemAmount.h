#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"

/// Shows whether a tap would start an ad or spend a ticket, and how many of those are left: `ad-button` of the kit.
class AdSkilItemAmount : public Component {
public:
    FIELDS(AdSkilItemAmount, adMark, tickets, ticketTxt, watchTxt)

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void refresh();

    Ref<Object> adMark, tickets;
    Ref<LocalFont> ticketTxt;
    OptionalRef<LocalFont> watchTxt; ///< of a button without another word
    MessageListeners _messages;
};
