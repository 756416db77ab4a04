#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/events/kit/EventRewardPanel.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/UIBase.h"

class EventQuestElement;

/// The base of the screen of each event. It keeps up to date whichever of its parts the template has, which may also
/// have any `event-quest`, `event-star` and `event-recipe`: the first is copied for those that the event has.
class EventBaseUI : public UIBase {
public:
    FIELDS(EventBaseUI, uiEventId, eventBgmId, eventMoneyTxt, eventMoneyIcon, titleTxt, endDateTxt, questSlot, starSlot,
           craftSlot, packageBtn, refreshBtn, refreshRemainTimeTxt, eventDecoBtn, eventDecoRewardImg, eventDecoName,
           eventDecoBar, eventDecoText, eventDecoCanGetObj, eventDecoEndGetObj, rewardPanel)
    OPERATIONS(EventBaseUI, OnClickRefreshQuests, OnClickEventPackage, OnClickGuidePopUpUI, OnClickDecoPreview,
               OnClickTravelerPreview)

    int uiEventId = 0;
    OptionalRef<LocalFont> eventMoneyTxt; ///< how much the player has of the event's material

    /// Which template is the screen of the event; each event has its own.
    static void AddEventUIPath(int eventId, const std::string& templateName);

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float elapsed) override;
    void OnCloseStart(bool bForceHide) override;
    void OnCloseEnd() override;
    bool BackKey() override;

    int GetEventId() const { return _eventData ? uiEventId : -1; }
    /// Every button asks first. The screen of an event that is over closes.
    bool _CheckCanButtonAction();

    // What the controller and the parts tell it
    virtual void SetQuestSlot();
    virtual void UpdateEventQuest(EventQuestElement& questElement);
    virtual void UpdateEventCraft(int itemId);
    virtual void UpdateZodiacStar();
    virtual void SetEventSpecialDecoInfo();
    virtual void AddMainEventDecoPoint(int getPoint);
    virtual void ShowCompleteCraftPop(const CSVData::EventMagicPotCraftData& craftData);
    /// What can be played, pulled or watched now, and for what.
    virtual void SetStartButtons() {}
    /// Its dots follow alarms that tell of this event alone.
    void ShowDots() const;

    /// Shows rewards that have been given already.
    virtual void ShowRewards(const std::vector<DefsValue::EventRewardInfo>& rewards);

    Routine OnClickRefreshQuests();
    Routine OnClickEventPackage(int packageIdx);
    void OnClickGuidePopUpUI(int guideId);
    void OnClickDecoPreview();
    void OnClickTravelerPreview();
    void OnClickPreview(int previewId, CraftType previewType);
    void OnClickPreview(int previewId, int dataId, Callback<void()> startAction, Callback<void()> endAction);

protected:
    virtual void _UpdateEventMaterialInfo();
    virtual void _CheckEventPackageBtns();
    virtual void _SetRefreshButton();
    virtual bool _IsDecoWaiting() const;
    Price _RefreshPrice() const;
    virtual int _RefreshRubies() const; ///< for new quests before their time

    Found<CSVData::EventData> _eventData;
    Found<CSVData::EventConstantData> _eventConstantData;
    int _eventMainMaterialId = 0;
    bool _saveToServer = true; ///< when it closes
    OptionalRef<LocalFont> eventDecoText;

private:
    int eventBgmId = -1;
    float _sinceCheck = 0;
    OptionalRef<Image> eventMoneyIcon, eventDecoRewardImg;
    OptionalRef<LocalFont> titleTxt, endDateTxt, refreshRemainTimeTxt, eventDecoName;
    OptionalRef<Object> questSlot, starSlot, craftSlot, packageBtn;
    OptionalRef<Object> eventDecoBtn, eventDecoCanGetObj, eventDecoEndGetObj;
    OptionalRef<Slider> eventDecoBar;
    OptionalRef<PayButton> refreshBtn;
    OptionalRef<EventRewardPanel> rewardPanel;
};
