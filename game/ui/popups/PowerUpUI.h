#pragma once

#include "game/ui/motion/UIMotion.h"
#include "game/ui/popups/PowerUpSlot.h"

/// A line of the power-up banner. The icon is one of the lobby's; it and the value may be left out.
struct PowerInfoData {
    std::string icon_path;
    Phrase desc, value;
};

/// Tells for a moment by how much something has improved, without stopping play.
class PowerUpUI : public Component {
public:
    FIELDS(PowerUpUI, _listSlot, _tweenGroup, _waitTime)

    /// A forced line takes the place of the first one; another is dropped when all are in use.
    void UpdatePowerValue(const std::string& icon_path, const Phrase& desc, const Phrase& value, bool bForce);
    /// Takes the first two out of the list.
    void UpdatePowerValue(std::vector<PowerInfoData>& lines);
    void ClosePowerUp();
    /// The next lines hang from so far above the middle of the screen.
    void HangFrom(float height) { _height = height; }
    static constexpr float usualHeight = 72, belowFaces = -148;
    bool IsFirstSlotOpen() const { return _listSlot.front()->IsOpen(); }

private:
    Routine _CoUpdate(float waitTime);

    std::vector<Ref<PowerUpSlot>> _listSlot;
    Ref<UIMotion> _tweenGroup;
    float _waitTime = 1; ///< seconds from the last line until it goes
    float _height = usualHeight;
    Routine _coUpdate;
};
