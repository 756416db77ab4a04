#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"

namespace CSVData {
struct DecoMakingData;
struct DecoObjectData;
struct DecoRecipeData;
} // namespace CSVData
enum class DecoMakingSlotState : int;

/// One recipe at the anvil: not known, ready, in production, complete, and ready again. A step that is not its turn
/// does nothing.
class DecoMakingHandler {
public:
    struct Material {
        int id, amount;
        int Missing() const;
    };

    explicit DecoMakingHandler(int recipeId);

    const CSVData::DecoRecipeData& decoRecipeData;
    const CSVData::DecoMakingData& decoMakingData;
    const CSVData::DecoObjectData& decoObjectData;

    DecoMakingSlotState State() const;
    std::vector<Material> Materials() const;
    /// The key of the text that tells why it can't be started; none when it can.
    const char* Refusal() const;
    bool IsPossibleMaking() const;

    float Remaining() const; ///< seconds
    int RubyCost() const;
    bool IsAdOffered() const;

    void Open(); ///< when the player has the recipe
    bool Start();
    /// Pays so many rubies, and false when the player has fewer.
    bool FinishEarly(int rubies);
    void Collect();

    void Execute(float elapsed);
    /// Time away counts.
    void SyncWithClock();

private:
    void UpdateState(DecoMakingSlotState state);

    double _passedTime = 0;
};
