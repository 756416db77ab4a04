/*
 * Grows the island piece by piece and dresses the pieces in themes. The saved level doubles as the
 * id of the highest piece owned, so the piece on offer is that level plus one. GetDecoPlaceObject
 * builds a piece the first time it is asked for and keeps it hidden in a cache; showing,
 * previewing and levelling up then work on the cached piece. _currentTheme is what the island
 * wears now and may differ from the saved, equipped theme until ChangeThemeData stores it. A
 * purchase pays first, then grants, then raises the level.
 */
#include "game/deco/DecoObjectController.h"

#include "engine/template/Template.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveBase.h"
#include "game/camera/CameraMoveController.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/CustomizeThemeData.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoPlaceObject.h"
#include "game/economy/BaseCampController.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/Util.h"
#include "game/items/InventoryController.h"
#include "game/lobby/MenuUI.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Price.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

// The pieces of the island, and the themes that they wear.

static constexpr int defaultTheme = 1;

// Gives 0 when there is no saved data, which makes piece 1 the next one.
int DecoObjectController::CustomPlaceLevel() const {
    auto saved = DecoDataInfo::Instance();
    return saved ? saved->DecoObjectInventory.level : 0;
}

// Comes back empty when the table has no row for the next level; BuyNextPlace relies on that to
// refuse.
Found<CSVData::DecoPlaceData> DecoObjectController::GetNextPlaceData() const {
    return CSVDataManager::Instance().GetDecoPlaceData(CustomPlaceLevel() + 1);
}

// Returns null if the row or its model can't be had. That failure isn't cached, so a later call
// tries again.
Ref<DecoPlaceObject> DecoObjectController::GetDecoPlaceObject(int level) {
    if (_dicDecoPlaceObject.contains(level)) return _dicDecoPlaceObject[level];
    auto row = CSVDataManager::Instance().GetDecoPlaceData(level);
    auto model = row ? ResourceManager::LoadAsset<Template>(row->assets_bundle, row->prefab) : Asset<Template>();
    if (!model) return nullptr;
    DecoPlaceObject& place = model->make<DecoPlaceObject>(&object());
    place.object().setName(row->prefab);
    place.Init(level);
    // Stays hidden until a caller shows it, because a piece may be built just to preview it before
    // it is bought.
    place.SetActivePlace(false);
    _ApplyTheme(place, _currentTheme);
    return _dicDecoPlaceObject[level] = &place;
}

void DecoObjectController::_ApplyTheme(DecoPlaceObject& place, int themeId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    // A theme without a row, such as one from a friend's record, falls back to theme 1 so that the
    // path lookup below has a row.
    if (!tables.GetCustomizeThemeData(themeId)) themeId = defaultTheme;
    // Stores the new theme and compares the old one in a single step. A piece wearing 1 that is
    // asked for 1 stops here; asked for 3, it records 3 and goes on to swap the model.
    if (std::exchange(_themeOfPlace[place.Id()], themeId) == themeId) return;
    auto theme = Asset<Template>::find(tables.GetCustomizeThemeData(themeId)->path);
    place.ApplyThemeObject(*theme->prototype().find(tables.GetDecoPlaceData(place.Id())->island_prefab));
}

// Takes the theme as a parameter because a friend's island is shown through here too, and
// _currentTheme must keep the player's own. The first piece that can't be built ends the loop, so
// higher ones stay as they were.
void DecoObjectController::_ShowPlaces(int level, int themeId) {
    for (int id = 1; id <= level; id++) {
        Ref<DecoPlaceObject> place = GetDecoPlaceObject(id);
        if (!place) return;
        _ApplyTheme(*place, themeId);
        place->SetActivePlace(true);
        place->OnStartComplete(false);
    }
}

void DecoObjectController::ShowPlacesForDecoMode(bool arePreviews) {
    for (const auto& [level, place] : _dicDecoPlaceObject) {
        // The cache can hold the next, unbought piece after a preview; it must not appear with the
        // owned ones.
        if (level > CustomPlaceLevel()) continue;
        place->SetActivePlace(!arePreviews);
        place->Preview().setShown(arePreviews);
    }
}

// Growing

