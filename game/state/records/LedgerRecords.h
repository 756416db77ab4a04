#pragma once

#include "engine/fields/Fields.h"

namespace DataObject {

/// Paid with money.
struct LocalOrder {
    std::string id, product;
    int bonus = 0; ///< rubies that a first purchase brings
    FIELDS(LocalOrder, id, product, bonus)
};

/// What an island has had. It goes wherever the island goes, so that nothing of it is lost and nothing comes twice,
/// whichever device it is played on.
struct LocalLedger {
    // Each upload gives the copy on the server a new name. A device knows those that it has sent or taken itself; any
    // other says that the island was played elsewhere since.
    std::string copy;       ///< from which this one goes on
    std::string sentCopy;   ///< as long as it is not known to have arrived
    double playedUntil = 0; ///< of a copy that has since heard of another device

    bool countsMails = false;        ///< earlier versions did not
    std::vector<int> mails;          ///< opened, and with their presents in this island; while the server has them
    std::vector<std::string> orders; ///< handed over by earlier versions
    std::vector<LocalOrder> paid;    ///< and handed over, of the last ones
    std::vector<LocalOrder> owed;    ///< what only a copy has had that was given up
    std::vector<int> exchanged;      ///< items of no use any more for which a mail came, each as often as it did

    int layouts = 0;        ///< open slots for arrangements of the island
    std::vector<int> seats; ///< rubies that each seat on the island has cost that was opened before its land
    double seasonStart = 0; ///< of that to which the tokens belong
    std::vector<int> days;  ///< on which each DailyResetDataType has begun last
    int puzzleAds = 0;      ///< that can still be watched for boxes of puzzles today

    const std::string& NameOfCopy() const { return sentCopy.empty() ? copy : sentCopy; }
    /// Whether this island goes on from that copy.
    bool Knows(const LocalLedger& onServer) const;

    bool HasOrder(const std::string& id) const;
    void AddOrder(const LocalOrder& order);
    /// The player gives up that copy, but not what was paid for there since the two parted.
    void TakeOrdersOf(const LocalLedger& givenUp);

    FIELDS(LocalLedger, copy, sentCopy, countsMails, mails, orders, paid, owed, exchanged, layouts, seats, seasonStart,
           days, puzzleAds, playedUntil)
};

} // namespace DataObject
