/*
 * Draws a mail's text, reward picture, amount and deco marks, alike for list rows and the opened
 * letter. InfoUpdate does the drawing: textOfMail chooses the words by language, and lookOfMail
 * finds picture and name by reward type. rewardNameOf returns the name from that same lookup, so
 * the letter's name and picture agree.
 */
#include "game/items/screens/MailLook.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/BGMData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/EventTokenData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/ResourceManager.h"
#include "game/items/MailRewards.h"
#include "game/net/records/MailReward.h"
#include "game/ui/widgets/DecoGradeUI.h"

using WAS::Object::ServerMailInfo;

/// The server writes in five languages. Others have the game's own words for what it usually sends.
static Phrase textOfMail(const ServerMailInfo& mail) {
    // The global index wins when it is not 0: index 7 gives mail_local_text_7, while index 0 with
    // reason 3 gives mail_local_present_3.
    const std::string known = mail.global_mail_idx ? "mail_local_text_" + std::to_string(mail.global_mail_idx)
                                                   : "mail_local_present_" + std::to_string(mail.reason);
    switch (Localization::Instance().currentLanguage) {
    case Language::Japanese: return Phrase::plain(mail.text_jp);
    case Language::Korean: return Phrase::plain(mail.text_ko);
    case Language::ChineseSimplified: return Phrase::plain(mail.text_zh_hans);
    case Language::ChineseTraditional: return Phrase::plain(mail.text_zh_hant);
    case Language::English: return Phrase::plain(mail.text_en);
    // Without a phrase under that key, the English text is shown.
    default: return Localization::Instance().HasKey(known) ? Phrase(known) : Phrase::plain(mail.text_en);
    }
}

static DefsFunc::IconAndName lookOfMail(const ServerMailInfo& mail) {
    CSVDataManager& tables = CSVDataManager::Instance();
    DefsValue::RewardInfo reward = plainRewardOf(mail);
    // Comes before the switch, because puzzle points have their own look whatever the reward type
    // says.
    if (bringsPuzzlePoints(mail)) return {Asset<Sprite>::find("lobby/icn_piece"), "tutorial_puzzle_point_title"};
    switch (MailReward(mail.reward_type)) {
    case MailReward::Item:
    case MailReward::Deco: return DefsFunc::GetRewardInfo(reward.RewardType, mail.reward_id);
    case MailReward::Package: {
        // A package that is not in the shop table keeps its picture and has an empty name.
        auto package = tables.GetShopData(mail.reward_id);
        return {Asset<Sprite>::find("lobby/Icn_Package"), package ? package->GetLocalName() : ""};
    }
    case MailReward::Music:
        // An id that is not in the table gives an empty look, for which InfoUpdate shows the
        // letter picture.
        if (auto music = tables.GetBGMData(mail.reward_id))
            return {DefsFunc::GetRewardIcon(reward.RewardType, mail.reward_id), Phrase::plain(music->name)};
        return {};
    case MailReward::Traveler:
        if (auto traveler = tables.GetTravelerData(mail.reward_id))
            return {traveler->UiIcon(), traveler->GetLocalName()};
        return {};
    case MailReward::Token:
        // Tokens get a picture but no name, so the opened letter hides its name line.
        if (auto token = tables.GetEventTokenDataByIdx(mail.reward_id))
            return {ResourceManager::LoadSpriteFromAtlas(token->atlas, token->icn_name)};
        return {};
    default: return {DefsFunc::GetRewardIcon(reward.RewardType, mail.reward_id)};
    }
}

Phrase rewardNameOf(const ServerMailInfo& mail) { return lookOfMail(mail).name; }

void MailLook::InfoUpdate(const ServerMailInfo& mail) {
    auto kind = MailReward(mail.reward_type);
    _mailIdx = mail.mail_idx;
    // The lambda keeps its own copy of the mail, as the caller's reference may be gone when it
    // runs again. The language is read inside it, so each run uses the current one.
    mailText->SetChangeLocalText({this, [this, mail] { mailText->showPhrase(textOfMail(mail)); }});
    enableRewardObj->setShown(mail.state == 0);
    disableRewardObj->setShown(mail.state != 0);

    DefsFunc::Icon icon = lookOfMail(mail).icon;
    rewardIcon->setSprite(icon ? icon : Asset<Sprite>::find("item/letter"));
    // Gold and hearts show their number even at 0; other rewards show a count only above 0 and are
    // blank otherwise.
    if (kind == MailReward::Gold || kind == MailReward::Heart)
        rewardAmountText->showPlain("{0}", BigInteger(mail.quantity));
    else
        rewardAmountText->showPhrase(mail.quantity > 0 ? Phrase::count(mail.quantity) : "");

    // Only an Item reward is looked up as a recipe; a null result means an ordinary item, without
    // recipe mark or grade.
    auto recipe = kind == MailReward::Item ? CSVDataManager::Instance().GetDecoRecipeData(mail.reward_id) : nullptr;
    // Needs an icon, so a deco for which no picture was found gets no grade. It cannot be true
    // together with recipe, since the two need different kinds.
    bool isDeco = kind == MailReward::Deco && icon;
    recipeObj->setShown(bool(recipe));
    decoGradeUI->object().setShown(recipe || isDeco);
    if (recipe) decoGradeUI->SetGrade(recipe->GetDecoGrade());
    if (isDeco) decoGradeUI->SetDeco(mail.reward_id);
}
