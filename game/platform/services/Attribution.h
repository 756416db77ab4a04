#pragma once

#include "engine/object/Callback.h"
#include "game/platform/services/Analytics.h"

/// A link that has led into the game.
struct DeepLink {
    enum class Status { Found, NotFound, Error } status = Status::NotFound;
    bool isDeferred = false; ///< it was followed before the game was installed
    EventValues parameters;
};

/// What the attribution service tells. Data are JSON.
class AttributionListener {
public:
    virtual ~AttributionListener() = default;
    virtual void onConversionDataSuccess(const std::string& conversionData) = 0;
    virtual void onConversionDataFail(const std::string& error) = 0;
    virtual void onAppOpenAttribution(const std::string& attributionData) = 0;
    virtual void onAppOpenAttributionFailure(const std::string& error) = 0;
    virtual void onInviteLinkGenerated(const std::string& link) = 0;
    virtual void onInviteLinkGeneratedFailure(const std::string& error) = 0;
    virtual void onOpenStoreLinkGenerated(const std::string& link) = 0;
    virtual void OnDeepLink(const DeepLink& link) = 0;
};

/// Knows by which way the game came to the device: an ad, or a friend's link.
class Attribution {
public:
    virtual ~Attribution() = default;

    /// Events wait until there is a customer. The listener is told until it stops the service.
    virtual void start(const std::string& inviteTemplate, AttributionListener& listener) = 0;
    virtual void stop() = 0;
    virtual void setCustomer(const std::string& id) = 0;
    /// Nothing is sent while it is stopped.
    virtual void send(const std::string& event, const EventValues& values) = 0;
    /// A link whose users have been invited by that customer.
    virtual void makeInviteLink(const std::string& customerID) = 0;
};
