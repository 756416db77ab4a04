#pragma once

#include "engine/fields/Found.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameStartPlay.h"
#include "game/net/records/ServerMailInfo.h"

/// The mails that wait on the server. Offline it asks nothing, and all stays as it is.
///
/// The server opens a mail, the island's ledger knows which have been paid: whatever any reply shows opened and the
/// ledger lacks is paid then. So neither a lost reply nor another device costs a present or gives it twice.
class MailDataController : public GameController<MailDataController>, public IGameStartPlay {
public:
    FIELDS(MailDataController)
    using Mail = WAS::Object::ServerMailInfo;

    void Init() override { SetGetMailInfo(true); }
    void Release() override { _mailList.clear(); }
    /// Whoever has never taken a letter is told by the lobby that one waits.
    void StartPlay() override;

    /// After a list from the server: first what can be taken, and in both parts what expires first.
    const std::vector<Mail>& mailList() const { return _mailList; }
    Found<const Mail> GetMail(int mailIdx) const;
    static double ExpiryOf(const Mail& mail); ///< a time of the GameTimer

    /// Whether the list is old enough to be asked for without force.
    bool IsGetMaillInfo() const;
    void SetGetMailInfo(bool isGetMail);

    Routine RequestMailInfo(bool isForceInfo);
    void UpdateMails(std::vector<Mail> newMails, const std::vector<Mail>& mails, bool force);
    Routine RequestMailGetReward(int mailIdx);
    Routine RequestRemoveMail(int mailIdx);
    Routine RequestRemoveMails(); ///< all that were read

private:
    /// Loads them while nobody waits: nothing is covered meanwhile, and no failure is told.
    Routine _LoadUnseen();
    void _PayOpened();
    void _Pay(const Mail& mail);
    void _NewMailCheck();

    std::vector<Mail> _mailList;
    double _nextRefresh = 0; ///< in engine time
};
