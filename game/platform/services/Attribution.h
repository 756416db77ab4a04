#pragma once

#include "engine/object/Callback.h"
#include "game/platform/services/Analytics.h"

/// Knows by which way the game came to the device: an ad, or a friend's link.
class Attribution {
public:
    virtual ~Attribution() = default;

    /// Events wait until the player has a name. The callback gets what is known of the way, as JSON.
    virtual void start(engine::Callback<void(const std::string&)> onConversionData) = 0;
    virtual void setCustomer(const std::string& id) = 0;
    virtual void send(const std::string& event, const EventValues& values) = 0;
    /// A link whose users have been invited by that customer.
    virtual void makeInviteLink(const std::string& customerId, engine::Callback<void(const std::string&)> answered) = 0;
};
