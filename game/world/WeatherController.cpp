/*
 * Holds the COMPONENT line of WeatherController and no other code.
 */
#include "game/world/WeatherController.h"

COMPONENT(WeatherController)
