/*
 * Keeps the player's landmarks in two lists, owned and not yet owned, and their models in a map by
 * id. Init fills the lists from the save and the table; a win moves an element from one list to
 * the other in _Acquire, which also saves it and starts its presentation. The same models serve
 * the home and friends' worlds: ReturnLandmark hides them and a Load method shows those needed, so
 * only a visible model counts as standing there. Release has to come before another Init, which
 * only appends.
 */
#include "game/economy/LandmarkController.h"

#include "engine/math/Random.h"
#include "engine/template/Template.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/data/CSVDataManager.h"
#include "game/economy/SkillElement.h"
#include "game/economy/TravelAreaController.h"
#include "game/economy/world/LandmarkObject.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/lobby/MenuUI.h"
#include "game/rewards/Price.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/TravelPlace.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(LandmarkController)

using Landmark = LandmarkController::Landmark;

// Hands out a shared pointer of its own, so the element outlives its removal from the list. Null
// when the id is not in it.
static Landmark findLandmark(const std::vector<Landmark>& landmarks, int id) {
    auto found = std::ranges::find(landmarks, id, &LandmarkElement::Id);
    return found == landmarks.end() ? nullptr : *found;
}

static void closeMainMenu(bool keepsPage) {
    if (auto lobby = UIManager::Instance().menuUI) lobby->OnClickCloseMainMenu(keepsPage);
}

void LandmarkController::Init() {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto make = [](const CSVData::LandmarkData& row, int level, double lastUse) {
        auto landmark = std::make_shared<LandmarkElement>();
        landmark->Init(row, level, lastUse);
        return landmark;
    };
    for (const auto& saved : LocalUserInfo::Instance()->Landmark.LandmarkInventory) {
        auto row = tables.GetLandmarkData(saved.link);
        // An id that the table no longer knows, a level of 0 and a second entry for the same id
        // are passed over.
        if (!row || saved.lv == 0 || IsAcquireLandmark(saved.link)) continue;
        _acquired.push_back(make(*row, saved.lv, saved.time));
        _ShowObject(*row, saved.lv);
    }
    // Has to follow the loop over the save, since whatever is not owned by now counts as
    // unacquired. With rows 1, 2, 3 and a saved 2, the lists become {2} and {1, 3}.
    for (const auto* row : tables.LandmarkDatas())
        if (!IsAcquireLandmark(row->id)) _unacquired.push_back(make(*row, 0, 0));
}

void LandmarkController::Release() {
    _unacquired.clear();
    _acquired.clear();
    _dicLandmarkObject.clear();
}

Landmark LandmarkController::GetLandmarkElement(int id) const {
    Landmark owned = findLandmark(_acquired, id);
    return owned ? owned : findLandmark(_unacquired, id);
}

bool LandmarkController::IsAcquireLandmark(int id) const { return findLandmark(_acquired, id) != nullptr; }
bool LandmarkController::IsHaveLandmark(int id) const { return bool(GetLandmarkObject(id)); }

Ref<LandmarkObject> LandmarkController::GetLandmarkObject(int id) const {
    auto found = _dicLandmarkObject.find(id);
    // A hidden model is as good as none: it is left over from a world that was shown before.
    return found != _dicLandmarkObject.end() && found->second && found->second->object().shown() ? found->second
                                                                                                 : nullptr;
}

void LandmarkController::UpdateLandmarkAlarm() {
    // A level without a price is not for sale: only the camp's levels bring it.
    auto canBuyLevel = [](const Landmark& owned) {
        // LevelUp does nothing without level data or at the highest level, so such landmarks must
        // not raise the alarm's count.
        return owned->HasLevelData() && !owned->IsMaxLevel() && owned->PriceValue() > 0 &&
               canPay({owned->PriceType(), owned->PriceValue()});
    };
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(
        E_AlarmType::Landmark, int(std::ranges::count_if(_acquired, canBuyLevel)), E_AlarmActiveInfo::Red);
}

// Winning and raising

std::vector<int> LandmarkController::_GatchaPool() const {
    std::vector<int> pool;
    for (const Landmark& landmark : _unacquired)
        if (landmark->TableData().is_gatcha && landmark->IsAcquireAble()) pool.push_back(landmark->Id());
    return pool;
}

void LandmarkController::GatchaLandmark() {
    std::vector<int> pool = _GatchaPool();
    if (pool.empty()) return;
    closeMainMenu(false);
    // The pool was found not to be empty, so there is an index to draw. Its ids come from the
    // unacquired list, as _Acquire requires.
    _Acquire(pool[size_t(dice().below(int(pool.size())))], 1);
}

void LandmarkController::AddLandmark(int id, int level) {
    // An id that is unknown or already owned ends here, before any window is closed. _Acquire
    // relies on this, as it does not check what it finds.
    if (!findLandmark(_unacquired, id)) return;
    UIManager::Instance().Close(E_UIType::ShopUI);
    closeMainMenu(false);
    _Acquire(id, level);
}

// The id must be in the unacquired list. The local pointer keeps the element alive between the two
// lists.
void LandmarkController::_Acquire(int id, int objectLevel) {
    Landmark landmark = findLandmark(_unacquired, id);
    std::erase(_unacquired, landmark);
    _acquired.push_back(landmark);
    // The level comes before the skill is announced, because SetLevel writes the effect value and
    // cooldown into that skill.
    landmark->SetLevel(1);
    LocalUserInfo::Instance()->OpenLandMark(id, 1);
    MessageSender::Instance().CreateUseSkill(landmark->Skill());

    // The presentation is not awaited, so the message below does not wait for the result screen.
    _Present(landmark, &_ShowObject(landmark->TableData(), objectLevel));
    MessageSender::Instance().LandMarkOpen(id, landmark->SkillEffectType());
}

