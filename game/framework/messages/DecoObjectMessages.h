#pragma once

#include "game/framework/Message.h"
#include "game/framework/localization/Phrase.h"

enum class DecoMakingSlotState : int;
enum class DecoObjectType : int;

namespace UI {
struct DecoMakingUIData;
}

namespace Message {

/// A placed decoration (by its placement index) was selected.
struct SelectDecoObject : Coded<eMESSAGE_CODE::SelectDecoObject> {
    int DecoIdx = 0;
};

/// A decoration was unselected.
struct UnSelectDecoObject : Coded<eMESSAGE_CODE::UnSelectDecoObject> {
    int DecoIdx = 0;
};

/// A decoration was placed (after the build counts were updated).
struct BuildDecoObject : Coded<eMESSAGE_CODE::BuildDecoObject> {
    int DecoIdx = 0;
};

/// A decoration was taken back into the inventory.
struct UnBuildDecoObject : Coded<eMESSAGE_CODE::UnBuildDecoObject> {
    int DecoIdx = 0;
};

/// A decoration place was opened or raised to the next level.
struct OpenCustomizePlace : Coded<eMESSAGE_CODE::OpenCustomizePlace> {};

/// A deco quest advanced.
struct DecoQuestClear : Coded<eMESSAGE_CODE::DecoQuestClear> {};

/// A deco quest reached its goal.
struct DecoQuestComplete : Coded<eMESSAGE_CODE::DecoQuestComplete> {};

/// The reward of a deco quest was taken and the next one set up (or none is left).
struct DecoQuestRewardComplete : Coded<eMESSAGE_CODE::DecoQuestRewardComplete> {};

/// Every deco quest is complete.
struct DecoQuestAllClear : Coded<eMESSAGE_CODE::DecoQuestAllClear> {};

/// The all-clear reward was taken (and saved).
struct DecoQuestAllClearRewardComplete : Coded<eMESSAGE_CODE::DecoQuestAllClearRewardComplete> {};

/// A deco-making slot changed state.
struct UpdateDecoMakingState : Coded<eMESSAGE_CODE::UpdateDecoMakingState> {
    int recipeId = 0;
    DecoMakingSlotState makingState{};
    int value = 0;
};

/// The product of deco making was taken (the decoration added).
struct UpdateDecoMakingGetReward : Coded<eMESSAGE_CODE::UpdateDecoMakingGetReward> {
    int objectId = 0;
};

/// The player chose a decoration of which every owned piece is already placed.
struct DecoObjectNoticeNotHave : Coded<eMESSAGE_CODE::DecoObjectNoticeNotHave> {
    int decoObjectId = 0;
};

/// The island's build limit is reached.
struct DecoObjectNoticeTotalBuild : Coded<eMESSAGE_CODE::DecoObjectNoticeTotalBuild> {
    int decoObjectId = 0;
};

/// Open a tab of the decoration menu (tab 0 from the quest shortcut).
struct DecoCustomMenuSelect : Coded<eMESSAGE_CODE::DecoCustomMenuSelect> {
    int selectMenu = 0;
};

/// A decoration preset was saved or loaded from the server.
struct DecoInfoPresetUpdate : Coded<eMESSAGE_CODE::DecoInfoPresetUpdate> {};

/// All placed decorations (of the island or of an area) were taken back.
struct AddMaxExtendDeco : Coded<eMESSAGE_CODE::AddMaxExtendDeco> {};

/// Show a notice in decoration mode.
struct DecoObjectNoticeAlarm : Coded<eMESSAGE_CODE::DecoObjectNoticeAlarm> {
    Phrase strMessage;
};

/// The owned or placed count of a decoration changed.
struct GetDecoObject : Coded<eMESSAGE_CODE::GetDecoObject> {
    int decoObjectId = 0;
};

/// The new marks of a decoration part category changed.
struct UpdateDecoNewMarkCategory : Coded<eMESSAGE_CODE::UpdateDecoNewMarkCategory> {
    int parts = 0;
};

/// The new marks of a recipe category changed.
struct UpdateDecoRecipeNewMarkCategory : Coded<eMESSAGE_CODE::UpdateDecoRecipeNewMarkCategory> {
    int parts = 0;
};

/// A decoration was put on the sell list (Count: now chosen).
struct DecoAddSell : Coded<eMESSAGE_CODE::DecoAddSell> {
    DecoObjectType DecoType{};
    int DecoId = 0;
    int Count = 0;
};

/// Taken off the sell list.
struct DecoRemoveSell : Coded<eMESSAGE_CODE::DecoRemoveSell> {
    DecoObjectType DecoType{};
    int DecoId = 0;
    int Count = 0;
};

/// The sale of the sell list is done.
struct DecoSellComplete : Coded<eMESSAGE_CODE::DecoSellComplete> {};

/// Open the deco-making popup inside decoration mode, with its parameter or none.
struct DecoMakingPopOpen : Coded<eMESSAGE_CODE::DecoMakingPopOpen> {
    std::shared_ptr<UI::DecoMakingUIData> uiParam;
};

} // namespace Message
