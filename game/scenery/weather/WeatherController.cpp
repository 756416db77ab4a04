/*
 * Moves a day clock in short steps and a mix of weather colours while a change runs. Both end in
 * UpdateTime, which writes light and surroundings, tells the followers and reports the turn of day
 * and night. LoadEnd saves the renderer's own surroundings and picks the first colours; Reset
 * stops the routines and gives those surroundings back. A night hold covers the clock without
 * stopping it, and the latest weather hold decides where the mix goes.
 */
#include "game/scenery/weather/WeatherController.h"

#include "engine/render/Renderer.h"
#include "engine/store/Store.h"
#include "game/framework/MessageSender.h"
#include "game/framework/pool/InstancePoolManager.h"
#include "game/scenery/motion/RandomWind.h"
#include "game/scenery/weather/WeatherEffect.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(WeatherController)

static constexpr const char *weatherDayTime = "WeatherDayTime", *weatherChangeInterval = "WeatherChangeInterval";

/// Until the player knows the game it is always morning.
static bool daysGoBy() { return LocalUserInfo::Instance() && LocalUserInfo::Instance()->KnowsTheCamp(); }

void WeatherController::Init() {
    // Zeroes the settings themselves, so that the reads below find morning and no begun interval.
    if (!daysGoBy())
        for (const char* key : {weatherDayTime, weatherChangeInterval}) settings().set(key, 0.0);
    _time = float(settings().real(weatherDayTime, _time));
    dayTime = pingPong(_time, totalDayTime);
    _changeInterval = float(settings().real(weatherChangeInterval));
    for (const WeatherElement& element : weatherElementList) element.PrepareResource();
}

void WeatherController::LoadEnd() {
    Init();
    // Must be read before UpdateTime overwrites it. A second LoadEnd without a Reset between them
    // would save the sky written here instead.
    _originSkyBox = renderer().surroundings;
    _InitWeatherData(WeatherType::Sunny);
    UpdateTime(dayTime);
    OnOffUpdateTime(daysGoBy());
    // Holds taken before loading had no colours to start a change from, so they take effect here.
    _FollowWhatGoesOn();
}

void WeatherController::Reset() {
    _currentWeatherElements.reset();
    for (Routine* running : {&_updateTime, &_changeDayTime, &_changeWeather}) running->stop();
    _dayTimeUpdaters.removeAll();
    if (_originSkyBox) renderer().surroundings = *std::exchange(_originSkyBox, std::nullopt);
}

void WeatherController::onDestroy() {
    Reset();
    SingletonMB::onDestroy();
}

// The day

void WeatherController::AddDayTimeUpdater(const DayTimeUpdater& updater) {
    // Removing first keeps a follower that joins twice from being told twice.
    _dayTimeUpdaters.remove(updater);
    _dayTimeUpdaters.add(updater);
}

void WeatherController::OnOffUpdateTime(bool isOn) {
    _updateTime.stop();
    if (isOn) _updateTime = _UpdateTime();
}

Routine WeatherController::_UpdateTime() {
    constexpr float saveEvery = 60;
    for (float unsaved = 0;; co_await nextFrame()) {
        _changeInterval += clocks().gameDelta();
        unsaved += clocks().gameDelta();
        if (_changeInterval >= ChangeTimeThreshold) {
            _changeInterval = 0;
            settings().set(weatherChangeInterval, 0.0);
            // Finds the next multiple: 0.3 / 0.25 gives 1.2, so step 1 and the target 0.5. Without
            // the 0.01 a clock at 0.2499 would count as step 0 and only creep on to 0.25.
            const float steps = std::floor(_time / changeSection + 0.01f); // an older save may stand between two
            _changeDayTime = _ChangeDayTime((steps + 1) * changeSection, changeDuration);
            // Watches the member and not one routine, so a MoveDayTo that replaces the step is
            // waited for too.
            co_await until([this] { return !_changeDayTime.running(); });
        } else if (unsaved >= saveEvery) {
            unsaved = 0;
            settings().set(weatherChangeInterval, double(_changeInterval));
        }
    }
}

Routine WeatherController::_ChangeDayTime(float target, float seconds) {
    const float start = _time;
    for (float passed = 0; passed <= seconds; co_await nextFrame()) {
        passed += clocks().gameDelta();
        _time = lerp(start, target, passed / seconds);
        _ShowClock();
    }
    // Stores a whole swing, 2.25 as 0.25. The folded dayTime would not do, as 0.75 alone does not
    // tell whether night is coming or going.
    settings().set(weatherDayTime, double(repeat(_time, 2)));
}

void WeatherController::_ShowClock() {
    dayTime = _night.any() ? totalDayTime : pingPong(_time, totalDayTime);
    UpdateTime(dayTime);
}

void WeatherController::MoveDayTo(float time) {
    settings().set(weatherDayTime, double(time));
    // Folds the clock without changing the hour it shows. From 1.75 a move to 0 would sweep back
    // through night; from 0.25 it goes straight to day.
    _time = pingPong(_time, totalDayTime);
    _changeInterval = 0;
    _changeDayTime.stop();
    _changeDayTime = _ChangeDayTime(time, weatherChangeDuration);
}

Hold WeatherController::HoldNight() {
    Hold night = _night.take({this, &WeatherController::_ShowClock});
    _ShowClock();
    return night;
}

void WeatherController::ForceUpdate() {
    if (!_currentWeatherElements) _InitWeatherData(WeatherType::Sunny);
    UpdateTime(dayTime);
}

