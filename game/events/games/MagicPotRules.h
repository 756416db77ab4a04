#pragma once

#include "engine/fields/Found.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

struct CurrentEventInfo;

/// The cards of the pot, and the recipes that any event may have.
class MagicPotRules {
public:
    using Recipe = CSVData::EventMagicPotCraftData;

    /// Real cards and decoys, shuffled. They stay the same until one of them is granted.
    static std::vector<DefsValue::EventRewardInfo> SelectMagicPotEventReward(int eventId, int realCnt, int fakeCnt);

    /// Only counts that the recipe was made.
    static void DoEventCraft(int eventId, int craftDataId);
    static int GetEventCraftCount(int eventId);
    static int GetEventCraftCount(int eventId, int craftDataId);
    static bool CanCraft(const Recipe& craftData); ///< as far as its limit goes
    /// Whether it can make nothing more that the player has a use for.
    static bool IsOver(const Recipe& recipe);

    struct Ingredient {
        int itemId, amount;
    };
    static std::vector<Ingredient> IngredientsOf(const Recipe& recipe);
    static bool HasIngredients(const Recipe& recipe);
    /// Whether one can be made now.
    static bool _IsCanEventCraftExist(const CurrentEventInfo& info);
};
