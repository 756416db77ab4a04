#pragma once

#include "engine/content/Asset.h"
#include "engine/content/Palette.h"
#include "engine/math/BigInteger.h"
#include "engine/math/Bounds.h"
#include "engine/math/Ray.h"
#include "game/deco/DecoObjectInventory.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/localization/Phrase.h"
#include "game/framework/loop/GameController.h"

#include <set>

class DecoPlaceObject;
namespace engine {
class Emitter;
class Footprint;
class Template;
} // namespace engine
namespace CSVData {
struct DecoPlaceData;
}
namespace DataObject {
struct LocalDecoObjectInventory;
}

/// What the island has when it opens.
struct DecoObjectPresetData {
    int id = 0;
    bool isBuild = false;
    Vec3 position;
    float rotation = 0;
    FIELDS(DecoObjectPresetData, id, isBuild, position, rotation)
};

/// The player's island and decorations. Area 0 is the island, any other a travel area.
class DecoObjectController : public GameController<DecoObjectController> {
public:
    FIELDS(DecoObjectController, _decoObjectProjector, _ableColor, _disableColor, _presetList, _buildEffect,
           _buildSound)

    void Init() override;
    void Release() override { _messages.StopListening(); }

    // What the player has
    class DecoObjectInventory& DecoObjectInventory() {
        return _inventory;
    }
    int GetDecoObjectCount(int id) const { return _Copies(id).TotalCount(); }
    int GetUnbuiltCount(int id) const { return _Copies(id).CurrentCount(); }
    bool CheckDecoObjectBuild(int id) const { return _Copies(id).BuildCount() > 0; }
    bool IsHaveBuildAbleDecoObject(int id) const { return GetUnbuiltCount(id) > 0; }
    bool CheckGetDecoObjectAble(int id) const; ///< one more fits in
    bool IsBuildEndDecoObject(int id, int buildCnt, int areaId) const;
    /// Whether something stands on the island that this special guest comes for.
    bool IsInviteVipTraveler(int travelerId) const;

    int CurrentBuildCount() const { return _inventory.BuildCount(); }
    int AreaBuildCount(int areaId) const { return _inventory.BuildCount(areaId); }
    int MaxtBuildCount() const;
    bool IsMaxBuild() const { return CurrentBuildCount() >= MaxtBuildCount(); }
    int MaxInviteCount() const;

    // What comes and goes
    /// Gives how many did not fit in; with `immediateGold` these are paid in gold.
    int AddDecoObject(int id, int count, bool immediateGold);
    BigInteger DuplicateGold(int id, int count) const; ///< for those
    /// Adds a decoration that is built at that place already.
    void AddDecoObject(int id, int areaId, Vec3 position, float rotation);
    /// Builds one from the bag on the island; at 0 0 0 where new things appear.
    void AddDecoObjectByHealingPoint(int objectId, Vec3 position);
    void AddMaxExtendDecoToReward(int count);
    void RemoveObjectWithId(int id, int count);

    // What is seen of it
    static Asset<Template> GetDecoObjectOrigin(int id);
    /// Takes the island and all decorations out of the world.
    void ReturnDecoObject();
    void LoadHomeDecoObject(bool loadGraphData);
    void LoadFriendDecoObject(const DataObject::LocalDecoObjectInventory& record, bool loadGraphData);
    /// The player's own, with nothing on it that is for travelers.
    void LoadDecoModeDecoObject();
    void StartDecoMode();
    void ExitDecoCustomMode();

    // The pieces of the island
    int CustomPlaceLevel() const;
    bool IsCustomOpen() const { return CustomPlaceLevel() > 0; }
    bool IsMaxCustomPlaceLevel() const { return !GetNextPlaceData(); }
    Found<CSVData::DecoPlaceData> GetNextPlaceData() const;
    Ref<DecoPlaceObject> GetDecoPlaceObject(int level); ///< open or not
    /// Shows the places that are open, or their previews in their stead.
    void ShowPlacesForDecoMode(bool arePreviews);
    void ShowPreviewNextPlace();
    void ClosePreviewNextPlace();
    /// False, and nothing is taken, when the hearts are too few or the island is whole.
    bool BuyNextPlace();
    void DecoPlaceLevelUp(int level);
    void ChangeCameraPosForDecoIsland(int decoIslandLevel, float camFov);

    // Themes
    bool IsHaveTheme(int id) const;
    int EquippedTheme() const;
    int ShownTheme() const { return _currentTheme; }
    Event<> onThemeChange; ///< in any of these three
    void AddThemeData(int id);
    Routine BuyTheme(int id);
    void ChangeThemeIsland(int id); ///< only for a look
    void ChangeThemeData(int id);

