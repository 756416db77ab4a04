#pragma once

#include "engine/object/Callback.h"

#include <string>

/// Shows notes of the game when it doesn't run.
class LocalNotifications {
public:
    struct Note {
        std::string title, text, channel;
        double time = 0; ///< when it is shown
        std::string smallIcon, largeIcon;
    };

    virtual ~LocalNotifications() = default;

    virtual bool isAllowed() const = 0;
    virtual void askPermission(engine::Callback<void(bool)> answered) = 0;

    virtual void addChannel(const std::string& id, const std::string& name, const std::string& description) = 0;
    virtual void schedule(const Note& note) = 0;
    virtual void cancelScheduled() = 0;
    virtual void dismissShown() = 0;
};
