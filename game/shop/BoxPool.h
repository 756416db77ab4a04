#pragma once

#include "game/Engine.h"
#include "game/data/Draw.h"
#include "game/data/tables/Rows.h"
#include "game/ui/params/ShopParams.h"

/// What a box of the shop may give today. Its draws and its list of odds are both made from this.
struct BoxPool {
    struct Candidate {
        DefsValue::E_RewardType type{};
        int id = 0;
        float weight = 0;
        int sortId = 0;
        int fewest = 1, most = 1;
    };

    /// Empty for a row that is no box.
    static BoxPool Of(const CSVData::ShopData& box);
    std::vector<UI::RandomItemData> Draw(int count) const;

    /// The numbers by which the opening knows its pictures. A rare box is the one after the common one.
    enum Look { Material = 0, Special = 1, Accessory = 2, Deco = 4, Recipe = 6, OwnSpecial = 9 };
    int boxTypeId = Material;
    bool isSpecial() const { return boxTypeId == Special || boxTypeId == OwnSpecial; }

    std::vector<Candidate> candidates;
};
