/*
 * Keeps the player's picture choices in the device's settings and puts them into effect. Loading
 * takes the stored flags, or a recommendation when there are none, and sends them through the same
 * two Apply methods that later changes use. Those store the choice first and then tell the
 * cameras, and the graphic one also sets the renderer and the frame rate. The recommendation is
 * worked out from the device's model, memory and system text.
 */
#include "game/camera/GraphicOption.h"

#include "engine/app/App.h"
#include "engine/device/Device.h"
#include "engine/fields/Text.h"
#include "engine/render/Renderer.h"
#include "engine/store/Store.h"
#include "game/camera/CameraManager.h"
#include "game/framework/Util.h"

#include <fast_float/fast_float.h>

static constexpr const char *graphicOptionKey = "GraphicOptionKey", *specialEffectsKey = "SpecialEffectsKey",
                            *notSupportBokeh = "supportBokeh";

void GraphicOption::LoadOption() {
    // The recommendation has to come first, because it leaves traces that the next steps read: it
    // may set the bokeh key, and it stores special effects as off, so that the default of 1 at the
    // end is not used at a first start.
    GraphicFlag = settings().has(graphicOptionKey) ? GraphicOptionFlag(settings().integer(graphicOptionKey))
                                                   : _GetRecommendGraphicSetting();
    // It is the presence of the key that rules bokeh out. Its value is not read.
    if (auto cameras = CameraManager::Instance(); cameras && settings().has(notSupportBokeh))
        cameras->SetPossibleBokeh(false);
    ApplyGraphicSetting();
    ApplySpecialEffects(settings().integer(specialEffectsKey, 1) != 0);
}

void GraphicOption::ApplyGraphicSetting() {
    settings().set(graphicOptionKey, int(GraphicFlag));
    _UpdateGraphicOption();
    if (auto cameras = CameraManager::Instance()) cameras->UpdateGraphicOption();
}

void GraphicOption::ApplySpecialEffects(bool isSpecialEffect) {
    IsSpecialEffect = isSpecialEffect;
    settings().set(specialEffectsKey, int(isSpecialEffect));
    if (auto cameras = CameraManager::Instance()) cameras->UpdateSpecialEffects();
}

void GraphicOption::_UpdateGraphicOption() {
    using enum GraphicOptionFlag;
    // QualityLow is 0, so asking for it would be true of any flags. It is therefore what remains
    // when neither of the others is set.
    renderer().quality = HasGraphicOption(QualityHigh)     ? highQuality
                         : HasGraphicOption(QualityMedium) ? mediumQuality
                                                           : lowQuality;
    // Low holds the bit 8 and gets 45 frames, Medium and High hold 16 and get 60. Of several bits
    // the highest rate wins, as it comes last; with none the former rate stays.
    for (auto [flag, rate] : {std::pair(Frame30, 30.f), {Frame45, 45.f}, {Frame60, 60.f}})
        if (HasGraphicOption(flag)) _targetFrameRate = rate;
    setFrameRate(_targetFrameRate);
    Pebblestone::Util::SetSafeArea();
}

bool GraphicOption::SmoothsEdges() const {
    return IsSpecialEffect || HasGraphicOption(GraphicOptionFlag::QualityMedium) ||
           HasGraphicOption(GraphicOptionFlag::QualityHigh);
}

// What suits a device

GraphicOptionFlag GraphicOption::_GetRecommendGraphicSetting() {
    ApplySpecialEffects(false);
    if (IsTooOldForBokeh(device().system())) settings().set(notSupportBokeh, 0);
    return RecommendedFor(device().model(), device().memory());
}

/// "Android OS 7 / API-24"
bool GraphicOption::IsTooOldForBokeh(const std::string& system) {
    const auto words = split(system, ' ');
    // The example splits into five words, with the version as the third. A text of three words or
    // fewer is not judged.
    if (words.size() <= 3) return false;
    float version = 0;
    const char* end = words[2].data() + words[2].size();
    auto [reached, error] = fast_float::from_chars(words[2].data(), end, version);
    // The word must be a number to its very end, and anything else counts as not too old. 7 is too
    // old, 8 is not.
    return error == std::errc() && reached == end && version < 8;
}

static int numberIn(std::string_view word) {
    // Stops long rows of digits from overflowing: even 100000 * 10 + 9 fits into an int, and is
    // cut back to 100000.
    constexpr int beyondAll = 100000;
    int number = 0;
    // Letters are skipped and the digits joined, so SM-G950F gives 950.
    for (char letter : word)
        if (letter >= '0' && letter <= '9') number = std::min(number * 10 + (letter - '0'), beyondAll);
    return number;
}

/// Of one maker's phones the model code tells more than the memory.
GraphicOptionFlag GraphicOption::RecommendedFor(const std::string& model, int megabytes) {
    // High is never recommended, so a player gets it only by choosing it.
    auto mediumIf = [](bool isStrong) { return isStrong ? GraphicOptionFlag::Medium : GraphicOptionFlag::Low; };
    if (model.find("samsung") == std::string::npos) return mediumIf(megabytes >= 4096);
    const auto words = split(model, ' ');
    auto found = std::ranges::find_if(words, [](std::string_view word) { return word.find("SM") != word.npos; });
    if (found == words.end()) return GraphicOptionFlag::Low;
    // In lower case, one search finds the series however it is written. "samsung SM-A515F" has
    // "-a" and 515, below 900, and gets Low; "samsung SM-G960F" has "-g" and 960, and gets Medium.
    const std::string code = lowerCase(*found);
    const int number = words.size() > 1 ? numberIn(words[1]) : 0;
    if (code.find("-a") != code.npos) return mediumIf(number >= 900);
    if (code.find("-g") != code.npos) return mediumIf(number >= 950);
    return mediumIf(megabytes > 4096);
}
