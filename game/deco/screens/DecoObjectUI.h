#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

#include <set>

class DecoTile;
namespace CSVData {
struct DecoObjectData;
}

/// The page of what the player owns. A tap takes a copy up, or puts one into the basket while the player sells.
class DecoObjectUI : public Component {
public:
    FIELDS(DecoObjectUI)

    void Open();
    void Close();
    void SetChangeMode(bool isSelling);

private:
    void SetDecoList();
    void _FillSlot(DecoTile& tile, const CSVData::DecoObjectData& row);
    void OnClickSelectDeco(int id);

    bool _isSelling = false;
    int _askedId = 0;      ///< sold out, and tapped to see its recipe
    std::set<int> _listed; ///< what was sold out stays
    std::set<int> _new;    ///< until the page closes
    MessageListeners _messages;
};