    // Placing
    Ref<DecoObjectElement> SelectDecoElement() const { return _selectDecoObject; }
    void SelectDecoObject(Object& touched);
    void SelectDecoObject(DecoObjectElement& element);
    /// Takes one from the bag, or tells why not.
    void TakeUp(int id);
    void UnSelectDecoObject(bool bNextSelect);
    /// Moves the selected one to where the ray meets something that it can stand on.
    void CheckDecoRaycast(const Ray& ray, bool bStartPosition);
    void UpdateSelectObjectRotation(float value);
    void UpdateSelectObjectBuild(int areaId);
    void ApplySelectObjectData(int areaId); ///< of one that was built before
    void UpdateSelectObjectUnBuild();
    /// Clears that area, or all of them for `everywhere`. Healing plants go only with `bPreset`.
    void UnBuildAllAreaObject(int areaId, bool bPreset);
    void ChangeStartPosition(Vec3 position) { _currentStartPos = position; }
    void ResetStartPosition() { _currentStartPos = _originStartPos; }

    // Presets, in slots from 0
    bool IsPresetSaved(int id) const;
    Phrase PresetName(int id) const; ///< never blank
    Routine OpenDecoPreset(int id);
    void SaveDecoPresetData(int id, const std::string& name);
    void ApplyDecoPresetData(int id);

    // Selling
    bool AddSellItem(int decoId);
    void RemoveSellItem(int decoId);
    void RemoveAllSellItem();
    /// Pays for the basket, and empties it.
    void SellDecoItem();
    const std::vector<std::pair<int, int>>& SellBasket() const { return _dicSellHelper; } ///< ids and counts
    int GetSellCount(int decoId) const;
    BigInteger GetSellPrice() const;

private:
    static constexpr Vec3 _originStartPos{-34.17f, 9.67f, 8.6f};

    const DecoObjectInventoryWithID& _Copies(int id) const { return _inventory.GetDecoObjectInventoryWithID(id); }
    void _UpdateNewMarks();
    void _Build(DecoObjectElement& element, int areaId, const DecoObjectElement::Pose& pose);
    void _UnBuild(DecoObjectElement& element);
    void _TravelerReturnPlace();

    Ref<DecoObject> _GetDecoObject(int id);
    void _ShowElement(DecoObjectElement& element);
    void _ReturnDecoObject(Ref<DecoObject> decoObject);
    void _OpenToTravelers(bool ofPlaces);

    void _ShowPlaces(int level, int themeId);
    Routine _LetRise(Ref<DecoPlaceObject> place);
    void _ApplyTheme(DecoPlaceObject& place, int themeId);
    void _OpenIslandIfDue();
    void _InitCustomizeTheme();

    void _UpdateSelectObjectPosition(Vec3 position, bool bChangeData);
    void _CheckOutBoundPlace();
    void _MoveLoad();
    void _LetDown();
    void _PutAwayInWayOf(const DecoObjectElement& element);
    void _LayOnOthers();
    void _Commit(int areaId);
    void _SelectNextDecoObject(const DecoObjectElement& built);

    void _InitDecoPresetData();
    Routine _LoadDecoPresetDataToServer();
    static void _SaveDecoPresetToServer(int id);

    Ref<Footprint> _decoObjectProjector;
    PaletteColor _ableColor, _disableColor;
    std::vector<DecoObjectPresetData> _presetList;
    Ref<Emitter> _buildEffect;
    Asset<Template> _buildSound;

    class DecoObjectInventory _inventory;
    int _rewardDecoExtend = 0;

    std::vector<std::pair<int, Ref<DecoObject>>> _activeDecoObjects, _parkedDecoObjects; ///< with their ids
    std::vector<Bounds> _changedLand; ///< where something to walk over has come or gone
    bool _isLive = true;              ///< there are travelers
    std::map<int, Ref<DecoPlaceObject>> _dicDecoPlaceObject;
    std::map<int, int> _themeOfPlace;
    int _currentTheme = 1;

    Ref<DecoObjectElement> _selectDecoObject;
    std::vector<Ref<DecoObjectElement>> _load; ///< what stands on it
    Vec3 _currentStartPos = _originStartPos;
    std::optional<Vec3> _prevSelectPosition;

    bool _bMatchServerData = false;
    std::set<int> _saveTodayDecoPreset;

    std::vector<std::pair<int, int>> _dicSellHelper;
    MessageListeners _messages;
};
