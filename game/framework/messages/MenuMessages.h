#pragma once

#include "engine/math/Color.h"
#include "game/framework/Message.h"
#include "game/framework/localization/Phrase.h"

class WorldIconSlot;
enum class E_MainMenuType : int;
enum class E_MenuComponent : int;

namespace DefsQuest {
enum class E_QuestTermType : int;
}

namespace DefsValue {
enum class E_QuickMenuType : int;
}

namespace WorldIcon {
enum class E_IconType : int;
}

namespace Message {

/// Open a page of the main menu, optionally at one entry (a travel area id).
struct MainMenuOpen : Coded<eMESSAGE_CODE::MainMenuOpen> {
    E_MainMenuType mainMenuType{};
    int contentId = 0;
};

/// A main or event quest advanced while it was not yet beyond its goal (previous count at most MaxCount).
struct MenuNoticeQuestClear : Coded<eMESSAGE_CODE::MenuNoticeQuestClear> {
    DefsQuest::E_QuestTermType QuestType{};
    int ConditionId = 0;
    int MaxCount = 0;
    int CurCount = 0;
};

/// Suspend (false) or resume (true) the quest-clear notice while a travel-area opening narration plays.
struct MenuNoticeQuestActive : Coded<eMESSAGE_CODE::MenuNoticeQuestActive> {
    bool bActive = false;
};

/// Ask for a quick-menu button identified by type and id, with its icon (atlas path and sprite name, such as
/// atlas "lobby"), background colour and tap callback.
struct QuickMenuAdd : Coded<eMESSAGE_CODE::QuickMenuAdd> {
    DefsValue::E_QuickMenuType QuickMenuType{};
    int QuickId = 0;
    std::string IconPath;
    std::string IconName;
    Color ColorBg;
    Callback<void()> OnClickEvent;
    bool UpdateData = false;
    bool GetItem = false;
};

/// Remove that quick-menu button.
struct QuickMenuRemove : Coded<eMESSAGE_CODE::QuickMenuRemove> {
    DefsValue::E_QuickMenuType QuickMenuType{};
    int QuickId = 0;
};

/// Show a world icon of a type over a world object; the icon layer hands the created slot back through the
/// callback.
struct AddWorldIconSlot : Coded<eMESSAGE_CODE::AddWorldIconSlot> {
    WorldIcon::E_IconType IconType{};
    Ref<Object> Target;
    Callback<void(Ref<WorldIconSlot>)> OnReturnIconUI;
};

/// Remove the world icon of a type; WorldIconUI keeps one icon each of the types GoldBox, OfflineBox,
/// BannerNotice and HeartProductObj and removes it whatever Target holds (posters may leave it empty).
struct RemoveWorldIconSlot : Coded<eMESSAGE_CODE::RemoveWorldIconSlot> {
    WorldIcon::E_IconType IconType{};
    Ref<Object> Target;
};

/// The ad points of the player changed (gained or spent).
struct AdPointUpdate : Coded<eMESSAGE_CODE::AdPointUpdate> {};

/// A main quest reached its goal.
struct MenuNoticeQuestComplete : Coded<eMESSAGE_CODE::MenuNoticeQuestComplete> {
    DefsQuest::E_QuestTermType questType{};
};

/// The reward of the current main quest was taken and the next quest (if any) set up.
struct MenuNoticeQuestRewardComplete : Coded<eMESSAGE_CODE::MenuNoticeQuestRewardComplete> {};

/// Show exactly the lobby parts named by the bit mask (AllHide 0, AllShow 511, single parts by bit).
struct MenuComponentUpdate : Coded<eMESSAGE_CODE::MenuComponentUpdate> {
    E_MenuComponent MenuComponentType{};
};

/// A quest was set up with a term type.
struct QuestStart : Coded<eMESSAGE_CODE::QuestStart> {
    DefsQuest::E_QuestTermType questType{};
};

/// Set the opacity of lobby parts; UIManager posts opacity 1 for the top menu and the left side menu when its
/// popup queue runs empty.
struct MenuComponenetAlphaUpdate : Coded<eMESSAGE_CODE::MenuComponenetAlphaUpdate> {
    E_MenuComponent MenuComponentType{};
    float Alpha = 0;
};

/// A screen that asks for it closed; the lobby shows the main quest info again.
struct MenuOpenShowInfo : Coded<eMESSAGE_CODE::MenuOpenShowInfo> {};

/// An achievement reached its goal.
struct MenuNoticeAchievementComplete : Coded<eMESSAGE_CODE::MenuNoticeAchievementComplete> {};

/// Allow (true) or hold back (false) the quest notice of the top bar; posted false when a full screen opens or
/// the camera goes to the menu view and true when they close.
struct UpdateQuestNoti : Coded<eMESSAGE_CODE::UpdateQuestNoti> {
    bool isUpdateQuestNoti = false;
};

/// The lobby may show its alarm notices again (after the top money bar returns, a tutorial ends or a decoration
/// place is opened).
struct MenuAlarmNoticeShowInfo : Coded<eMESSAGE_CODE::MenuAlarmNoticeShowInfo> {};

/// Show a tip text at a screen height.
struct TipTextShow : Coded<eMESSAGE_CODE::TipTextShow> {
    Phrase tipTextStr;
    float tipTextObjPosY = 0;
};

/// Show the letter-reward icon over a traveler.
struct AddLetterRewardIconSlot : Coded<eMESSAGE_CODE::AddLetterRewardIconSlot> {
    WorldIcon::E_IconType IconType{};
    int travelerId = 0;
    Callback<void(Ref<WorldIconSlot>)> OnReturnIconUI;
};

/// Remove that icon.
struct RemoveLetterRewardIconSlot : Coded<eMESSAGE_CODE::RemoveLetterRewardIconSlot> {
    WorldIcon::E_IconType IconType{};
    int travelerId = 0;
};

} // namespace Message
