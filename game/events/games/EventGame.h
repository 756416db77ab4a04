#pragma once

#include "game/data/EventRewardInfo.h"
#include "game/events/EventPool.h"

#include <string>

struct CurrentEventInfo;

/// What is special about the events of one game. A new game is its own files, which make it known here, and the line
/// that tells ServerEvents of its record.
class EventGame {
public:
    using Rewards = std::vector<DefsValue::EventRewardInfo>;

    /// A season has none of all this.
    static const EventGame& of(Event_Game_Type type);
    EventGame(const EventGame&) = delete;

    bool hasQuests() const { return _hasQuests; }
    /// Reads what the record keeps as texts, and sets up what it has never had.
    virtual void begin(CurrentEventInfo& event) const;
    /// What a new day brings back: free plays, and ads.
    virtual void refillDay(CurrentEventInfo&) const {}
    /// The event is over, and nobody can come back for what waits. So this gives what the player has reached, and what
    /// a play that is under way has come to.
    virtual Rewards endPlay(const CurrentEventInfo&) const { return {}; }
    /// Brings the texts of the record up to date.
    virtual void writeRecord(CurrentEventInfo& event) const;
    /// Whether something waits for the player besides quests and the decoration.
    virtual bool isWaiting(const CurrentEventInfo&) const { return false; }
    /// `group` is one of its boxes, by the number that its screen has for it.
    virtual EventPool poolOf(int, int) const { return {}; }

protected:
    explicit EventGame(Event_Game_Type type, bool hasQuests = false);
    ~EventGame() = default;

    /// For games that count how often they have given each reward.
    static void readGiven(CurrentEventInfo& event, const std::string& text);
    static void writeGiven(const CurrentEventInfo& event, std::string& text);

private:
    const bool _hasQuests;
};
