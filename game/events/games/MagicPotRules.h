#pragma once

#include "engine/fields/Found.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

struct CurrentEventInfo;

/// The cards of the pot, and the recipes that any event may have.
class MagicPotRules {
public:
    using Recipe = CSVData::EventMagicPotCraftData;

    using Cards = std::vector<DefsValue::EventRewardInfo>;

    /// Real cards and decoys, shuffled. They stay the same until one of them is granted.
    static Cards SelectMagicPotEventReward(int eventId, int realCnt, int fakeCnt);
    /// What was left of a hand is drawn next, or a new one when nothing was.
    static void KeepHand(int eventId, const Cards& left);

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
