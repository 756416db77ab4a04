#pragma once

#include "engine/motion/Motion.h"
#include "game/platform/services/Attribution.h"
#include "game/platform/services/LocalNotifications.h"
#include "game/platform/services/PushService.h"

// A computer neither gets news nor shows notes, and its player is not counted. What a phone would do stands in the log
// of the services.

class LoggedPush : public PushService {
public:
    void start(engine::Callback<void(bool)> answered) override;
    void listen(engine::Callback<void()>, engine::Callback<void(const std::string&)>) override {}
    void registerAtStart(bool) override {}
    void deleteToken(engine::Callback<void(bool)> answered) override;
    void makeToken(engine::Callback<void(bool)> answered) override;
    void subscribe(const std::string& topic) override;
    void unsubscribe(const std::string&) override {}
};

class LoggedNotifications : public LocalNotifications {
public:
    bool isAllowed() const override { return isAllowed_; }
    void askPermission(engine::Callback<void(bool)> answered) override;
    void addChannel(const std::string&, const std::string&, const std::string&) override {}
    void schedule(const Note& note) override;
    void cancelScheduled() override;
    void dismissShown() override {}

private:
    bool isAllowed_ = false;
};

class LoggedAnalytics : public Analytics {
public:
    void setCollecting(bool) override {}
    void setUser(const std::string&) override {}
    void send(const std::string& event, const EventValues& values) override;
};

/// Nobody comes to a computer by an ad or a link.
class LoggedAttribution : public Attribution {
public:
    void start(const std::string& inviteTemplate, AttributionListener& listener) override;
    void stop() override;
    void setCustomer(const std::string&) override {}
    void send(const std::string& event, const EventValues& values) override;
    void makeInviteLink(const std::string& customerID) override;

private:
    std::string inviteTemplate_;
    AttributionListener* listener_ = nullptr;
    engine::Motion makingLink_;
};