void WeatherController::UpdateTime(float curTime) {
    const float t = curTime / totalDayTime;
    if (_currentWeatherElements) _Surround(*_currentWeatherElements, t);
    _dayTimeUpdaters(t);
    _TellOfDayAndNight(t);
}

void WeatherController::_Surround(const WeatherElement& colors, float t) {
    if (directionalLight) {
        directionalLightPivot->transform().setAngles({0, lerp(startYAngle, endYAngle, t), 0});
        directionalLight->color = colors.directionalLightColor.Evaluate(t);
    }
    // Copies sky into the renderer and refers to that copy. Each call starts from the untouched
    // sky, so the rain blend does not pile up, and whatever else was written there is lost.
    Surroundings& world = renderer().surroundings = sky;
    world.night = t;
    world.skyTop = lerp(sky.skyTop, rainSky, _rainLerpRate);
    world.rainbow = _rainbowLerpRate;
    world.fogColor = world.skyHorizon = world.nightHorizon = colors.fogColor.Evaluate(t);
    if (wind) world.wind = Wind();
    world.skyLight = colors.ambientColor.Evaluate(t);
    world.groundLight = colors.groundColor.Evaluate(t);
    world.shallowWater = colors.waterShallowColor.Evaluate(t);
    world.deepWater = colors.waterDeapColor.Evaluate(t);
}

void WeatherController::_TellOfDayAndNight(float t) {
    const bool isNight = t >= 0.5f;
    const auto state = isNight ? DefsValue::DayTimeState::Night : DefsValue::DayTimeState::Day;
    // Messages go out only on a turn. The state is set after them, so CurrentDayState still gives
    // the former one while they are sent.
    if (state == _currentDayState) return;
    for (int decoId : {186, 5009}) MessageSender::Instance().DayTimeChange(isNight, decoId);
    _currentDayState = state;
}

// The weather

Vec3 WeatherController::Wind() const { return wind ? wind->transform().forward() * wind->windMain : Vec3{}; }

const WeatherElement* WeatherController::_ElementOf(WeatherType type) const {
    auto found = std::ranges::find(weatherElementList, type, &WeatherElement::weatherType);
    return found == weatherElementList.end() ? nullptr : &*found;
}

void WeatherController::_InitWeatherData(WeatherType type) {
    _currentWeatherType = _toWeatherType = type;
    if (const WeatherElement* element = _ElementOf(type)) _currentWeatherElements = *element;
}

Hold WeatherController::HoldWeather(WeatherType type) {
    // Each hold gets its own entry, even for a type already held. With rain and then rainbow held,
    // the end of the rainbow brings the rain back.
    Hold weather = _weathers.emplace_back(type, Holders()).second.take({this, &WeatherController::_FollowWhatGoesOn});
    _FollowWhatGoesOn();
    return weather;
}

void WeatherController::_FollowWhatGoesOn() {
    std::erase_if(_weathers, [](const auto& weather) { return !weather.second.any(); });
    const WeatherType to = _weathers.empty() ? WeatherType::Sunny : _weathers.back().first;
    // Compares with where the mix is going, not with what is seen, so a change already under way
    // is not begun again.
    if (!_currentWeatherElements || to == _toWeatherType || !_ElementOf(to)) return;
    _changeWeather.stop();
    _changeWeather = _StartChangeWeather(to);
}

Routine WeatherController::_StartChangeWeather(WeatherType to) {
    _toWeatherType = to;
    _SwapEffect(to);
    // A copy, because the member is overwritten in each round, and mixing from that would pile the
    // shares up. After a change that was cut short it holds the half-way mix, so the colours do
    // not jump.
    const WeatherElement start = *_currentWeatherElements;
    const float rainStart = _rainLerpRate, rainbowStart = _rainbowLerpRate;
    for (float passed = 0; passed < weatherChangeDuration; co_await nextFrame()) {
        passed += clocks().gameDelta();
        const float share = passed / weatherChangeDuration;
        _currentWeatherElements = start.Towards(*_ElementOf(to), share);
        // Goes on from the present rate: if rain was cut at 0.4, a share of 0.3 towards the sun
        // leaves 0.1, and the clamp keeps it at 0 from 0.4 on.
        _rainLerpRate = clamp01(rainStart + (to == WeatherType::Rain ? share : -share));
        _rainbowLerpRate = clamp01(rainbowStart + (to == WeatherType::Rainbow ? share : -share));
        UpdateTime(dayTime);
    }
    // Puts the exact colours in place of the last mix, whose share may have passed 1, and only now
    // counts the weather as seen.
    _InitWeatherData(to);
}

void WeatherController::RenewEffect() {
    if (_weatherEffect && !_weatherEffect->object().active()) _SwapEffect(_toWeatherType);
}

void WeatherController::_SwapEffect(WeatherType to) {
    // An inactive effect is back in its pool already, so it is neither played out nor despawned
    // again.
    if (Ref<WeatherEffect> old = std::exchange(_weatherEffect, nullptr); old && old->object().active()) {
        old->ChangeOut();
        old->Despawn(changeDuration);
    }
    // The type must have an element: _FollowWhatGoesOn checks that, and RenewEffect repeats a type
    // that has spawned its effect before.
    if (const Asset<Template>& prefab = _ElementOf(to)->effectPrefab)
        _weatherEffect = InstancePoolManager::Instance().Spawn<WeatherEffect>(prefab);
    if (!_weatherEffect) return;
    _weatherEffect->object().setParent(&object());
    _weatherEffect->ChangeIn();
}
