/*
 * Stands in for push, reminders, analytics and attribution by writing lines to the service log.
 * Calls that owe the caller an answer get it from answers(), the others just write or do nothing.
 * Only two things are remembered between calls: whether notes are allowed, and the listener of the
 * attribution with its link under way.
 */
#include "game/desktop/LoggedServices.h"

#include "engine/net/Request.h"
#include "engine/time/Date.h"
#include "game/desktop/Answers.h"
#include "game/platform/ServiceLog.h"

#include <fmt/format.h>

using namespace engine;

void LoggedPush::start(Callback<void(bool)> answered) { answers().give(ServiceCall::push, answered); }
void LoggedPush::deleteToken(Callback<void(bool)> answered) { answers().give(ServiceCall::push, answered); }
void LoggedPush::makeToken(Callback<void(bool)> answered) { answers().give(ServiceCall::push, answered); }
void LoggedPush::subscribe(const std::string& topic) { writeServiceLog("gets news of " + topic); }

void LoggedNotifications::askPermission(Callback<void(bool)> answered) {
    // The result is stored before the caller hears of it, so isAllowed() already agrees inside the
    // callback. A later refusal takes the permission back.
    answers().give(ServiceCall::permission, [this, answered](bool good) { answered(isAllowed_ = good); });
}

void LoggedNotifications::schedule(const Note& note) {
    Date date = localDate(note.time);
    writeServiceLog(fmt::format("on {}-{:02}-{:02} at {:02}:{:02} reminds: {} | {}", date.year, date.month, date.day,
                                date.hour, date.minute, note.title, note.text));
}
void LoggedNotifications::cancelScheduled() { writeServiceLog("forgets all reminders"); }

static void writeEvent(const char* who, const std::string& event, const EventValues& values) {
    std::string line = fmt::format("{} {}", who, event);
    for (auto& [name, value] : values) line += fmt::format(" {}={}", name, value);
    writeServiceLog(line);
}

void LoggedAnalytics::send(const std::string& event, const EventValues& values) { writeEvent("counts", event, values); }

void LoggedAttribution::start(const std::string& inviteTemplate, AttributionListener& listener) {
    inviteTemplate_ = inviteTemplate;
    // Only the address is kept, so the listener has to live until stop() or until another start()
    // replaces it.
    listener_ = &listener;
}

void LoggedAttribution::stop() {
    listener_ = nullptr;
    makingLink_.kill();
}

void LoggedAttribution::send(const std::string& event, const EventValues& values) {
    if (listener_) writeEvent("attributes", event, values);
}

void LoggedAttribution::makeInviteLink(const std::string& customerID) {
    std::string link = "https://fernhollow.example/" + inviteTemplate_ + "?customerID=" + urlEncoded(customerID);
    // A link still under way is dropped, so that only the latest request is answered.
    makingLink_.kill();
    makingLink_ = answers().give(ServiceCall::inviteLink, [this, link](bool good) {
        if (!listener_) return;
        good ? listener_->onInviteLinkGenerated(link) : listener_->onInviteLinkGeneratedFailure("there is none");
    });
}
