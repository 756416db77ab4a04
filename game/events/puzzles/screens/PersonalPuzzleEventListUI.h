/*
 * Declares the list of puzzles, where each change of tab or toggle rebuilds _shown and the rows
 * are then filled from it.
 */
#pragma once

#include "engine/ui/ListView.h"
#include "engine/ui/Toggle.h"
#include "game/data/tables/Rows.h"
#include "game/ui/UIBase.h"

class PuzzlePoints;

/// All puzzles, by their kinds.
class PersonalPuzzleEventListUI : public UIBase {
public:
    FIELDS(PersonalPuzzleEventListUI, tabs, puzzles, points, sortToggle)
    OPERATIONS(PersonalPuzzleEventListUI, OnChoiceChanged, OnClickGuide, OnClickGoSpecialShop, OnClickGoRubyShop)

    void OnOpenStart(const UI::UIParam& param) override;
    void Show() override;

private:
    // Serves the tabs and the toggle alike, so it reads their state instead of the argument.
    void OnChoiceChanged(bool);
    void refresh();
    void fillRow(Object& row, int index);
    void OnClickPuzzle(const CSVData::PersonalEventData& puzzle);
    void OnClickGuide();
    void OnClickGoSpecialShop();
    void OnClickGoRubyShop();

    // In the order of tabKinds, which gives each its kind.
    std::vector<Ref<Toggle>> tabs;
    Ref<ListView> puzzles;
    Ref<PuzzlePoints> points;
    Ref<Toggle> sortToggle; ///< hides those that are done
    // What the list view shows now, filtered and sorted; a row's index is an index into it, so
    // both change together in refresh.
    CSVData::Rows<CSVData::PersonalEventData> _shown;
};
