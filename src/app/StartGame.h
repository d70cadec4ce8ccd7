#pragma once

#include "base/json/Json.h"

class App;

// Begins the game from the splash on. The services of the application already hold what lies outside: Device,
// CloudDoor and HttpClient. The settings replace members of the built-in BuildSettings.
void StartGame(App& app, const Json& settings = {});
