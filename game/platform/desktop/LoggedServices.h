#pragma once

#include "game/platform/services/Attribution.h"
#include "game/platform/services/LocalNotifications.h"
#include "game/platform/services/PushService.h"

// A computer neither gets news nor shows notes, and its player is not counted. What a phone would do stands in the log
// of the services.

class LoggedPush : public PushService {
public:
    void start(engine::Callback<void(bool)> answered) override;
    void registerAtStart(bool) override {}
    void deleteToken(engine::Callback<void(bool)> answered) override;
    void makeToken(engine::Callback<void(bool)> answered) override;
    void subscribe(const std::string& topic) override;
    void unsubscribe(const std::string&) override {}
};

class LoggedNotifications : public LocalNotifications {
public:
    bool isAllowed() const override { return true; }
    void askPermission(engine::Callback<void(bool)> answered) override { answered(true); }
    void addChannel(const std::string&, const std::string&, const std::string&) override {}
    void schedule(const Note& note) override;
    void cancelScheduled() override;
    void dismissShown() override {}
};

class LoggedAnalytics : public Analytics {
public:
    void send(const std::string& event, const EventValues& values) override;
};

class LoggedAttribution : public Attribution {
public:
    void start(engine::Callback<void(const std::string&)>) override {} // nobody comes to a computer by an ad
    void setCustomer(const std::string&) override {}
    void send(const std::string& event, const EventValues& values) override;
    void makeInviteLink(const std::string& customerId, engine::Callback<void(const std::string&)> answered) override;
};