void DecoObjectController::_OpenIslandIfDue() {
    // Runs from Init and again on every BaseCampEnvLevelUp message, so the open check keeps the
    // gifts from being handed out twice. Camp level 6 returns here, level 7 opens the island.
    constexpr int campLevel = 7;
    if (IsCustomOpen() || BaseCampController::Instance()->EnvLevel() < campLevel) return;
    // The first piece has to be there before gifts are placed on it. Gifts marked as built go
    // straight to their spot in area 0; the others go into the inventory, or become gold if the
    // stack is full.
    DecoPlaceLevelUp(1);
    for (const DecoObjectPresetData& gift : _presetList)
        if (gift.isBuild)
            AddDecoObject(gift.id, 0, gift.position, gift.rotation);
        else
            AddDecoObject(gift.id, 1, true);
}

/// The player sees it rise, then what came with it, and goes on there.
Routine DecoObjectController::_LetRise(Ref<DecoPlaceObject> place) {
    // Held as locals of the routine, so both bars stay hidden through the wait below and until the
    // routine ends.
    Hold lobby = hideLobby(), topBar = hideTopBar();
    Answer<bool> stands;
    place->DoStartAni(false, stands.giver(true));
    co_await stands;
    const auto& [pos, rot, fov] = place->camPreviewInfo;
    CameraManager::Instance()->cameraMoveController->NormalCameraMove({pos, rot, fov});
    MessageSender::Instance().MenuAlarmNoticeShowInfo();
    // Shows the rewards without granting them; BuyNextPlace has done that already. The level was
    // raised before this routine started, so the row read here is the new piece's.
    for (const DefsValue::RewardInfo& gift :
         CSVDataManager::Instance().GetDecoPlaceData(CustomPlaceLevel())->ListRewardInfo())
        ClaimButton::celebrate(gift, UIManager::Instance().OriginHalfScreen());
}

// The level can only rise: an equal or lower one is ignored. The piece is fetched before anything
// is saved, so one that can't be built leaves the saved level alone.
void DecoObjectController::DecoPlaceLevelUp(int level) {
    Ref<DecoPlaceObject> place = level > CustomPlaceLevel() ? GetDecoPlaceObject(level) : nullptr;
    if (!place) return;
    DecoDataInfo& saved = *DecoDataInfo::Instance();
    saved.DecoObjectInventory.level = level;
    saved.SaveDecoObjectData();
    saved.DecoInviteInit();

    // A piece cached while a friend's larger island was on show still wears the friend's theme. If
    // the theme already matches, this costs nothing.
    _ApplyTheme(*place, _currentTheme);
    place->SetActivePlace(true);
    // The first piece appears at once, later ones rise. The routine isn't awaited, so the message
    // below doesn't wait for the animation to finish.
    if (level == 1)
        place->OnStartComplete(true);
    else
        _LetRise(place);
    MessageSender::Instance().OpenCustomizePlace();
}

void DecoObjectController::ShowPreviewNextPlace() {
    if (!IsCustomOpen() || IsMaxCustomPlaceLevel()) return;
    // Deco mode has to be left first. This same method is handed over as the callback, and the
    // second call gets past this check.
    if (GamePlayManager::Instance()->PlayMode() == GamePlayMode::DecoObject)
        return DecoModeController::Instance()->ExitDecoMode({this, &DecoObjectController::ShowPreviewNextPlace});
    GetDecoPlaceObject(CustomPlaceLevel() + 1)->Preview().show();
    UIManager::Instance().Show(E_UIType::CustomizePlaceExpandUI);
}

// Finds the previewed piece as level plus one, so it must run before the level goes up; afterwards
// it would look at the piece beyond.
void DecoObjectController::ClosePreviewNextPlace() {
    if (auto next = GetDecoPlaceObject(CustomPlaceLevel() + 1)) next->Preview().hide();
}

