#pragma once

#include "game/data/EventRewardInfo.h"
#include "game/events/EventPool.h"

#include <string>

struct CurrentEventInfo;

/// What is special about the events of one game, which makes itself known here. The page of this folder's parent says
/// what else a new one takes.
class EventGame {
public:
    /// A season has none of all this.
    static const EventGame& of(Event_Game_Type type);
    EventGame(const EventGame&) = delete;

    bool hasQuests() const { return _hasQuests; }
    /// Reads what the record keeps as texts, and sets up what it has never had.
    virtual void begin(CurrentEventInfo& event) const;
    /// What a new day brings back: free plays, and ads.
    virtual void refillDay(CurrentEventInfo&) const {}
    /// Brings the texts of the record up to date.
    virtual void writeRecord(CurrentEventInfo& event) const;
    /// Whether the player has enough of the event's material for a throw, a pull or a box.
    virtual bool canPay(const CurrentEventInfo&) const { return false; }
    /// Whether something else waits for the player, besides quests and the decoration.
    virtual bool isWaiting(const CurrentEventInfo&) const { return false; }
    /// `group` is one of its boxes, by the number that its screen has for it.
    virtual EventPool poolOf(int, int) const { return {}; }

protected:
    explicit EventGame(Event_Game_Type type, bool hasQuests = false);
    ~EventGame() = default;

    /// Reads how often each reward was given, for games that count that.
    static void readGiven(CurrentEventInfo& event, const std::string& text);
    static void writeGiven(const CurrentEventInfo& event, std::string& text);

private:
    const bool _hasQuests;
};
