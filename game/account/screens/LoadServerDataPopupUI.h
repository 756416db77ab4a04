/*
 * Declares the popup for choosing between two saves. Its texts and marks come in two matching
 * sets, cloud and local, which the static _Show reaches through a Side, so both are filled by the
 * same code.
 */
#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/CommonParams.h"

/// Lets the player choose between the save on the device and the one on the server.
class LoadServerDataPopupUI : public UIBase {
public:
    // Names the Ref members below. _cloudData and _onSelect are not among them, as OnOpenStart
    // takes them from its param.
    FIELDS(LoadServerDataPopupUI, cloudTitleTxt, cloudLastAreaTxt, cloudTotalAreaLevelTxt, cloudRubyTxt,
           cloudTravelersTxt, cloudGoldTxt, cloudHeartTxt, localTitleTxt, localLastAreaTxt, localTotalAreaLevelTxt,
           localRubyTxt, localTravelersTxt, localGoldTxt, localHeartTxt, cloudPlayedTxt, localPlayedTxt, cloudGuests,
           localGuests, cloudNewerMark, localNewerMark)
    OPERATIONS(LoadServerDataPopupUI, OnClickDoSelectData)

    void OnOpenStart(const UI::UIParam& param) override;
    bool BackKey() override { return false; }
    // Holds for as long as the popup is open, because the caller waits for a choice through
    // _onSelect.
    bool MustBeAnswered() const override { return IsOpen(); }
    // dataType is a UI::SelectedSave as a number.
    Routine OnClickDoSelectData(int dataType);

private:
    using Save = DataObject::CloudDataHelper;
    // References to the parts of one side, made for a single call of _Show and not to be kept.
    struct Side {
        LocalFont &title, &played, &lastArea, &totalAreaLevel, &ruby, &travelers, &gold, &heart;
        Object &guests, &newerMark;
    };
    static void _Show(const Side& side, const Save& save, const Save& other, const char* titleKey,
                      const std::string& device);
    // False for saves of different users and for equal ones.
    static bool _IsBehind(const Save& save, const Save& other);

    Ref<LocalFont> cloudPlayedTxt, localPlayedTxt;
    Ref<LocalFont> cloudTitleTxt, cloudLastAreaTxt, cloudTotalAreaLevelTxt, cloudRubyTxt, cloudTravelersTxt,
        cloudGoldTxt, cloudHeartTxt;
    Ref<LocalFont> localTitleTxt, localLastAreaTxt, localTotalAreaLevelTxt, localRubyTxt, localTravelersTxt,
        localGoldTxt, localHeartTxt;
    Ref<Object> cloudGuests, localGuests; ///< a face for each of the newest travelers
    Ref<Object> cloudNewerMark, localNewerMark;
    // Shared with whoever opened the popup, so it lives on until the choice is made.
    std::shared_ptr<Save> _cloudData;
    Callback<void(UI::SelectedSave)> _onSelect;
};
