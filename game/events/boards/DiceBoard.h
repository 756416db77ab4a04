#pragma once

#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/events/boards/EventBoardPath.h"
#include "game/rewards/Price.h"

#include <memory>
#include <optional>

namespace DataObject {
struct EventTypeAdvantureData;
}

enum class Event_Board_Space_Type { Start = 1, Normal, Random, Event, End };

/// The board of a dice event, and all that can happen on it. It shows nothing: each step changes the record, pays, and
/// answers what came of it. So a screen may be cut off at any time while it shows that.
class DiceBoard {
public:
    using EventRewardInfo = DefsValue::EventRewardInfo;

    struct Space {
        int order = 0, column = 0, row = 0;
        Event_Board_Space_Type type{};
        EventRewardInfo reward;
        int look = 0; ///< of its floor
    };
    struct Move {
        int from = 0, to = 0;
        int rolled = 0;        ///< 0 when no die was
        bool isFlight = false; ///< straight to where a card leads
    };
    struct Landing {
        Event_Board_Space_Type type = Event_Board_Space_Type::Start;
        std::vector<EventRewardInfo> rewards; ///< which the player has by now
        Event_Board_EventCard_Type card{};    ///< to be played
    };
    /// The first rolls anything. The others show what they will.
    enum Die { PlainDie, VideoDie, FirstRubyDie, SecondRubyDie };

    /// The board of an event, as its record tells. None unless it runs.
    static std::unique_ptr<DiceBoard> of(int eventId);
    explicit DiceBoard(int eventId)
        : _eventId(eventId) {}
    virtual ~DiceBoard() = default;

    const std::vector<Space>& Spaces() const { return _spaces; }
    const Space& SpaceAt(int order) const { return _spaces.at(size_t(order - 1)); }
    int Columns() const { return _columns; }
    int Rows() const { return _rows; }
    int Length() const { return int(_spaces.size()); }
    virtual const std::string& Background() const = 0; ///< the template of what surrounds it
    int Position() const;
    int Step() const; ///< the boards so far, with this one
    bool IsTaken(int order) const;
    bool AreRewardsShown() const;
    bool TakeIsNew(); ///< true for the first to ask about each board
    /// The goal has paid.
    bool IsOver() const { return IsTaken(Length()); }

    // Dice
    int FaceOf(Die die) const; ///< 0 for one that rolls anything
    Price PriceOf(Die die) const;
    int VideosLeft() const;
    /// Rolls a die that was paid. From now on the piece stands where the roll leads.
    Move Roll(Die die);

    /// The piece has come to its space. Nothing happens while the event does not run: LandAgain makes up for it.
    Landing Land();
    /// Lands a piece that stood there already. Nothing is paid twice.
    Landing LandAgain();
    /// The first in the queue, on any space of cards.
    std::optional<Move> _DoEventCardAction();
    /// May begin with what was left of the roll.
    std::optional<Move> _ResetBoard();

protected:
    using Entries = std::vector<std::pair<int, int>>; ///< orders, and what lies there

    // How the two games differ
    virtual void _BeginStage() const = 0;
    virtual Event_Grade_Type _PoolGrade() const = 0;
    /// What lies on a new board. `free` are the orders that may have something, in no order.
    virtual void _Draw(std::vector<int>& free, Entries& rewards, Entries& cards) const = 0;
    virtual int _DrawLook(int order) const = 0;
    virtual std::vector<EventRewardInfo> _ExtraRewards(const Space&) const { return {}; }
    virtual void _Carry(int) {} ///< what is left of a roll that leads beyond the goal
    virtual int _TakeCarried() { return 0; }

    Found<DataObject::EventTypeAdvantureData> _Record() const;
    /// False when there is no other kind of card left.
    bool _AddCard(Entries& cards, int order) const;

    const int _eventId;

private:
    void _MakeGameBoard();
    Entries _Cards() const;
    void _DoEventCardRewardUpgrade();
    EventRewardInfo _RandomReward(int rewardId) const;
    std::vector<EventRewardInfo> _SetGameBoardRewardInfo(const Space& space);
    std::string _prevDiceSave() const;
    int _prevDiceResult() const;
    Move _MoveBy(int value);
    Move _MoveCharacterByEventCard(int order);

    std::vector<Space> _spaces; ///< by their order
    int _columns = 0, _rows = 0;
};
