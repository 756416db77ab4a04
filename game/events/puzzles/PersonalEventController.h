#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Found.h"
#include "engine/fields/Json.h"
#include "engine/render/Sprite.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/Singleton.h"
#include "game/framework/loop/GameRoutine.h"
#include "game/framework/loop/IGameNewDay.h"
#include "game/rewards/Price.h"

namespace DataObject {
struct LocalPersonalEventData;
}

/// Puzzles that each player has for himself, one at a time. Boxes hold their pieces, and a whole one brings a traveler
/// or decorations. The server keeps them.
///
/// It is no GameController, whose Init comes with the world: puzzles begin when the tutorial has come far enough.
class PersonalEventController : public GameRoutine<Pebblestone::SingletonMB<PersonalEventController>, IGameNewDay> {
public:
    FIELDS(PersonalEventController)
    using Puzzle = CSVData::PersonalEventData;
    using Record = DataObject::LocalPersonalEventData;
    using Rewards = std::vector<DefsValue::EventRewardInfo>;
    enum Kind { TravelerPuzzle = 1, VipPuzzle, DecoPuzzle };
    static constexpr int guideId = 49;

    // Of any puzzle
    static int PiecesOf(const Puzzle& puzzle);
    static bool HasPiece(const Puzzle& puzzle, int piece);
    /// Whether its guest is here for good, or the decoration that it shows is there and no piece waits for the others.
    static bool IsOver(const Puzzle& puzzle);
    static bool AreAllOver(); ///< rainbow coins buy nothing else
    static Phrase TargetName(const Puzzle& puzzle);
    static Asset<Sprite> PictureOf(const Puzzle& puzzle);
    static Record& RecordOf(const Puzzle& puzzle); ///< a new one for a puzzle never played
    /// In the order of the list.
    enum class State { InProgress, Open, WaitsForDate, WaitsForTraveler, Over, Ready };
    static State StateOf(const Puzzle& puzzle);
    /// Hands over what a ready puzzle promised. Decorations are answered; a traveler arrives, and all screens close.
    Rewards TakeTarget(const Puzzle& puzzle);
    void EndPersonalEvent(const Puzzle& puzzle);

    /// Loads them, unless one is being played.
    void Init();
    void BeginDay() override { _RefreshButton(); }
    /// Makes it the one that is played, and shows it.
    Routine DoOpenPuzzleEvent(Record& record);
    void SetPersonalEventInfo(int serverIdx, int id, int tryCount);
    /// A box of the one that is being played can be opened; without one, a puzzle can be begun or taken.
    bool IsNewMarkOn() const;

    // Of the one that is being played
    Found<Puzzle> GetPersonalEventData() const { return _puzzle; }
    Found<CSVData::PersonalEventBoxData> GetBoxData(Event_Box_Open_Type openType) const;
    Price PriceOf(Event_Box_Open_Type openType, int count) const;
    bool IsCanFreeAdBoxOn() const;
    int GetCanEventAdCount() const;
    bool CanEventAdBoxOn() const { return IsCanFreeAdBoxOn() || GetCanEventAdCount() > 0; }
    /// Grants, counts the points and saves; the caller has paid, unless it is the day's free one. A piece that the
    /// player has comes as an accessory.
    Rewards OpenEventBox(Event_Box_Open_Type openType, int count, bool isFree = false);
    /// Takes a piece for a point. False for one that is not missing, or without a point.
    bool ChoosePiece(int piece);
    static int PieceChoices();

    void UpdatePersonalEventInfo();
    Asset<Sprite> GetPuzzleSprite(int puzzleId) const;
    Phrase GetPuzzlePieceName(int puzzleId) const;

private:
    void onCreate() override;
    void _FollowConnection();
    Routine _Load();
    void _RefreshButton();
    void _TakeRecords(const Json& records);
    void _SaveDataToServer(const Record& record);
    Event_Grade_Type _SelectBoxGrade(const CSVData::PersonalEventBoxData& box);
    DefsValue::EventRewardInfo _Give(DefsValue::EventRewardInfo reward);

    Found<Puzzle> _puzzle;
    Routine _loading;
    bool _hasBegun = false, _isLoaded = false, _isOpening = false;
    MessageListeners _messages;
};
