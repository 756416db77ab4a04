#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Found.h"
#include "engine/render/Sprite.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

/// The two games of dice: stages, what lies on the spaces, and what waits at the goal. Draws change nothing.
class BoardRules {
public:
    // The next stage begins.
    static void SetGameBoardDataInit(int eventId, bool doUpate);
    static void SetMonopolyDataInit(int eventId, bool doUpate);

    // What the screen has made of the board, and where the piece is
    static void SetGameBoardRandomSpaceInfo(int eventId, const std::string& info);
    static void SetGameBoardEventSpaceInfo(int eventId, const std::string& info);
    static void SetGameBoardSpriteInfo(int eventId, const std::string& info);
    static void UpdateEventGameBoardPosition(int eventId, int newOrder);
    static void UpdateEventGameBoardGetRewardInfo(int eventId, int posOrder);

    static engine::Found<CSVData::EventGameBoardRandomEventData>
    SelectGameBoardEventCardData(int eventId, Event_Grade_Type grade,
                                 const std::vector<Event_Board_EventCard_Type>& exceptTypeList = {});
    static engine::Found<CSVData::EventGameBoardRandomEventData> SelectGameBoardEventCardData(int id);
    /// A space of the grade Legend stands for the reward of the goal.
    static DefsValue::EventRewardInfo SelectGameBoardSpaceRewardInfo(bool isRandom, int eventId,
                                                                     Event_Grade_Type grade);
    static DefsValue::EventRewardInfo SelectGameBoardSpaceRewardInfo(bool isRandom, int id);
    static int SelectGameBoardSpaceRewardId(bool isRandom, int eventId, Event_Grade_Type grade); ///< -1 for none
    static DefsValue::EventRewardInfo SelectGameBoardEndRewardInfo(int eventId);                 ///< and counts it

    using BoxImage = engine::Asset<engine::Sprite>;
    static BoxImage GetCurrentGameBoardBoxImage(int eventId, bool isEnd, Event_Grade_Type boxGrade);
    static BoxImage GetCurrentMonopolyBoxImage(int eventId, bool isEnd, Event_Grade_Type boxGrade);
    static std::string GetStageBoxNameKey(int eventId, bool isEnd, Event_Grade_Type boxGrade);
};
