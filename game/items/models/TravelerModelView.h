#pragma once

#include "game/items/models/ModelView.h"

/// Shows a traveler, who greets the player: `traveler-view`. Its id is that of the traveler or of a costume.
class TravelerModelView : public ModelView {
public:
    FIELDS(TravelerModelView)

    /// In that costume; 0 for none.
    void ShowTraveler(int travelerId, int costumeId);

protected:
    void _ModelViewOpenInit() override;
};
