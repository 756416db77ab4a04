/*
 * Checks a nickname while it is typed and passes it to the controller on confirmation. Each change
 * goes through OnChangeNickname, which picks a message, a style and whether the button works. A
 * first name is free, while a later change shows the fee and needs enough rubies.
 */
#include "game/social/screens/NickNameUI.h"

#include "engine/fields/Text.h"
#include "engine/text/Characters.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/rewards/Price.h"
#include "game/social/SocialController.h"

COMPONENT(NickNameUI)

/// Keyboards that complete a word add a space to it.
static std::string nameIn(const TextField& field) { return std::string(trimmed(field.text())); }

static int renamingFee() { return CSVDataManager::Instance().constantData().nickname_change_fee; }

void NickNameUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    const SocialController& social = *SocialController::Instance();
    bool hasName = social.IsRegistSocialData();
    nickNameInput->setText(hasName ? social.MySocialData()->UserName() : "");
    hasName ? buttonTxt->showPlain("-{0}", renamingFee()) : buttonTxt->show("local_common_confirm");
    icon->setShown(hasName);
    // Sets the message and the button for the initial text, before the player types anything.
    OnChangeNickname();
}

void NickNameUI::OnChangeNickname() {
    // Counted in UTF-16 units, so a character outside the basic plane takes two: six such emoji
    // make 12 and pass, seven make 14 and are refused.
    constexpr size_t longest = 12;
    constexpr const char *plain = "note", *good = "quest", *bad = "warning";
    const SocialController& social = *SocialController::Instance();
    const std::string name = nameIn(*nickNameInput);
    bool hasName = social.IsRegistSocialData();
    // Blank input and the player's present name count as no change, so neither can be confirmed.
    if (isBlank(name) || (hasName && name == social.MySocialData()->UserName()))
        _ShowState(hasName ? "local_nickname_state04" : "local_nickname_state01", plain, false);
    else if (utf16Length(name) > longest)
        _ShowState("local_nickname_state02", bad, false);
    else
        _ShowState("local_nickname_state03", good, !hasName || canPay({DefsValue::E_MoneyType::Ruby, renamingFee()}));
}

// Only the message changes; the button keeps its state, because the text in the field is still the
// one judged before.
void NickNameUI::OnRefuseLetters() { _ShowState("local_nickname_state05", "warning", confirmBtn->interactable()); }

void NickNameUI::_ShowState(const char* key, const char* style, bool canConfirm) {
    stateTxt->show(key);
    stateTxt->font()->setStyle(style);
    confirmBtn->setInteractable(canConfirm);
}

void NickNameUI::OnClickConfirm() { SocialController::Instance()->ChangeNickName(nameIn(*nickNameInput)); }
