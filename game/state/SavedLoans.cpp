#include "game/state/SavedLoans.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventController.h"
#include "game/items/InventoryController.h"
#include "game/net/WASServerClient.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

using Loan = DataObject::LocalTempTravelerData;

static RecordList<Loan>& loans() { return LocalUserInfo::Instance()->Traveler.TempTravelers; }

static void save() {
    LocalUserInfo::Instance()->SaveTravelerData(true);
    if (auto travelers = TravelerController::Instance()) travelers->RenewRoster();
}

bool SavedLoans::IsTempInvitedTraveler(int travelerId, int eventId) const {
    return bool(loans().find(&Loan::travelerId, travelerId, &Loan::eventId, eventId));
}
bool SavedLoans::IsLentTraveler(int travelerId) const { return bool(loans().find(&Loan::travelerId, travelerId)); }
void SavedLoans::AddTempTravelerInfo(int travelerId, int eventId) {
    if (IsTempInvitedTraveler(travelerId, eventId)) return;
    loans().push_back({travelerId, eventId});
    save();
}
void SavedLoans::RemoveTempTravelerInfo(int travelerId, int eventId) {
    if (!loans().remove(&Loan::travelerId, travelerId, &Loan::eventId, eventId)) return;
    save();
}
void SavedLoans::KeepLentTraveler(int travelerId) {
    loans().removeIf([travelerId](const Loan& loan) { return loan.travelerId == travelerId; });
    save();
}

/// Leaves the screens that may show a traveler. What lies above the close view looks through its camera, so it goes
/// first.
static void leaveTravelerScreens() {
    UIManager& screens = UIManager::Instance();
    for (E_UIType type : {E_UIType::PictureUI, E_UIType::TravelerInviteUI, E_UIType::ItemAccessoryUI, E_UIType::CraftUI,
                          E_UIType::TravelerDetailUI, E_UIType::TargetViewDetailUI})
        if (screens.IsOpen(type)) screens.Close(type);
    if (screens.IsOpen(E_UIType::CommonResultUI)) screens.GetUI(E_UIType::CommonResultUI)->BackKey();
}

static void takeBack(int travelerId) {
    leaveTravelerScreens();
    TravelerController::Instance()->RemoveTraveler(travelerId);
    LocalUserInfo::Instance()->SaveLocalTravelerRemove(travelerId);
}

/// Whether the loan is over, for good or because the traveler has left.
static bool ends(const Loan& loan) {
    auto row = CSVDataManager::Instance().GetTravelerData(loan.travelerId);
    if (!row) return false;
    if (MoneyDataController::Instance()->GetVipTicketCount(row->invite_fee_value) > 0) {
        InventoryController::Instance()->RemoveItem(row->invite_fee_value, 1); // as for anybody else who is invited
        return true;
    }
    if (EventController::Instance()->IsSpecificEventOn(loan.eventId)) return false;
    takeBack(loan.travelerId);
    return true;
}

void SavedLoans::CheckTempTravelerInfo() {
    // Without the server no event seems to run, and a traveler would be lost with all its levels.
    if (!WASServerClient::Instance().IsConnectNetwork()) return;
    for (const Loan& loan : RecordList(loans()))
        if (ends(loan)) RemoveTempTravelerInfo(loan.travelerId, loan.eventId);
}