bool DecoObjectController::BuyNextPlace() {
    auto next = GetNextPlaceData();
    if (!next) return false;
    const BigInteger fee(next->open_fee);
    // Nothing has changed up to here, so a false result leaves the island and the inventory as
    // they were.
    if (!pay({DefsValue::E_MoneyType::Heart, fee})) return false;
    ClosePreviewNextPlace();
    const DataObject::LogUseItemData paid{.priceType = E_GetItemPrice::Heart,
                                          .priceId = next->id,
                                          .priceCountStr = Pebblestone::NumericalFormatter::Format(fee)};
    grant(next->ListRewardInfo(), {E_GetItemRoute::UpgradeDecoPlace, {paid}, Pebblestone::Util::GetRandomStringKey(5)});

    UIManager::Instance().menuUI->OnClickCloseMainMenu(false);
    DecoPlaceLevelUp(next->id);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::DecoPlaceExpand, 0);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    return true;
}

// Views are stored from index 0, levels start at 1: level 2 takes views[1], with x at -30.7. Any
// level outside 1 to 3 leaves the camera where it is.
void DecoObjectController::ChangeCameraPosForDecoIsland(int decoIslandLevel, float camFov) {
    constexpr Vec3 views[]{{-34, 25, -33}, {-30.7f, 25, -33}, {-31.3f, 25, -36.2f}};
    if (decoIslandLevel >= 1 && decoIslandLevel <= int(std::size(views)))
        CameraManager::Instance()->cameraMoveController->NormalCameraMove(views[decoIslandLevel - 1], camFov);
}

// Themes

void DecoObjectController::_InitCustomizeTheme() {
    if (!IsHaveTheme(defaultTheme)) {
        DecoDataInfo::Instance()->GetTheme(defaultTheme);
        DecoDataInfo::Instance()->ChangeTheme(defaultTheme);
    }
    // Read after the default theme has been given and equipped, so a new player starts with a
    // valid one. Init calls this before it shows any piece.
    _currentTheme = EquippedTheme();
}

// A theme in the saved list whose row is gone from the table counts as not owned.
bool DecoObjectController::IsHaveTheme(int id) const {
    return CSVDataManager::Instance().GetCustomizeThemeData(id) &&
           contains(DecoDataInfo::Instance()->DecoObjectInventory.listTheme, id);
}

int DecoObjectController::EquippedTheme() const {
    const int saved = DecoDataInfo::Instance()->DecoObjectInventory.theme;
    return CSVDataManager::Instance().GetCustomizeThemeData(saved) ? saved : defaultTheme;
}

void DecoObjectController::AddThemeData(int id) {
    if (CSVDataManager::Instance().GetCustomizeThemeData(id)) DecoDataInfo::Instance()->GetTheme(id);
    onThemeChange();
}

Routine DecoObjectController::BuyTheme(int id) {
    auto row = CSVDataManager::Instance().GetCustomizeThemeData(id);
    if (!row || IsHaveTheme(id) || row->purchase_type != CSVData::E_ThemePurchaseType::Ruby) co_return;
    const Price price{DefsValue::E_MoneyType::Ruby, row->purchase_value};
    // Ownership is checked again because the theme may have arrived during the wait for the
    // server. Paying comes last, so no earlier refusal costs rubies.
    if (!canPayOrOffer(price) || !co_await serverAnswers() || IsHaveTheme(id) || !pay(price)) co_return;
    LogManager::OnAnalyticsLogEvent("Ruby_Use", "BuyTheme", row->purchase_value);
    AddThemeData(id);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::DecoTheme, DefsValue::E_RewardType::None, id, 1,
                                                    price.logged(), "0");
}

// Changes just the look: ownership isn't checked and nothing is saved. ExitDecoCustomMode uses it
// to go back to the equipped theme.
void DecoObjectController::ChangeThemeIsland(int id) {
    if (id == _currentTheme || !CSVDataManager::Instance().GetCustomizeThemeData(id)) return;
    _currentTheme = id;
    for (const auto& [level, place] : _dicDecoPlaceObject) _ApplyTheme(*place, id);
    onThemeChange();
}

void DecoObjectController::ChangeThemeData(int id) {
    if (!IsHaveTheme(id)) return;
    ChangeThemeIsland(id);
    // The island may have been wearing another theme for show, so it is changed above even when
    // this one is already equipped; saving and quest progress are then skipped.
    if (id == EquippedTheme()) return;
    DecoDataInfo::Instance()->ChangeTheme(id);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::ApplyNewTheme, id);
    onThemeChange();
}
