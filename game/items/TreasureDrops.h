#pragma once

#include "game/items/MaterialElement.h"
#include "game/items/RecipeElement.h"

/// What travelers find while the player watches, and what they have found meanwhile.
class TreasureDrops {
public:
    static constexpr int ANY = -1; ///< in place of an id: drawn by the weights of the table

    /// Whether a find is due. After a no the term stays passed, so the next question draws again.
    bool CanFindTreasure() const;
    // Loose elements, for a box. Each begins the term anew.
    MaterialElement GetMaterialElementByTreasure(int id);
    RecipeElement GetRecipeElementByTreasure(int id);
    // The same when a find is due.
    std::optional<MaterialElement> GetTreasureMaterialInOnline(int id);
    std::optional<RecipeElement> GetTreasureRecipeInOnline(int id);

    /// How many finds are drawn for the time since the player was last shown some.
    static int OfflineDraws();
    /// Draws for the time away and shows what was found; whether there was anything.
    bool GetTreasureInOffline();
    void OpenOfflineTreasureUI();
    /// Draws alone. What it finds waits below, in the order in which it was first found.
    bool RollOfflineTreasure();
    const std::vector<MaterialElement>& OffMaterialElements() const { return _offMaterialElements; }
    const std::vector<RecipeElement>& OffNewRecipeElements() const { return _offNewRecipeElements; }
    const std::vector<RecipeElement>& OffExistingRecipeElements() const { return _offExistingRecipeElements; }
    /// Grants and logs what waits, and begins the next time away.
    void GetOffElements();
    void ResetOffElements();

protected:
    void RestartTreasureTerm();

private:
    void RollOnce();
    void _SendOfflineItemLog(int passedTime);

    double _timeIntervalForTreasure = 0; ///< game time of the last find
    std::vector<MaterialElement> _offMaterialElements;
    std::vector<RecipeElement> _offNewRecipeElements, _offExistingRecipeElements;
};
