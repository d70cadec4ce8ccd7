#pragma once

#include "base/json/Json.h"

class App;

// Starts the game with its splash screen. The app's services must already include Device, CloudTransport and
// HttpClient. The settings replace members of the built-in BuildSettings.
void StartGame(App& app, const Json& settings = {});