// Takes its arguments by value, since it goes on after the caller's locals are gone. The holds
// last until the routine ends, so lobby and top bar stay hidden while the model appears.
Routine LandmarkController::_Present(Landmark landmark, Ref<LandmarkObject> model) {
    Hold lobby = hideLobby(), topBar = hideTopBar();
    Answer<bool> stands;
    model->Appear(stands.giver(true));
    co_await stands;
    ShowResult(landmark, model->targetViewPivot, false);
}

// Works on a copy of the list, so dropping those at their highest level leaves the owned ones
// untouched. Where the chosen one has no visible model, it is still returned, only without the
// camera flight and result screen.
Landmark LandmarkController::LandMarkRandomLevelUp() {
    std::vector<Landmark> canRise = _acquired;
    std::erase_if(canRise, [](const Landmark& landmark) { return landmark->IsMaxLevel(); });
    if (canRise.empty()) return nullptr;
    Landmark chosen = canRise[size_t(dice().below(int(canRise.size())))];
    if (IsHaveLandmark(chosen->Id())) _CoShowLevelUp(chosen);
    return chosen;
}

// A draw goes before a level. LandMarkRandomLevelUp only chooses, so the raise happens here, while
// _CoShowLevelUp is still waiting to show the result.
bool LandmarkController::RewardCampLevel() {
    if (IsAbleGatchaPool()) {
        GatchaLandmark();
        return true;
    }
    Landmark chosen = LandMarkRandomLevelUp();
    if (chosen) chosen->LevelUp();
    return chosen != nullptr;
}

// Compares what the camp's levels have brought with the camp's level. A drawable landmark counts
// with its first level, another kind only with those after it: one of the first at level 3 and one
// of the second at level 2 make 3 + 1 = 4, so a camp at level 5 is owed a draw if the pool has
// anything.
bool LandmarkController::IsDrawOwed() const {
    int brought = 0;
    for (const Landmark& landmark : _acquired)
        brought += landmark->TableData().is_gatcha ? landmark->Level() : landmark->Level() - 1;
    return brought < LocalUserInfo::Instance()->BaseCamp.envLevel && IsAbleGatchaPool();
}

Routine LandmarkController::_CoShowLevelUp(Landmark landmark) {
    Hold touches = blockTouches(), backKey = blockBackKey(), lobby = hideLobby(), topBar = hideTopBar();
    // The model is used unchecked, so callers must first make sure with IsHaveLandmark that it is
    // visible.
    Ref<Object> pivot = GetLandmarkObject(landmark->Id())->targetViewPivot;
    closeMainMenu(true);
    CameraManager::Instance()->SetCameraViewType(CameraViewType::Normal);
    LookAt(landmark->Id());
    // Besides giving the camera a moment, the wait lets the caller raise the landmark before the
    // result screen gets it.
    co_await engineSeconds(0.1);
    ShowResult(landmark, pivot, true);
}

bool LandmarkController::LookAt(int id) const {
    constexpr float distance = 25;
    auto landmark = GetLandmarkObject(id);
    if (!landmark) return false;
    CameraManager& cameras = *CameraManager::Instance();
    CameraMoveController& flights = *cameras.cameraMoveController;
    flights.MoveCameraByZoomDistance(
        {landmark->landmarkCenter->transform().position(), flights.landMarkMoveRot, flights.landMarkMoveFov},
        CameraViewType::Normal, distance);
    cameras.SetHomeAbove(landmark->landmarkCenter->transform().position());
    return true;
}

void LandmarkController::ShowResult(Landmark landmark, Ref<Object> targetViewPivot, bool isLevelUp) {
    UI::UIParamCommonResultLandmarkLevelUp result;
    result.targetType = TargetViewTargetType::LandMark;
    result.targetTr = targetViewPivot;
    result.description = landmark->TableData().local_description;
    // Moved last: the description above is still read through this pointer, which is empty
    // afterwards.
    result.LandMarkElement = std::move(landmark);
    result.isLevelUp = isLevelUp;
    UIManager::Instance().Show(E_UIType::CommonResultUI, std::move(result));
}

// In the world. Each model is made once.

LandmarkObject& LandmarkController::_ShowObject(const CSVData::LandmarkData& row, int level) {
    // A reference to the map's own slot, which is created empty for a new id. Assigning to it
    // below is what stores the model.
    Ref<LandmarkObject>& model = _dicLandmarkObject[row.id];
    if (!model) {
        model = &ResourceManager::LoadAsset<Template>(row.assets_bundle, row.landmark_prefab)
                     ->make<LandmarkObject>(&object());
        model->Init(row.id);
    }
    model->object().show();
    // Set on each call, because a model made for the home may now stand for a friend's landmark of
    // another level.
    model->SetLevel(level);
    return *model;
}

void LandmarkController::ReturnLandmark() {
    for (auto& [id, model] : _dicLandmarkObject)
        if (model) model->object().hide();
}

// Touches models only. The lists of owned and unowned landmarks remain the player's during a
// visit.
void LandmarkController::LoadFriendLandmark(const DataObject::LocalLandmark& record) {
    for (const auto& saved : record.LandmarkInventory) {
        if (auto row = CSVDataManager::Instance().GetLandmarkData(saved.link)) _ShowObject(*row, saved.lv);
    }
}

void LandmarkController::LoadHomeLandmark() { LoadFriendLandmark(LocalUserInfo::Instance()->Landmark); }

void LandmarkController::LoadDecoLandmark() {
    constexpr int hiddenWhileDecorating = 1;
    LoadHomeLandmark();
    // Hidden after loading, as loading shows it again. From then on GetLandmarkObject finds none
    // for this id.
    if (auto model = GetLandmarkObject(hiddenWhileDecorating)) model->object().hide();
}
