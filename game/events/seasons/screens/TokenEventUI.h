/*
 * Declares the token season's screen, which gives TokenUI its event and missions and adds a button
 * for boosting.
 */
#pragma once

#include "game/events/seasons/screens/TokenUI.h"

class TokenEventElement;

/// The season in which tokens appear over travelers, and missions bring more.
class TokenEventUI : public TokenUI {
public:
    FIELDS(TokenEventUI, boostingBtn)
    OPERATIONS(TokenEventUI, OnClickBoosting)

    void SetTapItem() override;

private:
    Found<CSVData::EventData> _Event() const override;
    void InitMissionSlot() override;
    void OnClickGuide() override;
    void OnClickBoosting();
    void fillMission(Object& row, TokenEventElement& mission);
    void claim(TokenEventElement& mission, Vec3 position);
    void goTo(const TokenEventElement& mission);

    // Hidden by SetTapItem once the event is over, though the shop may still be open.
    Ref<Object> boostingBtn;
};
